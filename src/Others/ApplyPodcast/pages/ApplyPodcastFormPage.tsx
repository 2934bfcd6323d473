/*
 * Draws the application form: a cover, a name, an introduction and a self-description with
 * pictures. The values and change handlers come from `useApplyPodcastForm`, so the page keeps no
 * form data of its own, and `useFormSubmit` wraps that hook's submit handler for the button. While
 * a submission runs, the text inputs are read-only and both picture selectors stop taking touches.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KeyboardAwareHandle } from 'src/Core/Components/KeyboardAwareScrollView';
import { useFormSubmit } from 'src/Core/hooks/useFormSubmit';
import ApplyPodcastButton from '../components/ApplyPodcastButton';
import ApplyPodcastInput from '../components/ApplyPodcastInput';
import CoverImageSelector from '../components/CoverImageSelector';
import MultiImageSelector from '../components/MultiImageSelector';
import PageScrollView from '../components/PageScrollView';
import { useAgreement } from '../hooks/useAgreement';
import { type FormOptions, useApplyPodcastForm } from '../hooks/useApplyPodcastForm';
import { IApplyPodcastStatus, type PageProps } from '../interface';

const LABEL_WIDTH = 92;
const ABOUT_YOU =
  '我们鼓励原创音频内容，你可以在这里分享知识、热点和日常感悟等（书籍和文章朗读暂不包含）。提供更多的资料展现你的创作能力，信息越丰富将越快通过审核。';

export default function ApplyPodcastFormPage(props: PageProps & FormOptions) {
  // Gives the hook a way to move the whole application to `NoPromission`, the status for viewers
  // who cannot apply in the app.
  useAgreement(() => props.onChangeStatus(IApplyPodcastStatus.NoPromission));
  const form = useApplyPodcastForm(props);
  const { title, intro, cover, certifications } = form.formData;
  const submit = useFormSubmit(form.handleSubmitForm);
  const scrollView = useRef<KeyboardAwareHandle>(null);
  const editable = !form.isSubmitting;
  // `false` while the form can be edited, which React Native skips in a style list. During a
  // submission it is the style that turns touches off, which the picture selectors need because
  // they get no `editable` prop.
  const locked = !editable && styles.locked;
  // Shared by the two multiline fields, which allow 120 characters each, against 20 for the name.
  const longText = {
    editable,
    multiline: true,
    maxLength: 120,
    labelWidth: LABEL_WIDTH,
    style: styles.field,
    // A multiline input can grow while the viewer types, so the page scrolls to keep the focused
    // one in view. The ref is null until the scroll view has mounted, hence the optional call.
    onSizeChange: () => scrollView.current?.scrollToFocusedInput(),
  };
  return (
    <PageScrollView page={props} title="开通音频号" enableOnAndroid cRef={scrollView}>
      <View style={[styles.cover, locked]}>
        <CoverImageSelector
          cover={cover}
          onCoverChange={form.handleFormDataChange('cover')}
          onPick={form.handlePick}
        />
      </View>
      <ApplyPodcastInput
        label="音频号名称"
        editable={editable}
        labelWidth={LABEL_WIDTH}
        maxLength={20}
        text={title}
        onChangeText={form.handleFormDataChange('title')}
      />
      <ApplyPodcastInput
        {...longText}
        label="音频号简介"
        text={intro}
        onChangeText={form.handleFormDataChange('intro')}
      />
      <ApplyPodcastInput
        {...longText}
        label="介绍你自己"
        placeholder={ABOUT_YOU}
        text={certifications.text}
        onChangeText={form.handleFormCertificationsChange('text')}
        footerComponent={
          <MultiImageSelector
            style={locked}
            labelWidth={LABEL_WIDTH}
            maxLength={9}
            selectedImages={certifications.images}
            onSelectionChange={form.handleFormCertificationsChange('images')}
            onPick={form.handlePick}
          />
        }
      />
      <ApplyPodcastButton style={styles.button} disabled={!form.isSubmitAvaliable} onPress={submit}>
        {form.alreadyValidate ? '提 交' : '下一步'}
      </ApplyPodcastButton>
    </PageScrollView>
  );
}

const styles = StyleSheet.create({
  locked: { pointerEvents: 'none' },
  cover: { alignSelf: 'center', marginBottom: 24 },
  field: { marginTop: 12 },
  button: { marginTop: 24 },
});
