/*
 * Turns a feed item with a recording room into a `MediaCard`, adding a recording mark, the start
 * time and the avatars of invited users. The room holds only user ids, so names of ids are matched
 * against `users` to get the pictures. The header and the body lead to different places, and both
 * pass on the parameters in `utm`.
 */
import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { User } from 'src/Common/NativeModelManager/records';
import { parseQueryString } from 'src/Common/URLUtil';
import { formatTimeRelative } from 'src/Core/BusinessUtils/times';
import { Scheme } from 'src/Core/Constant';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ExploreCardProps, ExploreItem } from '../interface';
import MediaCard from './MediaCard';

interface RecordCardProps extends ExploreCardProps {
  /**
   * Searched by `vid` for the avatars. An invited id without an entry here is left out of the row.
   */
  users: User[];
  rnDebug?: boolean;
}

/**
 * The limit applies before duplicates and unknown users are dropped, so fewer avatars may appear
 * even if more people are invited.
 */
const INVITED_SHOWN = 5;

/**
 * The halos come before the icon so that it is drawn on top. Their offsets centre them on the
 * 12-point mark: (20 - 12) / 2 = 4 for the outer one and (16 - 12) / 2 = 2 for the inner one.
 */
function RecordingMark() {
  return (
    <View style={styles.mark}>
      <View style={[styles.halo, styles.outerHalo]} />
      <View style={[styles.halo, styles.innerHalo]} />
      <LKImage
        source={require('assets/icon_explore_record.png')}
        imageKey="recordingIcon"
        style={styles.icon}
      />
    </View>
  );
}

/**
 * Covers part of the card, so `pointerEvents` is "none" to let taps reach the touchables beneath.
 */
function DebugOverlay({ item: { itemId, utm, hints } }: { item: ExploreItem }) {
  return (
    <View style={styles.debugWrap} pointerEvents="none">
      <LKText style={styles.debugText}>itemId: {itemId}</LKText>
      <LKText style={styles.debugText}>utm: {utm}</LKText>
      <LKText style={styles.debugText}>hints: {hints}</LKText>
    </View>
  );
}

/** A live recording room. A tap on the header opens the album, a tap below it the room. */
export default function RecordCard({ rnDebug, ...card }: RecordCardProps) {
  const { item, users, darkMode } = card;
  const { itemScheme, utm, albumInfo, roomInfo } = item;
  // The ids 1, 1, 2, 3, 4, 5 are cut to 1, 1, 2, 3, 4 and then reduced to 1, 2, 3, 4. An unknown
  // id yields an empty array, which `flatMap` removes. Unique ids matter because `vid` is the key
  // of each avatar.
  const invited = [...new Set(withoutNulls(roomInfo?.inviteVids).slice(0, INVITED_SHOWN))].flatMap(
    (vid) => users.find((user) => user.vid === vid) ?? [],
  );
  // A missing or zero `createTime` gives an empty text, for which `MediaCard` shows no time. In
  // the body's link, `ps: 1` comes before the spread, so a `ps` in `utm` would replace it.
  return (
    <MediaCard
      card={card}
      testID="ViewID_ExploreRecordCard"
      mark={<RecordingMark />}
      time={roomInfo?.createTime ? `开始于 ${formatTimeRelative(roomInfo.createTime * 1000, true)}` : ''}
      onPressHeader={() => Scheme.jumpToPlayer({ albumInfo }, parseQueryString(utm))}
      title={`${albumInfo?.authorName ?? ''}开麦录制中`}
      isShortTitle
      underTitle={
        <View style={styles.avatars}>
          {invited.map(({ vid, avatar }) => (
            <UserAvatar
              key={vid}
              style={styles.avatar}
              darkMode={darkMode}
              imageKey={String(vid)}
              source={{ uri: avatar }}
            />
          ))}
        </View>
      }
      onPressBody={() =>
        itemScheme && BridgeManager.navigateToURL(itemScheme, { ps: 1, ...parseQueryString(utm) })
      }
      overlay={rnDebug && <DebugOverlay item={item} />}
    />
  );
}

const styles = StyleSheet.create({
  mark: { width: 12, height: 12, marginRight: 8 },
  icon: { width: 12, height: 12 },
  halo: { position: 'absolute', borderRadius: 10 },
  outerHalo: { top: -4, left: -4, width: 20, height: 20, backgroundColor: 'rgba(255, 60, 90, 0.05)' },
  innerHalo: { top: -2, left: -2, width: 16, height: 16, backgroundColor: 'rgba(255, 60, 90, 0.15)' },
  avatars: { flexDirection: 'row', columnGap: 5, marginTop: 7 },
  avatar: { width: 28, height: 28 },
  debugWrap: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    zIndex: 1,
    width: 280,
    backgroundColor: 'rgba(255, 0, 0, 0.8)',
  },
  debugText: { fontSize: 10, color: '#fff' },
});
