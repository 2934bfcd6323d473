import { useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { logFailure, useIsMounted } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import ApplyPodcastApi from '../api';
import { completeApplyData, type LooseApplyData } from '../formData';
import { type IApplyPodcastData, IApplyPodcastStatus } from '../interface';
import { type LiveForm, uploadPictures } from '../uploadPictures';

export interface FormOptions {
  /** The data that was sent last. Without it, the form starts with what the viewer has typed earlier. */
  initialData?: IApplyPodcastData;
  alreadyValidate: boolean;
  onChangeStatus(status: IApplyPodcastStatus): void;
  onApplyDataChange(data: IApplyPodcastData): void;
}

type Certifications = IApplyPodcastData['certifications'];

const KEY = 'applyPodcast/data';
const FAILED = '申请失败，请重试';

const isFilledIn = ({ title, intro, cover, certifications }: IApplyPodcastData) =>
  Boolean(title && intro && cover && certifications.text);

export function useApplyPodcastForm({
  initialData,
  alreadyValidate,
  onChangeStatus,
  onApplyDataChange,
}: FormOptions) {
  const [formData, setFormData] = useState(() => initialData ?? completeApplyData());
  const [isSubmitting, setSubmitting] = useState(false);
  // Setters are also called after an upload or when a picture has been picked, and need the current form.
  const latest = useRef(formData);
  /** Resolves when all choices of pictures have ended. The host's picker can close before it returns the picture. */
  const picks = useRef<Promise<unknown>>(undefined);
  const isMounted = useIsMounted();
  // The phone number may be validated while the form is being submitted.
  const isValidated = useLatestRef(alreadyValidate);

  const form: LiveForm = {
    get: () => latest.current,
    set(next) {
      latest.current = next;
      if (isMounted()) {
        setFormData(next);
        logFailure(LKStorage.setObject(KEY, next), '[ApplyPodcast] saving the form failed');
      }
    },
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the form opens.
  useEffect(() => {
    if (initialData) {
      form.set(initialData);
      return;
    }
    const untouched = form.get();
    LKStorage.getObject<LooseApplyData>(KEY).then(
      (stored) => stored && form.get() === untouched && form.set(completeApplyData(stored)),
      (error) => console.log('[ApplyPodcast] reading the form failed', error),
    );
  }, []);

  const handleFormDataChange = (field: 'title' | 'intro' | 'cover') => (value: string) =>
    form.set({ ...form.get(), [field]: value });

  const handleFormCertificationsChange =
    <Field extends keyof Certifications>(field: Field) =>
    (value: Certifications[Field]) =>
      form.set({ ...form.get(), certifications: { ...form.get().certifications, [field]: value } });

  function handlePick(pick: Promise<unknown>) {
    picks.current = Promise.all([picks.current, pick]);
  }

  async function sendUpdate(record: IApplyPodcastData) {
    console.log('[ApplyPodcast] prepare update', record);
    try {
      const answer = await ApplyPodcastApi.updateApplyData(record);
      if (answer?.succ) {
        onApplyDataChange(record);
        onChangeStatus(
          isValidated.current ? IApplyPodcastStatus.Reviewing : IApplyPodcastStatus.PhoneValidate,
        );
      } else {
        console.log('[ApplyPodcast] update apply failed', answer);
        showError(answer?.errmsg || FAILED);
      }
    } catch (error) {
      console.log('[ApplyPodcast] update apply failed', error);
      // A `SyntaxError` means that the server has sent an error page. Its message would not help the viewer.
      const message = error instanceof SyntaxError ? '' : (error as Error | undefined)?.message;
      showError(message || FAILED);
    }
  }

  const isSubmitAvaliable = isFilledIn(formData);

  const handleSubmitForm = useOneAtATime(async () => {
    if (!isSubmitAvaliable) {
      return;
    }
    setSubmitting(true);
    BridgeManager.showTips({ type: 'loading' });
    try {
      await picks.current;
      await uploadPictures(form);
      await sendUpdate(form.get());
    } catch (error) {
      console.log('[ApplyPodcast] upload images failed', error);
      showError('图片上传失败，请重试');
    }
    BridgeManager.hideTips();
    setSubmitting(false);
  });

  return {
    formData,
    handleFormDataChange,
    handleFormCertificationsChange,
    handlePick,
    isSubmitAvaliable,
    isSubmitting,
    handleSubmitForm,
    alreadyValidate,
  };
}
