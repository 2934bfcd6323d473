/*
 * Shows a point in time as a small centred line, worded by formatTimeRelative.
 */
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { formatTimeRelative } from 'src/Core/BusinessUtils/times';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/** `time` is in seconds. */
export default function ChatMessageTime({ time }: { time: number }) {
  const styles = useEStyleSheetFix(sheet);
  // The formatter is given milliseconds, so 1500 seconds are passed as 1500000.
  return <LKText style={styles.time}>{formatTimeRelative(time * 1000)}</LKText>;
}

const sheet = EStyleSheet.create({
  time: {
    marginTop: 24,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.subtitle),
  },
});
