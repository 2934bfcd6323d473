import { type RefObject, useEffect, useRef, useState } from 'react';
import { Image, Platform, Pressable, StyleSheet, TextInput, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import { useReportSubmit } from './useReportSubmit';

/** Milliseconds. */
const FOCUS_DELAY = 120;
/** Milliseconds. On Android the dialog must have closed before another page opens. */
const CHAT_DELAY = 250;
const SERVICE_VID = 10000;

interface FieldProps {
  ref: RefObject<TextInput | null>;
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  darkMode: boolean;
}

function Field({ label, darkMode, ...input }: FieldProps) {
  const styles = useEStyleSheetFix(sheet);
  return (
    // If the whole row were accessible, a screen reader could not reach the field.
    <Pressable
      accessible={false}
      style={[styles.field, { backgroundColor: darkMode ? 'rgba(38, 38, 38, 1)' : 'white' }]}
      onPress={() => input.ref.current?.focus()}
    >
      <LKText style={styles.label}>{label}</LKText>
      <TextInput
        {...input}
        style={styles.input}
        accessibilityLabel={label}
        allowFontScaling={false}
        clearButtonMode="never"
        keyboardAppearance={darkMode ? 'dark' : 'light'}
        underlineColorAndroid="transparent"
      />
    </Pressable>
  );
}

const openChat = () =>
  BridgeManager.navigateToURL(SchemeAction.chatSession, {
    sessionVid: SERVICE_VID,
    autoPresentKeyboard: 1,
    ps: 1,
  });

interface Props {
  darkMode: boolean;
  onHide: () => void;
  /** Initial text of the title field. */
  defaultText?: string;
  defaultAuthor?: string;
  /** Called if a report fails after the dialog has closed. */
  onLateFailure: (title: string, author: string) => void;
}

/** A form for a book or programme that the search did not find. */
export default function SearchCollectMessageDialog(props: Props) {
  const { darkMode, onHide, defaultText = '', defaultAuthor = '', onLateFailure } = props;
  const styles = useEStyleSheetFix(sheet);
  const [title, setTitle] = useState(defaultText);
  const [author, setAuthor] = useState(defaultAuthor);
  const titleField = useRef<TextInput>(null);
  const authorField = useRef<TextInput>(null);
  const later = useTimeouts();
  useEffect(() => later(FOCUS_DELAY, () => titleField.current?.focus()), [later]);
  const { isSubmitting, submit, abandon } = useReportSubmit(() => {
    onHide();
    setTitle('');
    setAuthor('');
  }, onLateFailure);
  const isDisabled = isSubmitting || title.trim() === '';

  const cancel = () => {
    abandon();
    onHide();
  };
  const describeInChat = () => {
    if (Platform.OS === 'android') {
      cancel();
      setTimeout(openChat, CHAT_DELAY);
    } else {
      openChat();
    }
  };

  return (
    <View style={styles.box}>
      <LKText style={styles.title}>信息收集</LKText>
      <View style={styles.fields}>
        <Field ref={titleField} label="书籍/节目" value={title} onChangeText={setTitle} darkMode={darkMode} />
        <Field
          ref={authorField}
          label="作者/主播"
          value={author}
          onChangeText={setAuthor}
          darkMode={darkMode}
        />
      </View>
      <View style={styles.buttons}>
        <CustomTouchable style={styles.button} accessibilityRole="button" onPress={cancel}>
          <LKText style={styles.label}>取 消</LKText>
        </CustomTouchable>
        <CustomTouchable
          style={[styles.button, isDisabled && styles.disabled]}
          accessibilityRole="button"
          disabled={isDisabled}
          onPress={() => submit(title, author)}
        >
          <LinearGradient
            style={StyleSheet.absoluteFill}
            colors={['#FF643E', '#FF117E']}
            start={{ x: 0, y: 0.5 }}
            end={{ x: 1, y: 0.5 }}
          />
          <LKText style={[styles.label, styles.submitText]}>{isSubmitting ? '正在提交...' : '提 交'}</LKText>
        </CustomTouchable>
      </View>
      <CustomTouchable style={styles.link} hitSlop={10} accessibilityRole="button" onPress={describeInChat}>
        <LKText style={styles.linkText}>描述详细问题</LKText>
        <Image source={require('assets/icon_arrow.png')} style={styles.linkArrow} />
      </CustomTouchable>
    </View>
  );
}

const sheet = EStyleSheet.create({
  box: {
    width: '86%',
    maxWidth: 414,
    paddingVertical: 26,
    paddingHorizontal: 16,
    borderRadius: 16,
    // In the dark theme, the dialog would hardly be visible against the page without a border.
    borderWidth: () => hairline(),
    borderColor: BaseColorsFunc(Colour.barLine),
    backgroundColor: BaseColorsFunc(Colour.page),
  },
  title: {
    marginBottom: 24,
    fontSize: 20,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.text),
  },
  fields: { rowGap: 12 },
  field: {
    height: 54,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 12,
  },
  label: { fontSize: 15, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.label) },
  input: {
    flex: 1,
    minWidth: 0,
    height: 54,
    marginLeft: 12,
    padding: 0,
    fontSize: 15,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  buttons: { marginTop: 8, flexDirection: 'row', columnGap: 18 },
  button: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.chip),
  },
  disabled: { opacity: 0.5 },
  submitText: { color: 'white' },
  link: { marginTop: 24, alignSelf: 'center', flexDirection: 'row', alignItems: 'center' },
  linkText: { fontSize: 12, color: BaseColorsFunc(Colour.subtitle) },
  linkArrow: { width: 6, height: 8, marginLeft: 4, tintColor: BaseColorsFunc(Colour.subtitle) },
});
