declare module '*.png' {
  /** The picture's number in the kit's register of packaged pictures. */
  const picture: number;
  export default picture;
}
