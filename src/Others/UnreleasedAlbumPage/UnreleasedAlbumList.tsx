/*
 * Shows a book without an album as one scrolling list: the header with the book and its buttons,
 * then a row for each chapter. The data and the notification handler come from the parent, and
 * this component keeps no copy of them. While the list scrolls, its offset goes to the top bar's
 * background hook.
 */
import { useMemo } from 'react';
import { FlatList } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { BookInfoData, Chapter } from './api/api';
import UnreleasedAlbumHeader from './components/UnreleasedAlbumHeader';
import UnreleasedAlbumItem from './components/UnreleasedAlbumItem';

interface Props {
  rnAppId: Id;
  bookInfoData: BookInfoData;
  width: number;
  insetTop: number;
  darkMode: boolean;
  onNotificationPress(): void;
}

const moduleName = ModuleName.unreleasedAlbumPage;
/**
 * A chapter without `uid` is identified by its position, such as "#3". `??` keeps a `uid` of 0.
 */
const keyOf = ({ uid }: Chapter, index: number) => String(uid ?? `#${index}`);

export default function UnreleasedAlbumList({
  rnAppId,
  bookInfoData,
  width,
  insetTop,
  darkMode,
  ...props
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const [, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, moduleName, 0);
  // Memoized, so the list gets the same object until `rnAppId` changes.
  const externalData = useMemo(
    () => ({ rnAppId, moduleName, scrollAnimator: { triggerDistance: 0 } }),
    [rnAppId],
  );
  // The top inset is padding of the content, not of the list, so rows can scroll up under the
  // bars. `Math.ceil` reports an offset of 0.3 as 1, so the smallest scroll already differs from
  // 0.
  return (
    <FlatList
      style={styles.list}
      contentContainerStyle={{ paddingTop: insetTop, paddingBottom: 28 }}
      data={withoutNulls(bookInfoData.chapters)}
      keyExtractor={keyOf}
      renderItem={({ item }) => <UnreleasedAlbumItem chapter={item} bookInfo={bookInfoData.bookInfo} />}
      ListHeaderComponent={
        <UnreleasedAlbumHeader
          bookInfoData={bookInfoData}
          width={width}
          darkMode={darkMode}
          onNotificationPress={props.onNotificationPress}
        />
      }
      initialNumToRender={20}
      showsVerticalScrollIndicator={false}
      externalData={externalData}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScrollOffset(Math.ceil(nativeEvent.contentOffset.y))}
    />
  );
}

const sheet = EStyleSheet.create({ list: { flex: 1, backgroundColor: BaseColorsFunc(Colour.card) } });
