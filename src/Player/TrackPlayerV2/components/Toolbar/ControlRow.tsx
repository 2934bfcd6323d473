/*
 * Draws five playback buttons in a row and forwards each press to the matching function of
 * `transport`; it decides nothing about playback itself. The two captioned buttons share
 * `CaptionedButton`, the two track buttons differ only by an entry of `directions`, and the play
 * button picks its picture from the player's status. Row and buttons are memoised, so a parent
 * that renders every second does not render them again as long as `transport` and its functions
 * keep their identity and the other props stay equal.
 */
import { memo, type ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import { PlayStatus } from 'src/Common/Interface/iPlayer';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { AlbumUpdateRedDot } from 'src/Core/Player/AlbumUpdateRedDot';
import PlayerButton from '../../animators/PlayerButton';
import {
  TrackPlayerCommonButtonIconSize,
  TrackPlayerMarginTop,
  TrackPlayerToolPlayModuleHeight,
} from '../../hooks/usePlayerModuleStyle';
import type { Transport } from './useTransport';

interface ControlProps {
  darkMode?: boolean;
  disabled: boolean;
  onPress(): void;
}

const hitSlop = { left: 10, right: 10, top: 10, bottom: 10 };
/**
 * Without `as const` the role would widen to `string`, which is not a valid `accessibilityRole`.
 */
const button = { accessible: true, accessibilityRole: 'button', hitSlop } as const;

interface CaptionedProps extends ControlProps {
  label: string;
  testID: string;
  imageKey: string;
  source: ImageSourcePropType;
  caption: ReactNode;
  children?: ReactNode;
}

/**
 * The shared settings and the caller's `disabled` and `onPress` are spread first, so the style,
 * label and test id written after them win. Texts and image props are taken out beforehand and do
 * not reach the touchable by the spread.
 */
function CaptionedButton(props: CaptionedProps) {
  const { label, testID, imageKey, source, darkMode, caption, children, ...rest } = props;
  return (
    <CustomTouchable
      {...button}
      {...rest}
      style={styles.captioned}
      accessibilityLabel={label}
      testID={testID}
    >
      <LKImage imageKey={imageKey} source={source} darkMode={darkMode} style={styles.paleIcon} />
      <LKText numberOfLines={1} style={styles.caption}>
        {caption}
      </LKText>
      {children}
    </CustomTouchable>
  );
}

const TranscriptButton = memo((props: ControlProps) => (
  <CaptionedButton
    {...props}
    label="文稿"
    testID="ViewID_PlayerToolBarLyric"
    imageKey="IconPlayerAI"
    source={require('assets/icon_player_ai.png')}
    caption="文稿"
  />
));

const digits = { fontFamily: 'DIN-Regular', fontWeight: 'normal' } as const;

interface CatalogueProps extends ControlProps {
  trackCount?: number;
  /**
   * This flag is passed instead of the whole album, so a new album record with the same flag does
   * not cause a render.
   */
  isUpdate?: AlbumInfo['isUpdate'];
}

/**
 * An unknown count, null or undefined, gives the plain caption 目录. 0 is a count like any other,
 * and 12 gives the text 12集, handed to the formatter with the `digits` style.
 */
const CatalogueButton = memo(({ trackCount, isUpdate, ...props }: CatalogueProps) => (
  <CaptionedButton
    {...props}
    label="目录"
    testID="ViewID_PlayerToolBarCatalog"
    imageKey="IconPlayerCatalogue"
    source={require('assets/icon_player_catalogue.png')}
    caption={trackCount == null ? '目录' : BusinessUtils.formatTextWithNumber(`${trackCount}集`, digits)}
  >
    {/* Always the dark theme's red, because it is on the blurred cover. */}
    <AlbumUpdateRedDot darkMode albumInfo={{ isUpdate }} size={5} style={styles.redDot} />
  </CaptionedButton>
));

interface ChangeTrackProps extends ControlProps {
  direction: 'previous' | 'next';
}

/**
 * `imageKey` and `source` go to the icon, the other fields straight to the button, so a field
 * added here becomes a prop of `PlayerButton`.
 */
const directions = {
  previous: {
    accessibilityLabel: '上一首',
    testID: 'ViewID_PlayerToolBarPrev',
    imageKey: 'IconPlayerPrevious',
    source: require('assets/icon_player_previous.png') as ImageSourcePropType,
  },
  next: {
    accessibilityLabel: '下一首',
    testID: 'ViewID_PlayerToolBarNext',
    imageKey: 'IconLectureNext',
    source: require('assets/icon_lecture_next.png') as ImageSourcePropType,
  },
};

const ChangeTrackButton = memo(({ direction, darkMode, ...rest }: ChangeTrackProps) => {
  const { imageKey, source, ...names } = directions[direction];
  return (
    <PlayerButton {...button} {...names} {...rest} size={TrackPlayerToolPlayModuleHeight}>
      <LKImage imageKey={imageKey} source={source} darkMode={darkMode} style={styles.icon} />
    </PlayerButton>
  );
});

interface PlayProps extends ControlProps {
  playStatus: PlayStatus;
}

/**
 * The spinner's circle has the same size as the icon it replaces, so the row does not shift while
 * loading. The button stays pressable then, unless `disabled` is set.
 */
const PlayButton = memo(({ playStatus, darkMode, ...rest }: PlayProps) => {
  // Statuses other than playing and loading, such as pause and stop, get the play icon.
  const isPlaying = playStatus === PlayStatus.PlayStatus_Playing;
  return (
    <CustomTouchable
      {...button}
      {...rest}
      style={styles.play}
      accessibilityLabel="播放"
      testID="ViewID_PlayerToolBarPlay"
    >
      {playStatus === PlayStatus.PlayStatus_Loading ? (
        <View style={styles.loading}>
          <OVActivityIndicator style={styles.indicator} indicatorColor="#FFFFFF" />
        </View>
      ) : (
        <LKImage
          imageKey={isPlaying ? 'IconPlayerSuspend' : 'IconPlayerPlay'}
          source={
            isPlaying ? require('assets/icon_player_suspend.png') : require('assets/icon_player_play.png')
          }
          darkMode={darkMode}
          style={styles.playIcon}
        />
      )}
    </CustomTouchable>
  );
});

/**
 * A prop that changes every second, such as the elapsed time, would defeat the memoisation of the
 * row.
 */
interface ControlRowProps {
  darkMode?: boolean;
  disabled: boolean;
  playStatus: PlayStatus;
  trackCount?: number;
  isUpdate?: AlbumInfo['isUpdate'];
  paddingHorizontal: number;
  transport: Transport;
}

/** Buttons for the transcript, the previous track, play or pause, the next track and the catalogue. */
export default memo(function ControlRow(props: ControlRowProps) {
  const { darkMode, disabled, playStatus, trackCount, isUpdate, paddingHorizontal, transport } = props;
  // A new object in each render, but it is spread into separate props, so the memoised buttons
  // compare only its two values.
  const shared = { darkMode, disabled };
  return (
    <View style={[styles.row, { paddingHorizontal }]}>
      <TranscriptButton {...shared} onPress={transport.openTranscript} />
      <ChangeTrackButton {...shared} direction="previous" onPress={transport.previous} />
      <PlayButton {...shared} playStatus={playStatus} onPress={transport.playOrPause} />
      <ChangeTrackButton {...shared} direction="next" onPress={transport.next} />
      <CatalogueButton
        {...shared}
        trackCount={trackCount}
        isUpdate={isUpdate}
        onPress={transport.openCatalogue}
      />
    </View>
  );
});

const iconSize = { width: TrackPlayerCommonButtonIconSize, height: TrackPlayerCommonButtonIconSize };
const playSize = { width: TrackPlayerToolPlayModuleHeight, height: TrackPlayerToolPlayModuleHeight };
const PALE = 'rgba(255, 255, 255, 0.8)';

/**
 * The row's height is the play button's less `TrackPlayerMarginTop`; centring spreads the
 * difference evenly above and below. The caption has a width of its own, 60, so it is not bound to
 * the icon's width.
 */
const styles = StyleSheet.create({
  row: {
    height: TrackPlayerToolPlayModuleHeight - TrackPlayerMarginTop,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  captioned: { width: TrackPlayerCommonButtonIconSize, alignItems: 'center' },
  icon: { ...iconSize, tintColor: 'white' },
  paleIcon: { ...iconSize, tintColor: PALE },
  caption: {
    width: 60,
    marginTop: 1,
    fontSize: 10,
    lineHeight: 14,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: PALE,
  },
  redDot: { position: 'absolute', top: 4, right: 4 },
  play: { ...playSize, alignItems: 'center', justifyContent: 'center' },
  playIcon: { ...playSize, tintColor: 'white' },
  loading: {
    ...playSize,
    borderRadius: TrackPlayerToolPlayModuleHeight / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  indicator: { width: 32, height: 20 },
});
