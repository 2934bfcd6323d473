// Props that React Native does not have, but the host reads. `src/Common/kit/viewProperties.ts` makes React
// Native pass them on.

import 'react-native';

declare module 'react-native' {
  interface ViewProps {
    /**
     * Tells the host what a view is, for example a part of the search bar. See `docs/host.md`. A `View` also
     * needs `collapsable={false}`, because React Native removes views that draw nothing.
     */
    externalData?: object | null;
  }

  interface TextInputProps {
    /** Reports no changes while the input method is still composing, for example pinyin. */
    ignoreMarkedTextChange?: boolean;
  }
}
