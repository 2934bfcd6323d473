// The creator home: the viewer's podcast, this week's numbers and the published tracks. There is no album id
// in the props, because the server answers for the logged-in user.

import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import { readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { useReturn } from 'src/Core/hooks/useReturn';
import MyPodcastList from './MyPodcastList';
import type { CreatorScreenProps } from './screenProps';
import { usePodcastHome } from './usePodcastHome';

/**
 * The same name registers the screen and goes into its mount event.
 */
export const moduleName = ModuleName.myPodcast;

/**
 * Created once, outside the component. Wrapping during a render would produce a new component type
 * each time, and React would mount the list afresh.
 */
const Page = withEmptyViewWrapper(MyPodcastList);

function MyPodcastContainer({ rnAppId, darkMode, height, insetTop, insetBottom }: CreatorScreenProps) {
  const { data, status, hasMore, isLoadingMore, load, loadMore, refreshQuietly } = usePodcastHome('time');
  useMountEvent(readId(rnAppId), moduleName);
  // Gets the status together with both ways of loading, the normal `load` and the quiet refresh.
  useReturn(readId(rnAppId), { status, load, refresh: refreshQuietly });

  // The list needs an object, so absent data becomes `{}`. The wrapper learns of the absence
  // separately through `emptyViewIsEmpty`, and its retry uses the normal `load`.
  return (
    <Page
      rnAppId={readId(rnAppId)}
      darkMode={darkMode}
      height={height}
      insetTop={insetTop}
      insetBottom={insetBottom}
      data={data ?? {}}
      hasMoreData={hasMore}
      isLoadingMore={isLoadingMore}
      loadMoreAudioAccount={loadMore}
      emptyViewLoadingStatus={status}
      emptyViewIsEmpty={!data}
      emptyViewRetry={load}
    />
  );
}

export const componentContainer = registerScreen(moduleName, withThemeEventWrapper(MyPodcastContainer));
