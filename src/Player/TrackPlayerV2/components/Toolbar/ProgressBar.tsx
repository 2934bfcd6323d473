/*
 * Draws the played share of the track as a line and lets the user drag a pill along it to seek.
 * The times first pass `useTimesOfTitle`, which freezes them while the title is out of date;
 * `usePillDrag` then turns them and the touches into the time to show, and line, pill and digits
 * all use that one value. The line's width is needed to place the pill, so it is estimated at
 * first and replaced by the measured one after layout.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import ShadowView from 'src/Common/components/ShadowView';
import { hairline } from 'src/Common/kit/device';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import {
  TrackPlayerCommonButtonIconSize,
  TrackPlayerSmallScreenPaddingHorizontal,
  TrackPlayerToolModuleFloatingTimerHeight,
} from '../../hooks/usePlayerModuleStyle';
import { formatPlayTime } from '../../utils/dataParser';
import Draggable from '../Draggable';
import { PILL_WIDTH, pillOffset, shareOf } from './progress';
import { type PillDragOptions, usePillDrag } from './usePillDrag';

const PLAYED = 'rgba(255, 255, 255, 0.8)';
const REMAINING = 'rgba(255, 255, 255, 0.2)';
const pillShadow = { radius: 14, alpha: 0.2, elevation: 6 };

/**
 * Serves as the margin of the area and as a term of the estimate in `useLineWidth`; the two have
 * to stay equal for the estimate to fit.
 */
const SPACE_BESIDE_LINE = 8;

/**
 * `line` is left out because this component makes it itself from the width and the duration.
 */
interface ProgressBarProps extends Omit<PillDragOptions, 'line'> {
  /** Seconds. */
  duration: number;
  isTitleOld?: boolean;
  disabled: boolean;
  /** There is enough space above the line to show the time in large digits during a drag. */
  hasFloatingTime: boolean;
}

/** Width of the progress line in points: an estimate until it has been measured. */
function useLineWidth() {
  const { width } = useDimensionInfo();
  const [measured, setMeasured] = useState<number>();
  // Window width less, on each side, the paddings, one skip button and the gap beside the line.
  const estimate =
    width -
    2 *
      (TrackPlayerSmallScreenPaddingHorizontal +
        calcPaddingHorizontal(width) +
        SPACE_BESIDE_LINE +
        TrackPlayerCommonButtonIconSize);
  return [measured ?? estimate, setMeasured] as const;
}

/** Returns the last times that belonged to the title on the page. */
function useTimesOfTitle(elapse: number, duration: number, isTitleOld: boolean) {
  const [times, setTimes] = useState({ elapse, duration });
  // The state is set during rendering, so React repeats the render with the new times before it
  // draws anything. The condition must be false in that second pass, or the component would loop;
  // `Object.is` ensures this for NaN too, which `!==` would find different from itself forever.
  if (!isTitleOld && !(Object.is(times.elapse, elapse) && Object.is(times.duration, duration))) {
    setTimes({ elapse, duration });
  }
  return times;
}

/** The progress line and its draggable time pill. Nothing else in the player changes every second. */
export default function ProgressBar(props: ProgressBarProps) {
  const { isTitleOld = false, disabled, hasFloatingTime, ...drag } = props;
  const { elapse, duration } = useTimesOfTitle(props.elapse, props.duration, isTitleOld);
  const [width, setWidth] = useLineWidth();
  const line = { width, duration };
  // `elapse` comes after the spread, so the held value replaces the live one in `drag`.
  const { time, isDragging, ...touches } = usePillDrag({ ...drag, elapse, line });

  // Used for two neighbouring gradient stops, which makes a hard edge: with a share of 0.25 the
  // colour changes at a quarter of the width without a fade.
  const share = shareOf(time, duration);
  // Caps the shown time at the length: with 12 seconds elapsed and a duration of 0, both read
  // 00:00.
  const timeText = formatPlayTime(Math.min(time, duration));
  const lengthText = formatPlayTime(duration);
  return (
    <View style={styles.area}>
      <LinearGradient
        style={styles.line}
        colors={[PLAYED, PLAYED, REMAINING, REMAINING]}
        locations={[0, share, share, 1]}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)}
      />
      <Draggable
        style={[styles.handle, { transform: [{ translateX: pillOffset(time, line) }] }]}
        disabled={disabled || isTitleOld}
        {...touches}
      >
        <ShadowView
          shadowConfig={pillShadow}
          style={[styles.edge, { borderWidth: hairline(), margin: -hairline() }]}
        >
          <View style={styles.pill}>
            <LKText numberOfLines={1} style={styles.time}>{`${timeText} / ${lengthText}`}</LKText>
          </View>
        </ShadowView>
      </Draggable>
      {isDragging && hasFloatingTime && (
        <View style={styles.floating}>
          <LKText style={styles.floatingTime}>
            {`${timeText}  /  `}
            <LKText style={styles.floatingLength}>{lengthText}</LKText>
          </LKText>
        </View>
      )}
    </View>
  );
}

/**
 * Taller than the 22-point pill, so the touch area exceeds what is seen. The line's `top` of 20
 * and height of 2 put its middle at 21, half of this.
 */
const AREA_HEIGHT = 42;
const ABOVE_ROW = 24;
const PILL_HEIGHT = 22;

const styles = StyleSheet.create({
  area: { flex: 1, height: AREA_HEIGHT, marginHorizontal: SPACE_BESIDE_LINE },
  line: { position: 'absolute', left: 0, right: 0, top: 20, height: 2, borderRadius: 1 },
  handle: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: PILL_WIDTH,
    height: AREA_HEIGHT,
    justifyContent: 'center',
  },
  // Separates the pill from a light cover by a shadow, without a grey edge on the white pill.
  edge: {
    borderRadius: PILL_HEIGHT / 2 + 1,
    borderColor: themeColors('white', Colour.text, 0.1),
    shadowColor: 'black',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.2,
    shadowRadius: 8,
  },
  pill: {
    height: PILL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PILL_HEIGHT / 2,
    backgroundColor: 'white',
  },
  time: { marginBottom: 1, fontFamily: 'DIN-Medium', fontSize: 9, color: themeColors('white', Colour.label) },
  // The line's area is taller than the row and extends above it.
  floating: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: (AREA_HEIGHT - TrackPlayerCommonButtonIconSize) / 2 - ABOVE_ROW,
    height: TrackPlayerToolModuleFloatingTimerHeight,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  floatingTime: {
    fontFamily: 'DIN-Regular',
    fontSize: 16,
    lineHeight: 20,
    fontWeight: 'bold',
    color: 'white',
  },
  floatingLength: { color: 'rgba(255, 255, 255, 0.6)' },
});
