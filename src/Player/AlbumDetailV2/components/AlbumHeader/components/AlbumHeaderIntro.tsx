import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import BusinessUtils from 'src/Core/BusinessUtils';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { albumFacts, cleanIntro } from '../../../utils/headerTexts';
import type { HeaderLineProps } from '../types';

const HALF_WHITE = 'rgba(255, 255, 255, 0.5)';

/**
 * The first two lines of the introduction. A tap shows all of it, with the album's facts and its rights
 * holder.
 */
export default function AlbumHeaderIntro({ albumInfo, albumInfoExtra }: HeaderLineProps) {
  const [isExpanded, setExpanded] = useState(false);
  const toggle = useOneAtATime(() => setExpanded(!isExpanded), DOUBLE_TAP_TIME);
  const intro = cleanIntro(albumInfo.intro ?? '');
  const facts = isExpanded ? albumFacts(albumInfo, albumInfoExtra) : '';
  const { thirdPartyFrom, thirdPartyScheme } = albumInfoExtra ?? {};

  return (
    <View style={styles.block}>
      <CustomTouchable
        style={!isExpanded && styles.folded}
        activeOpacity={1}
        accessibilityRole="button"
        accessibilityLabel={`'简介: ${intro}${facts && `\n\n${facts}`}`}
        accessibilityHint="点击展开所有简介内容"
        testID="ViewID_PlayerDetailIntro"
        onPress={toggle}
      >
        <LKText numberOfLines={isExpanded ? undefined : 2} style={styles.text}>
          {intro}
        </LKText>
        {facts ? (
          <LKText style={[styles.text, styles.facts]}>
            {BusinessUtils.formatTextWithNumber(facts, styles.digits)}
          </LKText>
        ) : null}
        {!isExpanded && (
          <View style={styles.unfoldArea}>
            <Image source={require('assets/icon_album_unfold.png')} style={styles.unfold} />
          </View>
        )}
      </CustomTouchable>
      {isExpanded && thirdPartyFrom && thirdPartyScheme ? (
        <View style={styles.row}>
          <LKText style={styles.text}>{'版权方      '}</LKText>
          <CustomTouchable
            style={[styles.row, styles.shrinks]}
            accessibilityRole="button"
            onPress={() => BridgeManager.navigateToURL(thirdPartyScheme)}
          >
            <LKText numberOfLines={1} style={[styles.text, styles.shrinks]}>
              {thirdPartyFrom}
            </LKText>
            <LKImage
              imageKey="IconArrow"
              source={require('assets/icon_arrow.png')}
              resizeMode="contain"
              style={styles.arrow}
            />
          </CustomTouchable>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', marginTop: 18 },
  folded: { minHeight: 22, paddingRight: 14 },
  text: { fontSize: 14, lineHeight: 22, color: HALF_WHITE },
  facts: { marginTop: 8 },
  digits: { fontFamily: 'DIN-Regular' },
  unfoldArea: { position: 'absolute', top: 0, right: 0, bottom: 0, justifyContent: 'center' },
  unfold: { width: 12, height: 12, tintColor: HALF_WHITE },
  row: { flexDirection: 'row', alignItems: 'center' },
  shrinks: { flexShrink: 1 },
  arrow: { width: 8, height: 8, marginLeft: 2, tintColor: HALF_WHITE },
});
