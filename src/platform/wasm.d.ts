/** The address at which the bundler serves the file. */
declare module '*.wasm' {
  const address: string;
  export default address;
}
