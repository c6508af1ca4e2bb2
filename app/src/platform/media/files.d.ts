/** The bundler gives a packaged file's address. */
declare module "*.wasm" {
  const address: string
  export default address
}
