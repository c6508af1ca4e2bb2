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

// Nor require.context(): in tests it becomes a function that requires the files of the folder.
const contextAsRequire = ({ template, types }) => ({
  visitor: {
    CallExpression(path) {
      if (!path.get("callee").matchesPattern("require.context")) return
      const [folder, , pattern] = path.node.arguments
      path.replaceWith(
        template.expression.ast`Object.assign(file => require(__dirname + "/" + file), {
          keys: () => require("node:fs").readdirSync(__dirname + "/" + ${types.cloneNode(folder)})
            .filter(file => ${types.cloneNode(pattern)}.test(file)),
        })`,
      )
    },
  },
})

module.exports = api => {
  const isTest = api.env("test")
  return {
    presets: ["babel-preset-expo"],
    plugins: isTest ? [importAsRequire, contextAsRequire] : [],
  }
}
