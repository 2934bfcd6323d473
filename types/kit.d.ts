// Properties that the host's views understand beyond those of the kit. A property named here reaches the host on a
// phone and the page in a browser.

import 'react-native';

declare module 'react-native' {
  interface ViewProps {
    /**
     * What a screen says to the host about a view: the part of a bar it is, or the bar that follows a list. A plain view
     * also needs `collapsable={false}`, for phones leave out views that draw nothing.
     */
    externalData?: object | null;
  }

  interface TextInputProps {
    /** No change is reported while an input method is still composing. */
    ignoreMarkedTextChange?: boolean;
  }
}
