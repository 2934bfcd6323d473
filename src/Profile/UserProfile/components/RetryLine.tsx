import { type StyleProp, type TextStyle, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

interface Props {
  /** "idle" shows an empty line. */
  status: LoadingStatus;
  style: StyleProp<TextStyle>;
  onRetry: () => void;
}

/** Placeholder for a line of text that has failed to load or is still loading. The card keeps its height. */
export default function RetryLine({ status, style, onRetry }: Props) {
  return status === 'fail' ? (
    <CustomTouchable hitSlop={10} accessibilityRole="button" onPress={onRetry}>
      <LKText style={style}>加载失败 · 重试</LKText>
    </CustomTouchable>
  ) : (
    <View>
      <LKText style={style}> </LKText>
      {status === 'loading' && (
        <OVActivityIndicator style={{ position: 'absolute', width: 24, height: 15 }} />
      )}
    </View>
  );
}
