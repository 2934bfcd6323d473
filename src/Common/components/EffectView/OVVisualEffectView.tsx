import { Component } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVVisualEffectViewProps extends ViewProps {
  /** 1: light blur, 2: dark blur. */
  effectStyle: 1 | 2;
  /** Colour of a layer above the blur. */
  effectForegroundColor?: string;
}

const HostVisualEffectView = hostView<OVVisualEffectViewProps>('OVVisualEffectView');

const BACKGROUND = { 1: 'rgb(252, 250, 247)', 2: 'rgb(26, 24, 23)' };

/** Blurs what is behind it. Only iOS has this host view; elsewhere it is a solid background. */
export default class OVVisualEffectView extends Component<OVVisualEffectViewProps> {
  render() {
    if (Platform.OS === 'ios') {
      return <HostVisualEffectView {...this.props} />;
    }
    const { effectStyle, effectForegroundColor, style, children, ...others } = this.props;
    return (
      <View {...others} style={[style, { backgroundColor: BACKGROUND[effectStyle] }]}>
        <View style={[StyleSheet.absoluteFill, { backgroundColor: effectForegroundColor }]} />
        {children}
      </View>
    );
  }
}
