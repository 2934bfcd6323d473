declare module '*.png' {
  /** The picture's id in React Native's asset registry, as `require` returns it. */
  const picture: number;
  export default picture;
}
