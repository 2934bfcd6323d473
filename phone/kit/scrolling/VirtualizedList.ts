import Original from 'react-native-web/dist/vendor/react-native/VirtualizedList/index.js';

/** The list inside every `FlatList` and `SectionList`. It reports every frame, as on a phone, not every 50 ms. */
export default class VirtualizedList extends Original {
  static defaultProps = { scrollEventThrottle: 16 };
}
