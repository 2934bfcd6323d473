/*
 * Shows the form for a podcast's cover, name and introduction inside the common editor frame. The
 * values, the loading status and the lock all come from usePodcastInfoForm, and the page only
 * passes them to the inputs and hands changes back. A status other than 'idle' replaces the whole
 * form with the failure view. The scroll view reports its position to the frame's hook and is also
 * moved from here, to keep the focused field in sight while its text grows.
 */
import { useRef } from 'react';
import { Keyboard, Platform, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { readId } from 'src/Common/hostProps';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import KeyboardAwareScrollView, {
  type KeyboardAwareHandle,
} from 'src/Core/Components/KeyboardAwareScrollView';
import { FontWeightBold, ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useFormSubmit } from 'src/Core/hooks/useFormSubmit';
import EditorFrame, { useEditorScroll } from '../components/EditorFrame';
import type { CreatorScreenProps } from '../screenProps';
import { INTRO_LIMIT, NAME_LIMIT, usePodcastInfoForm } from './usePodcastInfoForm';

/**
 * Used for the layout and for the size given to AlbumCover, so that the two stay equal.
 */
const COVER = 120;

/** Retry button, or the spinner during a retry. When it mounts, it retries once by itself. */
const FailureView = withEmptyViewWrapper(() => null);

/**
 * A labelled input whose other props go straight to TextInput. They are spread first, so a caller
 * cannot override the props that follow, such as multiline or the accessibility label. The label
 * is also the name by which the tests find the field. Because multiline is set for both fields, a
 * long name wraps and makes its box higher, where a tall field grows only up to its maxHeight and
 * then scrolls inside.
 */
function Field({ label, isTall, ...input }: TextInputProps & { label: string; isTall?: boolean }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={[styles.box, isTall && styles.tallBox]}>
      <LKText style={styles.label}>{label}</LKText>
      <TextInput
        {...input}
        ignoreMarkedTextChange
        multiline
        allowFontScaling={false}
        accessibilityLabel={label}
        style={[styles.input, isTall && styles.tallInput]}
      />
    </View>
  );
}

/**
 * While the album loads for the first time, the form is already shown, with empty fields and
 * canEdit false. Input at that time would be replaced by the answer, so both fields and the cover
 * button must stay bound to canEdit. The same lock holds during a save, when "取消" still works.
 * After a failed load the failure view takes the form's place, and both its first fetch and its
 * retry button call loadPodcastInfo.
 */
export default function EditPodcastInfoPage(props: CreatorScreenProps) {
  const { darkMode, statusBarHeight, navigationBarHeight } = props;
  const rnAppId = readId(props.rnAppId);
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  const form = usePodcastInfoForm(rnAppId, props.albumId);
  // The two belong together: onScroll has to be given to the scroll view and navRef to the frame
  // of the same page.
  const { navRef, onScroll } = useEditorScroll(rnAppId, ModuleName.editPodcastInfo);
  // Null while the failure view is shown, since the scroll view is not mounted then.
  const scrollView = useRef<KeyboardAwareHandle>(null);
  // Called when the content of an input changes its size. A new line makes the field higher
  // without any keyboard event, so its lower end could otherwise slip behind the keyboard.
  const followInput = () => scrollView.current?.scrollToFocusedInput();
  const save = useFormSubmit(form.savePodcastInfo);

  return (
    <EditorFrame
      navRef={navRef}
      statusBarHeight={statusBarHeight}
      navigationBarHeight={navigationBarHeight}
      darkMode={darkMode}
      backgroundColor={themeColors(theme, Colour.page)}
      titleNode={
        <>
          <LKText style={styles.title}>编辑音频号信息</LKText>
          <LKText style={styles.subTitle}>每月只能修改两次</LKText>
        </>
      }
      isSaving={form.isSaving}
      onCancel={form.cancel}
      onSave={save}
    >
      {form.status !== 'idle' ? (
        <FailureView
          emptyViewLoadingStatus={form.status}
          emptyViewFetch={form.loadPodcastInfo}
          emptyViewRetry={form.loadPodcastInfo}
        />
      ) : (
        <KeyboardAwareScrollView
          cRef={scrollView}
          enableOnAndroid
          extraHeight={120}
          contentContainerStyle={styles.content}
          // A tap beside the fields only closes the keyboard.
          keyboardShouldPersistTaps="never"
          scrollEventThrottle={16}
          onScroll={onScroll}
          // Not in `onScroll`, because the view also scrolls by itself to show the focused field.
          onScrollBeginDrag={Platform.OS === 'ios' ? Keyboard.dismiss : undefined}
        >
          <CustomTouchable
            accessibilityRole="button"
            accessibilityLabel="更换封面"
            style={styles.coverButton}
            disabled={!form.canEdit}
            onPress={form.pickCover}
          >
            <AlbumCover
              style={styles.cover}
              darkMode={darkMode}
              albumInfo={form.albumInfo}
              coverData={{
                coverUrl: form.cover,
                coverType: 'middle',
                coverSize: COVER,
                cornerRadius: 8,
                useCornerRadius: true,
              }}
            />
            <View style={styles.veil}>
              <LKImage
                source={require('assets/icon_signin_camera.png')}
                imageKey="camera"
                style={styles.camera}
              />
            </View>
          </CustomTouchable>
          <Field
            label="音频号名称"
            editable={form.canEdit}
            value={form.name}
            maxLength={NAME_LIMIT}
            onChangeText={form.setName}
            onContentSizeChange={followInput}
          />
          <Field
            isTall
            label="音频号简介"
            editable={form.canEdit}
            value={form.intro}
            maxLength={INTRO_LIMIT}
            onChangeText={form.setIntro}
            onContentSizeChange={followInput}
          />
        </KeyboardAwareScrollView>
      )}
    </EditorFrame>
  );
}

/**
 * The veil lies over the whole cover and repeats its corner radius of 8, so the two must be
 * changed together. Its background is computed once for the 'white' theme and stays the same in
 * the others. A box with one line is 54 points high, set by the label with 16 + 22 + 16, as the
 * input needs only 15 + 22 + 14 = 51.
 */
const sheet = EStyleSheet.create({
  title: { fontSize: 14, lineHeight: 20, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  subTitle: { marginTop: 2, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.author) },
  content: { paddingTop: 88, paddingBottom: 16 },
  coverButton: { alignSelf: 'center', marginVertical: 24 },
  cover: { width: COVER, height: COVER },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: hairline,
    borderColor: BaseColorsFunc(Colour.imagePlaceholder),
    backgroundColor: themeColors('white', Colour.text, 0.12),
  },
  camera: { width: 24, height: 24 },
  box: {
    flexDirection: 'row',
    marginHorizontal: 16,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  tallBox: { minHeight: 120, marginTop: 12 },
  label: {
    marginVertical: 16,
    marginLeft: 16,
    fontSize: 15,
    lineHeight: 22,
    color: BaseColorsFunc(Colour.reviewer),
  },
  input: {
    flex: 1,
    marginTop: 15,
    marginBottom: 14,
    marginHorizontal: 16,
    padding: 0,
    fontSize: 15,
    lineHeight: 22,
    textAlignVertical: 'top',
    color: BaseColorsFunc(Colour.title),
  },
  // With its margins, the input is 240 points high.
  tallInput: { maxHeight: 211 },
});
