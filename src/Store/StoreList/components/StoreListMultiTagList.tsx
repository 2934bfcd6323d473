/*
 * Groups a section's tracks by tag and shows one tag at a time in a `TrackInfoTagList`.
 * `tagPagesOf` builds the groups, `usePageIndex` holds the current one, and `changeBatch` moves to
 * the next. The tag's name, link and tracks replace those of the section in the data passed on.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import AlbumBlockFooter from 'src/Core/AlbumInfoLayout/AlbumBlockFooter';
import { DefaultAlbumBlockHeaderTailComponent } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import TrackInfoTagList, { type TrackInfoTagListProps } from 'src/Core/AlbumInfoLayout/TrackInfoTagList';
import {
  calcPaddingHorizontal,
  isBigScreen,
  isSuperBigScreen,
  kSectionListItemStyleConfig,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { reportSection } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { tagPagesOf } from '../batchPages';
import { usePageIndex } from '../hooks/usePageIndex';

/**
 * Leaves out the props that concern the header's link and button, since the current tag and the
 * width decide them here.
 */
type MultiTagListProps = Omit<TrackInfoTagListProps, 'isHeaderClickable' | 'tailComponent' | 'onClickMore'>;

/** Shows the tracks of one tag. A button changes to the next tag. */
export default function StoreListMultiTagList(props: MultiTagListProps) {
  const { itemData, width, logConfig } = props;
  const tags = useMemo(() => tagPagesOf(withoutNulls(itemData.trackList)), [itemData.trackList]);
  const [tagIndex, showNextPage] = usePageIndex(tags.length);
  const tag = tags[tagIndex];
  // Covers a list without tagged tracks. The return comes after all hooks, so their order stays
  // the same between renders.
  if (!tag) {
    return <View />;
  }

  const changeBatch = () => {
    // Without a `logConfig` the click is not logged, but the tag still changes.
    if (logConfig) {
      reportSection(logConfig, CommAction.comm_action_rowclick, ItemType.track);
    }
    showNextPage();
  };
  const hasSeveralPages = tags.length > 1;
  const hasTail = isSuperBigScreen(width);
  // The props are spread first so that the values set here win. A tag with six tracks shows four
  // on a big screen and three otherwise; a tag without a `scheme` gets a header that can't be
  // tapped.
  return (
    <View>
      <TrackInfoTagList
        {...props}
        itemData={{
          ...itemData,
          title: tag.name,
          scheme: tag.scheme,
          trackList: tag.tracks.slice(0, isBigScreen(width) ? 4 : 3),
          currentPageIndex: tagIndex,
        }}
        isHeaderClickable={Boolean(tag.scheme)}
        tailComponent={
          hasSeveralPages && hasTail ? (
            <DefaultAlbumBlockHeaderTailComponent text="换一批" handleClick={changeBatch} />
          ) : undefined
        }
      />
      {hasSeveralPages && !hasTail && (
        <AlbumBlockFooter
          buttonText="换一批"
          buttonAction={changeBatch}
          style={{
            paddingHorizontal: calcPaddingHorizontal(width),
            paddingBottom: kSectionListItemStyleConfig.itemPaddingBottom,
          }}
        />
      )}
    </View>
  );
}
