/*
 * Shows the host's timer circle on native platforms, and a blue box with a text on the web.
 */
import { PureComponent } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';
import LKText from '../BaseUIKit/LKText';

const HostListeningTimerCircleView = hostView<ViewProps>('OVListeningTimerCircleView');

/** A circle that shows the listening timer. */
export default class OVListeningTimerCircleView extends PureComponent<ViewProps> {
  render() {
    // Both branches pass the props to their outermost view, so the caller's `style` applies either
    // way.
    if (Platform.OS !== 'web') {
      return <HostListeningTimerCircleView {...this.props} />;
    }
    return (
      <View {...this.props}>
        <View style={styles.box}>
          <LKText style={styles.text}>等Web自己实现</LKText>
        </View>
      </View>
    );
  }
}

/**
 * The box fills the outer view, which gets its size from the caller.
 */
const styles = StyleSheet.create({
  box: { width: '100%', height: '100%', backgroundColor: 'blue' },
  text: { marginTop: 40, color: 'white', textAlign: 'center' },
});
