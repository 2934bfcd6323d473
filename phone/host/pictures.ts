import { PICTURES, photoUrl } from '../server/pictures/addresses';
import type { Dispatcher, Methods } from './dispatcher';
import { serverModule } from './lazyServer';
import type { ServerConnection } from './serverConnection';
import type { HostSurface, PicturePreview } from './surface';

/** The photos on this phone, by the name that the user sees. */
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

/** Returns the server's address of a photo on this phone. Undefined for any other path. */
export function serverPhotoUrl(url: string): string | undefined {
  const photo = Object.values(photos).find((name) => pathOf(name) === url.replace(/^file:\/\//, ''));
  return photo && photoUrl(photo);
}

/** Loads pictures. One that has been downloaded needs no network from then on. */
export class Pictures {
  private downloaded = new Set<string>();

  /** Returns an address that the web page can draw. Pictures of other servers keep their own. */
  async load(url: string, reach: () => Promise<void>): Promise<string> {
    if (/^https?:/i.test(url) && !this.downloaded.has(url)) {
      await reach();
      this.downloaded.add(url);
    }
    const picture = serverModule().drawPicture(serverPhotoUrl(url) ?? url);
    if (!picture && (url.startsWith(PICTURES) || url.startsWith('file:'))) {
      throw new Error(`There is no picture at ${url}.`);
    }
    return picture ?? url;
  }

  reset(): void {
    this.downloaded.clear();
  }
}

/** Lets the user pick a photo and returns its path. Undefined if they cancel. */
export async function choosePhoto(surface: HostSurface): Promise<string | undefined> {
  const choices = Object.entries(photos).map(([name, photo]) => ({ id: pathOf(photo), name }));
  const chosen = await surface.ask({ title: '选择图片', choices, dismissId: CANCEL });
  return chosen === CANCEL ? undefined : chosen;
}

export function pictureMethods(
  pictures: Pictures,
  connection: ServerConnection,
  surface: HostSurface,
  dispatcher: Dispatcher,
): Methods {
  return {
    loadImage: ({ urlString }: { urlString: string }) => pictures.load(urlString, () => connection.connect()),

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
