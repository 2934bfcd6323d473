/*
 * Shows the author's two editing actions as a row of buttons. A press passes the navigation to the
 * sheet that contains the row, which runs it after closing.
 */
import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { SchemeAction } from 'src/Core/Constant';
import ModalActionButton from './ModalActionButton';

export const AlbumExtraModalButtonGroupMarginTop = 16;

const authorActions = [
  {
    label: '编辑专辑信息',
    key: 'EditAlbumInfoIcon',
    icon: require('assets/icon_album_edit.png'),
    link: SchemeAction.editPodcastInfo,
  },
  {
    label: '调整节目顺序',
    key: 'EditAlbumOrderIcon',
    icon: require('assets/icon_album_order.png'),
    link: SchemeAction.editPodcastTrackList,
  },
];

interface ActionButtonGroupProps {
  albumId: string | undefined;
  /**
   * Takes the step to run and decides when it runs; the buttons never navigate directly.
   */
  runAfterModalHide: (step: () => void) => void;
  isAuthor?: boolean;
}

export default function ActionButtonGroup({
  albumId,
  runAfterModalHide,
  isAuthor = false,
}: ActionButtonGroupProps) {
  // The album id is read when the button is pressed and goes along as a parameter of the link.
  const open = (link: string) =>
    runAfterModalHide(() => BridgeManager.navigateToURL(link, { hideNavigationBar: true, ps: 1, albumId }));
  // For other viewers the row is empty but still keeps its top margin of 16.
  return (
    <View style={styles.row}>
      {isAuthor &&
        authorActions.map(({ label, key, icon, link }) => (
          <ModalActionButton key={key} buttonKey={key} icon={icon} onPress={() => open(link)}>
            {label}
          </ModalActionButton>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginTop: AlbumExtraModalButtonGroupMarginTop, flexDirection: 'row', gap: 12 },
});
