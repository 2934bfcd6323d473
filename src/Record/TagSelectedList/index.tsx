// Selects the category of a recording. A tap sends it to the host, which closes the screen.

import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { loadTagOptions, saveTagOptions, syncTagOptions, type TagOptionsResponse } from './api/api';
import TagSelectedListView from './TagSelectedListView';

export const moduleName = ModuleName.tagSelectedList;

/**
 * The wrapper gets the emptyView props below, and the view gets its data from the same element.
 */
const Page = withEmptyViewWrapper(TagSelectedListView);

/**
 * The answer is stored under the vid, so the read and save steps must both use this one. A changed
 * vid is a dependency and gives the hook new callbacks.
 */
function TagSelectedList(props: HostProps) {
  const vid = readId(props.vid);
  const { dimensionInfo } = useNativeChangedEvent(props);
  const { data, status, load } = useCachedData<TagOptionsResponse>(
    () => ({
      read: () => loadTagOptions(vid),
      fetch: syncTagOptions,
      save: (answer) => saveTagOptions(vid, answer),
      // An answer counts only if at least one option is left after the nulls are removed: [null]
      // is as unusable as a missing list.
      isUsable: ({ options }) => withoutNulls(options).length > 0,
      onError: (error, step) =>
        console.log(step === 'read' ? 'loadTagOptions error' : 'syncTagOptions error', error),
    }),
    [vid],
  );
  // Nulls are removed here once, so the components below can take each option as an object. The
  // page counts as empty while there is no data, whatever the status is.
  return (
    <Page
      rnAppId={readId(props.rnAppId)}
      options={withoutNulls(data?.options)}
      width={dimensionInfo.width}
      insetBottom={dimensionInfo.insetBottom}
      emptyViewLoadingStatus={status}
      emptyViewIsEmpty={!data}
      emptyViewRetry={load}
    />
  );
}

export const componentContainer = registerScreen(moduleName, TagSelectedList);
