/*
 * Renders ranking tags in two styles and book ratings in two heights. The tag samples run through
 * the same list, so a difference between them comes from the style or from being clickable, not
 * from the data.
 */
import { View } from 'react-native';
import EStyleSheet from 'src/Common/styleSheet';
import BookRating from 'src/Core/Components/BookRating';
import RankingTagItem, { type RankingTag, TagListStyle } from 'src/Core/Components/RankingTag/RankingTagItem';

const scheme = 'orvia://storeTopListV2?id=s18&ps=0';

/**
 * The entries cover ranks of one, two and three digits, a tint without a rank, a bare name and a
 * name too long for a small tag. Names serve as React keys and must be unique.
 */
const tags: RankingTag[] = [
  { name: '飙升榜', rank: 3, rankType: 10, scheme },
  { name: '新书榜', rank: 12, rankType: 11, scheme },
  { name: '热播榜', rank: 1, rankType: 12, scheme },
  { name: '更新榜', rank: 108, rankType: 13, scheme },
  { name: '编辑推荐', tintColor: '#4C8A70', scheme },
  { name: '悬疑', scheme },
  { name: '每晚十点更新的睡前故事合集，一直讲到天亮', rank: 7, scheme },
];

export const samples = [
  {
    title: 'Tags as buttons',
    render: (darkMode: boolean) => (
      <View style={styles.row}>
        {tags.map((tag) => (
          <RankingTagItem key={tag.name} tag={tag} darkMode={darkMode} clickable style={styles.tag} />
        ))}
      </View>
    ),
  },
  {
    title: 'Small tags',
    render: (darkMode: boolean) => (
      <View style={styles.row}>
        {tags.map((tag) => (
          <RankingTagItem
            key={tag.name}
            tag={tag}
            darkMode={darkMode}
            tagStyle={TagListStyle.Small}
            style={styles.tag}
          />
        ))}
      </View>
    ),
  },
  {
    title: 'Ratings of books, from the best to the lowest, in both heights',
    // Eight ratings in two heights give 16 badges. Apart from 1000 and 0, the values lie one below
    // a round number, such as 899 below 900. The wrapping view carries the margins, since
    // BookRating is given no style here.
    render: () =>
      [20, 16].map((height) => (
        <View key={height} style={styles.row}>
          {[1000, 899, 849, 799, 699, 599, 399, 0].map((newRating) => (
            <View key={newRating} style={styles.tag}>
              <BookRating newRating={newRating} height={height} />
            </View>
          ))}
        </View>
      )),
  },
];

/**
 * Margins on the tags space both the columns and the wrapped lines, so the row itself needs no
 * gap.
 */
const styles = EStyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 18 },
  tag: { marginTop: 8, marginRight: 8 },
});
