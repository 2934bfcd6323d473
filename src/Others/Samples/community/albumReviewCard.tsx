/*
 * Samples of review cards, built from literal reviews by `cards`, which stacks one card per
 * review. The first sample has texts of different lengths with ratings of 100, 60 and 20. The
 * second has the awkward cases: a very long name, a text that is only a space, and a review
 * without author or rating.
 */
import { View } from 'react-native';
import type { Review } from 'src/Common/NativeModelManager/records';
import AlbumReviewCard from 'src/Core/Components/AlbumReviewCard';
import { person } from './people';

/**
 * The first review of a list gets the id `r0` and the local id `1`. The review is spread last, so
 * ids of its own would replace these.
 */
const cards = (reviews: Review[]) => () => (
  <View>
    {reviews.map((review, index) => (
      <AlbumReviewCard
        // biome-ignore lint/suspicious/noArrayIndexKey: the cards never change.
        key={index}
        index={index}
        reviewDetail={{ reviewId: `r${index}`, _localId: String(index + 1), ...review }}
      />
    ))}
  </View>
);

/**
 * Some reviews lack likes, comments or the friend mark, so the card has to cope without them. In
 * the second sample, 6 characters repeated 40 times give 240 before the blank line and the English
 * sentence.
 */
export const samples = [
  {
    title: 'Album reviews',
    render: cards([
      {
        isFriend: true,
        review: {
          author: person(1017, '赵青禾'),
          content: {
            rating: 100,
            text: '下班路上听完最后一集，在地铁口站了很久才回家。主播没有刻意煽情，停顿都留在该停的地方，汽笛像是从隔壁街传来的。原著我读过三遍，这一次才听懂她为什么没有上船。谢谢所有把它做出来的人。',
          },
        },
        reviewLike: { isLike: true, likesCount: 128 },
        reviewComment: { commentsCount: 16 },
      },
      {
        review: {
          author: person(1034, '豆浆不加糖'),
          content: { rating: 60, text: '故事很好，前 5 集节奏偏慢，建议 1.2 倍速。' },
        },
        reviewLike: { likesCount: 42 },
        reviewComment: { commentsCount: 3 },
      },
      { review: { author: person(1026, '苏禾'), content: { rating: 20, text: '听不下去' } } },
    ]),
  },
  {
    title: 'Album reviews: a long name, emoticons, no words, no author',
    render: cards([
      {
        isFriend: true,
        review: {
          author: person(1039, '住在码头边上每天都要听完一整本书才肯去睡觉的灯塔管理员'),
          content: {
            rating: 100,
            text: `${'好听[大笑]'.repeat(40)}\n\nListened to it twice on the night train, and once more with my mother.`,
          },
        },
        reviewLike: { likesCount: 10_240 },
        reviewComment: { commentsCount: 1 },
      },
      { review: { author: person(1053, '晚睡的白鹿'), content: { rating: 100, text: ' ' } } },
      { review: { content: { text: '不知道是谁写的。' } }, reviewLike: { likesCount: 9 } },
    ]),
  },
];
