// Shows the names of albums from the entity cache.

import { Text, View } from 'react-native';
import { NativeModelProvider, useMultiNativeModel } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { supportedTemplates } from 'src/Core/dataSchema';

interface Props {
  rnAppId: number;
  albumIds: string[];
}

/**
 * The hook's result is matched to the ids by position, so `albums` must keep the order of
 * `albumIds`. A position without an album shows the fallback text, and the loading line goes below
 * the names without hiding them. A repeated id would give two rows the same key.
 */
function Names({ albumIds }: Pick<Props, 'albumIds'>) {
  const [albums, loading] = useMultiNativeModel('albumInfo', albumIds);
  return (
    <View testID="names">
      {albums.map((album, index) => (
        <Text key={albumIds[index]}>{album ? `《${album.name}》` : '没有这本书'}</Text>
      ))}
      {loading ? <Text>读取中</Text> : null}
    </View>
  );
}

registerScreen('TestAlbumNames', ({ rnAppId, albumIds }: Props) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
    <Names albumIds={albumIds} />
  </NativeModelProvider>
));
