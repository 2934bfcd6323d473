import { type ComponentProps, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import OriginalTextInput from 'react-native-web/dist/exports/TextInput/index.js';
import useMergeRefs from 'react-native-web/dist/modules/useMergeRefs/index.js';
import { scaledText } from './fontScale';
import './keptFocus';

type OriginalProps = ComponentProps<typeof OriginalTextInput>;

type Props = OriginalProps & {
  allowFontScaling?: boolean;
  enablesReturnKeyAutomatically?: boolean;
  externalData?: object | null;
  ignoreMarkedTextChange?: boolean;
  keyboardAppearance?: string;
  onEndEditing?: OriginalProps['onBlur'];
};

type ChangeEvent = Parameters<NonNullable<OriginalProps['onChange']>>[0];

/**
 * Keeps the cursor's distance from the end if the screen replaces a text that has just been typed, as iOS does. A
 * browser would move the cursor to the end.
 */
function keepCursor(field: HTMLInputElement): void {
  const { value, selectionEnd } = field;
  // By then React has replaced the text.
  queueMicrotask(() => {
    if (field.value !== value && selectionEnd !== null) {
      const cursor = Math.max(0, field.value.length - (value.length - selectionEnd));
      field.setSelectionRange(cursor, cursor);
    }
  });
}

/** A text field as on a phone, with features that the browser's field lacks. */
export default function TextInput(props: Props): ReactNode {
  const {
    allowFontScaling,
    enablesReturnKeyAutomatically,
    externalData,
    ignoreMarkedTextChange,
    keyboardAppearance,
    onEndEditing,
    ref,
    ...rest
  } = props;
  const field = useRef<HTMLInputElement | null>(null);
  // Text that an input method is still composing. The field shows it, but the screen is not told yet.
  const [marked, setMarked] = useState<string | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text from the screen replaces it.
  useLayoutEffect(() => setMarked(null), [props.value]);

  const settle = useRef((_text: string) => {});
  useLayoutEffect(() => {
    settle.current = (text) => {
      if (marked !== null) {
        setMarked(null);
        props.onChange?.({ nativeEvent: { text, target: field.current } } as unknown as ChangeEvent);
        props.onChangeText?.(text);
      }
    };
  });
  useLayoutEffect(() => {
    const node = field.current;
    if (!node || !ignoreMarkedTextChange) {
      return;
    }
    // The screen may have set another text just before, as on a tap on an earlier search. React renders that
    // text first, and what was being composed is forgotten.
    const end = () => {
      const { value } = node;
      queueMicrotask(() => settle.current(value));
    };
    node.addEventListener('compositionend', end);
    return () => node.removeEventListener('compositionend', end);
  }, [ignoreMarkedTextChange]);

  const own: OriginalProps = {
    ...rest,
    ref: useMergeRefs<unknown>(field, ref as never),
    dataSet: {
      ...props.dataSet,
      ...(keyboardAppearance != null && { keyboardAppearance }),
      ...(externalData != null && { externalData: JSON.stringify(externalData) }),
    },
    style: [
      styles.field,
      props.multiline && styles.growing,
      allowFontScaling === false ? props.style : scaledText(props.style, false),
    ] as OriginalProps['style'],
  };
  if (onEndEditing) {
    own.onBlur = (event) => {
      props.onBlur?.(event);
      onEndEditing(event);
    };
  }
  if (enablesReturnKeyAutomatically) {
    own.onKeyPress = (event) => {
      props.onKeyPress?.(event);
      if (event.key === 'Enter' && field.current?.value === '') {
        event.preventDefault();
      }
    };
  }
  if (ignoreMarkedTextChange) {
    own.onChangeText = undefined;
    own.onChange = (event) => {
      const text = field.current?.value ?? '';
      if ((event.nativeEvent as unknown as InputEvent).isComposing) {
        setMarked(text);
      } else {
        props.onChange?.(event);
        props.onChangeText?.(text);
      }
    };
    if (props.value !== undefined) {
      own.value = marked ?? props.value;
    }
  }
  const { onChange } = own;
  own.onChange = (event) => {
    if (field.current) {
      keepCursor(field.current);
    }
    onChange?.(event);
  };
  return <OriginalTextInput {...own} />;
}
TextInput.displayName = 'TextInput';
TextInput.State = OriginalTextInput.State;

const styles = StyleSheet.create({
  field: { outlineStyle: 'none' },
  growing: { fieldSizing: 'content' },
});
