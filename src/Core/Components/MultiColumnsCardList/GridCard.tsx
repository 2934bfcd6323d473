/*
 * Draws one cell of a grid, for the paged list as well as for the single row. The item's fields
 * decide which card appears, and both kinds of card report their exposure under a log key made
 * here. The component is memoized, so a cell renders again only when one of its props changes
 * identity.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import TopicCard from 'src/Core/TopicCard';
import CardExposure from './CardExposure';
import MultiColumnsCard, { type AuthorStringType } from './MultiColumnsCard';
import { MultiColumnsSpacing } from './MultiColumnsConstants';
import { isAlbumData, isPlaceholderData, isTopicData, type Placeholder } from './MultiColumnsHelper';
import type { CardHandlers, CardItem, CardLogConfig } from './records';

/** Settings that differ between a whole grid and a single row of cards. */
export interface GridKind {
  name: string;
  /** Prefix of the cards' log keys. */
  logName: string;
  /** Whether a topic card is stretched to the height of its neighbours. */
  fillsTopics: boolean;
}

interface GridCardProps extends CardHandlers {
  kind: GridKind;
  item: CardItem | Placeholder;
  index: number;
  cardWidth: number;
  logConfig?: CardLogConfig;
  authorStringType?: AuthorStringType;
}

/** One cell of a grid: an album card, a topic card or a placeholder, depending on its item. */
export default memo(function GridCard({ item, index, cardWidth, ...props }: GridCardProps) {
  const { kind, logConfig, onClickCard, onExposureCard } = props;
  // A placeholder has neither field, so the cast only yields two undefined values for it.
  const { topicInfo, albumInfo } = item as CardItem;
  const id = topicInfo ? topicInfo.topicId : albumInfo?.albumId;
  // The item's id is part of the key, so a cell that gets another item also gets a new key. Album
  // `a1` with the key `k` in the paged list gives `ColumnsBaseList_a1_k`.
  const cardLogConfig = useMemo(
    () => logConfig && { ...logConfig, key: `${kind.logName}_${id}_${logConfig.key ?? ''}` },
    [logConfig, kind, id],
  );
  // Keeps the full card width, because the rows spread their cells with `space-between` and a
  // missing cell would shift the others.
  const emptyCell = <View style={{ width: cardWidth, height: 1 }} />;
  if (isPlaceholderData(item)) {
    return emptyCell;
  }
  // Must come before the album check: a topic can carry `albumInfo` too and would be drawn as an
  // album.
  if (isTopicData(item)) {
    return (
      <CardExposure
        item={item}
        index={index}
        logConfig={cardLogConfig}
        onExposureCard={onExposureCard}
        style={{ width: cardWidth }}
      >
        <View style={styles.topic}>
          <TopicCard
            item={item}
            cardWidth={cardWidth}
            cardIndex={index}
            style={kind.fillsTopics && styles.filling}
            onClickCard={(topic, index = 0) => onClickCard?.(topic, index)}
          />
        </View>
      </CardExposure>
    );
  }
  if (isAlbumData(item)) {
    return (
      <MultiColumnsCard
        albumTO={item}
        cardWidth={cardWidth}
        cardIndex={index}
        authorStringType={props.authorStringType}
        logConfig={cardLogConfig}
        onClickCard={onClickCard}
        onExposureCard={onExposureCard}
        additionalClickParams={props.additionalClickParams}
      />
    );
  }
  // Reached by an item with neither `topicInfo` nor `albumInfo`. The cell stays empty, so the
  // columns keep their places.
  console.error(`${kind.name} unknown data`);
  return emptyCell;
});

const styles = StyleSheet.create({
  topic: { flexGrow: 1, marginBottom: MultiColumnsSpacing },
  filling: { flexGrow: 1 },
});
