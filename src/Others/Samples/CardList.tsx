import { useCallback, useEffect, useRef, useState } from 'react';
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
import { forget } from 'src/Core/utils/async';

const moduleName = 'RNSampleCardList';

interface Answer {
  subList: { items: CardItem[] }[];
  hasMore: boolean;
  /** Names the list for the next question. */
  sessionId: string;
}

const nothing: Answer = { subList: [], hasMore: false, sessionId: '' };

/** What the server recommends beside an album, twenty at a time. */
function useCards() {
  const [{ subList, hasMore, sessionId }, setAnswer] = useState(nothing);
  const [cards, setCards] = useState<CardItem[]>([]);
  const isAsking = useRef(false);
  const loadMore = useCallback(async () => {
    if (isAsking.current) {
      return;
    }
    isAsking.current = true;
    try {
      const params = { albumId: 'a1', count: 20, sessionId };
      const answer = await BridgeManager.getCGI<Answer>('/album/relaterecommend', params);
      setAnswer(answer);
      setCards((known) => [...known, ...answer.subList.flatMap(({ items }) => items)]);
    } finally {
      isAsking.current = false;
    }
  }, [sessionId]);
  const isNew = subList === nothing.subList;
  useEffect(() => {
    if (isNew) {
      forget(loadMore(), 'no cards:');
    }
  }, [isNew, loadMore]);
  return { cards, hasMore, loadMore: () => forget(loadMore(), 'no further cards:') };
}

/** A page of cards that fits its columns to the window. */
function CardList() {
  const rnAppId = useRNAppId();
  const { insetTop } = useDimensionInfo();
  const { cards, hasMore, loadMore } = useCards();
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
