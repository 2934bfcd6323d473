// All URLs, accounts and keys that differ between development and a release. These defaults are not real. For
// a release, write a file like this one inside the project and build with it:
//
//   ORVIA_SETTINGS=settings.store.ts npm run build

interface Settings {
  /** URL for crash reports, including the client key. If it is empty, nothing is sent. */
  crashEndpoint: { ios: string; other: string };
  /** The web site with the pages that screens open and share. */
  site: string;
  /** The server for static files, such as the default background of a profile. */
  fileServer: string;
  /** The app's account on the micro-blog service, without the "@". */
  microBlogAccount: string;
  /** The server that stores the albums of each topic. */
  topicService: string;
  /** The reading app that some pages open. */
  readingApp: { appleStoreUrl: string; packageName: string };
  /** The Mivo account that handles applications of podcasters: its id, and the content of its QR code. */
  officialAccount: { id: string; qrCodeText: string };
  /** Host name of the server for users' pictures. It can also return thumbnails. */
  pictureHost: string;
}

const settings: Settings = {
  crashEndpoint: { ios: '', other: '' },
  site: 'https://www.orvia.example',
  fileServer: 'https://img.orvia.example',
  microBlogAccount: 'Orvia',
  topicService: 'https://topics.orvia.example',
  readingApp: { appleStoreUrl: 'https://apps.example/reading', packageName: 'example.reading' },
  officialAccount: { id: 'orvia_podcast', qrCodeText: 'https://mivo.example/add/orvia_podcast' },
  pictureHost: 'img.orvia.example',
};

export default settings;
