/*
 * Renders the card with a profile's first podcasts, at most three, and below them a row that opens
 * the complete list when there are more. The podcasts, their user and the live rooms come in as
 * props, while the viewer's id, the theme and the window size come from the native props context.
 * The same helper reports the exposure of the card and the tap on the last row, so both carry the
 * same ids.
 */
import { memo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { BundleName, ModuleName, SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { PodcastEntry } from '../../api/records';
import ProfilePodcastDetailItem from '../../components/ProfilePodcastDetailItem';
import SeeAllRow from '../../components/SeeAllRow';
import Separator from '../../components/Separator';
import type { RoomMap } from '../../hooks/useLiveRooms';
import { onSeen, ProfileListV2LogScope, UserCollectionReportCommon } from '../utils';

interface Props {
  publishPodcastList: readonly PodcastEntry[];
  userInfo?: User;
  /**
   * Looked up by album id. A podcast whose album has no entry gets undefined as its room info.
   */
  roomInfoList?: RoomMap;
}

/**
 * The last row needs more podcasts than this: 3 give three items and no row, 5 give three items
 * and a row that names the full count of 5.
 */
const SHOWN = 3;

function ProfileListPodcasts({ publishPodcastList, userInfo, roomInfoList }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, darkMode, width, height, insetTop, insetBottom } = useNativeProps();
  // Goes into both the exposure config and each item, so that they work with the same size and
  // insets.
  const window = { width, height, insetTop, insetBottom };
  const report = (action: string) => UserCollectionReportCommon({ vid, appVersion }, action, userInfo?.vid);

  function openAll() {
    report('row_click');
    BridgeManager.navigateToURL(SchemeAction.commonPage, {
      bundleName: BundleName.userProfile,
      moduleName: ModuleName.profilePodcastDetailList,
      userVid: userInfo?.vid,
    });
  }

  // Each separator belongs to the item below it and is left out for the first, so three podcasts
  // have two separators. A podcast without an album id is keyed by its position.
  return (
    <LogReportWrapper
      style={[styles.card, { marginHorizontal: calcPaddingHorizontal(width) }]}
      logKey={`ProfileListPodcasts_${userInfo?.vid}`}
      logScope={ProfileListV2LogScope}
      logConfig={{ ...window, intersectPercent: 0.3 }}
      handleExposureReport={onSeen(() => report('row_exposure'))}
    >
      {publishPodcastList.slice(0, SHOWN).map((podcast, index) => (
        <View key={podcast.albumInfo?.albumId ?? index}>
          {index > 0 && <Separator inset={16} />}
          <View style={styles.row}>
            <ProfilePodcastDetailItem
              data={podcast}
              darkMode={darkMode}
              showRoomInfo
              roomInfo={roomInfoList?.[podcast.albumInfo?.albumId ?? '']}
              vid={userInfo?.vid}
              index={index}
              oneselfVid={vid}
              appVersion={appVersion}
              {...window}
            />
          </View>
        </View>
      ))}
      {publishPodcastList.length > SHOWN && (
        <SeeAllRow text={`查看全部 · ${publishPodcastList.length}`} onPress={openAll} />
      )}
    </LogReportWrapper>
  );
}

export default memo(ProfileListPodcasts);

const sheet = EStyleSheet.create({
  card: { borderRadius: 12, backgroundColor: BaseColorsFunc(Colour.card) },
  row: { marginTop: 15, marginBottom: 16 },
});
