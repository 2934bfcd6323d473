/*
 * Shows a message with a text and an album, and lets the receiver claim the album if it is a gift.
 * A tap on the card opens the player, while the button below claims the gift or, once claimed,
 * opens the player as well. A claim goes to the server, shows a tip and passes the new status to
 * `updateWelcomeDataStatus`. The component keeps no status itself; the button follows the
 * `welcomeDataStatus` it is given. A successful claim also emits an event after a short delay.
 */
import { DeviceEventEmitter, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { albumAuthorString } from 'src/Core/BusinessUtils/albumLines';
import { FontWeightBold } from 'src/Core/Constant';
import { jumpToPlayer } from 'src/Core/Constant/Scheme';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { receiveAlbum } from '../../api';
import { RECEIVE_ALBUM_SUCCEED } from '../../constants';
import { GiftStatus, type UpdateWelcomeDataStatus } from '../../domain/model';
import MessageBubble, { type SideProps } from './shared/MessageBubble';
import MessageCover from './shared/MessageCover';

/** The server's status if the viewer may not claim any more gifts. */
const LIMIT_REACHED = -1;
/** Milliseconds from a claim until the conversation is fetched again. */
const REFETCH_DELAY = 200;

interface Props extends SideProps {
  /**
   * Names the message whose status a claim changes.
   */
  uuid?: string;
  content?: string;
  albumInfo: AlbumInfo;
  isMyself: boolean;
  senderVid?: number;
  welcomeDataStatus?: number;
  updateWelcomeDataStatus: UpdateWelcomeDataStatus;
  /**
   * Counts as true if left out.
   */
  showBottomButton?: boolean;
  rnDebug?: boolean;
}

/**
 * Claims the album for the viewer. Without a sender or an album id it does nothing, not even show
 * a tip.
 */
async function claim({ uuid, senderVid, albumInfo: { albumId }, updateWelcomeDataStatus }: Props) {
  if (!senderVid || !albumId) {
    return;
  }
  // A failed request is logged and becomes undefined, so that it is handled together with a
  // refusal below.
  const answer = await receiveAlbum(senderVid, albumId).catch(
    (error) => void console.log('[ChatMessage] receiveAlbum failed', error),
  );
  // Any status other than 0 or a missing one counts as a refusal. A status of -1 shows the
  // server's message and switches the button to the limit text. A status of 5, or no answer at
  // all, shows a tip but leaves the status alone, so the viewer can try again.
  if (!answer || answer.status) {
    BridgeManager.showTips({ type: 'info', message: answer?.message || '领取失败' });
    if (answer?.status === LIMIT_REACHED) {
      updateWelcomeDataStatus(uuid, GiftStatus.LimitReached);
    }
    return;
  }
  BridgeManager.showTips({ type: 'info', message: '领取成功' });
  // Changes the button at once, without waiting for the conversation to be fetched again.
  updateWelcomeDataStatus(uuid, GiftStatus.Claimed);
  setTimeout(() => DeviceEventEmitter.emit(RECEIVE_ALBUM_SUCCEED, { senderVid }), REFETCH_DELAY);
}

/**
 * Part of the message below the album, drawn inside the touchable card. As the inner touchable,
 * the button takes its own taps, so they do not trigger the card.
 */
function ClaimButton(props: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { welcomeDataStatus, albumInfo } = props;
  // Has to stay above the early return: the hook must run whatever the status is, or the order of
  // hooks would change once the limit is reached.
  const claimOnce = useOneAtATime(() => claim(props));
  if (welcomeDataStatus === GiftStatus.LimitReached) {
    // A view without a handler, so that taps reach the card.
    return (
      <View style={[styles.button, styles.dimmed]}>
        <LKText style={styles.buttonText}>已达专辑领取上限</LKText>
      </View>
    );
  }
  // Any status other than the two known ones, including undefined, leaves the button on claiming.
  const isClaimed = welcomeDataStatus === GiftStatus.Claimed;
  return (
    <CustomTouchable
      style={styles.button}
      activeOpacity={0.7}
      accessibilityRole="button"
      onPress={() => (isClaimed ? jumpToPlayer({ albumInfo }, {}) : claimOnce())}
    >
      <LKText style={styles.buttonText}>{isClaimed ? '马上收听' : '立即领取'}</LKText>
    </CustomTouchable>
  );
}

/** Message with an album. If the album is a gift, the receiver sees a button to claim it. */
export default function ChatMessageWelcome(props: Props) {
  const { albumInfo, position, darkMode, showBottomButton = true } = props;
  const styles = useEStyleSheetFix(sheet);
  // If this is empty, the whole author line is left out together with its margin. The check below
  // yields null, since a bare string inside a View is not allowed in React Native.
  const author = albumAuthorString(albumInfo);
  // An album without a name makes the card ignore taps, but the claim button is still shown and
  // works.
  return (
    <MessageBubble
      position={position}
      darkMode={darkMode}
      clickable={Boolean(albumInfo.name)}
      onPress={() => jumpToPlayer({ albumInfo })}
    >
      <View style={styles.body}>
        <LKText style={styles.text}>{props.content}</LKText>
        <View style={styles.album}>
          <MessageCover albumInfo={albumInfo} darkMode={darkMode} />
          <View style={styles.albumTexts}>
            <LKText numberOfLines={2} style={styles.name}>
              {albumInfo.name}
            </LKText>
            {author ? (
              <LKText numberOfLines={1} style={styles.author}>
                {author}
              </LKText>
            ) : null}
          </View>
        </View>
      </View>
      {showBottomButton && !props.isMyself && <ClaimButton {...props} />}
      {props.rnDebug ? <LKText style={styles.debug}>{`uuid: ${props.uuid}`}</LKText> : null}
    </MessageBubble>
  );
}

/**
 * Shared by the album and the button, which draws one line between the text and the album and
 * another above the button.
 */
const topBorder = { borderTopWidth: hairline, borderTopColor: BaseColorsFunc(Colour.separator) };

/**
 * `albumTexts` may shrink, so a long name wraps beside the cover instead of pushing past the edge.
 * `debug` is positioned absolutely and does not change the message's layout.
 */
const sheet = EStyleSheet.create({
  body: { paddingTop: 9, paddingHorizontal: 12 },
  text: { fontSize: 16, lineHeight: 22, color: BaseColorsFunc(Colour.text) },
  album: { ...topBorder, flexDirection: 'row', alignItems: 'center', marginTop: 9, paddingVertical: 12 },
  albumTexts: { flexShrink: 1, marginLeft: 10 },
  name: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: 'SourceHanSerifCN-Bold',
    color: BaseColorsFunc(Colour.title),
  },
  author: { marginTop: 6, fontSize: 11, color: BaseColorsFunc(Colour.description) },
  button: { ...topBorder, height: 44, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.5 },
  buttonText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
  debug: {
    position: 'absolute',
    top: 2,
    right: 2,
    width: 200,
    padding: 6,
    fontSize: 10,
    color: '#fff',
    backgroundColor: 'rgba(255, 0, 0, 0.6)',
  },
});
