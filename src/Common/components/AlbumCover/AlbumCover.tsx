/*
 * Renders an album's cover through a host view and, on request, lays a play badge over it. Cover
 * data from the caller and from the album are merged on each render, and the badge's colour is
 * derived from the same two inputs. Since the component is pure, it compares props by identity: a
 * `coverData` object changed in place does not show, and a new but equal object renders again.
 */
import { PureComponent } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';
import { assembleCover, type CoverAlbum, type CoverData, playBadgeColour } from './coverData';

export type { CoverData } from './coverData';
export { CoverLargeUrl, CoverMiddleUrl, CoverShareUrl, CoverSmallUrl, FormatCoverUrl } from './coverUrl';

export interface AlbumCoverProps extends ViewProps {
  coverData: CoverData;
  albumInfo?: CoverAlbum | null;
  /** Shows a play badge in the lower right corner. */
  hasPlayImage?: boolean;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

const OVAlbumCover = hostView<AlbumCoverProps>('OVAlbumCover');

/** From this cover size on, in points, the play badge is larger. */
const LARGE_BADGE_FROM = 88;

/** An album's cover, rendered by a host view. */
export default class AlbumCover extends PureComponent<AlbumCoverProps> {
  render() {
    const { coverData, albumInfo, hasPlayImage } = this.props;
    // `coverData` has to follow the spread, or the caller's unmerged object would reach the host
    // view.
    const cover = <OVAlbumCover {...this.props} coverData={assembleCover(coverData, albumInfo)} />;
    if (!hasPlayImage) {
      return cover;
    }
    // A cover without a size counts as 0 and gets the small badge; 88 is the first size with the
    // large one.
    const large = (coverData.coverSize ?? 0) >= LARGE_BADGE_FROM;
    // The outer view is what the badge's absolute position refers to. `style` is not applied to it
    // but stays on the cover inside.
    return (
      <View>
        {cover}
        <View
          style={[
            styles.badge,
            large ? styles.largeBadge : styles.smallBadge,
            { backgroundColor: playBadgeColour(coverData, albumInfo) },
          ]}
        >
          <Image
            source={require('assets/icon_play.png')}
            style={large ? styles.largeIcon : styles.smallIcon}
          />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', borderRadius: 100, alignItems: 'center', justifyContent: 'center' },
  largeBadge: { width: 20, height: 20, right: 6, bottom: 6 },
  smallBadge: { width: 16, height: 16, right: 4, bottom: 4 },
  largeIcon: { width: 12, height: 12 },
  smallIcon: { width: 9, height: 9 },
});
