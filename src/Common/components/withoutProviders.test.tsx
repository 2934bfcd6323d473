// Some screens have no providers. So the shared components must work with props alone.

import type { ReactElement } from 'react';
import { Platform, View } from 'react-native';
import { DataProvider, LayoutProvider } from 'recyclerlistview';
import { render, screen } from 'tests/screenTest';
import * as Common from '..';
import LKText from './BaseUIKit/LKText';
import OVAlbumCoverWithBlur from './EffectView/OVAlbumCoverWithBlur';
import withEmptyViewWrapper from './EmptyView/EmptyViewWrapper';
import OVModalView from './OVModalView';

const size = { width: 375, height: 812 };
const rows = new DataProvider((one, other) => one !== other).cloneWithRows(['第 1 集']);
/**
 * Gives all rows the same type, 0, and sets their size by writing into the object that the list
 * passes in.
 */
const oneHigh = new LayoutProvider(
  () => 0,
  (_kind, row) => Object.assign(row, { width: 375, height: 100 }),
);
/**
 * Wrapped once at module level: a wrapper made during rendering would be a new component type each
 * time, and React would mount it anew.
 */
const Wrapped = withEmptyViewWrapper(View);

/**
 * Holds an element for each component that the bundle exports, under the name of the export,
 * because a test below compares the two lists. A new export therefore needs an entry here. `Text`
 * is the exported name, although its element is built from `LKText`.
 */
const facade: Record<string, ReactElement> = {
  AlbumCover: <Common.AlbumCover coverData={{ albumId: 'a1', coverSize: 88 }} hasPlayImage />,
  CustomTouchable: <Common.CustomTouchable />,
  EffectBackgroundView: <Common.EffectBackgroundView defaultVisible />,
  EmptyView: <Common.EmptyView config={{ loading: true, title: '暂无内容', buttonTitle: '重试' }} />,
  LKImage: <Common.LKImage imageKey="a1" source={{ uri: 'https://img.example/s_1.jpg' }} />,
  LKRecyclerListView: (
    <Common.LKRecyclerListView
      dataProvider={rows}
      layoutProvider={oneHigh}
      layoutSize={size}
      rowRenderer={(_kind, row: string) => <LKText>{row}</LKText>}
    />
  ),
  LogReportWrapper: <Common.LogReportWrapper logScope="list" />,
  NavigationBar: <Common.NavigationBar height={88} navigationBarHeight={44} showBackButton />,
  OVActivityIndicator: <Common.OVActivityIndicator />,
  OVAlbumDownloadView: <Common.OVAlbumDownloadView playListType="album" playListId="a1" />,
  OVBlurHashImageView: (
    <Common.OVBlurHashImageView data={{ blurhash: '00ABCD', width: 1, height: 1, punch: 1 }} />
  ),
  OVFreeTimeCircleView: <Common.OVFreeTimeCircleView />,
  OVListeningTimerCircleView: <Common.OVListeningTimerCircleView />,
  OVMineVIPView: <Common.OVMineVIPView />,
  OVPullRefreshControl: <Common.OVPullRefreshControl isWrapper refreshing />,
  OVSoundView: <Common.OVSoundView viewData={{ tintColor: 'red', startAnim: true }} />,
  OVVisualEffectView: <Common.OVVisualEffectView effectStyle={1} />,
  SegmentedControl: <Common.SegmentedControl tabs={['通知', '私信']} width={200} />,
  ShadowView: <Common.ShadowView />,
  SimpleTabControl: <Common.SimpleTabControl tabs={['推荐', '分类']} />,
  Text: <LKText>雾港来信</LKText>,
  UserAvatar: <Common.UserAvatar imageKey="1001" style={{ width: 48 }} isV />,
};

/**
 * These are rendered too but take no part in the comparison with the exports, so their keys just
 * name the tests. `OVModalView` needs `visible`: without it, it renders null and the check for a
 * root would fail.
 */
const others: Record<string, ReactElement> = {
  withEmptyViewWrapper: <Wrapped emptyViewFetch={() => {}} />,
  OVModalView: <OVModalView visible />,
  OVAlbumCoverWithBlur: <OVAlbumCoverWithBlur coverData={{ albumId: 'a1' }} />,
};

afterEach(() => jest.restoreAllMocks());

test('this test covers all components that the base bundle exports', () => {
  const { ContextInjection, ...exported } = Common;
  // Function components and classes have the type 'function'; results of `memo` and `forwardRef`
  // are objects with `$$typeof`. `Object(value)` turns null and undefined into an empty object, so
  // that reading the property does not throw.
  const components = Object.entries(exported).filter(
    ([, value]) => typeof value === 'function' || Object(value).$$typeof,
  );
  // Sorting makes the order irrelevant. The test fails for an export without an element as well as
  // for an element without an export.
  expect(components.map(([name]) => name).sort()).toEqual(Object.keys(facade).sort());
});

describe.each(['ios', 'android', 'web'] as const)('on %s, without providers', (os) => {
  test.each(Object.entries({ ...facade, ...others }))('%s renders', async (_name, element) => {
    // The modules are already loaded at this point. So this reaches code that reads `Platform.OS`
    // while rendering, as `ShadowView` does, but not choices made during import.
    jest.replaceProperty(Platform, 'OS', os);
    jest.spyOn(console, 'log').mockReturnValue();
    await render(element);
    // A component that renders null has no root, so this catches empty output as well as errors.
    expect(screen.root).toBeTruthy();
  });
});
