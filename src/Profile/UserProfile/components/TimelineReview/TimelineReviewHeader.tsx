/*
 * Draws the head of a timeline as one touchable: avatar, album title and listening time on the
 * left, the cover on the right. `from` chooses between a large and a compact layout, and the
 * listening time decides whether a second line appears. The viewer's id, the app version and the
 * dark mode come from the native props context; the album and the timeline's user come from the
 * caller.
 */
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { AlbumInfo, User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { listenTimeString, TimelineReviewFrom } from './TimelineConstants';
import { TimelineDetailOssReport_ClickHeader } from './utils';

interface Props {
  /**
   * Without an album the title keeps its empty brackets, and the report gets an empty album id.
   */
  targetAlbumInfo?: AlbumInfo | null;
  targetUser?: User | null;
  from: TimelineReviewFrom;
  /** Seconds. */
  listenTime: number;
  /**
   * Used only in the click report.
   */
  index: number;
  /** Called for a tap anywhere on the header. */
  onClickAlbumCover?: () => void;
}

export default function TimelineReviewHeader(props: Props) {
  const { targetAlbumInfo: album, targetUser: user, listenTime, onClickAlbumCover } = props;
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, darkMode } = useNativeProps();
  // Also true for `TimelineDetail`, which has the same value as `Normal`.
  const isLarge = props.from === TimelineReviewFrom.Normal;
  // The text counts in hours and minutes, so less than a minute is not shown: 59 hides the line,
  // 60 shows it.
  const hasListened = listenTime >= 60;
  const coverSize = isLarge ? 76 : 52;
  // The space below shrinks to 16 only in a profile card without the listening line; the other
  // cases get 26. Without a callback the opacity stays at 1, so that the header does not react
  // visibly to a touch.
  return (
    <CustomTouchable
      style={[styles.header, { marginBottom: isLarge || hasListened ? 26 : 16 }]}
      activeOpacity={onClickAlbumCover ? 0.7 : 1}
      accessibilityRole="button"
      onPress={() => {
        // The callback is optional, but the tap is reported either way. A missing user is reported
        // as 0.
        onClickAlbumCover?.();
        TimelineDetailOssReport_ClickHeader(
          vid,
          appVersion,
          user?.vid ?? 0,
          props.index,
          album?.albumId ?? '',
        );
      }}
    >
      <View style={styles.left}>
        {user && (
          <UserAvatar
            style={[styles.avatar, { marginRight: isLarge ? 12 : 8 }]}
            source={{ uri: user.avatar }}
            imageKey={user.avatar ?? ''}
            darkMode={darkMode}
          />
        )}
        <View style={styles.texts}>
          <LKText numberOfLines={isLarge ? 2 : 1} style={[styles.title, isLarge && styles.largeTitle]}>
            {`在听《${album?.name ?? ''}》`}
          </LKText>
          {hasListened && (
            <LKText numberOfLines={1} style={styles.listened}>
              {BusinessUtils.formatTextWithNumber(listenTimeString(listenTime), {
                fontFamily: 'DIN-Regular',
              })}
            </LKText>
          )}
        </View>
      </View>
      <AlbumCover
        style={{ width: coverSize, height: coverSize, marginLeft: 20 }}
        albumInfo={album}
        darkMode={darkMode}
        coverData={{
          coverType: 'middle',
          coverSize,
          hideShadow: true,
          coverBoxInfo: album?.coverBoxInfo ?? {},
        }}
      />
    </CustomTouchable>
  );
}

/**
 * `largeTitle` follows `title` in the style array and overrides its margin, size and line height;
 * weight and colour remain. Both margins centre the first line on the avatar of 20 points: -1 plus
 * half of 22 is 10, and -4 plus half of 28 is 10 too. A new line height needs a new margin.
 */
const sheet = EStyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  left: { flex: 1, marginTop: 2, flexDirection: 'row' },
  avatar: { width: 20, height: 20 },
  texts: { flex: 1 },
  title: {
    marginTop: -1,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  largeTitle: { marginTop: -4, fontSize: 18, lineHeight: 28 },
  listened: { marginTop: 2, fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
});
