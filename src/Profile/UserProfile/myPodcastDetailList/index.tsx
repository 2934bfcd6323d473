// The viewer's own podcasts, each in a card with its statistics.

import { FlatList, View } from 'react-native';
import { type HostProps, readFlag, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import PageBackground from 'src/Core/Components/PageBackground';
import StatusView from 'src/Core/Components/StatusView';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import ProfileApi from '../api/api';
import DebugLabel from '../components/DebugLabel';
import { usePodcastList } from '../hooks/usePodcastList';
import ProfileCard from '../ProfileCard';

/**
 * Used for the registration, the mount event, the top bar event and the debug label, which must
 * all agree on the name.
 */
export const moduleName = ModuleName.myPodcastDetailList;
export const bundleName = BundleName.userProfile;

/**
 * `usePodcastList` supplies the record and the status, and this component only chooses between the
 * status view and the list. Each entry becomes one `ProfileCard`, and all cards share the
 * `userInfo` of the record.
 */
function MyPodcastDetailList(props: HostProps & { userVid?: Id }) {
  const vid = readId(props.vid);
  const rnAppId = readId(props.rnAppId);
  const { darkMode, dimensionInfo } = useNativeChangedEvent(props);
  // The list hands each vertical scroll offset to `onScrollOffset`, at most about every 16 ms
  // because of its throttle.
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, moduleName, 0);
  useMountEvent(rnAppId, moduleName);
  // An answer without podcasts, such as `{}`, is still an answer: it replaces the record and the
  // status becomes "idle", so the page turns empty and shows no failure.
  const { record, status, refresh } = usePodcastList({
    rnAppId,
    // Shows exactly one stored record, although the hook would accept several. Undefined is
    // allowed and leaves the list as it is.
    read: async (show) => show(await ProfileApi.getPodcastListInfo(readId(props.userVid ?? vid))),
    fetch: () => ProfileApi.syncProfilePodcastDetailList(vid, 'owner'),
    // Runs only for answers that are shown, so an answer overtaken by a newer one is not saved
    // either.
    onAnswer: (answer) => ProfileApi.savePodcastListInfo(vid, answer),
  });
  // Both are undefined until the first record arrives, because the hook starts with an empty one.
  const { albumListInfo, userInfo } = record;

  // Once a list is there, the hook reports "idle" even during a refresh, so the cards and the
  // scroll position are not replaced by a loading view. Entries without `albumInfo` are dropped
  // before the keys are made, so the fallback key counts the remaining entries: the second of
  // them, if it has no album id, gets `#1`.
  return (
    <PageBackground>
      {status !== 'idle' ? (
        <StatusView status={status} onRetry={refresh} />
      ) : (
        <FlatList
          data={withoutNulls(albumListInfo).filter(({ albumInfo }) => albumInfo)}
          keyExtractor={({ albumInfo }, index) => albumInfo?.albumId ?? `#${index}`}
          renderItem={({ item: { albumInfo, albumInfoExtra } }) => (
            <View style={{ marginBottom: 12 }}>
              <ProfileCard
                vid={vid}
                rnAppId={rnAppId}
                darkMode={darkMode}
                albumId={albumInfo?.albumId}
                albumInfo={albumInfo}
                albumInfoExtra={albumInfoExtra}
                userInfo={userInfo}
                hideTitle
                showLastlyTrack={false}
              />
            </View>
          )}
          contentContainerStyle={{
            paddingTop: dimensionInfo.insetTop + 10,
            paddingBottom: dimensionInfo.insetBottom,
            paddingHorizontal: calcPaddingHorizontal(dimensionInfo.width),
          }}
          showsVerticalScrollIndicator={false}
          initialNumToRender={10}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => onScrollOffset(nativeEvent.contentOffset.y)}
          externalData={externalData}
        />
      )}
      {readFlag(props.rnDebug) && (
        <DebugLabel text={`moduleName:${moduleName}`} place={{ top: 88, left: 30 }} />
      )}
    </PageBackground>
  );
}

export const componentContainer = registerScreen(moduleName, MyPodcastDetailList);
