/*
 * Shows a face and a percentage for the album's rating, and opens the sheet with the rating card
 * and reviews. The face and text come from the rating summary, which copes with missing data, so
 * the button is complete before the album has loaded. The sheet needs both album records and keeps
 * the last complete pair while new ones are on their way.
 */
import { useRef } from 'react';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import { OvPlayerAction } from 'src/Core/protos/reports';
import useTrackPlayerOssLog from '../../../logger/useTrackPlayerOssLog';
import commonStyles from '../commonStyles';
import { InteractButtonHitSlop } from '../constants';
import type { MainPlayerInteractProps } from '../props';
import { ratingSummary } from '../rating';
import { useLastComplete } from '../useLastComplete';
import AlbumRatingModal from './AlbumRatingModal';

/**
 * Keyed by the moods of `ratingSummary`; a new mood needs an entry here.
 */
const icons = {
  good: { imageKey: 'IconPlayerRating', source: require('assets/icon_player_comments.png') },
  fair: { imageKey: 'IconPlayerCommonly', source: require('assets/icon_player_commonly.png') },
  poor: { imageKey: 'IconPlayerNoway', source: require('assets/icon_player_noway.png') },
};

type PlayerRatingButtonProps = Pick<MainPlayerInteractProps, 'albumInfo' | 'albumInfoExtra'>;

export default function PlayerRatingButton(props: PlayerRatingButtonProps) {
  const { albumInfo, albumInfoExtra } = props;
  const sheet = useRef<BottomModalHandle>(null);
  const report = useTrackPlayerOssLog(albumInfo?.albumId);
  const { mood, text } = ratingSummary(albumInfoExtra?.albumRatingDetail);
  const hasPanel = Boolean(albumInfo && albumInfoExtra);
  const panel = useLastComplete(props, hasPanel);
  const open = () => {
    // Reported for each tap, even if the panel cannot open yet.
    report(OvPlayerAction.player_action_click_score_button);
    // Checks the current records, because the mounted sheet may still hold those of the previous
    // album.
    if (hasPanel) {
      sheet.current?.show();
    }
  };
  return (
    <>
      <CustomTouchable
        style={commonStyles.interactContainer}
        hitSlop={InteractButtonHitSlop}
        accessible
        accessibilityRole="button"
        accessibilityLabel="打分"
        testID="ViewID_PlayerRatingButton"
        onPress={open}
      >
        <LKImage {...icons[mood]} style={commonStyles.interactIcon} />
        {text ? <LKText style={commonStyles.interactText}>{text}</LKText> : null}
      </CustomTouchable>
      {panel.albumInfo && panel.albumInfoExtra && (
        <AlbumRatingModal ref={sheet} albumInfo={panel.albumInfo} albumInfoExtra={panel.albumInfoExtra} />
      )}
    </>
  );
}
