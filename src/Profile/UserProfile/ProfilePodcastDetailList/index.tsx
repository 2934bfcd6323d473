// All podcasts that a user has published, below a collapsing header.

import { useMemo, useState } from 'react';
import { Animated, View } from 'react-native';
import { type ThemeEventProps, withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import { readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import GradientListHeader, {
  type HeaderStyleConfig,
  styleConfigDefault,
} from 'src/Core/Components/GradientListHeader';
import PageBackground from 'src/Core/Components/PageBackground';
import StatusView from 'src/Core/Components/StatusView';
import { BundleName, FontWeightBold, ModuleName } from 'src/Core/Constant';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import ProfileApi from '../api/api';
import ProfilePodcastDetailItem from '../components/ProfilePodcastDetailItem';
import Separator from '../components/Separator';
import { usePodcastList } from '../hooks/usePodcastList';

export const moduleName = ModuleName.profilePodcastDetailList;
export const bundleName = BundleName.userProfile;

/**
 * Padding above and below each row. The list subtracts it once from its top padding, because the
 * first row brings its own: with an expanded header of 120 and an inset of 40, the list pads 144
 * and the row adds 16, so the first content starts at 160, the header's lower edge.
 */
const ROW_SPACE = 16;

/**
 * Passed to `animConfig`, `animHeightRange` and the header itself. The three must receive the same
 * values, or the list would be padded for a header of another height than the one drawn.
 */
const styleConfig: HeaderStyleConfig = {
  ...styleConfigDefault,
  titleMarginTop: 12,
  titleFontSize: 28,
  titleLineHeight: 36,
  subTitleMarginTop: 2,
  subTitleFontSize: 13,
  subTitleLineHeight: 18,
  subTitleFontFamily: 'DIN-Medium',
  subTitleFontWeight: FontWeightBold,
  subTitleColor: BaseColorsFunc(Colour.reviewer),
};

const RowSeparator = () => <Separator inset={16} />;

/**
 * Gives `usePodcastList` its two sources: `read` may call `show` several times while it proceeds,
 * and `fetch` resolves with one answer or with undefined.
 */
const usePublishedPodcasts = (userVid: Id, rnAppId: Id) =>
  usePodcastList({
    rnAppId,
    async read(show) {
      // Started together, so the first rows wait for the slower of the two reads and not for their
      // sum.
      const [userInfo, albumListInfo] = await Promise.all([
        ProfileApi.getUserInfo(userVid),
        ProfileApi.getPublishPodcastList(userVid),
      ]);
      // If either part is missing, `show` gets that falsy value and not a half-filled record. The
      // 0 completes the record; this page does not display the sum.
      show(userInfo && albumListInfo && { userInfo, albumListInfo, albumListNewSum: 0 });
      show(await ProfileApi.getPodcastListInfo(userVid));
    },
    async fetch() {
      const answer = await ProfileApi.syncProfilePodcastDetailList(userVid, 'author');
      // Tests for presence, not length: an empty array is truthy, so a user without podcasts still
      // yields a valid answer. An answer that lacks the list becomes undefined.
      if (answer?.albumListInfo) {
        return answer;
      }
      console.log('[UserProfile] an answer without podcasts', answer);
      return undefined;
    },
  });

function ProfilePodcastDetailList(props: ThemeEventProps & { userVid?: Id; rnAppId?: Id }) {
  const { darkMode, width, height, insetTop, insetBottom, presentMode, presentStyle } = props;
  const rnAppId = readId(props.rnAppId);
  useMountEvent(rnAppId, moduleName);
  const { record, status, refresh } = usePublishedPodcasts(readId(props.userVid), rnAppId);
  const { userInfo, albumListInfo } = record;
  // Null entries go before anything is counted, so the number in the subtitle agrees with the
  // rows, and `renderItem` can rely on an item.
  const podcasts = withoutNulls(albumListInfo);

  // A space keeps the header's height until the number is known.
  const subTitle = albumListInfo ? `${podcasts.length}张专辑` : ' ';
  const animConfig = useMemo(
    () => GradientListHeader.animConfig(presentMode, presentStyle, styleConfig),
    [presentMode, presentStyle],
  );
  // The header's height at rest and when fully collapsed. Both depend on the subtitle, so they are
  // computed on each render.
  const [expanded, collapsed] = GradientListHeader.animHeightRange(
    subTitle,
    undefined,
    animConfig,
    styleConfig,
  );
  // Made once by the state initializer. A new value on each render would lose the scroll position
  // and detach the header from the list.
  const [offset] = useState(() => new Animated.Value(0));
  // Turns the scroll offset into a collapse progress from 0 to 1. With heights of 140 and 90, an
  // offset of 25 gives 0.5, and from 50 on it stays 1; the clamp also holds it at 0 when the list
  // is pulled below its top. `expanded` must not be less than `collapsed`, because an input range
  // may not descend.
  const progress = useMemo(
    () =>
      offset.interpolate({
        inputRange: [0, expanded - collapsed],
        outputRange: [0, 1],
        extrapolate: 'clamp',
      }),
    [offset, expanded, collapsed],
  );

  // Status and rows are independent, so rows that are already there remain visible during a
  // refresh or after a failure. The header comes last and is therefore drawn over the list. The
  // index in each row's key keeps the keys distinct even if an album id is missing or occurs
  // twice.
  return (
    <PageBackground colour={Colour.bar}>
      {status !== 'idle' && <StatusView status={status} onRetry={refresh} />}
      {podcasts.length > 0 && (
        <Animated.FlatList
          data={podcasts}
          keyExtractor={({ albumInfo }, index) => `${albumInfo?.albumId ?? ''}_${index}`}
          renderItem={({ item }) => (
            <View style={{ paddingVertical: ROW_SPACE }}>
              <ProfilePodcastDetailItem
                data={item}
                darkMode={darkMode}
                {...{ width, height, insetTop, insetBottom }}
              />
            </View>
          )}
          ItemSeparatorComponent={RowSeparator}
          contentContainerStyle={{ paddingTop: expanded + insetTop - ROW_SPACE, paddingBottom: insetBottom }}
          showsVerticalScrollIndicator={false}
          initialNumToRender={10}
          scrollEventThrottle={16}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
            useNativeDriver: false,
          })}
        />
      )}
      <GradientListHeader
        darkMode={darkMode}
        title={userInfo?.name ?? ''}
        subTitle={subTitle}
        animateValue={progress}
        animConfig={animConfig}
        styleConfig={styleConfig}
        statusBarHeight={props.statusBarHeight}
        navigationBarHeight={props.navigationBarHeight}
        insetTop={insetTop}
        presentMode={presentMode}
        presentStyle={presentStyle}
        contentWidth={width}
        style={{ width }}
      />
    </PageBackground>
  );
}

export const componentContainer = registerScreen(moduleName, withThemeEventWrapper(ProfilePodcastDetailList));
