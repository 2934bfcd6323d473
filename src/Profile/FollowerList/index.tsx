import { useEffect, useMemo, useState } from 'react';
import { Platform, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { TabTitle } from 'src/Common/components/BaseUIKit/SegmentedControl';
import EmptyView from 'src/Common/components/EmptyView/EmptyView';
import type { HostProps } from 'src/Common/hostProps';
import { NativeModelProvider, useNativeModel } from 'src/Common/NativeModelManager';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import GradientListHeader from 'src/Core/Components/GradientListHeader';
import { BundleName, FontWeightBold, ModuleName, SchemeAction } from 'src/Core/Constant';
import { NativePropsProvider, useNativeProps } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTabPager } from 'src/Core/hooks/useTabPager';
import { FollowUserProvider } from 'src/Core/ProfileLayout/hooks/useFollowUser';
import { FollowButton, SearchEntry } from './components/HeaderButtons';
import SearchModal from './components/SearchModal';
import UserFriendList from './components/UserFriendList';
import UserFriendSearchList from './components/UserFriendSearchList';
import { type FriendListKey, FriendListType } from './constants';
import { useCollapsingHeader } from './hooks/useCollapsingHeader';
import { useFollowerListMeta } from './hooks/useFollowerListMeta';
import { listTexts, sexIndicator } from './texts';

export const moduleName = ModuleName.followerList;

const OWN_PAGES = [FriendListType.following, FriendListType.follower, FriendListType.mvFriend];
const OTHERS_PAGES = [FriendListType.following, FriendListType.follower, FriendListType.mutual];
const LOADING = { loading: true };

interface Props extends HostProps {
  /** The user whose lists are shown. Defaults to the viewer. */
  userVid?: string | number;
  /** The list to show first. */
  tab?: string;
}

function tabTitle(name: string, count: number): TabTitle {
  if (count <= 0) {
    return name;
  }
  return (
    <LKText>
      {name}·
      <LKText style={{ fontWeight: FontWeightBold }}>
        {count > 999
          ? BusinessUtils.formatTextWithNumber('999+', { fontFamily: 'DIN-Regular' })
          : BusinessUtils.formatCountNumber(count)}
      </LKText>
    </LKText>
  );
}

function FollowerList({ tab, ...props }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { rnAppId, vid, rnDebug, darkMode, dimensionInfo } = useNativeProps();
  const { width, height, insetBottom, navigationBarHeight, presentMode, presentStyle } = dimensionInfo;
  const userVid = String(props.userVid || vid);
  const isOwnPage = Number.parseInt(userVid, 10) === Number(vid);
  const pages: readonly FriendListKey[] = isOwnPage ? OWN_PAGES : OTHERS_PAGES;

  useMountEvent(rnAppId, moduleName);
  useEffect(
    () => BridgeManager.setNativeProps({ rnAppId, moduleName, props: { hideNavigationBar: true } }),
    [rnAppId],
  );

  const [user] = useNativeModel('user', isOwnPage ? undefined : userVid);
  const meta = useFollowerListMeta(userVid, vid);
  const { listUserCounts } = meta;
  const who = sexIndicator(isOwnPage, meta.sex);
  const texts = useMemo(() => listTexts(who), [who]);
  const subTitle = isOwnPage ? '' : meta.subTitle;
  const tabs = useMemo(
    () => pages.map((list) => tabTitle(texts[list].tabName, listUserCounts[list])),
    [pages, texts, listUserCounts],
  );

  const top = dimensionInfo.safeAreaInsets.top || dimensionInfo.statusBarHeight;
  const insetTop = top + navigationBarHeight;
  const animConfig = useMemo(
    () => GradientListHeader.animConfig(presentMode, presentStyle),
    [presentMode, presentStyle],
  );
  const [expanded, collapsed] = GradientListHeader.animHeightRange(subTitle, tabs, animConfig);
  const distance = expanded - collapsed;
  const initialPage = Math.max(0, pages.indexOf(tab as FriendListKey));
  const header = useCollapsingHeader({ rnAppId, pageCount: pages.length, initialPage, distance });

  const { viewPagerNode, tabIndex, onSelectTab, scrollPage } = useTabPager(
    pages,
    (listType, index, _current, isLoaded) =>
      isLoaded ? (
        <UserFriendList
          {...header.scrollHooks[index]}
          listType={listType}
          userVid={userVid}
          selfVid={Number(vid)}
          syncFollowerListMeta={meta.initFollowerListMeta}
          emptyViewMessage={texts[listType].emptyViewMessage}
          footerMessage={texts[listType].footerMessage}
          width={width}
          insetTop={expanded + insetTop}
          insetBottom={insetBottom}
          contentContainerHeight={height + distance}
          darkMode={darkMode}
          rnDebug={rnDebug}
        />
      ) : (
        <EmptyView config={LOADING} />
      ),
    { defaultTabIndex: initialPage, switchOnReselect: true, onSwitchTab: header.onSwitchTab },
  );

  const [isSearching, setSearching] = useState(false);
  const searchProps = { width, insetTop, darkMode, selfVid: vid };
  const openSearch = () => {
    if (Platform.OS !== 'android') {
      setSearching(true);
      return;
    }
    BridgeManager.navigateToURL(SchemeAction.commonPage, {
      bundleName: BundleName.followerList,
      moduleName: ModuleName.followerListSearch,
      preRnAppId: rnAppId,
      ...searchProps,
      hideNavigationBar: true,
    });
  };
  const followButton = user ? (
    <FollowButton userVid={userVid} isFollow={Boolean(user.isFollow)} />
  ) : undefined;

  return (
    <View style={styles.screen}>
      {viewPagerNode}
      <GradientListHeader
        title={isOwnPage ? '关注' : BusinessUtils.removeTextWraps(String(user?.name ?? ''))}
        subTitle={subTitle}
        rightButtonComponent={isOwnPage ? <SearchEntry onPress={openSearch} /> : followButton}
        showBackButton
        tabs={tabs}
        initialIndex={tabIndex}
        onChange={onSelectTab}
        scrollTabValue={scrollPage}
        followsPager
        animateValue={header.animateValue}
        animConfig={animConfig}
        darkMode={darkMode}
        contentWidth={width}
        statusBarHeight={top}
        navigationBarHeight={navigationBarHeight}
        insetTop={insetTop}
        presentMode={presentMode}
        presentStyle={presentStyle}
      />
      {isSearching && (
        <SearchModal rnAppId={rnAppId} onClosed={() => setSearching(false)}>
          {(close) => <UserFriendSearchList {...searchProps} rnAppId={rnAppId} onClickCancel={close} />}
        </SearchModal>
      )}
    </View>
  );
}

export const ComponentContainer = registerScreen(moduleName, (props: Props) => (
  <NativePropsProvider nativeProps={props}>
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      <FollowUserProvider rnAppId={props.rnAppId}>
        <FollowerList {...props} />
      </FollowUserProvider>
    </NativeModelProvider>
  </NativePropsProvider>
));

const sheet = EStyleSheet.create({
  screen: { flex: 1, backgroundColor: BaseColorsFunc(Colour.bar) },
});
