/*
 * Draws the strip that invites the viewer to a topic's quiz and opens the quiz in the host's
 * browser. The quiz status picks an entry from a table, and that entry sets the button's text and
 * which action, if any, is reported. A status without an entry draws nothing.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvTopicAction, OvTopicItemtype, OvTopicModule } from 'src/Core/protos/reports';
import { quizAddress } from '../domain/addresses';
import { QuestionStatus } from '../domain/records';
import type { TopicReport } from '../domain/useTopicReport';

/**
 * An entry without an `action` still opens the quiz, but the tap is not reported. A new status
 * needs an entry here before the strip appears for it.
 */
const buttons = new Map<QuestionStatus, { text: string; action?: OvTopicAction }>([
  [QuestionStatus.notStarted, { text: '开始答题', action: OvTopicAction.ov_topic_answer }],
  [QuestionStatus.started, { text: '继续答题', action: OvTopicAction.ov_topic_answer_cont }],
  [QuestionStatus.answered, { text: '已答过' }],
]);

/**
 * `report` comes from the page, so taps here carry the same topic and session as its other
 * reports.
 */
interface Props {
  status: QuestionStatus;
  topicId: string;
  report: TopicReport;
}

export default function QuizStrip({ status, topicId, report }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { width, darkMode } = useNativeProps();
  const button = buttons.get(status);
  // Stands after the hooks, so that they run in the same order even when the status changes from
  // unknown to known.
  if (!button) {
    return null;
  }
  const open = () => {
    // Compared with undefined, not tested for truth, so an action whose enum value is 0 would
    // still be reported.
    if (button.action !== undefined) {
      report({
        action: button.action,
        module: OvTopicModule.ov_topic_module_puzzle,
        itemtype: OvTopicItemtype.ov_topic_itemtype_button,
      });
    }
    // Encoded once more, because the host decodes the address twice.
    const url = encodeURIComponent(quizAddress(topicId, darkMode));
    // Encoding turns `?topicId=a%26b` into `%3FtopicId%3Da%2526b`. One decoding gives back the
    // address with the id still encoded, and the `&` stays part of the id.
    BridgeManager.navigateToURL(SchemeAction.browse, { url, darkModeMediaQueryOnly: 1 });
  };
  // Changes only the look. An answered strip can still be tapped.
  const isAnswered = status === QuestionStatus.answered;
  return (
    <View style={[styles.container, { paddingHorizontal: calcPaddingHorizontal20(width) }]}>
      <CustomTouchable style={styles.strip} accessibilityRole="button" onPress={open}>
        <LKText numberOfLines={1} style={styles.text}>
          有奖问答 · 全对得 3 天会员
        </LKText>
        <View style={[styles.button, isAnswered && styles.faintButton]}>
          <LKText style={[styles.buttonText, isAnswered && styles.faintText]}>{button.text}</LKText>
        </View>
      </CustomTouchable>
    </View>
  );
}

/**
 * The button's radius is more than half its height of 30, so its ends are fully round. The faint
 * styles come last in their style arrays and therefore override the accent background and the
 * white text.
 */
const sheet = EStyleSheet.create({
  container: { marginTop: 10 },
  strip: {
    height: 64,
    marginVertical: 6,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  text: {
    flex: 1,
    fontFamily: 'DIN-Medium',
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  button: {
    height: 30,
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 42,
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
  faintButton: { backgroundColor: BaseColorsFunc(Colour.text, [0.04, 0.08]) },
  buttonText: { fontSize: 12, fontWeight: 'bold', color: '#FFFFFF' },
  faintText: { color: '#777777' },
});
