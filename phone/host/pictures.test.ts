/*
 * Follows a picture between phone, screen and server: a picked path is drawn, uploaded and drawn
 * again under its server address. The other tests cut the network to see who waits, who gets an
 * error, and what a finished download spares. The first test builds its own host; the others set
 * the network of the shared `phone`.
 */
import { NativeModules } from 'react-native';
import { avatarUrl, coverUrl } from '../server/pictures/addresses';
import { steppedClock } from './clock';
import { Host } from './host';
import { headless } from './surface';

test('a picked photo is a path that can be drawn, and gets a server address when it is sent', async () => {
  let chosen = '';
  const ask = async ({ choices }: { choices: { id: string }[] }) => chosen || choices[0].id;
  const host = new Host({ clock: steppedClock(), surface: { ...headless(), ask } });
  const load = (urlString: unknown) => host.dispatcher.call('loadImage', { urlString });
  const upload = (url: unknown) => host.dispatcher.call('updatePictureToByrn', { url, mode: 6 });

  const path = await host.dispatcher.call('pickImages', {});
  expect(path).toMatch(/^\/.+\.jpg$/);
  const drawn = await load(path);
  expect(drawn).toMatch(/^data:image/);
  expect(await load(`file://${path}`)).toBe(drawn);

  const { location } = (await upload(path)) as { location: string };
  expect(location).toMatch(/^https:/);
  expect(await upload(`file://${path}`)).toEqual({ location });
  expect(await load(location)).toBe(drawn);
  await expect(upload('/elsewhere.jpg')).rejects.toThrow('no picture');

  // This is the `dismissId` of the picker, which `choosePhoto` turns into undefined and
  // `pickImages` into an error.
  chosen = 'cancel';
  await expect(host.dispatcher.call('pickImages', {})).rejects.toThrow('No picture was chosen.');
});

test('without a network the host’s own views wait for a picture, while a screen gets an error at once', async () => {
  phone.device({ network: 'none' });
  const failures: string[] = [];
  // Not awaited here, because it stays pending until the network is back.
  const drawn = orviaHost?.picture?.(coverUrl('a1'), () => failures.push('none'));
  await expect(
    NativeModules.LKRCTManager.callNativeMethodWithCallback('loadImage', { urlString: coverUrl('a1') }),
  ).rejects.toThrow('no network');
  expect(failures).toEqual(['none']);
  phone.device({ network: 'good' });
  expect(await drawn).toMatch(/^data:image/);
});

test('a picture that has been on the display is there without a network, too', async () => {
  const load = (urlString: string) =>
    NativeModules.LKRCTManager.callNativeMethodWithCallback('loadImage', { urlString });
  const drawn = await load(avatarUrl(1015));
  phone.device({ network: 'none' });
  // The first load put this address among the downloaded ones, so no connection is tried.
  expect(await load(avatarUrl(1015))).toBe(drawn);
  await expect(load(avatarUrl(1018))).rejects.toThrow('no network');
});
