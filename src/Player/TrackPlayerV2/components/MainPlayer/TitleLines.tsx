import MaskedView from '@react-native-masked-view/masked-view';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'react-native-linear-gradient';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import MarqueeHorizontal from 'src/Core/Components/MarqueeHorizontal';
import { FontWeightBold } from 'src/Core/Constant';
import { TrackPlayerAlbumNameHeight } from '../../hooks/usePlayerModuleStyle';

/** Width in points of the fade at both ends of the title. */
const FADE = 20;

interface TrackTitleProps {
  /** Undefined while the track is not known. */
  title?: string;
  isKnown: boolean;
  /** Width of the info block in points, including its padding. */
  width: number;
  padding: number;
}

/** The track's title. It scrolls if it is too long for one line. */
export const TrackTitle = memo(function TrackTitle({ title = '', isKnown, width, padding }: TrackTitleProps) {
  if (!isKnown) {
    return <View style={styles.noTitle} />;
  }
  const fade = FADE / width;
  return (
    <MaskedView
      maskElement={
        <LinearGradient
          style={styles.mask}
          colors={['transparent', 'black', 'black', 'transparent']}
          locations={[0, fade, 1 - fade, 1]}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
        />
      }
    >
      <MarqueeHorizontal
        dataList={[title]}
        width={width - 2 * (padding + 2)}
        autoPlay
        delay={1000}
        speed={60}
        textStyle={styles.title}
      />
    </MaskedView>
  );
});

interface AlbumNameProps {
  /** Undefined while the album is not known. */
  name?: string;
  isKnown: boolean;
  darkMode?: boolean;
  /** True while the host animates a cover into place. No placeholders are shown then. */
  isPlaceholderHidden: boolean;
  onPress(): void;
}

/** The album's name. A tap opens the album's page. */
export const AlbumName = memo(function AlbumName(props: AlbumNameProps) {
  const { name, isKnown, darkMode, isPlaceholderHidden, onPress } = props;
  if (!isKnown) {
    return <View style={[styles.noName, isPlaceholderHidden && styles.hidden]} />;
  }
  return (
    <CustomTouchable
      style={styles.nameRow}
      hitSlop={10}
      accessible
      accessibilityRole="button"
      accessibilityLabel="专辑名字"
      testID="ViewID_PlayerAlbumNameButton"
      onPress={onPress}
    >
      <LKText numberOfLines={1} style={styles.name}>
        {name}
      </LKText>
      <LKImage
        imageKey="IconArrow"
        source={require('assets/icon_arrow.png')}
        darkMode={darkMode}
        style={styles.arrow}
      />
    </CustomTouchable>
  );
});

const WAITING = 'rgba(255, 255, 255, 0.2)';

const styles = StyleSheet.create({
  mask: { flex: 1 },
  title: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: 'white',
  },
  noTitle: {
    alignSelf: 'stretch',
    height: 30,
    borderRadius: 6,
    marginHorizontal: 24,
    backgroundColor: WAITING,
  },
  nameRow: {
    maxWidth: '100%',
    height: TrackPlayerAlbumNameHeight,
    marginTop: 6,
    flexDirection: 'row',
    alignItems: 'center',
  },
  name: {
    flexShrink: 1,
    fontSize: 15,
    lineHeight: TrackPlayerAlbumNameHeight,
    fontWeight: FontWeightBold,
    color: 'rgba(255, 255, 255, 0.7)',
  },
  arrow: { width: 8, height: 12, marginLeft: 2, tintColor: 'rgba(255, 255, 255, 0.5)' },
  noName: {
    width: 120,
    height: TrackPlayerAlbumNameHeight,
    marginTop: 10,
    borderRadius: 6,
    backgroundColor: WAITING,
  },
  hidden: { opacity: 0 },
});
