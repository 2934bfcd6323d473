/** @jest-environment node */
import { getDefaultConfig } from '@react-native/metro-config';
import { transform } from './transformer.cjs';

const { transformer, projectRoot } = getDefaultConfig(process.cwd());

async function compile(platform) {
  const code = Buffer.from('export const wait = async ({ end }) => { await end; };');
  const options = { platform, type: 'module' };
  const { output } = await transform(transformer, projectRoot, 'src/some.ts', code, options);
  return output[0].data.code;
}

// The order matters: Android is compiled after the web in the same process, which shows that the
// browser's choice does not carry over to a later phone build.
test('a process that compiles for all platforms keeps async functions only for browsers', async () => {
  expect(await compile('ios')).not.toContain('async (');
  // The transformer passes the web platform on, and the async arrow function stays as written.
  expect(await compile('web')).toContain('async (');
  expect(await compile('android')).not.toContain('async (');
});
