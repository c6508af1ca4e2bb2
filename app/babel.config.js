// Jest can't run import(): in tests it becomes a promise of require().
const importAsRequire = ({ template }) => ({
  visitor: {
    Import(path) {
      const call = path.parentPath
      call.replaceWith(
        template.expression.ast`Promise.resolve().then(() => require(${call.node.arguments[0]}))`,
      )
    },
  },
})

module.exports = api => {
  const isTest = api.env("test")
  return { presets: ["babel-preset-expo"], plugins: isTest ? [importAsRequire] : [] }
}
