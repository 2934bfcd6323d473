/*
 * Shows the comments on a podcast by connecting the state of useComments to the CreatorList frame.
 * The hook starts the first load on mount, the frame asks for further pages at the end of the
 * rows, and a retry from the empty view runs the full load again.
 */
import { useEffect } from 'react';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import EventBus from 'src/Common/EventBus';
import { readId } from 'src/Common/hostProps';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import type { Review } from 'src/Common/NativeModelManager/records';
import { registerScreen } from 'src/Common/screens';
import ReviewCard from 'src/Core/CommunityLayout/ReviewCard';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import { ModuleName } from 'src/Core/Constant';
import { supportedTemplates } from 'src/Core/dataSchema';
import { useReturn } from 'src/Core/hooks/useReturn';
import type { CreatorScreenProps } from '../../MyPodcast/screenProps';
import CreatorList from '../CreatorList';
import { commentsVariant } from '../CreatorList/variants';
import { useComments } from './useComments';

export const moduleName = ModuleName.podcastComment;

// No index in the key, so that the rows below a deleted comment stay mounted.
const keyOf = ({ _localId }: Review) => String(_localId);
/**
 * A falsy time is returned as it is, so the prefix never stands alone.
 */
const subTitleOf = (time: string) => time && `发表于 ${time}`;

/**
 * The number in the title is the total from the hook, not the length of the rows, which cover just
 * the pages loaded so far.
 */
function PodcastComment({ screen }: { screen: CreatorScreenProps }) {
  const { albumId = '', darkMode, width } = screen;
  const vid = readId(screen.vid);
  const comments = useComments(albumId, vid);
  // Hands over the whole result of the hook, including refresh. Unlike load, refresh does not set
  // the status back to "loading", so rows on screen stay visible meanwhile.
  useReturn(readId(screen.rnAppId), comments);

  // Emitted once per mount, whether or not the comments can be loaded.
  useEffect(() => EventBus.emit('updateLikeListUnreadCount', {}), []);

  return (
    <CreatorList
      variant={commentsVariant}
      screen={screen}
      count={comments.totalCount}
      albumName={comments.albumName}
      status={comments.status}
      isEmpty={comments.isEmpty}
      onRetry={comments.load}
      rows={comments.rows}
      keyOf={keyOf}
      renderItem={({ item }) => (
        <ReviewCard
          showSupportTag
          reviewDetail={item}
          rnAppId={readId(screen.rnAppId)}
          selfVid={vid}
          width={width}
          darkMode={darkMode}
          subTitleGenerator={subTitleOf}
        />
      )}
      footer={comments.hasMore ? <LoadMoreFooterView isLoading={comments.isLoadingMore} /> : null}
      onEndReached={comments.loadMore}
    />
  );
}

/**
 * The provider is mounted above PodcastComment, because useComments looks up the entities in that
 * component's own body. A provider rendered inside it would sit below the hook.
 */
export const componentContainer = registerScreen(
  moduleName,
  withThemeEventWrapper((props: CreatorScreenProps) => (
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      <PodcastComment screen={props} />
    </NativeModelProvider>
  )),
);
