import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import OVSoundView from 'src/Common/components/NativeView/OVSoundView';
import { PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { nativeDriver } from 'src/Common/kit/device';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { usePlayerBaseStatus, usePlayerTimingStatus } from 'src/Core/context/PlayerStatusContext';
import { sameId } from 'src/Core/utils/ids';
import { toText } from 'src/Core/utils/toText';
import { useTrackInfo } from '../../../hooks/useTrackInfo';
import { listenedSoFar } from '../../../utils/albumDetailDataParser';
import type { HeaderControlProps } from '../types';

const variants = {
  now: { label: '正在收听的节目：', testID: 'ViewID_PlayerDetailNowListen' },
  last: { label: '上次收听的节目：', testID: 'ViewID_PlayerDetailPrevListen' },
  start: { label: '开始收听节目：', testID: 'ViewID_PlayerDetailStartListen' },
};

/** Both times are in seconds. */
function TimeText({ elapse = 0, duration = 0 }: { elapse?: number; duration?: number }) {
  const text = [elapse, duration].map((seconds) => BusinessUtils.formatDuration(seconds * 1000)).join(' / ');
  return <LKText style={styles.time}>{text}</LKText>;
}

/** The only component of the page that renders every second. */
function TickingTime() {
  const { elapse, duration } = usePlayerTimingStatus();
  return <TimeText elapse={elapse} duration={duration} />;
}

/** Fades in when the first title is known. Later titles replace it at once. */
function Title({ title }: { title: string }) {
  const [opacity] = useState(() => new Animated.Value(0));
  const isKnown = title !== '';
  useEffect(() => {
    if (isKnown) {
      Animated.timing(opacity, {
        toValue: 1,
        duration: 100,
        isInteraction: true,
        useNativeDriver: nativeDriver(),
      }).start();
    }
  }, [isKnown, opacity]);
  return (
    <Animated.Text
      numberOfLines={1}
      allowFontScaling={false}
      style={[styles.text, styles.title, { opacity }]}
    >
      {title}
    </Animated.Text>
  );
}

/** Shows the track that was played last and its progress. A tap opens the player at that track. */
export default function AlbumHeaderListenStat({
  albumInfo: { albumId },
  localHistory,
  firstTrackId,
  style,
}: HeaderControlProps) {
  const player = usePlayerBaseStatus();
  const isInPlayer =
    player.playListType === PlayListType.PlayListType_Album &&
    sameId(player.albumId, albumId) &&
    Boolean(player.trackId);
  const listened = listenedSoFar(localHistory);
  const variant = isInPlayer ? 'now' : listened === 'nothing' ? 'start' : 'last';
  const trackId = { now: player.trackId, last: localHistory?.trackId, start: firstTrackId }[variant];
  const track = useTrackInfo(trackId);
  const title = toText(track?.title);
  const isKnown = Boolean(track?.trackId);
  // In the "start" variant there is no time beside the icon, so it would be alone until the title arrives.
  const hasIcon = variant !== 'start' || isKnown;
  const { progress = 0, duration = 0 } = localHistory ?? {};

  const openPlayer = () =>
    BridgeManager.navigateToURL(SchemeAction.trackPlayer, {
      playListType: PlayListType.PlayListType_Album,
      playListId: albumId,
      albumId,
      trackId,
      ps: 1,
    });

  return (
    <View style={[styles.line, style]}>
      <CustomTouchable
        style={styles.button}
        hitSlop={{ bottom: 14 }}
        disabled={!isKnown}
        accessibilityRole="button"
        accessibilityLabel={variants[variant].label + title}
        testID={variants[variant].testID}
        onPress={openPlayer}
      >
        {isInPlayer && player.playStatus === PlayStatus.PlayStatus_Playing ? (
          <OVSoundView
            style={styles.sound}
            viewData={{ tintColor: themeColors('dark', Colour.text, 0.9), startAnim: true }}
          />
        ) : (
          hasIcon && <Image source={require('assets/icon_album_listen.png')} style={styles.play} />
        )}
        {variant === 'now' && <TickingTime />}
        {variant === 'last' && listened === 'all' && (
          <LKText style={[styles.text, styles.finished]}>已播完</LKText>
        )}
        {variant === 'last' && listened === 'part' && (
          <TimeText elapse={(progress * duration) / 100} duration={duration} />
        )}
        <Title title={title} />
      </CustomTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { width: '100%', height: 32, alignItems: 'center', overflow: 'hidden' },
  button: { maxWidth: '100%', height: 18, flexDirection: 'row', alignItems: 'center' },
  sound: { width: 14, height: 22, marginRight: 6 },
  play: { width: 14, height: 14, marginRight: 6 },
  time: {
    flexShrink: 0,
    marginRight: 4,
    fontFamily: 'DIN-Regular',
    fontSize: 13,
    lineHeight: 18,
    color: 'white',
    opacity: 0.7,
  },
  text: { fontSize: 13, lineHeight: 18, fontWeight: FontWeightBold, color: 'rgba(255, 255, 255, 0.8)' },
  finished: { flexShrink: 0, marginRight: 4 },
  title: { flexShrink: 1 },
});
