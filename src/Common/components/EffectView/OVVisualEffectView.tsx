import { Component } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVVisualEffectViewProps extends ViewProps {
  /** 1 light blur, 2 dark blur. */
  effectStyle: 1 | 2;
  /** Laid over the blur. */
  effectForegroundColor?: string;
}

const HostVisualEffectView = hostView<OVVisualEffectViewProps>('OVVisualEffectView');

const GROUND = { 1: 'rgb(252, 250, 247)', 2: 'rgb(26, 24, 23)' };

/** Blurs what lies behind it. Where the host cannot blur, a solid ground keeps what stands on it readable. */
export default class OVVisualEffectView extends Component<OVVisualEffectViewProps> {
  render() {
    if (Platform.OS === 'ios') {
      return <HostVisualEffectView {...this.props} />;
    }
    const { effectStyle, effectForegroundColor, style, children, ...others } = this.props;
    return (
      <View {...others} style={[style, { backgroundColor: GROUND[effectStyle] }]}>
        <View style={[StyleSheet.absoluteFill, { backgroundColor: effectForegroundColor }]} />
        {children}
      </View>
    );
  }
}
