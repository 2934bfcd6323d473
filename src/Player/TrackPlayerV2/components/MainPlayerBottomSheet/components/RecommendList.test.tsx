/*
 * Renders the list for one album after another and watches the calls of `scrollTo` on React
 * Native's scroll view.
 */
import { ScrollView } from 'react-native';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { hostProps, pass, render, screen } from 'tests/screenTest';
import RecommendList from './RecommendList';

test('the list goes to its top for another album, but not when the same album changes', async () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  const page = (albumInfo: object) => (
    <NativePropsProvider nativeProps={hostProps}>
      <RecommendList albumInfo={albumInfo} />
    </NativePropsProvider>
  );
  await render(page({ albumId: '1' }));
  await pass();
  // The id changes from a string to a number and a name is added, yet it counts as the same album.
  await screen.rerenderAsync(page({ albumId: 1, name: '书' }));
  expect(scrollTo).not.toHaveBeenCalled();
  await screen.rerenderAsync(page({ albumId: '2' }));
  expect(scrollTo.mock.calls).toEqual([[{ x: 0, y: 0, animated: false }]]);
});
