/*
 * Runs the phone step: it holds the number and the code, requests a code by message, and checks it
 * with the server. A successful request stores its time in the state and in the storage, from
 * which the countdown can continue after the page is reopened. Two flags ask a field to take the
 * focus; they go back to false once used, since a field reacts to the change to true. A successful
 * check ends in `onValidate`, which leaves the next step to the caller.
 */
import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { hasErrorCode } from 'src/Core/Network/hasErrorCode';
import { logFailure } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import ApplyPodcastApi from '../api';
import { calcRemainTime, RESEND_WAIT } from '../countdown';

export interface PhoneOptions {
  /** Whether the screen is visible, so that a field can get the focus. */
  didAppear: boolean;
  /**
   * Called after the server has accepted the code, not when the code is sent.
   */
  onValidate(): void;
}

export const NUMBER_LENGTH = 11;
const KEY = 'applyPodcast/lastVerifyCodeSendTime';
/**
 * Error code of the server for which the viewer gets a message of its own instead of the general
 * one.
 */
const NUMBER_IS_BOUND = -2042;
const SEND_FAILED = '验证码发送失败，请稍后再试';
const VERIFY_FAILED = '验证失败，请重试';

const showFailure = (error: unknown, message: string) =>
  showError(hasErrorCode(error, NUMBER_IS_BOUND) ? '该手机号码已经绑定过音频号' : message);

export function usePhoneValidate({ didAppear, onValidate }: PhoneOptions) {
  const [phoneNumber, setPhoneNumber] = useState('');
  const [verifyCode, setVerifyCode] = useState('');
  // Time at which the last code was sent, in milliseconds. The countdown starts there.
  const [sendTime, setSendTime] = useState(0);
  // A request for the focus, not a record of where it is.
  const [isPhoneInputFocus, setPhoneInputFocus] = useState(false);
  const [isVerifyInputFocus, setVerifyInputFocus] = useState(false);

  // Waits for the screen to appear before it asks for the focus.
  useEffect(() => setPhoneInputFocus(didAppear), [didAppear]);

  useEffect(() => {
    // Restores a countdown that is still running. A code sent 20 seconds ago leaves 60 - 20 = 40,
    // so its time is used. After 60 seconds, or with a time in the future, nothing remains and
    // `sendTime` stays 0, which allows a request at once.
    LKStorage.getObject<number>(KEY).then(
      (stored) => stored && calcRemainTime(RESEND_WAIT, stored, Date.now()) > 0 && setSendTime(stored),
      (error) => console.log('[ApplyPodcast] reading the send time failed', error),
    );
  }, []);

  // The field itself has no limit, because that would also count the blanks and "+86" of a pasted number.
  function handlePhoneNumberChange(text: string): void {
    // '+86 123 4567 8901' becomes '12345678901', which has 11 digits and is accepted. With 12 or
    // more digits the change is ignored as a whole, not cut, and the field keeps its previous
    // number.
    const digits = text.replace(/\+86|\D/g, '');
    if (digits.length <= NUMBER_LENGTH) {
      setPhoneNumber(digits);
    }
  }

  const handleSendVerifyCode = useOneAtATime(async () => {
    // The field gets the focus only when this changes to true, and it may still be true.
    setVerifyInputFocus(false);
    try {
      const answer = await ApplyPodcastApi.sendVerifyCode(phoneNumber);
      if (answer?.succ) {
        // Taken after the answer, so the wait starts when the server has confirmed the request.
        // The state and the storage get the same value, so both lead to the same countdown.
        const now = Date.now();
        BridgeManager.showTips({ type: 'success', message: '验证码已发送' });
        setSendTime(now);
        logFailure(LKStorage.setObject(KEY, now), '[ApplyPodcast] saving the send time failed');
        // Moves the viewer on to the code. This works because the flag was set to false before the
        // request.
        setVerifyInputFocus(true);
      } else {
        console.log('[ApplyPodcast] send failed');
        showError(answer?.errmsg || SEND_FAILED);
      }
    } catch (error) {
      console.log('[ApplyPodcast] send failed', error);
      showFailure(error, SEND_FAILED);
    }
    BridgeManager.hideTips();
  });

  const handleVerifyPhone = useOneAtATime(async () => {
    BridgeManager.showTips({ type: 'loading' });
    try {
      const answer = await ApplyPodcastApi.verifyPhone(phoneNumber, verifyCode);
      if (answer?.succ) {
        // Hidden before `onValidate`, which may replace this page.
        BridgeManager.hideTips();
        onValidate();
      } else {
        console.log('[ApplyPodcast] validate failed', answer);
        showError(answer?.errmsg || VERIFY_FAILED);
      }
    } catch (error) {
      BridgeManager.hideTips();
      console.log('[ApplyPodcast] validate failed', error);
      showFailure(error, VERIFY_FAILED);
    }
  });

  return {
    phoneNumber,
    verifyCode,
    sendTime,
    isPhoneInputFocus,
    isVerifyInputFocus,
    isNextStepAvaliable: phoneNumber !== '' && verifyCode !== '',
    handlePhoneNumberChange,
    handleVerifyCodeChange: setVerifyCode,
    // Lowers the flag as soon as the field has the focus, so that a later request is a change
    // again.
    handlePhoneInputFocus: () => setPhoneInputFocus(false),
    handleVerifyCodeFocus: () => setVerifyInputFocus(false),
    handleSendVerifyCode,
    handleVerifyPhone,
  };
}
