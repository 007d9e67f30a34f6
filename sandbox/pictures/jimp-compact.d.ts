/** The package brings no types; these are for what is used of it. */
declare module 'jimp-compact' {
  interface Bitmap {
    width: number;
    height: number;
    /** Red, green, blue and opacity of each pixel. */
    data: Buffer;
  }
  interface Jimp {
    bitmap: Bitmap;
    quality(percent: number): this;
    getBufferAsync(type: string): Promise<Buffer>;
  }
  const Jimp: { read(picture: Buffer | Bitmap): Promise<Jimp> };
  export default Jimp;
}
