// Tab of a topic album, to which many people contribute. This screen has no `NativePropsProvider`: theme and
// sizes are passed down as props.

import { View } from 'react-native';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { supportedTemplates } from 'src/Core/dataSchema';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { type NativeChanges, useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import TopicListContent from './components/TopicListContent';
import { useTopicListData } from './hooks/useTopicListData';

export const moduleName = ModuleName.playerTopicList;
export const bundleName = BundleName.playerTopicList;

interface PlayerTopicListProps extends HostProps {
  albumId?: Id;
  playingTrackId?: Id;
  /** "play" while this album is being played. */
  playStatus?: string;
}

const ContentOrEmptyView = withEmptyViewWrapper(TopicListContent);

function PlayerTopicList({ changes, ...props }: PlayerTopicListProps & { changes: NativeChanges }) {
  const rnAppId = readId(props.rnAppId);
  const vid = readId(props.vid);
  const { darkMode, dimensionInfo } = changes;
  const { width, insetBottom, statusBarHeight, navigationBarHeight } = dimensionInfo;
  const styles = useEStyleSheetFix(sheet);
  const { loadTopicListData, ...data } = useTopicListData({
    ...props,
    rnAppId,
    vid,
    albumId: String(props.albumId ?? ''),
  });
  const hasHeader = Boolean(data.albumInfoModel);
  return (
    <View style={styles.page}>
      <ContentOrEmptyView
        {...data}
        // Once there is a header, it stays, and the list below it shows the status.
        emptyViewLoadingStatus={hasHeader ? 'idle' : data.emptyViewLoadingStatus}
        emptyViewIsEmpty={!hasHeader && data.emptyViewIsEmpty}
        cardStatus={data.emptyViewLoadingStatus}
        retry={loadTopicListData}
        rnAppId={rnAppId}
        vid={vid}
        darkMode={darkMode}
        width={width}
        insetTop={statusBarHeight + navigationBarHeight}
        insetBottom={insetBottom}
        emptyViewFetch={loadTopicListData}
        emptyViewRetry={loadTopicListData}
      />
    </View>
  );
}

function PlayerTopicListRoot(props: PlayerTopicListProps) {
  const changes = useNativeChangedEvent(props);
  useMountEvent(readId(props.rnAppId), moduleName);
  return (
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      {/* The key remounts the list for another album. The sizes stay: the host does not send them again. */}
      <PlayerTopicList key={props.albumId} {...props} changes={changes} />
    </NativeModelProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, PlayerTopicListRoot);

const sheet = EStyleSheet.create({ page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) } });
