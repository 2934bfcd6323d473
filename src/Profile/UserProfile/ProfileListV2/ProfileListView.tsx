/*
 * Draws the profile page from the data of one hook. `ProfileListView` calls `useProfileAllData`
 * and shows either `Profile` or the failure view, whose first load and retry both lead back to
 * `loadData`. `Profile` turns each section into its component, and passes scrolling on to the
 * banner, the bar, the hook and the host without state of its own, so scrolling alone does not
 * render it. The list's ref belongs to the outer component, because the hook needs `scrollToTop`
 * while the list itself is mounted further inside.
 */
import { type RefObject, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, Platform, type SectionList, type SectionListRenderItem, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { nativeDriver } from 'src/Common/kit/device';
import { useMountEvent } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal, kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PageBackground from 'src/Core/Components/PageBackground';
import PagedSectionList from 'src/Core/Components/PagedSectionList';
import { FontWeightBold, ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { sameId } from 'src/Core/utils/ids';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { AlbumUnionEntry, PodcastEntry } from '../api/records';
import { defaultCoverUrl, ListBanner, StretchingBanner } from './components/ProfileBanner';
import ProfileBar, { type ProfileBarHandle } from './components/ProfileBar';
import ProfileListHeader from './components/ProfileListHeader';
import ProfileListPodcasts from './components/ProfileListPodcasts';
import ProfileTimelineCard from './components/ProfileTimelineCard';
import { albumIdOf, type Section, type SectionItem } from './hook/sections';
import { type ProfileData, useProfileAllData } from './hook/useProfileAllData';
import { useProfileBannerStyle } from './hook/useProfileBannerStyle';
import { LayoutType, ProfileListV2LogScope, UserProfileReportCommon } from './utils';

type List = SectionList<SectionItem, Section>;
/**
 * A natively driven `Animated.event` can only be attached to an animated component. The cast
 * restores the generic props that the wrapping loses, so sections and items stay typed.
 */
const AnimatedList = Animated.createAnimatedComponent(PagedSectionList) as unknown as typeof PagedSectionList;

/**
 * Has to match the name that `ProfileBar` uses, since both set navigation properties of the same
 * module.
 */
const moduleName = ModuleName.profileList;

/** Options of the host's image viewer. `reactTags` tells it which picture the viewer can change. */
const previews = {
  background: { reactTags: [100], positiveButtonText: '更换背景' },
  avatar: { reactTags: [101], positiveButtonText: '更换头像' },
};

/**
 * The button for changing the picture appears only on one's own profile. For an own avatar the
 * host gets tag 101, the text '更换头像' and `showOperableButton: true`; for another user's avatar
 * only the last value differs.
 */
function preview(url: string, kind: keyof typeof previews, isOwn: boolean): void {
  BridgeManager.previewImages({
    urls: [url],
    targetIndex: 0,
    showOperableButton: isOwn,
    negativeButtonText: '取 消',
    ...previews[kind],
  });
}

/**
 * The album id keeps a card's identity when a reload moves it. Items without one, such as the
 * array of podcasts, fall back to their position.
 */
const keyOf = (item: SectionItem, index: number) => albumIdOf(item as AlbumUnionEntry) || String(index);

/**
 * The order of the checks matters: a deregistered account may have an empty timeline too, and must
 * not be described as merely having no entries.
 */
function Footer({ data }: { data: ProfileData }) {
  const styles = useEStyleSheetFix(sheet);
  if (data.isSpUser) {
    return <LKText style={styles.empty}>用户已注销</LKText>;
  }
  if (data.albumUnionListIsEmpty) {
    return <LKText style={styles.empty}>{data.hasPodcast ? '暂无动态' : '暂无作品和动态'}</LKText>;
  }
  // After a failure the loading row is hidden even if there are more pages, as it would otherwise
  // suggest a request in progress.
  return data.hasMore && !data.hasFailed ? <LoadMoreFooterView /> : null;
}

/**
 * Mounted only while the loading status is 'idle', but `userInfo` can still be absent. The banner
 * and the bar are therefore drawn without it, and the list is not.
 */
function Profile({ data, isOwn, list }: { data: ProfileData; isOwn: boolean; list: RefObject<List | null> }) {
  const { userInfo, sectionListData, followScrolling } = data;
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, rnAppId, width, insetBottom } = useNativeProps();
  const { bannerHeight, topPadding } = useProfileBannerStyle(280, 112);
  // Created once and kept for the component's lifetime. The scroll event writes to it and
  // `StretchingBanner` reads it, so both need the same object.
  const [offset] = useState(() => new Animated.Value(0));
  const bar = useRef<ProfileBarHandle>(null);
  const recheckExposure = useExposureRecheck(ProfileListV2LogScope);

  // Memoised because a new event object on each render would have to be attached to the native
  // view again.
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
        useNativeDriver: nativeDriver(),
        // Runs in JavaScript for each event, besides the update of `offset`. The bar is reached
        // through its ref, so only the bar renders when its state changes.
        listener(event: ScrollEvent) {
          const { y } = event.nativeEvent.contentOffset;
          bar.current?.follow(y);
          followScrolling(y);
          recheckExposure();
          sendScrollEvent(rnAppId, moduleName, event);
        },
      }),
    [offset, followScrolling, recheckExposure, rnAppId],
  );

  const avatar = userInfo?.avatar;
  // Kept stable for the memoised header: a new function on each render would make it render every
  // time. Without an avatar, a tap does nothing.
  const previewAvatar = useCallback(() => avatar && preview(avatar, 'avatar', isOwn), [avatar, isOwn]);

  // The tap is reported even if there is no user record and hence no preview.
  function previewBackground() {
    if (userInfo) {
      // An empty string counts as no picture too, so the viewer opens the same default that
      // `StretchingBanner` shows.
      preview(userInfo.backgroundCover || defaultCoverUrl(), 'background', isOwn);
    }
    UserProfileReportCommon({ vid, appVersion }, 'click_edit', vid);
  }

  // The section's type tells what an item is. The casts below rely on the hook pairing the two
  // correctly, as the compiler does not check it.
  const renderItem: SectionListRenderItem<SectionItem, Section> = ({ item, index, section }) => {
    // The list is mounted only with a user, so this mainly narrows the type for the cases below.
    if (!userInfo) {
      return null;
    }
    switch (section.type) {
      case LayoutType.Banner:
        return <ListBanner cover={userInfo.backgroundCover} height={bannerHeight} />;
      case LayoutType.Header:
        return (
          <ProfileListHeader
            paddingTop={topPadding}
            userInfo={userInfo}
            userInfoExtra={data.userInfoExtra}
            clickAttentionButton={data.clickAttentionButton}
            clickAvatar={previewAvatar}
          />
        );
      case LayoutType.Podcasts:
        // The whole array of podcasts is a single item, so this section has one row.
        return (
          <ProfileListPodcasts
            publishPodcastList={item as PodcastEntry[]}
            userInfo={userInfo}
            roomInfoList={data.roomInfoMap}
          />
        );
      case LayoutType.AlbumUnionReviews: {
        const { albumInfo, albumInfoExtra, reviews, hasMore } = item as AlbumUnionEntry;
        // An entry without album details takes no space instead of showing an incomplete card.
        return albumInfo ? (
          <ProfileTimelineCard
            targetUser={userInfo}
            targetAlbumInfo={albumInfo}
            targetAlbumInfoExtra={albumInfoExtra}
            reviewDetailList={reviews}
            hasMore={Boolean(hasMore)}
            index={index}
          />
        ) : null;
      }
    }
  };

  // On iOS the banner lies behind the list all the time. Elsewhere it is an item of the list, so a
  // separate one fills the place until there is a user. `ProfileBar` comes last in order to lie
  // above the list.
  return (
    <>
      {Platform.OS === 'ios' && (
        <StretchingBanner cover={userInfo?.backgroundCover} height={bannerHeight} offset={offset} />
      )}
      {Platform.OS !== 'ios' && !userInfo && <ListBanner height={bannerHeight} />}
      {/* A deregistered account can lack a user record. Then there is no list whose footer could show its
          text. */}
      {!userInfo && data.isSpUser && (
        <View style={{ marginTop: bannerHeight }}>
          <Footer data={data} />
        </View>
      )}
      {userInfo && sectionListData.length > 0 && (
        <AnimatedList
          ref={list}
          sections={sectionListData}
          keyExtractor={keyOf}
          renderItem={renderItem}
          renderSectionHeader={({ section: { title } }) =>
            title ? (
              <LKText style={[styles.title, { marginHorizontal: calcPaddingHorizontal(width) }]}>
                {title}
              </LKText>
            ) : null
          }
          ListFooterComponent={<Footer data={data} />}
          contentContainerStyle={{ paddingBottom: insetBottom + kListPaddingBottom }}
          stickySectionHeadersEnabled={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          // Otherwise Android removes the banner, because its cell has no height.
          removeClippedSubviews={false}
          initialNumToRender={10}
          onEndReached={() => data.hasMore && data.fetchLoadMore()}
          scrollEventThrottle={1}
          onScroll={onScroll}
        />
      )}
      <ProfileBar
        ref={bar}
        name={userInfo?.name ?? ''}
        topPadding={topPadding}
        onPressBackground={previewBackground}
      />
    </>
  );
}

