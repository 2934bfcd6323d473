/*
 * Shows real posts and their authors instead of written samples. `usePosts` requests reviews
 * through the bridge, keeps the answer only for its local ids, and reads the posts to display from
 * the native models by these ids. `World` has to wrap `Posts` in both providers, because the model
 * hook and the follow buttons work below them.
 */
import { useEffect, useMemo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { NativeModelProvider, useMultiNativeModel } from 'src/Common/NativeModelManager';
import type { Review } from 'src/Common/NativeModelManager/records';
import ReviewCard from 'src/Core/CommunityLayout/ReviewCard';
import { useRNAppId, useUserVid } from 'src/Core/context/NativePropsContext';
import { reviewSchema, supportedTemplates } from 'src/Core/dataSchema';
import { FollowUserProvider } from 'src/Core/ProfileLayout/hooks/useFollowUser';
import UserFriendListItem from 'src/Core/ProfileLayout/UserFriendListItem';
import { logFailure } from 'src/Core/utils/async';

const ON_TRACK = 2;

/**
 * Returns an empty list until the request is answered, and stays empty if it fails, so the sample
 * then shows nothing.
 */
function usePosts(): Review[] {
  const [answered, setAnswered] = useState<Review[]>([]);
  // The empty dependency list makes this run once for each mount. The schema passed with the
  // request describes the entries of `reviews`.
  useEffect(() => {
    const query = { type: ON_TRACK, trackId: 't1008', count: 3 };
    const answer = BridgeManager.templateGet<{ reviews: Review[] }>('/review/list', query, {
      reviews: [reviewSchema],
    });
    // A rejected request goes to the log with this message and does not surface as an unhandled
    // rejection.
    logFailure(
      answer.then(({ reviews }) => setAnswered(reviews)),
      'no posts to take samples from',
    );
  }, []);
  // The memo keeps the same array between renders until a new answer arrives, so the model hook is
  // not handed a fresh list of ids each time.
  const localIds = useMemo(() => answered.map(({ _localId = '' }) => _localId), [answered]);
  const [posts] = useMultiNativeModel('review', localIds);
  // Entries without a model are dropped here. The cast is needed because the filter does not
  // narrow the element type.
  return posts.filter((post) => Boolean(post)) as Review[];
}

function Posts({ darkMode }: { darkMode: boolean }) {
  const { width } = useWindowDimensions();
  const rnAppId = useRNAppId();
  // The viewer is the user who is logged in, unlike the fixed id in the written samples.
  const viewer = useUserVid();
  const posts = usePosts();
  return (
    <View>
      {posts.map((post) => (
        <View key={post._localId}>
          <ReviewCard
            reviewDetail={post}
            width={width}
            rnAppId={rnAppId}
            darkMode={darkMode}
            selfVid={viewer}
          />
          {post.review?.author && (
            <UserFriendListItem
              user={post.review.author}
              darkMode={darkMode}
              selfVid={viewer}
              avatarType="small"
            />
          )}
        </View>
      ))}
    </View>
  );
}

function World({ darkMode }: { darkMode: boolean }) {
  const rnAppId = useRNAppId();
  return (
    <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
      <FollowUserProvider rnAppId={rnAppId}>
        <Posts darkMode={darkMode} />
      </FollowUserProvider>
    </NativeModelProvider>
  );
}

export const samples = [
  {
    title: 'Posts and authors from the server, with working like and follow buttons',
    render: (darkMode: boolean) => <World darkMode={darkMode} />,
  },
];
