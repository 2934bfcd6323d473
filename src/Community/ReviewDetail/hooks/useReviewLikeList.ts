import { useMemo } from 'react';
import type { User } from 'src/Common/NativeModelManager/records';
import type { Entries } from 'src/Core/CommentList/types';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

/** The users who like the review. Adds or removes the viewer, because the host's list may be outdated. */
export function useReviewLikeList(likes: Entries<User> | undefined, isLike: boolean, viewer?: User | null) {
  const likeList = useMemo(() => {
    const likers = withoutNulls(likes);
    if (!viewer) {
      return likers;
    }
    const others = likers.filter(({ vid }) => !sameId(vid, viewer.vid));
    if (!isLike) {
      return others;
    }
    return others.length < likers.length ? likers : [viewer, ...likers];
  }, [likes, isLike, viewer]);
  return { likeList };
}
