// The creator home: the viewer's podcast, this week's numbers and the published tracks. There is no album id
// in the props, because the server answers for the logged-in user.

import { useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import { readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { useReturn } from 'src/Core/hooks/useReturn';
import { createPaging } from 'src/Core/utils/paging';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import { type AudioAccountReply, fetchAudioAccountList } from './api/api';
import { logError, logInfo } from './log';
import MyPodcastList from './MyPodcastList';
import type { CreatorScreenProps } from './screenProps';

export const moduleName = ModuleName.myPodcast;

const PAGE = 20;

const Page = withEmptyViewWrapper(MyPodcastList);

const isDataEmpty = (answer: AudioAccountReply | null) => !answer?.albumInfo;

function saveNativeModel({ albumInfo, albumInfoExtra }: AudioAccountReply): void {
  if (albumInfo) {
    BridgeManager.saveModels('albumInfo', [{ albumInfo, albumInfoExtra: albumInfoExtra ?? {} }]).catch(
      (error) => logError('saveModels albumInfos error =', error),
    );
  }
  logInfo('saveNativeModel');
}

function MyPodcastContainer({ rnAppId, darkMode, height, insetTop, insetBottom }: CreatorScreenProps) {
  const [data, setData] = useState<AudioAccountReply>({});
  const [hasMoreData, setHasMoreData] = useState(false);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [status, setStatus] = useState('idle');
  const [isEmpty, setEmpty] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  useMountEvent(readId(rnAppId), moduleName);

  function show(answer: AudioAccountReply) {
    setData((previous) => shareStructure(previous, answer));
    setHasMoreData(Boolean(answer.hasMore));
    saveNativeModel(answer);
  }

  async function loadAudioAccount(sortBy: string) {
    setStatus('loading');
    try {
      const answer = await fetchAudioAccountList({ sortBy, count: PAGE, offset: 0 });
      setStatus('idle');
      setEmpty(isDataEmpty(answer));
      if (answer?.albumInfo) {
        show(answer);
      }
    } catch (error) {
      logInfo('error', error);
      setStatus((previous) => (previous === 'idle' ? previous : 'fail'));
    }
  }

  function loadMoreAudioAccount(sortBy: string) {
    logInfo('sortby', sortBy);
    logInfo('startLoadmore');
    const tracks = data.trackList ?? [];
    if (!tracks.length) {
      return;
    }
    paging.next({
      fetch: () => {
        logInfo('loadmorecount', tracks.length);
        return fetchAudioAccountList({ sortBy, count: PAGE, offset: tracks.length });
      },
      onPage: (answer) => {
        if (answer?.trackList) {
          setData({ ...data, trackList: [...tracks, ...answer.trackList] });
          setHasMoreData(Boolean(answer.hasMore));
          saveNativeModel(answer);
        }
      },
      onError: (error) => logError('fetchAudioAccount load more err =', error),
    });
  }

  useReturn(readId(rnAppId), async () => {
    const count = Math.max(PAGE, data.trackList?.length ?? 0);
    try {
      const answer = data.albumInfo && (await fetchAudioAccountList({ sortBy: 'time', count, offset: 0 }));
      // A page that is loading continues the old list.
      if (answer?.albumInfo && !paging.isLoading()) {
        show(answer);
      }
    } catch (error) {
      logInfo('error', error);
    }
  });

  const load = () => loadAudioAccount('time');
  return (
    <Page
      rnAppId={readId(rnAppId)}
      darkMode={darkMode}
      height={height}
      insetTop={insetTop}
      insetBottom={insetBottom}
      data={data}
      hasMoreData={hasMoreData}
      isLoadingMore={isLoadingMore}
      loadMoreAudioAccount={loadMoreAudioAccount}
      emptyViewLoadingStatus={status}
      emptyViewIsEmpty={isEmpty}
      emptyViewFetch={load}
      emptyViewRetry={load}
    />
  );
}

export const componentContainer = registerScreen(moduleName, withThemeEventWrapper(MyPodcastContainer));
