/*
 * Registers a sample screen that shows recommended cards in columns and loads more on demand.
 * `useCards` keeps the last answer, which tells whether there is more and which session to
 * continue, and appends the cards of each answer to one growing list. An effect asks the first
 * question, and the list asks the later ones through `loadMore`. The screen sits inside
 * `NativePropsProvider`, from which it reads its app id and insets.
 */
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc } from 'src/Common/utils/ThemeManager';
import MultiColumnsBaseListView from 'src/Core/Components/MultiColumnsCardList/MultiColumnsBaseListView';
import type { CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import { NativePropsProvider, useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { createPaging } from 'src/Core/utils/paging';

const moduleName = 'RNSampleCardList';

interface Answer {
  subList: { items: CardItem[] }[];
  hasMore: boolean;
  /** Names the list for the next question. */
  sessionId: string;
}

/**
 * Also serves as a marker: as long as `subList` is this very array, no answer has arrived. An
 * answer without cards brings an array of its own, so it is not mistaken for the start.
 */
const nothing: Answer = { subList: [], hasMore: false, sessionId: '' };

/** What the server recommends beside an album, twenty at a time. */
function useCards() {
  const [{ subList, hasMore, sessionId }, setAnswer] = useState(nothing);
  const [cards, setCards] = useState<CardItem[]>([]);
  const [paging] = useState(() => createPaging());
  const loadMore = useCallback(
    () =>
      paging.next({
        ask: () =>
          BridgeManager.getCGI<Answer>('/album/relaterecommend', { albumId: 'a1', count: 20, sessionId }),
        take: (answer) => {
          // Sub-lists of 12 and 8 items become 20 cards in the same order.
          const more = answer.subList.flatMap(({ items }) => items);
          setAnswer(answer);
          setCards((known) => [...known, ...more]);
        },
      }),
    [paging, sessionId],
  );
  const isNew = subList === nothing.subList;
  // `loadMore` changes with the session id, which would run this effect again after an answer. By
  // then `isNew` is false, so the next page waits until the list asks for it.
  useEffect(() => {
    if (isNew) {
      loadMore();
    }
  }, [isNew, loadMore]);
  return { cards, hasMore, loadMore };
}

/** A page of cards that fits its columns to the window. */
function CardList() {
  const rnAppId = useRNAppId();
  const { insetTop } = useDimensionInfo();
  const { cards, hasMore, loadMore } = useCards();
  // The scroll handler and the list's log config must use the same scope. The app id in it keeps
  // two open copies of the screen apart.
  const scope = `${moduleName}_${rnAppId}`;
  useEffect(
    () => BridgeManager.setNavigationProps({ rnAppId, moduleName, title: { text: 'Cards' } }),
    [rnAppId],
  );
  return (
    <View style={[styles.page, { paddingTop: insetTop }]}>
      <MultiColumnsBaseListView
        data={{ dataList: cards, hasMore, loadMore, onScroll: () => onThrottleScroll(scope) }}
        rnAppId={rnAppId}
        insetTop={12}
        logConfig={{ scope }}
      />
    </View>
  );
}

registerScreen(moduleName, (props: HostProps) => (
  <NativePropsProvider nativeProps={props}>
    <CardList />
  </NativePropsProvider>
));

const styles = EStyleSheet.create({ page: { flex: 1, backgroundColor: BaseColorsFunc(100) } });
