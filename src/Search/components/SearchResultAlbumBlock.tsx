import { View } from 'react-native';
import { Scope } from '../constants';
import type { RowProps } from '../domain/rowContext';
import { MoreLink, MorePill } from './MoreFooters';
import SearchResultAlbumItem from './SearchResultAlbumItem';

/** One album, and a footer that opens more albums. */
export default function SearchResultAlbumBlock({
  enableBottomBorder,
  ...row
}: RowProps & { enableBottomBorder: boolean }) {
  const { item, list } = row;
  const isLinked = item.scope === Scope.linked;
  const hasFooter = isLinked || (item.scopeCount ?? 0) > 1;
  const onPress = () => list.handleFooterClick(item);
  return (
    <View>
      <SearchResultAlbumItem
        {...row}
        searchIdx={item.searchIdx}
        enableBottomBorder={enableBottomBorder && !hasFooter}
      />
      {isLinked && <MoreLink {...row} spaceBelow={10} onPress={onPress} />}
      {hasFooter && !isLinked && <MorePill {...row} type="albums" onPress={onPress} />}
    </View>
  );
}
