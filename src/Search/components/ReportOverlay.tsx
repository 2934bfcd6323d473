/*
 * Keeps the state of the dialog and lets the parent open it through a ref. Closing takes two
 * steps: onHide only sets isFadingOut, which starts the animation with the texts still in place,
 * and onRequestClose then removes the state.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import OVModalView from 'src/Common/components/OVModalView';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import SearchCollectMessageDialog from './SearchCollectMessageDialog';

export interface ReportOverlayHandle {
  open(keyword: string): void;
}

interface Texts {
  title: string;
  author?: string;
}

/** Shows the not-found dialog above the page. */
export default function ReportOverlay({ ref }: { ref: Ref<ReportOverlayHandle> }) {
  const darkMode = useTheme() === 'dark';
  // Undefined means that no dialog is shown. The keyword is kept apart from the title, because the
  // user can edit the title while failed texts are stored under the keyword.
  const [shown, setShown] = useState<Texts & { keyword: string; isFadingOut?: boolean }>();
  /** By keyword: the texts of a report that failed after the dialog had closed. The next dialog starts with them. */
  const [unsent] = useState(() => new Map<string, Texts>());
  function open(keyword: string): void {
    // Kept texts come last and so replace the keyword as title; if there are none, spreading
    // undefined adds nothing. The new state has no isFadingOut, so opening also ends a fade under
    // way.
    setShown({ keyword, title: keyword, ...unsent.get(keyword) });
    // Kept texts are offered once.
    unsent.delete(keyword);
  }
  useImperativeHandle(ref, () => ({ open }));
  return (
    <OVModalView
      visible={shown !== undefined}
      mask={false}
      canSwipeBack={false}
      animateHide={shown?.isFadingOut}
      onRequestClose={() => setShown(undefined)}
    >
      <KeyboardAvoidingView style={styles.backdrop} behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
        <SearchCollectMessageDialog
          darkMode={darkMode}
          defaultText={shown?.title}
          defaultAuthor={shown?.author}
          onLateFailure={(title, author) => shown && unsent.set(shown.keyword, { title, author })}
          onHide={() => setShown((previous) => previous && { ...previous, isFadingOut: true })}
        />
      </KeyboardAvoidingView>
    </OVModalView>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
