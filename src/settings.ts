// Every address and key that is not code. These defaults reach nobody. A build takes another file of this form when
// `ORVIA_SETTINGS` names one inside the project: ORVIA_SETTINGS=settings.store.ts npm run build

interface Settings {
  /** Where crash reports go, with the client key in the address. An empty one sends nothing. */
  crashEndpoint: { ios: string; other: string };
  /** The web site whose pages screens open and share. */
  site: string;
  /** The server of the app's own files, such as the default background of a profile. */
  fileServer: string;
  /** The name of the app's account on the micro-blog service, without the at sign. */
  microBlogAccount: string;
  /** The service that keeps the topics' albums. */
  topicService: string;
  /** The reading app that some pages open, and where to get it. */
  readingApp: { appleStoreUrl: string; packageName: string };
  /** The account on Mivo that takes podcasters' applications: its id, and the text of its QR code. */
  officialAccount: { id: string; qrCodeText: string };
  /** The host name of the storage that holds people's pictures, and makes thumbnails of them when asked. */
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
