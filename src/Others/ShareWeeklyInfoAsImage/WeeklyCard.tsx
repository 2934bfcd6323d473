// The card of the weekly share picture. It looks the same in both themes.

import { Image, type LayoutChangeEvent, Platform, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { hairline } from 'src/Common/kit/device';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { ShareQRCode } from 'src/Core/SharePicture';
import { defaultSize, sizeTransferFunc as S, totalTime, weekLine } from './figures';
import type { WeeklyInfo } from './useWeeklyInfo';

interface Props {
  /**
   * Fills up step by step while the data loads, so each optional part may still be missing in a
   * render.
   */
  info: WeeklyInfo;
  /**
   * Comes from `cardHeight`: 560 points with an album, 429 without one.
   */
  height: number;
  /** The link in the QR code. */
  link: string;
  /**
   * The screen takes the card's width from this event and sends nothing to the host while the
   * width is 0, so the card must pass it on.
   */
  onLayout(event: LayoutChangeEvent): void;
}

const COLORS = ['#FFEAEA', '#FFFFFF'];
/**
 * In points, not scaled with `S`. The box around the code is S(52) = 62 points wide, which leaves
 * 7 points of white on each side.
 */
const QR_SIZE = 48;

/**
 * `share` is a flex weight, not a percentage. The row is 375 - 2 * S(24) = 317 points wide, so the
 * weights 180 and 87 give the two columns about 214 and 103 points.
 */
function Total({ label, value, unit, share }: { label: string; value: number; unit: string; share: number }) {
  return (
    <View style={{ flex: share }}>
      <LKText style={styles.label}>{label}</LKText>
      <View style={styles.row}>
        <LKText style={styles.figure}>{value}</LKText>
        <LKText style={styles.unit}>{unit}</LKText>
      </View>
    </View>
  );
}

/**
 * `cover` is the path of a loaded picture, not the album's own cover address. If there is no
 * author, the line is left out and the name is centred beside the cover.
 */
function LongestAlbum({ album, cover }: { album: AlbumInfo; cover: string }) {
  const author = BusinessUtils.albumAuthorString(album);
  return (
    <>
      <LKText style={styles.label}>本周收听最久的专辑</LKText>
      <View style={[styles.row, styles.album]}>
        <LKImage source={{ uri: cover }} imageKey={cover} style={styles.cover} />
        <View style={styles.albumTexts}>
          <LKText numberOfLines={1} style={styles.albumName}>
            {album.name}
          </LKText>
          {author ? (
            <LKText numberOfLines={1} style={styles.label}>
              {author}
            </LKText>
          ) : null}
        </View>
      </View>
    </>
  );
}

function Figures({ info: { user, wallet, longestAlbum, localAvatar, localCover } }: Pick<Props, 'info'>) {
  // True in the first renders, before the storage has been read, and later if neither the storage
  // nor the server had listening data. The view around the figures keeps its place, so the footer
  // stays at the bottom.
  if (!wallet) {
    console.log('no time wallet data');
    return null;
  }
  // `localAvatar` starts as the address given by the host and is replaced by the loaded file. `||`
  // also passes over an empty string, so the default icon appears if both are empty.
  const avatar = localAvatar || user.avatar;
  // The album's block waits for `localCover`, which arrives in a later update than the album
  // itself.
  return (
    <>
      <Image
        source={avatar ? { uri: avatar } : require('assets/icon_default_avatar.png')}
        fadeDuration={0}
        style={styles.avatar}
      />
      <LKText numberOfLines={1} style={styles.name}>
        {user.name || '游客你好'}
      </LKText>
      <LKText style={[styles.label, styles.week]}>
        {BusinessUtils.formatTextWithNumber(
          weekLine(wallet.weekListenSeconds, wallet.weeklyDay),
          styles.digits,
        )}
      </LKText>
      <View style={styles.totals}>
        <Total label="总收听时长" {...totalTime(wallet.totalListenSeconds)} share={180} />
        <Total label="总收听天数" value={wallet.totalListenDays ?? 0} unit="天" share={87} />
      </View>
      {longestAlbum && localCover ? <LongestAlbum album={longestAlbum} cover={localCover} /> : null}
    </>
  );
}

export default function WeeklyCard({ info, height, link, onLayout }: Props) {
  // The same test decides the height in the screen's call of `cardHeight`. Keep both alike, so
  // that the tall card, the longer footer text and the QR code appear together.
  const hasAlbum = info.longestAlbum !== undefined;
  // The background picture has an absolute position, so it takes no room in the column. Only the
  // flexible upper part and the footer share the height.
  return (
    <LinearGradient colors={COLORS} style={[styles.card, { height }]} onLayout={onLayout}>
      {/* An iOS gradient never shows a child that is inserted later, so these views must not be flattened. */}
      <View style={styles.upper} collapsable={false}>
        <Figures info={info} />
      </View>
      <View style={[styles.row, styles.footer]} collapsable={false}>
        <Image source={require('assets/icon_logo_3x.png')} style={styles.logo} />
        <LKText style={styles.product}>{hasAlbum ? 'Orvia · 长按收听' : 'Orvia'}</LKText>
        {hasAlbum && (
          <View style={styles.qrBox}>
            <ShareQRCode link={link} size={QR_SIZE} />
          </View>
        )}
      </View>
      <Image source={require('assets/icon_share_background.png')} style={styles.background} />
    </LinearGradient>
  );
}

const INK = 'rgba(51, 51, 51, 1)';
/**
 * Does not scale: callers pass a side that has already gone through `S`.
 */
const square = (side: number) => ({ width: side, height: side });

const styles = EStyleSheet.create({
  card: { width: defaultSize, paddingTop: S(32), paddingHorizontal: S(24) },
  row: { flexDirection: 'row', alignItems: 'center' },
  upper: { flex: 1, borderBottomWidth: hairline, borderBottomColor: 'rgba(0, 0, 0, 0.08)' },
  avatar: { ...square(S(52)), borderRadius: S(52) / 2 },
  name: { marginTop: S(12), fontSize: S(16), lineHeight: S(20), fontWeight: FontWeightBold, color: INK },
  label: { fontSize: S(12), lineHeight: S(18), fontFamily: 'PingFang SC', color: '#999999' },
  week: { marginTop: S(4), marginBottom: S(36) },
  digits: { fontFamily: 'DIN' },
  totals: { flexDirection: 'row', marginBottom: S(34) },
  figure: { fontSize: S(28), lineHeight: S(40), fontFamily: 'SharpGroteskMedium18', color: INK },
  unit: {
    // `row` centres its children vertically, which would leave the small unit too high beside the
    // large figure. The offset moves it down without changing the layout around it.
    top: () => (Platform.OS === 'android' ? 5 : 3),
    marginHorizontal: 2,
    fontSize: S(14),
    lineHeight: S(20),
    fontWeight: FontWeightBold,
    color: INK,
  },
  album: { marginTop: S(10), marginBottom: S(36) },
  cover: { ...square(S(40)), marginRight: S(12), borderRadius: S(4) },
  albumTexts: { flex: 1 },
  albumName: { fontSize: S(14), lineHeight: S(20), fontWeight: FontWeightBold, color: INK },
  footer: { height: S(84) },
  logo: { ...square(S(16)), marginRight: S(8) },
  product: { flex: 1, fontSize: S(14), lineHeight: S(20), fontWeight: FontWeightBold, color: '#5A1A24' },
  qrBox: {
    ...square(S(52)),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
  },
  background: { ...square(S(210)), position: 'absolute', top: 5, right: 0 },
});
