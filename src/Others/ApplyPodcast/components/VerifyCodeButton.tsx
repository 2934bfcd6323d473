import { useEffect, useLayoutEffect, useState } from 'react';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { calcRemainTime, RESEND_WAIT } from '../countdown';

interface Props {
  /** Time at which the last code was sent, in milliseconds. 0 if none was sent. */
  sendTime: number;
  hasNumber: boolean;
  onPress(): void;
}

/** Milliseconds. */
const TICK = 500;

/**
 * Returns the remaining seconds. Reads the clock, because timers may stop while the app is in the background.
 */
function useRemainTime(sendTime: number): number {
  const [remainTime, setRemainTime] = useState(0);
  const isRunning = remainTime > 0;
  useLayoutEffect(() => setRemainTime(calcRemainTime(RESEND_WAIT, sendTime, Date.now())), [sendTime]);
  useEffect(() => {
    if (isRunning) {
      const ticker = setInterval(
        () => setRemainTime(calcRemainTime(RESEND_WAIT, sendTime, Date.now())),
        TICK,
      );
      return () => clearInterval(ticker);
    }
  }, [sendTime, isRunning]);
  return remainTime;
}

/** Contains the countdown, so that only this button renders each second. */
export default function VerifyCodeButton({ sendTime, hasNumber, onPress }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const sendVerifyCodeRemainTime = useRemainTime(sendTime);
  const disabled = sendVerifyCodeRemainTime > 0 || !hasNumber;
  return (
    <CustomTouchable
      accessibilityRole="button"
      testID="ViewID_VerifyCodeButton"
      style={styles.button}
      hitSlop={8}
      disabled={disabled}
      onPress={onPress}
    >
      <LKText style={[styles.text, disabled && styles.disabled]}>
        {sendVerifyCodeRemainTime > 0 ? `${sendVerifyCodeRemainTime}秒后可重新发送` : '获取验证码'}
      </LKText>
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  button: {
    height: 28,
    marginLeft: 12,
    paddingVertical: 5,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  text: { fontSize: 11, lineHeight: 18, color: BaseColorsFunc(Colour.title) },
  disabled: { opacity: 0.5 },
});
