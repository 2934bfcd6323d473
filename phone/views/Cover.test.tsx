/*
 * Renders a picture whose mocked image node is already complete, and checks that its opacity
 * depends on whether that node has a natural width.
 */
import { renderAsync, screen } from '@testing-library/react-native';
import { Picture } from './Cover';

test.each([
  ['is shown at once', 360, 1],
  ['stays hidden if it could not be loaded', 0, 0],
])('a picture that the browser has finished %s', async (_, naturalWidth, opacity) => {
  await renderAsync(<Picture address={`${naturalWidth}.svg`} />, {
    createNodeMock: () => ({ complete: true, naturalWidth }),
  });
  expect(screen.toJSON()).toMatchObject({ type: 'img', props: { style: { opacity } } });
});
