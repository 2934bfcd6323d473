/*
 * Building blocks of an album's share picture: the album in two sizes, a quote mark and a footer.
 * They get the host's props as `shared` and keep no state, so a block follows from its props
 * alone. `LargeAlbum` and `SmallAlbum` both end in `AuthorLine`, and the footer takes its link
 * from `shareLinkOf`. Images are drawn without a fade where that is set here, since the screen is
 * captured.
 */
import { Image, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import BusinessUtils from 'src/Core/BusinessUtils';
import { ShareQRCode } from 'src/Core/SharePicture';
import { type ShareAlbumProps, shareLinkOf } from './content';
import styles, { AlbumSize, QrCodeSize, SmallAlbumSize } from './styles';

export interface BlockProps {
  shared: ShareAlbumProps;
  darkMode: boolean;
}

/** Shows a cover without a delay, because the host captures this screen as a picture. */
const withoutDelay = { useCache: true, fadeDuration: 0 };

/**
 * Author and listen count on one line, each of them optional. If both are missing, nothing is
 * drawn, so no empty line takes up space.
 */
function AuthorLine({ shared: { albumInfo, albumExtra } }: Pick<BlockProps, 'shared'>) {
  const author = BusinessUtils.albumAuthorString(albumInfo, { albumInfoExtra: albumExtra });
  const count = albumExtra?.totalListenCnt ?? 0;
  if (!author && count <= 0) {
    return null;
  }
  // The dot belongs to the count and needs an author before it: with an author and 0 listens there
  // is just the name, and with 5 listens but no author just the count.
  return (
    <View style={styles.authorLine}>
      {author ? (
        <LKText numberOfLines={1} style={[styles.author, styles.shrinkable]}>
          {author}
        </LKText>
      ) : null}
      {count > 0 && (
        <LKText numberOfLines={1} style={styles.author}>
          {author && ' · '}
          {BusinessUtils.formatCountNumber(count)}次收听
        </LKText>
      )}
    </View>
  );
}

/**
 * Returns a fragment, so the parent lays out the cover, the name and the author line as its own
 * children.
 */
export function LargeAlbum({ shared, darkMode }: BlockProps) {
  return (
    <>
      <AlbumCover
        style={styles.largeCover}
        albumInfo={shared.albumInfo}
        darkMode={darkMode}
        coverData={{
          ...withoutDelay,
          coverType: 'large',
          coverSize: AlbumSize,
          cornerRadius: 8,
          useCornerRadius: true,
        }}
      />
      <LKText numberOfLines={2} style={styles.largeName}>
        {shared.albumInfo?.name}
      </LKText>
      <AuthorLine shared={shared} />
    </>
  );
}

/**
 * Unlike `LargeAlbum`, it brings its own container and puts the texts in a view beside the cover.
 */
export function SmallAlbum({ shared, darkMode }: BlockProps) {
  return (
    <View style={styles.smallAlbum}>
      <AlbumCover
        style={styles.smallCover}
        albumInfo={shared.albumInfo}
        darkMode={darkMode}
        coverData={{ ...withoutDelay, coverType: 'small', coverSize: SmallAlbumSize }}
      />
      <View style={styles.fill}>
        <LKText numberOfLines={2} style={styles.smallName}>
          {shared.albumInfo?.name}
        </LKText>
        <AuthorLine shared={shared} />
      </View>
    </View>
  );
}

export const QuoteMark = () => (
  <Image source={require('assets/icon_find_quote.png')} fadeDuration={0} style={styles.quoteMark} />
);

export function Footer({ shared }: Pick<BlockProps, 'shared'>) {
  // The default replaces undefined and nothing else. An empty string or null counts as another
  // context and leads to the footer with just the name.
  const { shareContext = 'image', qrcodeFilePath } = shared;
  if (shareContext !== 'image') {
    return <LKText style={styles.product}>O r v i a</LKText>;
  }
  // The host's QR code file comes first. Without a path, or with an empty one, the code is
  // generated from the share link.
  return (
    <View style={styles.footer}>
      <View style={styles.play}>
        <LKImage
          source={require('assets/icon_share_album_play.png')}
          imageKey="PlayIcon"
          style={styles.playIcon}
        />
        <LKText numberOfLines={1} style={styles.playText}>
          Orvia · 长按收听
        </LKText>
      </View>
      <View style={styles.qrBox}>
        {qrcodeFilePath ? (
          <Image
            source={{ uri: BusinessUtils.fixLocalImageUrl(qrcodeFilePath) }}
            fadeDuration={0}
            style={styles.qrFile}
          />
        ) : (
          <ShareQRCode link={shareLinkOf(shared)} size={QrCodeSize} />
        )}
      </View>
    </View>
  );
}
