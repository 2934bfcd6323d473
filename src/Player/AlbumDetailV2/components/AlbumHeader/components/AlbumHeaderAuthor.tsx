import { memo } from 'react';
import { Image, StyleSheet, View, type ViewProps } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { FontWeightBold } from 'src/Core/Constant';
import { OvPlayerAction } from 'src/Core/protos/reports';
import useAlbumDetailOssLog from '../../../loggers/useAlbumDetailOssLog';
import { type AuthorPart, authorParts } from '../../../utils/headerTexts';
import type { HeaderLineProps } from '../types';

const HIT_SLOP = { top: 10, left: 10, right: 10 };

interface PartProps extends Pick<ViewProps, 'accessibilityRole' | 'accessibilityLabel' | 'testID'> {
  part: AuthorPart;
  onShown: () => void;
  onOpen: () => void;
}

function Part({ part, onShown, onOpen, ...accessibility }: PartProps) {
  const open = (scheme: string) => {
    onOpen();
    // `ps` is 0 for a pushed page and 1 for a modal one.
    BridgeManager.navigateToURL(scheme.replace('&ps=1', '&ps=0'));
  };
  return (
    <>
      {part.prefix ? <LKText style={[styles.text, styles.fixed]}>{part.prefix}</LKText> : null}
      {part.links.map(({ text, scheme }, index) => (
        <CustomTouchable
          {...accessibility}
          key={`${text} ${scheme}`}
          style={[styles.link, index > 0 && styles.furtherLink]}
          hitSlop={HIT_SLOP}
          disabled={!scheme}
          onLayout={onShown}
          onPress={() => scheme && open(scheme)}
        >
          <LKText numberOfLines={1} style={styles.text}>
            {text}
          </LKText>
          {scheme ? <Image source={require('assets/icon_arrow.png')} style={styles.arrow} /> : null}
        </CustomTouchable>
      ))}
    </>
  );
}

/** Links to the writers and the narrators. */
function AlbumHeaderAuthor({ albumInfo, albumInfoExtra, style }: HeaderLineProps) {
  const { albumId, bookAuthor, authorName } = albumInfo;
  const report = useAlbumDetailOssLog(albumId);
  const { writers, narrators } = authorParts(albumInfo, albumInfoExtra);
  if (!writers && !narrators) {
    return null;
  }
  const label = ['专辑作者', bookAuthor && `原著: ${bookAuthor}`, authorName && `主播: ${authorName}`];
  return (
    <View style={[styles.line, style]}>
      {writers && (
        <Part
          part={writers}
          accessibilityRole="button"
          accessibilityLabel={label.filter(Boolean).join('，')}
          testID="ViewID_PlayerDetailAlbumAuthorButton"
          onShown={() => report(OvPlayerAction.player_action_exposure_bookauthor)}
          onOpen={() => report(OvPlayerAction.player_action_click_bookauthor)}
        />
      )}
      {writers && narrators && (
        <LKText style={[styles.text, styles.fixed, styles.separator]}>{' 丨 '}</LKText>
      )}
      {narrators && (
        <Part
          part={narrators}
          onShown={() => report(OvPlayerAction.player_action_exposure_author)}
          onOpen={() => report(OvPlayerAction.player_action_click_author)}
        />
      )}
    </View>
  );
}

export default memo(AlbumHeaderAuthor);

const styles = StyleSheet.create({
  line: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  furtherLink: { marginLeft: 8 },
  text: {
    flexShrink: 1,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    color: 'rgba(255, 255, 255, 0.8)',
  },
  fixed: { flexShrink: 0 },
  separator: { color: 'rgba(255, 255, 255, 0.5)' },
  arrow: { width: 8, height: 12, marginLeft: 1, tintColor: 'white' },
});
