import { type Ref, useImperativeHandle, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import OVModalView from 'src/Common/components/OVModalView';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import SearchCollectMessageDialog, { type UnsentReports } from './SearchCollectMessageDialog';

export interface ReportOverlayHandle {
  open(keyword: string): void;
}

/** Shows the not-found dialog above the page. */
export default function ReportOverlay({ ref }: { ref: Ref<ReportOverlayHandle> }) {
  const darkMode = useTheme() === 'dark';
  const [shown, setShown] = useState<{ keyword: string; isFadingOut?: boolean }>();
  const [unsentReports] = useState<UnsentReports>(() => new Map());
  useImperativeHandle(ref, () => ({ open: (keyword) => setShown({ keyword }) }), []);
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
          defaultText={shown?.keyword}
          unsentReports={unsentReports}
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
