/*
 * Draws the radio cards as a section of the store's page, under a header of its own. The component
 * takes no props, so `memo` keeps a render of the parent from repeating it, and a new width
 * reaches it through `useDimensionInfo`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import AlbumBlockHeader, { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import {
  calcPaddingHorizontal,
  kSectionListItemStyleConfig,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import RadioCards from '../sections/RadioCards';

/** Comes with an answer of its own, after the store's sections. */
export default memo(function Radios() {
  const { width } = useDimensionInfo();
  return (
    <View style={styles.section}>
      <AlbumBlockHeader
        titleText="不用挑，直接听"
        titleType={TitleType.Middle}
        style={[styles.header, { paddingHorizontal: calcPaddingHorizontal(width) }]}
      />
      <RadioCards />
    </View>
  );
});

/**
 * The outer paddings come from the config that the other sections use too, which keeps the
 * distances even.
 */
const styles = StyleSheet.create({
  section: { paddingBottom: kSectionListItemStyleConfig.itemPaddingBottom },
  header: { paddingTop: kSectionListItemStyleConfig.itemPaddingTop, marginBottom: 12 },
});
