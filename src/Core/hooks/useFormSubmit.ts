import { Keyboard } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useTimeouts } from './useTimeouts';

/** Time for a field to report its text after it has lost the focus, in milliseconds. */
const BLUR_TIME = 100;

/**
 * For forms whose fields have `ignoreMarkedTextChange`: they report letters that are still being composed only
 * once they have lost the focus. The returned function closes the keyboard, and calls `submit` after that.
 */
export function useFormSubmit(submit: () => void): () => void {
  const latest = useLatestRef(submit);
  const later = useTimeouts();
  return () => {
    Keyboard.dismiss();
    later(BLUR_TIME, () => latest.current());
  };
}
