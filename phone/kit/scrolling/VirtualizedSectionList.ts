import Original, {
  type ScrollToLocationParamsType,
  type SectionBase,
} from 'react-native-web/dist/vendor/react-native/VirtualizedSectionList/index.js';

/** The list inside every `SectionList`. */
export default class VirtualizedSectionList extends Original<SectionBase<unknown>> {
  /** On a phone, item 0 is the section's header. In the original it is the first row. */
  override scrollToLocation(location: ScrollToLocationParamsType): void {
    const { itemIndex, sectionIndex, viewOffset = 0 } = location;
    const { getItemCount, sections, stickySectionHeadersEnabled } = this.props;
    const list = this.getListRef();
    // Each section has one cell for its header and one for its footer.
    const header = sections
      .slice(0, sectionIndex)
      .reduce((cells, { data }) => cells + getItemCount(data) + 2, 0);
    const covered =
      stickySectionHeadersEnabled && itemIndex > 0
        ? (list?.__getFrameMetricsApprox(header, list.props).length ?? 0)
        : 0;
    list?.scrollToIndex({ ...location, index: header + itemIndex, viewOffset: viewOffset + covered });
  }
}
