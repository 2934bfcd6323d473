/** The browser phone's pages: where each stands, and the file it is made from. */
export const PAGES = {
  '/': 'phone/frame.html',
  '/glass/': 'phone/glass.html',
};
