/*
 * Feeds hand-written reviews to `ReviewCard` to show its range: ratings, pictures, tracks, long
 * texts and nearly empty posts. Each sample passes its posts to `cards`, which returns a render
 * function for `Cards`. That component adds what the posts leave out, namely ids, window width,
 * app id and viewer.
 */
import { useWindowDimensions, View } from 'react-native';
import type { Review } from 'src/Common/NativeModelManager/records';
import ReviewCard from 'src/Core/CommunityLayout/ReviewCard';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { person } from './people';
import { harbour, nightRadio, photo, track } from './things';

/**
 * Passed to the cards as `selfVid`. The second post of the first sample has this id as its author,
 * so it is the viewer's own post.
 */
const VIEWER = 1001;

/**
 * Gives a time in seconds, not milliseconds: `ago(0.4)` lies 1440 seconds, or 24 minutes, in the
 * past. The samples call it while the module loads, so the times stay fixed afterwards and the
 * posts age while the app runs.
 */
const ago = (hours: number) => Date.now() / 1000 - hours * 3600;

/**
 * Ids come from the position in the list, so the first post of every sample is `r0` with the local
 * id `sample0`. The post is spread after them and would win if it had ids of its own.
 */
function Cards({ posts, darkMode }: { posts: Review[]; darkMode: boolean }) {
  const { width } = useWindowDimensions();
  const rnAppId = useRNAppId();
  return (
    <View>
      {posts.map((post, index) => (
        <ReviewCard
          // biome-ignore lint/suspicious/noArrayIndexKey: the cards never change.
          key={index}
          reviewDetail={{ reviewId: `r${index}`, _localId: `sample${index}`, ...post }}
          width={width}
          rnAppId={rnAppId}
          darkMode={darkMode}
          selfVid={VIEWER}
          showSupportTag
        />
      ))}
    </View>
  );
}

/**
 * Binds the posts and leaves the theme open, which gives the shape that `render` needs. `Cards`
 * must be rendered as a component because it calls hooks.
 */
const cards = (posts: Review[]) => (darkMode: boolean) => <Cards posts={posts} darkMode={darkMode} />;

/**
 * The numbers are picked to sit at the edges of number formatting: 999 likes beside 1000 comments,
 * then 12,000 likes beside a single comment. Ages run from now to 500 days. Some posts leave out
 * likes, comments, rating or text, and the last liked track has neither album nor track. The five
 * pictures are mapped through an arrow function because `photo` takes width and height as its next
 * parameters; passing it to `map` directly would turn the index into a width.
 */
export const samples = [
  {
    title: 'Posts about an album and a track',
    render: cards([
      {
        review: {
          author: person(1017, '赵青禾'),
          createTime: ago(0.4),
          albumInfo: harbour,
          content: {
            rating: 100,
            text: '下班路上听完最后一集，在地铁口站了很久才回家。主播没有刻意煽情，停顿都留在该停的地方，汽笛像是从隔壁街传来的。[流泪]',
          },
        },
        reviewLike: { isLike: true, likesCount: 128 },
        reviewComment: { commentsCount: 16 },
      },
      {
        review: {
          reviewType: IReviewType.Group,
          author: person(VIEWER, '林小满'),
          createTime: ago(30),
          albumInfo: harbour,
          trackInfo: track,
          content: { text: '这一集的雨声是真的雨。' },
        },
        reviewLike: { likesCount: 3 },
      },
    ]),
  },
  {
    title: 'Posts with pictures',
    render: cards([
      {
        review: {
          author: { ...person(1027, '谢晚晴'), supportAuthor: true },
          createTime: ago(2),
          content: { text: '照着节目里说的路走了一遍。', pictures: [photo(0, 1200, 900)] },
        },
        reviewLike: { likesCount: 999 },
        reviewComment: { commentsCount: 1000 },
      },
      {
        review: {
          author: person(1034, '豆浆不加糖'),
          createTime: ago(24 * 40),
          albumInfo: nightRadio,
          content: { rating: 60, pictures: [0, 1, 2, 3, 4].map((index) => photo(index)) },
        },
      },
    ]),
  },
  {
    title: 'Posts: with a long name, a long text and a deleted track, and almost empty',
    render: cards([
      {
        review: {
          author: {
            ...person(1039, '住在码头边上每天都要听完一整本书才肯去睡觉的灯塔管理员'),
            supportAuthor: true,
          },
          isDiehardFansReview: true,
          createTime: ago(24 * 500),
          albumInfo: harbour,
          trackInfo: { trackId: 't169001', title: '' },
          content: {
            rating: 20,
            text: '海雾封港的第七天，灯塔管理员收到一封没有寄信人的信。信里写着三十年前那条渡船的名字，和一段他以为只有自己记得的旋律。'.repeat(
              5,
            ),
          },
        },
        reviewLike: { isLike: true, likesCount: 12_000 },
        reviewComment: { commentsCount: 1 },
      },
      { review: { author: person(1026, '苏禾'), createTime: ago(0), content: { text: ' ' } } },
    ]),
  },
  {
    title: 'Liked and published tracks',
    render: cards([
      {
        review: {
          reviewType: IReviewType.trackLike,
          author: person(1015, '林溪'),
          createTime: ago(1),
          albumInfo: harbour,
          trackInfo: track,
        },
      },
      {
        review: {
          reviewType: IReviewType.topicPublish,
          author: {
            ...person(1039, '住在码头边上每天都要听完一整本书才肯去睡觉的灯塔管理员'),
            supportAuthor: true,
          },
          createTime: ago(24 * 3),
          albumInfo: harbour,
          trackInfo: { ...track, title: '第 128 集 雾散以后，港口上的人都在说同一个名字，只有她没有开口' },
        },
      },
      {
        review: {
          reviewType: IReviewType.trackLike,
          author: person(1026, '苏禾'),
          createTime: ago(24 * 400),
        },
      },
    ]),
  },
];
