import { PICTURES, photoUrl } from '../server/pictures/addresses';
import type { Dispatcher, Methods } from './dispatcher';
import { serverModule } from './lazyServer';
import type { ServerConnection } from './serverConnection';
import type { HostSurface, PicturePreview } from './surface';

/** The photos on this phone: what a person calls each, and its file's name. */
const photos = {
  山: 'hills-1200x900',
  海: 'sea-900x1200',
  窗: 'window-1000x1000',
  月: 'moon-1000x1000',
  灯: 'lamp-1000x1000',
  雨: 'rain-1000x1000',
  路: 'road-1200x900',
  书: 'spines-1000x1000',
  枝: 'sprig-900x1200',
  阶: 'steps-1000x1000',
};

const CANCEL = 'cancel';

const pathOf = (photo: string) => `/photos/${photo}.jpg`;

/** Where the world keeps the photo at this path, given with or without "file://". Nothing for any other path. */
export function serverPhotoUrl(url: string): string | undefined {
  const photo = Object.values(photos).find((name) => pathOf(name) === url.replace(/^file:\/\//, ''));
  return photo && photoUrl(photo);
}

/** An address that a page can draw; pictures of elsewhere keep their own. */
export async function loadPicture(url: string, reach: () => Promise<void>): Promise<string> {
  if (/^https?:/i.test(url)) {
    await reach();
  }
  const picture = serverModule().drawPicture(serverPhotoUrl(url) ?? url);
  if (!picture && (url.startsWith(PICTURES) || url.startsWith('file:'))) {
    throw new Error(`There is no picture at ${url}.`);
  }
  return picture ?? url;
}

/** The path of the photo that the person picks; nothing when they turn away. */
export async function choosePhoto(surface: HostSurface): Promise<string | undefined> {
  const choices = Object.entries(photos).map(([name, photo]) => ({ id: pathOf(photo), name }));
  const chosen = await surface.ask({ title: '选择图片', choices, dismissId: CANCEL });
  return chosen === CANCEL ? undefined : chosen;
}

export function pictureMethods(
  connection: ServerConnection,
  surface: HostSurface,
  dispatcher: Dispatcher,
): Methods {
  return {
    loadImage: ({ urlString }: { urlString: string }) => loadPicture(urlString, () => connection.connect()),

    async pickImages() {
      const chosen = await dispatcher.waitForPerson(choosePhoto(surface));
      if (!chosen) {
        throw new Error('No picture was chosen.');
      }
      return chosen;
    },

    async updatePictureToByrn({ url }: { url: string }) {
      const location = serverPhotoUrl(url);
      if (!location) {
        throw new Error(`There is no picture at ${url} to upload.`);
      }
      await connection.connect();
      return { location };
    },

    previewImages: (preview: PicturePreview) => surface.preview(preview),
  };
}
