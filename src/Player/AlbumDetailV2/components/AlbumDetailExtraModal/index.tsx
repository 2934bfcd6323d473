/*
 * Shows a bottom sheet with a short summary of the album and, for its author, the editing actions.
 * It stays mounted and is opened by an app event instead of a prop, through the handle of the
 * modal. Actions inside the sheet go the other way: they are handed up as steps, the sheet hides,
 * and then the step runs. The author check is made here and passed down to the button row.
 */
import { memo, useRef } from 'react';
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { isSameScreen } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { hairline } from 'src/Common/kit/device';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal2 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import BottomModal, { type BottomModalHandle } from 'src/Core/Components/BottomModal';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEmitterEvent } from 'src/Core/hooks/useAppEvent';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { ShowExtraModalEvent } from '../../constants';
import { useIsAuthor } from '../../hooks/useIsAuthor';
import ActionButtonGroup from './ActionButtonGroup';

export { AlbumExtraModalButtonGroupMarginTop } from './ActionButtonGroup';
export { AlbumExtraModalButtonHeight } from './ModalActionButton';

/** Sheet with the author's actions. It opens from "更多" in the navigation bar. */
function AlbumDetailExtraModal({ albumInfo }: { albumInfo: AlbumInfo }) {
  const { albumId, name, trackCount, updateTime } = albumInfo;
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const { rnAppId, width, modalInsetBottom } = useNativeProps();
  const isAuthor = useIsAuthor(albumInfo);
  // Showing and hiding go through this handle, so they cause no render of this component by
  // themselves.
  const modal = useRef<BottomModalHandle>(null);

  useEmitterEvent(ShowExtraModalEvent, (sender: Id) => {
    // The event carries the id of the screen that sent it. Without this check, a second album page
    // that is open at the same time would show its sheet too.
    if (isSameScreen(sender, rnAppId)) {
      modal.current?.show();
    }
  });

  // The step waits for the promise of hide, so navigation starts after the sheet has closed. If
  // the modal isn't mounted, the optional chain ends early and the step does not run at all.
  const runAfterModalHide = (step: () => void) => void modal.current?.hide().then(step);
  // The time is multiplied by 1000 to turn seconds into milliseconds, so 1700000000 becomes
  // 1700000000000. A missing or zero time drops the whole part including its separator, which
  // leaves just "共12集" for 12 episodes.
  const updated = updateTime ? ` · 更新于${BusinessUtils.formatTimeRelative(updateTime * 1000)}` : '';
  // Depends on the host's current width, so it is worked out on render and can't be part of the
  // static sheet below.
  const paddingHorizontal = calcPaddingHorizontal2(width);

  // Summary and buttons share the same side padding and so line up. The bottom inset is added to
  // the last block, and a missing track count is shown as 0.
  return (
    <BottomModal ref={modal} darkMode={darkMode}>
      <View style={[styles.summary, { paddingHorizontal }]}>
        <AlbumCover
          darkMode={darkMode}
          albumInfo={albumInfo}
          style={styles.cover}
          coverData={{ albumId, coverType: 'small', coverSize: 48 }}
        />
        <View style={styles.texts}>
          <LKText numberOfLines={1} style={styles.name}>
            {name}
          </LKText>
          <LKText numberOfLines={1} style={styles.facts}>
            {BusinessUtils.formatTextWithNumber(`共${trackCount ?? 0}集${updated}`, styles.digits)}
          </LKText>
        </View>
      </View>
      <View style={styles.divider} />
      <View style={{ paddingHorizontal, paddingBottom: modalInsetBottom }}>
        <ActionButtonGroup albumId={albumId} runAfterModalHide={runAfterModalHide} isAuthor={isAuthor} />
      </View>
    </BottomModal>
  );
}

/**
 * Compares the album info by reference, so a render of the page with the same object does not
 * render the sheet again.
 */
export default memo(AlbumDetailExtraModal);

const sheet = EStyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', paddingTop: 8, paddingBottom: 16 },
  cover: { width: 48, height: 48 },
  texts: { flex: 1, marginLeft: 12 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  facts: { marginTop: 4, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.subtitle) },
  digits: { fontFamily: 'DIN-Regular' },
  divider: { height: hairline, backgroundColor: BaseColorsFunc(Colour.barLine) },
});
