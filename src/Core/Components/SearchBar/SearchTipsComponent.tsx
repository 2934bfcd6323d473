/*
 * Rotates through search tips by cross-fading two text layers, one with the new tip and one with
 * the previous. An interval advances the index, the state callback starts the fade, and the end of
 * the fade reports the tip to the parent. Mounting, a new list and the showing of the component's
 * own screen start the interval afresh; hiding that screen or unmounting stops it. With fewer than
 * two tips there is only plain text and no timer.
 */
import { PureComponent } from 'react';
import {
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { type HostEvent, LKRCTNativeEvent } from 'src/Common/hostEvents';
import { isSameScreen } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { nativeDriver } from 'src/Common/kit/device';
import type { SearchTip } from './SearchTips';

const SHOWN_FOR = 5000;
/**
 * Milliseconds. The fade runs inside the interval above, so a tip is fully visible for about 4700
 * ms.
 */
const FADE = 300;

interface SearchTipsComponentProps {
  /** Must not be empty. A new list starts with its first tip. */
  tips: readonly SearchTip[];
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  rnAppId?: Id;
  /** Called when a tip has become fully visible, except for the first one. */
  onTipsChange?: (tip: SearchTip) => void;
}

interface SearchTipsState {
  index: number;
  /**
   * The list that `index` belongs to, kept to notice a replacement.
   */
  tips: readonly SearchTip[];
}

/** Shows one tip after another while its screen is visible. */
export default class SearchTipsComponent extends PureComponent<SearchTipsComponentProps, SearchTipsState> {
  /** Resets the index in the same render as the list, because the old index may be out of range. */
  static getDerivedStateFromProps({ tips }: SearchTipsComponentProps, state: SearchTipsState) {
    // Lists are compared by identity. A parent that passes a new array on every render would keep
    // the component at its first tip.
    return tips === state.tips ? null : { index: 0, tips };
  }

  state: SearchTipsState = { index: 0, tips: this.props.tips };

  private timer?: ReturnType<typeof setInterval>;
  /**
   * Starts at 1, so the first tip is visible at once without a fade.
   */
  private readonly animatedFadeIn = new Animated.Value(1);
  /**
   * Derived from the same value, so the two opacities always add up to 1: at 0.25 for the new tip,
   * the previous one has 0.75.
   */
  private readonly animatedFadeOut = this.animatedFadeIn.interpolate({
    inputRange: [0, 1],
    outputRange: [1, 0],
  });

  componentDidMount() {
    BridgeManager.addEventListener(LKRCTNativeEvent, this.handleLKRCTNativeEvent);
    this.startTimer(this.props);
  }

  componentDidUpdate({ tips }: SearchTipsComponentProps) {
    if (tips !== this.props.tips) {
      this.startTimer(this.props);
    }
  }

  componentWillUnmount() {
    BridgeManager.removeEventListener(LKRCTNativeEvent, this.handleLKRCTNativeEvent);
    this.stopTimer();
  }

  stopTimer(): void {
    clearInterval(this.timer);
    this.timer = undefined;
  }

  startTimer({ tips, onTipsChange }: SearchTipsComponentProps): void {
    // Ensures that at most one interval runs, however often this is called.
    this.stopTimer();
    if (tips.length < 2) {
      return;
    }
    // If the list has been replaced during the animation, the old tip is no longer visible and not reported.
    const report = () => tips === this.props.tips && onTipsChange?.(tips[this.state.index]);
    // Runs after the render with the new index. At 0 the new tip is hidden and the previous one
    // fully visible, so nothing jumps when the fade begins.
    const fadeIn = () => {
      this.animatedFadeIn.setValue(0);
      Animated.timing(this.animatedFadeIn, {
        toValue: 1,
        duration: FADE,
        easing: Easing.linear,
        useNativeDriver: nativeDriver(),
      }).start(report);
    };
    // The index wraps around: with three tips, 2 is followed by 0.
    this.timer = setInterval(
      () => this.setState(({ index }) => ({ index: (index + 1) % tips.length }), fadeIn),
      SHOWN_FOR,
    );
  }

  handleLKRCTNativeEvent = (event: HostEvent): void => {
    if (event.subevent !== 'ExposedPage' || !isSameScreen(event.rnAppId, this.props.rnAppId)) {
      return;
    }
    if (event.isExposed) {
      // The index is kept, so the tip that was visible stays for another full interval.
      this.startTimer(this.props);
    } else {
      this.stopTimer();
    }
  };

  render() {
    const { tips, style, textStyle } = this.props;
    const { index } = this.state;
    if (tips.length < 2) {
      return (
        <LKText numberOfLines={1} style={textStyle}>
          {tips[0]?.word}
        </LKText>
      );
    }
    const current = tips[index].word;
    // Index 0 is preceded by the last tip: with three tips, (0 || 3) - 1 is 2, while index 2 gives
    // 1.
    const previous = tips[(index || tips.length) - 1].word;
    return (
      <View style={[styles.tips, style]} collapsable={false} externalData={{ placeholder: current }}>
        <Animated.View style={[styles.layer, { opacity: this.animatedFadeIn }]}>
          <LKText numberOfLines={1} style={textStyle}>
            {current}
          </LKText>
        </Animated.View>
        <Animated.View style={[styles.layer, { opacity: this.animatedFadeOut }]}>
          <LKText numberOfLines={1} style={textStyle}>
            {previous}
          </LKText>
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  tips: { height: '100%' },
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
  },
});
