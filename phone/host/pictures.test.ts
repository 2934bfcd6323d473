import { steppedClock } from './clock';
import { Host } from './host';
import { headless } from './surface';

test('a picked picture can be drawn, and has an address of the world once it is sent', async () => {
  let chosen = '';
  const ask = async ({ choices }: { choices: { id: string }[] }) => chosen || choices[0].id;
  const host = new Host({ clock: steppedClock(), surface: { ...headless(), ask } });
  const picked = await host.dispatcher.call('pickImages', {});
  expect(picked).toMatch(/^data:image/);
  const { location } = (await host.dispatcher.call('updatePictureToByrn', { url: picked, mode: 6 })) as {
    location: string;
  };
  expect(location).toMatch(/^https:/);
  expect(await host.dispatcher.call('loadImage', { urlString: location })).toBe(picked);
  chosen = 'cancel';
  await expect(host.dispatcher.call('pickImages', {})).rejects.toThrow('No picture was chosen.');
});
