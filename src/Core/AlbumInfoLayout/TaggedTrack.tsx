/*
 * Draws one track as a single touch target, with its texts on the left and the album cover on the
 * right. The second line joins the tags and the album name in one text, so they are cut off
 * together when space runs out.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { TEXTS_HEIGHT } from './utils/tagListMetrics';

interface TaggedTrackProps {
  track: recommendItem;
  darkMode?: boolean;
  onPress: () => void;
}

/**
 * Used for both the cover's box and its coverData, so the two sizes stay equal.
 */
const COVER_SIZE = 56;

/** A track with its tags and the name of its album. */
export default function TaggedTrack({ track, darkMode, onPress }: TaggedTrackProps) {
  // Null tags are removed before the map, which reads `name` from each one. A divider follows
  // every tag, including the last, because the album name comes next: tags a and b with album X
  // give "#a ｜ #b ｜ X".
  const { trackInfo, trackInfoExtra, albumInfo } = track;
  return (
    <CustomTouchable style={layout.track} onPress={onPress} accessibilityRole="button">
      <View style={layout.texts}>
        <LKText numberOfLines={2} style={styles.title}>
          {trackInfo?.title}
        </LKText>
        <LKText numberOfLines={1} style={styles.secondLine}>
          {withoutNulls(trackInfoExtra?.tagList).map(({ name }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: tags are identified by position.
            <Fragment key={index}>
              <LKText style={styles.tag}>#{name}</LKText>
              <LKText style={styles.divider}> ｜ </LKText>
            </Fragment>
          ))}
          {albumInfo?.name}
        </LKText>
      </View>
      <AlbumCover
        style={layout.cover}
        darkMode={darkMode}
        albumInfo={albumInfo}
        coverData={{ coverType: 'large', coverSize: COVER_SIZE }}
      />
    </CustomTouchable>
  );
}

/**
 * The texts take the width that the cover and the margin leave: in a row of 300 points, 300 - 56 -
 * 20 = 224.
 */
const layout = StyleSheet.create({
  track: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1, height: TEXTS_HEIGHT, marginRight: 20, justifyContent: 'center' },
  cover: { width: COVER_SIZE, height: COVER_SIZE },
});

/**
 * Two title lines (2 × 21), the margin (4) and the second line (16) need 62 points inside the
 * fixed TEXTS_HEIGHT, so check that constant when you change these values.
 */
const styles = EStyleSheet.create({
  title: { fontSize: 15, lineHeight: 21, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  secondLine: { marginTop: 4, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.description) },
  tag: { fontSize: 11, lineHeight: 13, color: BaseColorsFunc(Colour.description) },
  divider: { fontSize: 11, lineHeight: 13, color: BaseColorsFunc(Colour.unchecked) },
});
