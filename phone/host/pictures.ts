import { PICTURES, photoUrl } from '../server/pictures/addresses';
import type { Dispatcher, Methods } from './dispatcher';
import { serverModule } from './lateServer';
import type { HostSurface, PicturePreview } from './surface';
import type { Web } from './web';

/** The pictures that this phone holds: their names, and where the world keeps them once they are sent. */
const album = { 山: 'hills-1200x900', 海: 'sea-900x1200', 窗: 'window-1000x1000' };

const draw = (address: string) => serverModule().drawPicture(address);

const CANCEL = 'cancel';

/** An address that a page can draw; pictures of elsewhere keep their own. */
export async function loadPicture(web: Web, url: string): Promise<string> {
  if (/^https?:/i.test(url)) await web.reach();
  const picture = draw(url);
  if (!picture && url.startsWith(PICTURES)) throw new Error(`There is no picture at ${url}.`);
  return picture ?? url;
}

export function pictureMethods(web: Web, surface: HostSurface, dispatcher: Dispatcher): Methods {
  const addresses = () => Object.values(album).map(photoUrl);
  return {
    loadImage: ({ urlString }: { urlString: string }) => loadPicture(web, urlString),
    async pickImages() {
      const choices = Object.entries(album).map(([name, photo]) => ({ id: photoUrl(photo), name }));
      const question = { title: '选择图片', choices, dismissId: CANCEL };
      const chosen = await dispatcher.untilPerson(surface.ask(question));
      if (chosen === CANCEL) throw new Error('No picture was chosen.');
      return draw(chosen);
    },
    async updatePictureToByrn({ url }: { url: string }) {
      await web.reach();
      return { location: addresses().find((address) => draw(address) === url) ?? url };
    },
    previewImages: (preview: PicturePreview) => surface.preview(preview),
  };
}
