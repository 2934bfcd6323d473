/*
 * Tells the viewer that the application has been submitted and is under review. If the caller
 * passes the application's data, a card with its cover, title and introduction follows, and then a
 * link back to the form to change the details and apply again. Without the data, only the icon and
 * the message appear.
 */
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import BackToFormLink from '../components/BackToFormLink';
import PageScrollView from '../components/PageScrollView';
import type { IApplyPodcastData, PageProps } from '../interface';

const APPLY_AGAIN = '修改信息 · 重新申请';

/**
 * `applyData` is taken out and the remaining props travel as one object to the scroll view and the
 * link. A prop added to the type later ends up in `page` too, unless it is named here.
 */
export default function ApplyPodcastResultPage({
  applyData,
  ...page
}: PageProps & { applyData?: IApplyPodcastData }) {
  const styles = useEStyleSheetFix(sheet);
  // The link depends on `applyData` just as the card does. The title is cut after one line and the
  // introduction after two, so long texts do not stretch the card. The cover's address is also its
  // image key, so a new cover brings a new key.
  return (
    <PageScrollView page={page} contentStyle={styles.content}>
      <LKImage source={require('assets/icon_apply_success.png')} imageKey="success" style={styles.icon} />
      <LKText style={styles.state}>已提交申请 · 正在审核</LKText>
      {applyData && (
        <>
          <View style={styles.card}>
            <LKText style={styles.heading}>你的音频号</LKText>
            <View style={styles.row}>
              <LKImage source={{ uri: applyData.cover }} imageKey={applyData.cover} style={styles.cover} />
              <View style={styles.texts}>
                <LKText numberOfLines={1} style={styles.title}>
                  {applyData.title}
                </LKText>
                <LKText numberOfLines={2} style={styles.intro}>
                  {applyData.intro}
                </LKText>
              </View>
            </View>
          </View>
          <BackToFormLink page={page}>{APPLY_AGAIN}</BackToFormLink>
        </>
      )}
    </PageScrollView>
  );
}

/**
 * `content` centres its children, so the card has to stretch itself to fill the width. `texts`
 * takes the room left beside the cover, 88 points plus a margin of 16, which makes long lines end
 * there instead of running out of the row.
 */
const sheet = EStyleSheet.create({
  content: { alignItems: 'center' },
  icon: { width: 44, height: 44 },
  state: {
    marginTop: 12,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  card: {
    alignSelf: 'stretch',
    marginTop: 32,
    padding: 20,
    paddingTop: 14,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  heading: {
    marginBottom: 12,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.label),
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  cover: {
    width: 88,
    height: 88,
    marginRight: 16,
    borderRadius: 6,
    backgroundColor: BaseColorsFunc(Colour.imagePlaceholder),
  },
  texts: { flex: 1 },
  title: {
    fontSize: 18,
    lineHeight: 24,
    fontFamily: 'SourceHanSerifCN-Bold',
    color: BaseColorsFunc(Colour.text),
  },
  intro: { marginTop: 6, fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
});
