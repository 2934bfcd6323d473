import Original from 'react-native-web/dist/vendor/react-native/VirtualizedList/index.js';

/** The list inside every `FlatList` and `SectionList`. Reports every frame, not every 50 ms. */
export default class VirtualizedList extends Original {
  static defaultProps = { scrollEventThrottle: 16 };
}
