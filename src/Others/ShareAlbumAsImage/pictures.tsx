/*
 * Draws the share picture in one of three layouts: an album, a track with its intro, or a text
 * excerpt. Album and track sit on a card in the same coloured frame, which names the sharer if the
 * `showAvatar` flag is set, while the excerpt has no frame and names nobody. The texts and colours
 * are worked out from the shared props by helpers, and the blocks receive the same props. The only
 * state is the measured line count of the track title, which decides how many lines the intro may
 * take.
 */
import { type ReactNode, useState } from 'react';
import { Image, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { readFlag } from 'src/Common/hostProps';
import { type BlockProps, Footer, LargeAlbum, QuoteMark, SmallAlbum } from './blocks';
import { introLinesBeside, quoteOf, sharerLineOf, textGradientOf, tintOf, trackIntroOf } from './content';
import styles from './styles';

interface PictureProps extends BlockProps {
  /** Local path or URL of the sharer's avatar. */
  avatar: string;
}

/**
 * Limits both the drawn title and the count kept in the state, so that count stays between 1 and
 * 3.
 */
const TITLE_LINES = 3;

/** A white card on a background in the album's colour, below the name of the sharer. */
function Frame({ shared, avatar, children }: PictureProps & { children: ReactNode }) {
  return (
    <View style={[styles.frame, { backgroundColor: tintOf(shared) }]}>
      {readFlag(shared.showAvatar) && (
        <View style={styles.sharer}>
          <Image
            source={avatar ? { uri: avatar } : require('assets/icon_default_avatar.png')}
            fadeDuration={0}
            style={styles.avatar}
          />
          <LKText numberOfLines={1} style={styles.sharerLine}>
            {sharerLineOf(shared)}
          </LKText>
        </View>
      )}
      <View style={styles.card}>{children}</View>
    </View>
  );
}

export function AlbumPicture(props: PictureProps) {
  // The empty `fill` view takes the height that the album leaves over, which holds the footer at
  // the bottom of the card.
  return (
    <Frame {...props}>
      <View style={styles.body}>
        <LargeAlbum {...props} />
        <View style={styles.fill} />
        <Footer {...props} />
      </View>
    </Frame>
  );
}

export function TrackPicture(props: PictureProps) {
  // A first guess until the title is laid out. An event with 1 line then sets 1, one with no lines
  // also sets 1, and one with 5 lines sets 3.
  const [titleLines, setTitleLines] = useState(2);
  // Without an intro the quote mark goes too, but the view around them stays and still pushes the
  // footer down.
  const intro = trackIntroOf(props.shared);
  return (
    <Frame {...props}>
      <View style={styles.strip}>
        <SmallAlbum {...props} />
      </View>
      <View style={styles.body}>
        <LKText
          numberOfLines={TITLE_LINES}
          style={styles.trackTitle}
          onTextLayout={({ nativeEvent }) =>
            setTitleLines(Math.min(TITLE_LINES, nativeEvent.lines.length || 1))
          }
        >
          {props.shared.trackInfo?.title}
        </LKText>
        <View style={styles.fill}>
          {intro ? (
            <>
              <QuoteMark />
              <LKText numberOfLines={introLinesBeside(titleLines)} style={styles.intro}>
                {intro}
              </LKText>
            </>
          ) : null}
        </View>
        <Footer {...props} />
      </View>
    </Frame>
  );
}

/** The picture of a text excerpt. Its height depends on its content. */
export function PassagePicture(props: PictureProps) {
  const { shared } = props;
  return (
    <View style={styles.passage}>
      <LinearGradient colors={textGradientOf(shared)} style={styles.passageHead}>
        {/* An iOS gradient ignores the position of the host's views in it, so this view must not be flattened. */}
        <View style={styles.withSeparator} collapsable={false}>
          <SmallAlbum {...props} />
        </View>
        <LKText style={styles.trackTitle}>{shared.trackInfo?.title}</LKText>
        <QuoteMark />
      </LinearGradient>
      <View style={styles.passageBody}>
        <LKText style={styles.quote}>{quoteOf(shared)}</LKText>
        <Footer {...props} />
      </View>
    </View>
  );
}
