/*
 * Registers and renders the panel shown when listening is limited: a title with the offers' cards
 * below it. The hook loads the offers by album and track, and `renderOffer` picks a card by the
 * offer's `source`. As long as there are no offers, a status view shows a running retry or a
 * failure and lets the viewer load again.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { HostProps } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import StatusView from 'src/Core/Components/StatusView';
import { FontWeightBold, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { AfterLimitWelfareSource } from 'src/Core/Interface/iWelfare';
import type { AfterLimitWelfare } from './api/lyricsWelfare';
import LyricsAfterTimeLimitAlbumInfoItem from './components/LyricsAfterTimeLimitAlbumInfoItem';
import LyricsAfterTimeLimitTimeExchangeItem from './components/LyricsAfterTimeLimitTimeExchangeItem';
import LyricsAfterTimeLimitVIPInfoItem from './components/LyricsAfterTimeLimitVIPInfoItem';
import { useAfterLimitWelfares } from './hooks/useAfterLimitWelfares';

/**
 * The screen is registered under this name, and the album card sends its event to the host under
 * the same one.
 */
export const moduleName = ModuleName.lyricsAfterTimeLimit;

interface LyricsAfterTimeLimitProps extends HostProps {
  albumId?: Id;
  trackId?: Id;
  /** 0 if today's free listening time is used up. Any other value means that the track is for members. */
  isPayTypeMember?: unknown;
}

/**
 * Returns null for an offer with an unknown or missing `source`, so that it takes no space. The
 * index serves as the React key, because each id field of an offer is optional.
 */
function renderOffer(welfare: AfterLimitWelfare, index: number) {
  switch (welfare.source) {
    case AfterLimitWelfareSource.MemberCard:
      // Without `membercard` there is no price to show, so the offer is left out.
      return welfare.membercard ? (
        <LyricsAfterTimeLimitVIPInfoItem key={index} welfare={welfare} index={index} />
      ) : null;
    case AfterLimitWelfareSource.TimeExcahge:
      return <LyricsAfterTimeLimitTimeExchangeItem key={index} welfare={welfare} />;
    case AfterLimitWelfareSource.FreeAlbum:
      // This item returns null by itself if the album is missing or its `recvType` is unknown.
      return <LyricsAfterTimeLimitAlbumInfoItem key={index} welfare={welfare} />;
    default:
      return null;
  }
}

/** Offers that let the viewer go on listening. They are shown on the background of the host's lyrics page. */
function LyricsAfterTimeLimit({ albumId, trackId, isPayTypeMember }: LyricsAfterTimeLimitProps) {
  const styles = useEStyleSheetFix(sheet);
  // A first load and an empty answer both have the status "idle", so the panel then shows only its
  // title.
  const { welfares, status, retry } = useAfterLimitWelfares(albumId, trackId);
  return (
    <View style={styles.panel}>
      <LKText style={styles.title}>
        {isPayTypeMember === 0 ? '今日免费收听时长已用完' : '开通会员，收听完整专辑'}
      </LKText>
      {welfares.length === 0 && status !== 'idle' && <StatusView isInline status={status} onRetry={retry} />}
      {welfares.map(renderOffer)}
    </View>
  );
}

/**
 * The props go to the provider, from which the album card reads `vid` and `rnAppId`, and to the
 * panel itself. Album 12 with track 34 gives the key "12 34"; the space keeps it apart from album
 * 123 with track 4.
 */
export const ComponentContainer = registerScreen(moduleName, (props: LyricsAfterTimeLimitProps) => (
  <NativePropsProvider nativeProps={props}>
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      {/* The key remounts the panel for another track, so that it keeps no offer of the last one. */}
      <LyricsAfterTimeLimit key={`${props.albumId} ${props.trackId}`} {...props} />
    </NativeModelProvider>
  </NativePropsProvider>
));

/**
 * The height of 192 fits the title, a first card with a margin of 24 and a second one with 12: 28
 * + 24 + 64 + 12 + 64.
 */
const sheet = EStyleSheet.create({
  panel: { alignItems: 'center', height: 192, paddingHorizontal: 24 },
  title: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.text),
  },
});
