/*
 * Puts a section's title and description above a grid of its albums and fits the grid between the
 * side paddings.
 */
import { View } from 'react-native';
import AlbumBlockHeader, { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import AlbumInfoLiteGridContainer, {
  type AlbumInfoLiteGridContainerProps,
} from 'src/Core/AlbumInfoLayout/AlbumInfoLiteGridContainer';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';

/**
 * The omitted props are derived here from `section` and `width`, so a caller cannot pass values
 * that contradict them. The remaining grid props pass through unchanged.
 */
interface StoreListContinueListenProps
  extends Omit<AlbumInfoLiteGridContainerProps, 'albumList' | 'contentWidth' | 'titleText'> {
  section: StoreListSection;
  /** Window width in points. */
  width: number;
}

/**
 * Defined outside the component so that the header gets the same style object on each render.
 */
const header = { paddingTop: 20 };

/** The albums that the listener last played. For a new listener, one tile offers free albums. */
export default function StoreListContinueListen({ section, width, ...grid }: StoreListContinueListenProps) {
  // Applied on both sides, so it is subtracted twice from the grid's width: with a side of 20, a
  // width of 390 leaves 350.
  const side = calcPaddingHorizontal(width);
  return (
    <View style={{ paddingHorizontal: side }}>
      <AlbumBlockHeader
        titleText={section.title}
        titleType={TitleType.Middle}
        titleColor={section.titleColor}
        subTitleText={section.desc}
        subTitleColor={section.descColor}
        darkMode={grid.darkMode}
        style={header}
      />
      <AlbumInfoLiteGridContainer
        {...grid}
        albumList={section.recommendAlbumList}
        contentWidth={width - 2 * side}
      />
    </View>
  );
}
