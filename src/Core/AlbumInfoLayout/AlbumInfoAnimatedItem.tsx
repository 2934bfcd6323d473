/*
 * Places one album cell absolutely and turns it around its vertical axis when the section changes
 * pages. A single animated value gives the angle, while `isSeen` controls touches and
 * accessibility. Moving to a later page flips the old cells out and the new ones in, and other
 * changes set the final position at once. Running flips are cleared before new ones start, because
 * they all drive the same value. The last cell of a page tells the parent when the page is in
 * view.
 */
import { PureComponent, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import AlbumInfoGridItem from './AlbumInfoGridItem';
import { FLIP_INTERVAL, flipCell } from './utils/flipping';

interface AlbumInfoAnimatedItemProps {
  /** Index in the section's whole list. */
  index: number;
  itemsPerPage: number;
  currentPageIndex: number;
  /**
   * Only this cell calls `shuffleRecommendationFinished`, so the parent hears once from a page and
   * not from each of its cells.
   */
  isLastOnPage: boolean;
  left: number;
  top: number;
  albumWidth: number;
  albumHeight: number;
  albumData: recommendItem;
  clickAlbum: (album: recommendItem) => void;
  isLine1MultipleLines?: boolean;
  bigScreenMode?: boolean;
  darkMode?: boolean;
  sectionId?: string;
  /** Called when the last album of the current page has flipped into view. */
  shuffleRecommendationFinished: () => void;
}

interface State {
  /**
   * True while the front of the cell is visible. Phones also deliver touches to a hidden back face, so they
   * are turned off by hand.
   */
  isSeen: boolean;
}

/**
 * The value is a fraction of a full turn: 0 is 0 degrees, 0.5 is 180 and -0.5 is -180.
 */
const FACING = 0;
const AWAY = 0.5;
const FLIP_TIME = 400;
const PERSPECTIVE = 800;

/**
 * With 6 albums per page, index 7 gives floor(7 / 6) = 1 and is on the second page.
 */
const isOnPage = ({ index, itemsPerPage, currentPageIndex }: AlbumInfoAnimatedItemProps): boolean =>
  Math.floor(index / itemsPerPage) === currentPageIndex;

/**
 * First and last index of the current page, for the warning below. Page 1 with 6 albums gives
 * `6-11`.
 */
const rangeOf = ({ itemsPerPage, currentPageIndex }: AlbumInfoAnimatedItemProps): string =>
  `${currentPageIndex * itemsPerPage}-${(currentPageIndex + 1) * itemsPerPage - 1}`;

/**
 * One album of a section with several pages. It flips into view with its page, and out of view with the next
 * page.
 */
export default class AlbumInfoAnimatedItem extends PureComponent<AlbumInfoAnimatedItemProps, State> {
  /**
   * Assumes the first page. If the section is mounted on a later one, `componentDidMount` hides
   * these cells and flips in the right ones. The fields below read this state, so it has to be
   * initialised before them.
   */
  state = { isSeen: this.props.index < this.props.itemsPerPage };

  animateScaleY = new Animated.Value(this.state.isSeen ? FACING : AWAY);
  transform = [
    { perspective: PERSPECTIVE },
    {
      rotateY: this.animateScaleY.interpolate({
        inputRange: [-AWAY, AWAY],
        outputRange: ['-180deg', '180deg'],
      }),
    },
  ];
  /**
   * Stops the flip that is running, if there is one. The end callback clears it.
   */
  animationIn?: () => void;
  animationOut?: () => void;
  hasGone = false;

  componentDidMount(): void {
    const { currentPageIndex } = this.props;
    // On the first page the cells are shown without a flip, and the last one reports to the parent
    // at once.
    this.showOrHide(isOnPage(this.props), currentPageIndex > 0);
  }

  componentDidUpdate(old: AlbumInfoAnimatedItemProps): void {
    const { index, sectionId, itemsPerPage, currentPageIndex } = this.props;
    const isOtherList = sectionId !== old.sectionId || itemsPerPage !== old.itemsPerPage;
    // Another section, another page size or a step back, such as from the last page to the first,
    // is shown without flips.
    if (isOtherList || currentPageIndex < old.currentPageIndex) {
      this.showOrHide(isOnPage(this.props), false);
    } else if (currentPageIndex > old.currentPageIndex) {
      this.clearAnimations();
      if (isOnPage(this.props)) {
        this.animateIn(true);
      } else if (isOnPage(old)) {
        this.animateOut(true);
      } else {
        // The cell is neither leaving nor arriving, so it keeps its position. With 6 albums per
        // page this happens to index 14 on the way from page 0 to page 1.
        const ranges = `${rangeOf(old)} to ${rangeOf(this.props)}`;
        console.warn(`album ${index} is on neither page: ${ranges}, page ${currentPageIndex}`);
      }
    }
  }

  componentWillUnmount(): void {
    // Set before the flips are cleared, so an end callback that runs because of it does not report
    // to the parent.
    this.hasGone = true;
    this.clearAnimations();
  }

  showOrHide(isShown: boolean, animated: boolean): void {
    this.clearAnimations();
    if (isShown) {
      this.animateIn(animated);
    } else {
      // Hiding is never animated here. Only a step to a later page flips a cell out.
      this.animateOut(false);
    }
  }

  animateIn(animated: boolean): void {
    const end = () => {
      this.animationIn = undefined;
      // A page that was replaced while it was flipping does not count as shown.
      if (!this.hasGone && this.props.isLastOnPage && isOnPage(this.props)) {
        this.props.shuffleRecommendationFinished();
      }
    };
    if (animated) {
      this.animationIn = this.flip(FACING, true, end);
    } else {
      this.animateScaleY.setValue(FACING);
      this.setState({ isSeen: true });
      // Called directly, so a page that appears without a flip is reported as well.
      end();
    }
  }

  animateOut(animated: boolean): void {
    const end = () => {
      this.animationOut = undefined;
      // A cell leaves by turning from 0 to -0.5. Setting it to 0.5 does not change what is seen,
      // as -180 and 180 degrees are the same position, and the next flip into view then turns in
      // the same direction again.
      this.animateScaleY.setValue(AWAY);
      this.setState({ isSeen: false });
    };
    // A cell that was never visible is not animated. Otherwise it would appear halfway through the flip.
    if (animated && this.state.isSeen) {
      this.animationOut = this.flip(-AWAY, false, end);
    } else {
      end();
    }
  }

  flip(to: number, isSeen: boolean, onEnd: () => void): () => void {
    const { index, itemsPerPage } = this.props;
    // The delay grows with the position on the page, so the cells turn one after another. With 6
    // albums per page, index 8 is at position 2 and waits for two intervals.
    return flipCell(this.animateScaleY, {
      to,
      delay: (index % itemsPerPage) * FLIP_INTERVAL,
      duration: FLIP_TIME,
      // Touches are switched during the flip and not at its end, so a cell that is turning away
      // stops taking them before it has finished.
      onEdge: () => this.setState({ isSeen }),
      onEnd,
    });
  }

  clearAnimations(): void {
    this.animationIn?.();
    this.animationOut?.();
  }

  render(): ReactNode {
    const { left, top, albumData, albumWidth, albumHeight, clickAlbum } = this.props;
    const { isLine1MultipleLines, bigScreenMode, darkMode } = this.props;
    const { isSeen } = this.state;
    // Cells of the current page lie above the others. The touch setting and `aria-hidden` follow
    // `isSeen` and not the page, because the two differ while a flip is running.
    return (
      <Animated.View
        style={[styles.cell, { left, top, zIndex: isOnPage(this.props) ? 2 : 1, transform: this.transform }]}
        pointerEvents={isSeen ? 'auto' : 'none'}
        aria-hidden={!isSeen}
      >
        <AlbumInfoGridItem
          albumData={albumData}
          albumWidth={albumWidth}
          albumHeight={albumHeight}
          clickAlbum={clickAlbum}
          isLine1MultipleLines={isLine1MultipleLines}
          bigScreenMode={bigScreenMode}
          darkMode={darkMode}
        />
      </Animated.View>
    );
  }
}

/**
 * A cell turned by 180 degrees is not drawn, so it can stay mounted in its place without covering
 * another one.
 */
const styles = StyleSheet.create({
  cell: { position: 'absolute', backfaceVisibility: 'hidden' },
});
