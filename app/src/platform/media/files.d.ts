/** The bundler turns these imports into the address of the file. */
declare module "*.wasm" {
  const address: string
  export default address
}
