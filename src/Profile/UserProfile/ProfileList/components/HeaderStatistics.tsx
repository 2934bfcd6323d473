/*
 * Draws the row of numbers in a user's header: listening time, likes if the variant has them,
 * followers and following. The default export works out values, captions and whether a number may
 * be tapped; the local Statistic only lays them out. The numbers depend on userInfoExtra, and
 * until it arrives each column shows a dash. Logins by e-mail are looked up once per mount and
 * make the lists of people impossible to open.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Platform, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import BusinessUtils from 'src/Core/BusinessUtils';
import { splitMinutes, startedMinutes } from 'src/Core/BusinessUtils/times';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { sameId } from 'src/Core/utils/ids';
import type { HeaderProps, HeaderVariant } from './headerProps';
import { countCaptions } from './headerTexts';
import HeaderStyle from './styles/HeaderStyle';

/** Whether the viewer has logged in by e-mail, which only iOS offers. They may not open lists of people. */
function useIsEmailLogin(): boolean {
  // Remains false until the app's info arrives, and also if that call fails.
  const [isEmailLogin, setIsEmailLogin] = useState(false);
  useEffect(() => {
    BridgeManager.getAppInfo().then(
      (info) => setIsEmailLogin(Platform.OS === 'ios' && Boolean(info?.isEmailLogin)),
      (error) => console.log('getAppInfo error', error),
    );
  }, []);
  return isEmailLogin;
}

/**
 * The dash replaces children that are null or undefined. Callers therefore write "extra && …",
 * which is undefined as long as extra is.
 */
function Statistic({
  caption,
  onPress,
  children,
}: {
  caption: string;
  onPress?: () => void;
  /** The number. Undefined while it is not known. */
  children?: ReactNode;
}) {
  const styles = useEStyleSheetFix(HeaderStyle);
  const content = (
    <>
      {children ?? <LKText style={styles.number}>-</LKText>}
      <View style={styles.captionLine}>
        <LKText style={styles.caption}>{caption}</LKText>
        {onPress && (
          <LKImage
            imageKey="iconArrow"
            source={require('assets/icon_arrow_small.png')}
            style={styles.captionArrow}
          />
        )}
      </View>
    </>
  );
  // The arrow and the touchable depend on the same onPress, so a column has an arrow exactly when
  // it can be tapped.
  return onPress ? (
    <CustomTouchable style={styles.statistic} accessibilityRole="button" onPress={() => onPress()}>
      {content}
    </CustomTouchable>
  ) : (
    <View style={styles.statistic}>{content}</View>
  );
}

export default function HeaderStatistics(props: HeaderProps & { variant: HeaderVariant }) {
  const { userInfo, userInfoExtra: extra, variant } = props;
  const styles = useEStyleSheetFix(HeaderStyle);
  const isEmailLogin = useIsEmailLogin();
  // Worked out even without extra, but drawn only when extra is there.
  const { hours, minutes } = splitMinutes(startedMinutes(extra?.totalListenSeconds));
  const captions = countCaptions(userInfo, extra, sameId(userInfo?.vid, props.vid));

  // Builds a column for a count. An absent value is shown as 0 once extra is known. Likes are
  // passed without an open function, so they never become a button.
  const count = (caption: string, value: number | undefined, open?: () => void) => {
    // A count of 0 can't be opened, as its list would be empty. For null or undefined the variant
    // decides: with opensAbsentCount false the column is plain, with true it opens although the
    // number isn't known. An e-mail login overrules both.
    const canOpen = !isEmailLogin && (value == null ? variant.opensAbsentCount : value !== 0);
    return (
      <Statistic caption={caption} onPress={canOpen ? open : undefined}>
        {extra &&
          BusinessUtils.formatCountNumber2({
            count: value ?? 0,
            countStyle: styles.number,
            unitStyle: styles.unit,
          })}
      </Statistic>
    );
  };

  return (
    <View style={styles.statistics}>
      <Statistic caption="收听时长">
        {extra && (
          <View style={styles.time}>
            <LKText style={styles.number}>{hours}</LKText>
            <LKText style={styles.unit}>{variant.timeUnits[0]}</LKText>
            <LKText style={styles.number}>{minutes}</LKText>
            <LKText style={styles.unit}>{variant.timeUnits[1]}</LKText>
          </View>
        )}
      </Statistic>
      {variant.showsLikes && count('收到的赞', extra?.likeCnt)}
      {count(captions.followers, extra?.followerCnt, props.customHandleOpenFollowerList)}
      {count(captions.following, extra?.followingCnt, props.customHandleOpenFollowingList)}
    </View>
  );
}
