/*
 * Asks for a phone number and a verification code as one step of the application.
 * `usePhoneValidate` owns both texts, the focus of both inputs and the send time; the page passes
 * these down and hands each user action back to the hook. The submit button stays disabled until
 * the hook reports that the next step is available, and a link below it leads back to the form.
 */
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import ApplyPodcastButton from '../components/ApplyPodcastButton';
import ApplyPodcastInput from '../components/ApplyPodcastInput';
import BackToFormLink from '../components/BackToFormLink';
import PageScrollView from '../components/PageScrollView';
import VerifyCodeButton from '../components/VerifyCodeButton';
import { NUMBER_LENGTH, type PhoneOptions, usePhoneValidate } from '../hooks/usePhoneValidate';
import type { PageProps } from '../interface';

const SUBMIT = '提 交';
const BACK = '返回上一步';

export default function ApplyPodcastPhoneValidatePage(props: PageProps & PhoneOptions) {
  const styles = useEStyleSheetFix(sheet);
  const phone = usePhoneValidate(props);
  // Appears only while there is a number, since the input gets null in its place otherwise.
  // Clearing uses the same handler as typing, so the hook sees it as an ordinary change of the
  // text. The icon is 14 points wide, and the hit slop of 12 on each side makes the touch area 38
  // points.
  const clearButton = (
    <CustomTouchable
      accessibilityRole="button"
      accessibilityLabel="清除"
      style={styles.clear}
      hitSlop={12}
      activeOpacity={1}
      onPress={() => phone.handlePhoneNumberChange('')}
    >
      <LKImage source={require('assets/icon_search_clear.png')} imageKey="clear" style={styles.clearIcon} />
    </CustomTouchable>
  );
  // Both inputs are controlled, so a text or focus that the hook does not update will not change
  // here. The code button treats a number as present from exactly `NUMBER_LENGTH` characters
  // upwards, while the code input stops at 6. `oneTimeCode` lets iOS offer a code that arrived in
  // a message.
  return (
    <PageScrollView page={props} title="开通音频号">
      <ApplyPodcastInput
        label="手机号"
        placeholder="输入手机号"
        keyboardType="number-pad"
        text={phone.phoneNumber}
        focus={phone.isPhoneInputFocus}
        onFocus={phone.handlePhoneInputFocus}
        onChangeText={phone.handlePhoneNumberChange}
        rightComponent={phone.phoneNumber ? clearButton : null}
      />
      <ApplyPodcastInput
        style={styles.code}
        label="验证码"
        placeholder="输入验证码"
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        maxLength={6}
        text={phone.verifyCode}
        focus={phone.isVerifyInputFocus}
        onFocus={phone.handleVerifyCodeFocus}
        onChangeText={phone.handleVerifyCodeChange}
        rightComponent={
          <VerifyCodeButton
            sendTime={phone.sendTime}
            hasNumber={phone.phoneNumber.length >= NUMBER_LENGTH}
            onPress={phone.handleSendVerifyCode}
          />
        }
      />
      <ApplyPodcastButton
        style={styles.button}
        disabled={!phone.isNextStepAvaliable}
        onPress={phone.handleVerifyPhone}
      >
        {SUBMIT}
      </ApplyPodcastButton>
      <BackToFormLink page={props}>{BACK}</BackToFormLink>
    </PageScrollView>
  );
}

const sheet = EStyleSheet.create({
  clear: { marginLeft: 12 },
  clearIcon: { width: 14, height: 14, tintColor: BaseColorsFunc(Colour.arrow) },
  code: { marginTop: 12 },
  button: { marginTop: 24 },
});
