import { drawPicture } from '../server';
import { photoUrl } from '../server/pictures/addresses';
import type { Dispatcher, Methods } from './dispatcher';
import type { HostSurface, PicturePreview } from './surface';
import type { Web } from './web';

/** The pictures that this phone holds. */
const album = [
  { name: '山', photo: photoUrl('hills-1200x900') },
  { name: '海', photo: photoUrl('sea-900x1200') },
  { name: '窗', photo: photoUrl('window-1000x1000') },
];

const CANCEL = 'cancel';

/** An address that a page can draw; pictures of elsewhere keep their own. */
export async function loadPicture(web: Web, url: string): Promise<string> {
  if (/^https?:/i.test(url)) await web.reach();
  return drawPicture(url) ?? url;
}

export function pictureMethods(web: Web, surface: HostSurface, dispatcher: Dispatcher): Methods {
  const uploaded = new Map(album.map(({ photo }) => [drawPicture(photo), photo]));
  return {
    loadImage: ({ urlString }: { urlString: string }) => loadPicture(web, urlString),
    async pickImages() {
      const choices = album.map(({ name, photo }) => ({ id: photo, name }));
      const question = { title: '选择图片', choices, dismissId: CANCEL };
      const chosen = await dispatcher.untilPerson(surface.ask(question));
      if (chosen === CANCEL) throw new Error('No picture was chosen.');
      return drawPicture(chosen);
    },
    async updatePictureToByrn({ url }: { url: string }) {
      await web.reach();
      return { location: uploaded.get(url) ?? url };
    },
    previewImages: (preview: PicturePreview) => surface.preview(preview),
  };
}
