/*
 * A memoised icon button for skipping in one of two directions. It knows neither the current time
 * nor the number of seconds: the caller's `onPress` must do the seeking, by the same number that
 * the icon shows, and the toolbar's test compares the two.
 */
import { memo } from 'react';
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { TrackPlayerCommonButtonIconSize } from '../../hooks/usePlayerModuleStyle';

/**
 * The keys are also the allowed values of `direction`. Everything but the image fields is spread
 * onto the touchable.
 */
const directions = {
  back: {
    accessibilityLabel: '后退',
    testID: 'ViewID_PlayerToolBarBack',
    imageKey: 'IconPlayerBack',
    source: require('assets/icon_player_back.png') as ImageSourcePropType,
  },
  ahead: {
    accessibilityLabel: '前进',
    testID: 'ViewID_PlayerToolBarAhead',
    imageKey: 'IconPlayerAhead',
    source: require('assets/icon_player_ahead.png') as ImageSourcePropType,
  },
};

interface SkipButtonProps {
  direction: keyof typeof directions;
  darkMode?: boolean;
  disabled: boolean;
  onPress(): void;
}

/** Skips some seconds back or ahead. The icon shows how many. */
export default memo(function SkipButton({ direction, darkMode, disabled, onPress }: SkipButtonProps) {
  const { imageKey, source, ...names } = directions[direction];
  // The sideways touch margin of 4 stays within the 8 points that the progress line keeps free
  // beside it.
  return (
    <CustomTouchable
      {...names}
      accessible
      accessibilityRole="button"
      hitSlop={{ left: 4, right: 4, top: 10, bottom: 10 }}
      disabled={disabled}
      onPress={onPress}
    >
      <LKImage imageKey={imageKey} source={source} darkMode={darkMode} style={styles.icon} />
    </CustomTouchable>
  );
});

const styles = StyleSheet.create({
  icon: {
    width: TrackPlayerCommonButtonIconSize,
    height: TrackPlayerCommonButtonIconSize,
    tintColor: 'rgba(255, 255, 255, 0.7)',
  },
});
