import { StyleSheet, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import type { FreeMember } from 'src/Core/TimeWallet/records';

const NO_OFFER = 0;
const RETURNING_USER = 6;

/** Card that offers a free membership. */
export default function NewcomersBonusItem({ freeMember }: { freeMember?: FreeMember | null }) {
  if (!freeMember || freeMember.freeMemberType === NO_OFFER) {
    return null;
  }
  const { freeMemberType, scheme } = freeMember;
  return (
    <LinearGradient
      colors={['#FF8127', '#FF117E']}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={styles.card}
    >
      <View>
        <LKText style={styles.title}>{freeMemberType === RETURNING_USER ? '欢迎回来' : '新人专享'}</LKText>
        <LKText style={styles.offer}>免费领7天会员</LKText>
      </View>
      <CustomTouchable
        style={styles.pill}
        accessibilityRole="button"
        onPress={() => scheme && BridgeManager.navigateToURL(scheme)}
      >
        <LKText style={styles.pillText}>立即领取</LKText>
      </CustomTouchable>
    </LinearGradient>
  );
}

const white = themeColors('white', Colour.textOnColour);

const styles = StyleSheet.create({
  card: {
    height: 72,
    marginBottom: 16,
    paddingHorizontal: 16,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '600', color: white },
  offer: { fontSize: 12, lineHeight: 17, color: themeColors('white', Colour.textOnColour, 0.7) },
  pill: {
    width: 88,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: white,
  },
  pillText: { fontSize: 12, fontWeight: FontWeightBold, color: '#FF3C5A' },
});