/**
 * The wrapped component is empty because only the wrapper's own loading and failure views are
 * wanted. Created inside a render, it would be a new component type each time, mount again and so
 * load again.
 */
const Failure = withEmptyViewWrapper(() => null);

export default function ProfileListView({ userVid }: { userVid: Id }) {
  const { vid, rnAppId, appVersion } = useNativeProps();
  const list = useRef<List>(null);
  // The ref is read when the function is called, not when it is created. While the failure view is
  // shown there is no list, and the call does nothing.
  const scrollToTop = () => list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false });
  const data = useProfileAllData(userVid, vid, rnAppId, scrollToTop, appVersion);
  // Also true during a retry.
  const hasFailed = data.emptyViewLoadingStatus !== 'idle';
  useMountEvent(rnAppId, moduleName);
  // Leaving the failure view needs no counterpart here: `ProfileBar` then mounts with `Profile`
  // and sets the light style itself.
  useEffect(() => {
    // The failure view has no dark picture behind the status bar.
    if (hasFailed) {
      BridgeManager.setNavigationProps({ rnAppId, moduleName, statusBarLightStyle: false });
    }
  }, [hasFailed, rnAppId]);
  return (
    <PageBackground>
      {!hasFailed ? (
        <Profile data={data} isOwn={sameId(userVid, vid)} list={list} />
      ) : (
        // The wrapper loads once more when it mounts.
        <Failure
          emptyViewLoadingStatus={data.emptyViewLoadingStatus}
          emptyViewFetch={data.loadData}
          emptyViewRetry={data.loadData}
        />
      )}
    </PageBackground>
  );
}

/**
 * The title's horizontal margin is missing here because it depends on the page width;
 * `renderSectionHeader` adds it.
 */
const sheet = EStyleSheet.create({
  title: {
    marginTop: 16,
    marginBottom: 8,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  empty: {
    marginTop: 48,
    fontSize: 15,
    lineHeight: 24,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.subtitle),
  },
});
