// Picks the category of a recording. A tap on a chip tells the host, which closes the picker.

import { useState } from 'react';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import {
  loadTagOptions,
  saveTagOptions,
  syncTagOptions,
  type TagOption,
  type TagOptionsResponse,
} from './api/api';
import TagSelectedListView from './TagSelectedListView';

export const moduleName = ModuleName.tagSelectedList;

const Page = withEmptyViewWrapper(TagSelectedListView);

function TagSelectedList(props: HostProps) {
  const vid = readId(props.vid);
  const { dimensionInfo } = useNativeChangedEvent(props);
  const [options, setOptions] = useState<TagOption[]>([]);
  // Only the first load shows a spinner. During a retry the failure view stays.
  const [status, setStatus] = useState('loading');

  /** Shows an answer that has options, and answers whether it had any. */
  function show(answer: TagOptionsResponse | null): boolean {
    const usable = withoutNulls(answer?.options);
    if (usable.length > 0) {
      setOptions(usable);
      setStatus('idle');
    }
    return usable.length > 0;
  }

  async function sync(showsCached: boolean) {
    try {
      const answer = await syncTagOptions();
      if (show(answer)) {
        saveTagOptions(vid, answer);
      }
      setStatus('idle');
    } catch (error) {
      console.log('syncTagOptions error', error);
      setStatus(showsCached ? 'idle' : 'fail');
    }
  }

  const load = () =>
    loadTagOptions(vid).then(
      (cached) => sync(show(cached)),
      (error) => {
        console.log('loadTagOptions error', error);
        setStatus('fail');
      },
    );

  return (
    <Page
      rnAppId={readId(props.rnAppId)}
      options={options}
      width={dimensionInfo.width}
      insetBottom={dimensionInfo.insetBottom}
      // Retries may overlap: one that fails late must not take away what another has brought.
      emptyViewLoadingStatus={options.length > 0 ? 'idle' : status}
      emptyViewIsEmpty={options.length === 0}
      emptyViewFetch={load}
      emptyViewRetry={load}
    />
  );
}

export const componentContainer = registerScreen(moduleName, TagSelectedList);
