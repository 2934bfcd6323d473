/*
 * Samples of what can be attached to a post: albums, tracks and quotes from a track. Most of the
 * data comes from `./things`; the album with the very long title is made here. Only the first
 * sample passes the dark mode on, as the quotes are drawn without it.
 */
import { StyleSheet, View } from 'react-native';
import AttachmentAlbum from 'src/Core/CommunityLayout/Attachment/AttachmentAlbum';
import AttachmentTrack from 'src/Core/CommunityLayout/Attachment/AttachmentTrack';
import AttachmentTrackPosInfo from 'src/Core/CommunityLayout/Attachment/AttachmentTrackPosInfo';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { album, harbour, nightRadio, track } from './things';

const long = album('a19', '东周列国志：五霸七雄，二十多国，上千个名字，一共五百年没睡好', '冯梦龙');

export const samples = [
  {
    title: 'Albums and tracks that a post is about',
    // The three tracks differ in one respect each: full details, the same details with the review
    // type `topicPublish`, and a track that has nothing but its id.
    render: (darkMode: boolean) => (
      <View style={styles.list}>
        <AttachmentAlbum albumInfo={harbour} darkMode={darkMode} />
        <AttachmentAlbum albumInfo={nightRadio} darkMode={darkMode} />
        <AttachmentAlbum albumInfo={long} darkMode={darkMode} />
        <AttachmentTrack albumInfo={harbour} trackInfo={track} darkMode={darkMode} />
        <AttachmentTrack
          albumInfo={harbour}
          trackInfo={track}
          reviewType={IReviewType.topicPublish}
          darkMode={darkMode}
        />
        <AttachmentTrack albumInfo={harbour} trackInfo={{ trackId: 't1' }} darkMode={darkMode} />
      </View>
    ),
  },
  {
    title: 'Quotes from a track',
    // The three times are distinct, so they can serve as keys. The last quote has no album id,
    // track id or `absPos`, and its sentence of 12 characters is repeated 12 times, giving 144.
    render: () => (
      <View style={styles.list}>
        {[65_400, 3_725_000, -1].map((absTime) => (
          <AttachmentTrackPosInfo
            key={absTime}
            albumId="a169"
            trackId="t169007"
            trackPosInfo={{
              absTime,
              absPos: 120,
              absContent: '“渡船早就不开了，”他说，“可是每天都有人来等。”',
            }}
          />
        ))}
        <AttachmentTrackPosInfo
          trackPosInfo={{ absTime: 0, absContent: '雾是从海上来的，信也是。'.repeat(12) }}
        />
      </View>
    ),
  },
];

const styles = StyleSheet.create({ list: { gap: 12, paddingHorizontal: 18 } });
