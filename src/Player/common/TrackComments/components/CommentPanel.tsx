/*
 * Builds the comment sheet as a column of fixed height, in which the list takes the space between
 * header and footer. Callers pass in what differs between the places that show it: the like
 * button, the input's radius and the list's variant. The panel loads nothing itself; `CommentList`
 * does so for the given track. The one thing it tells the list, through a ref, is to close an open
 * manage panel.
 */
import { type ComponentType, memo, useRef } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import type { AlbumInfo, TrackInfo, TrackInfoExtra } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { ModalIndicatorHeight } from 'src/Core/Components/BottomModal';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TrackLikeBtnProps } from '../../TrackLikeBtn';
import { showCommentInput } from '../showCommentInput';
import { CommentFooterHeight } from '../sizes';
import CommentList, { type CommentListHandle, type CommentListVariant } from './CommentList';

export interface TrackComments {
  albumInfo: AlbumInfo;
  trackInfo: TrackInfo;
  trackInfoExtra?: TrackInfoExtra | null;
  /** The review or comment to scroll to, if the panel was opened for one. */
  targetReviewId?: string;
  /**
   * Goes before `targetReviewId` once its row is in the list. Until then the review's row, if one
   * is given, is the target.
   */
  targetCommentId?: string;
}

interface FooterVariant {
  inputRadius: number;
  /**
   * Pass the same component at each render. React treats a new function as another type and would
   * mount the button anew, losing its state.
   */
  LikeButton: ComponentType<TrackLikeBtnProps>;
}

interface CommentPanelProps extends TrackComments, FooterVariant {
  /** Size of the page or window that the sheet covers. */
  width: number;
  height: number;
  listVariant: CommentListVariant;
}

/**
 * Kept outside the component, so that the button gets the same object at each render. `as const`
 * keeps the role a literal type instead of a plain string.
 */
const LIKE_LABEL = { accessibilityRole: 'button', accessibilityLabel: '喜欢这一集' } as const;

/**
 * A count of 0 is left out like a missing one. The ternary matters: `reviewCount && …` would leave
 * a bare 0 inside the `View`, and React Native does not allow text outside a text component.
 */
const Header = memo(function Header({ reviewCount, sideInset }: { reviewCount?: number; sideInset: number }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={[styles.header, { paddingHorizontal: sideInset }]} testID="CommentPanelHeader">
      <LKText style={styles.title}>{'评论 '}</LKText>
      {reviewCount ? <LKText style={styles.count}>{reviewCount}</LKText> : null}
    </View>
  );
});

type FooterProps = FooterVariant & Pick<TrackLikeBtnProps, 'albumId' | 'trackId' | 'trackInfoExtra'>;

/**
 * `track` collects all props that are not named here and passes them to the like button. A prop
 * added to `FooterProps` reaches the button too, unless it is taken out here.
 */
const Footer = memo(function Footer({
  inputRadius,
  LikeButton,
  sideInset,
  ...track
}: FooterProps & { sideInset: number }) {
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  const rnAppId = useRNAppId();
  // Added to the footer's height only, while the input row keeps `CommentFooterHeight`. With an
  // inset of 34 the footer is 34 points taller, and that strip lies empty below the controls.
  const { modalInsetBottom } = useDimensionInfo();
  return (
    <View
      style={[styles.footer, { height: CommentFooterHeight + modalInsetBottom }]}
      testID="CommentPanelFooter"
    >
      <View style={[styles.inputRow, { paddingHorizontal: sideInset }]}>
        <CustomTouchable
          style={[styles.input, { borderRadius: inputRadius }]}
          accessibilityRole="button"
          onPress={() => showCommentInput(rnAppId, track.albumId, track.trackId)}
        >
          <LKText style={styles.placeholder}>发表评论…</LKText>
        </CustomTouchable>
        <LikeButton
          {...track}
          style={styles.like}
          iconStyle={styles.likeIcon}
          textStyle={styles.likeCount}
          color={themeColors(theme, Colour.reviewer)}
          activeColor={themeColors(theme, Colour.accent)}
          hitSlop={10}
          accessibilityProps={LIKE_LABEL}
        />
      </View>
    </View>
  );
});

/**
 * Content of the comment sheet in the player and on the lyrics page: header, list, and a button that looks
 * like an input.
 */
export default function CommentPanel(props: CommentPanelProps) {
  const { albumInfo, trackInfo, trackInfoExtra, width, height } = props;
  const { statusBarHeight, navigationBarHeight } = useDimensionInfo();
  // Null until the list has mounted, hence the optional call in `closeManagePanel`.
  const list = useRef<CommentListHandle>(null);
  // `CommentList` derives its own inset from the same width, so header, rows and footer line up.
  // Change both together.
  const sideInset = calcPaddingHorizontal(width);

  /**
   * Called when a touch starts outside all buttons. Returns false, so that the list and the sheet still get
   * the touch.
   */
  const closeManagePanel = () => {
    list.current?.updateCurrentReviewId();
    return false;
  };

  // The sheet's height has to leave room for the system bars and the indicator above it. For a
  // page of 800 with bars of 24 and 48, 728 remain, less `ModalIndicatorHeight`. The list needs
  // this bound, as it fills the rest with `flex: 1`.
  return (
    <View
      style={{ height: height - navigationBarHeight - statusBarHeight - ModalIndicatorHeight }}
      onStartShouldSetResponder={closeManagePanel}
    >
      <Header reviewCount={trackInfoExtra?.reviewCount} sideInset={sideInset} />
      <CommentList
        ref={list}
        albumId={albumInfo.albumId}
        trackId={trackInfo.trackId}
        authorVid={albumInfo.authorVid}
        targetReviewId={props.targetReviewId}
        targetCommentId={props.targetCommentId}
        modalWidth={width}
        variant={props.listVariant}
      />
      <Footer
        albumId={albumInfo.albumId}
        trackId={trackInfo.trackId}
        trackInfoExtra={trackInfoExtra}
        sideInset={sideInset}
        inputRadius={props.inputRadius}
        LikeButton={props.LikeButton}
      />
    </View>
  );
}

/**
 * `footer` has no height here because it depends on the inset, which the component adds. The row's
 * vertical padding of 8 leaves the input `CommentFooterHeight` less 16.
 */
const sheet = EStyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: 12,
    paddingBottom: 10,
    // A function, so that `hairline()` is not called while this module loads.
    borderBottomWidth: () => hairline(),
    borderBottomColor: BaseColorsFunc(Colour.text, 0.1),
  },
  title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: BaseColorsFunc(Colour.text) },
  count: { fontSize: 12, lineHeight: 20, fontWeight: 'bold', color: BaseColorsFunc(Colour.subtitle) },
  footer: { borderTopWidth: () => hairline(), borderTopColor: BaseColorsFunc(Colour.text, 0.1) },
  inputRow: { flexDirection: 'row', height: CommentFooterHeight, paddingVertical: 8 },
  input: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: BaseColorsFunc(Colour.text, 0.05),
  },
  placeholder: { fontSize: 16, color: BaseColorsFunc(Colour.subtitle) },
  like: { justifyContent: 'center', marginLeft: 16 },
  likeIcon: { width: 24, height: 24 },
  likeCount: { marginLeft: 2, fontSize: 12 },
});
