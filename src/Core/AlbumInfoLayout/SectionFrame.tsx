import type { Key, ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import AlbumBlockFooter from './AlbumBlockFooter';
import AlbumBlockHeader, {
  type AlbumBlockHeaderProps,
  DefaultAlbumBlockHeaderTailComponent,
  TitleType,
} from './AlbumBlockHeader';
import { SectionExposure, type SectionExposureProps } from './exposure';
import { calcPaddingHorizontal, isSuperBigScreen, kSectionListItemStyleConfig } from './utils/SizeCalcHelper';

const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

/** The header's texts, and what is rendered beside them. */
export type SectionTitles = Omit<AlbumBlockHeaderProps, 'handleClickTitle' | 'darkMode' | 'style'>;

interface SectionFrameProps extends Partial<Pick<SectionExposureProps, 'logConfig' | 'onExposure'>> {
  /** Window width in points. */
  width: number;
  style?: StyleProp<ViewStyle>;
  /** Side padding of header and footer. The content has its own. */
  paddingHorizontal?: number;
  paddingBottom?: number;
  /** A section without titles has no header. */
  titles?: SectionTitles;
  headerPaddingBottom?: number;
  /** Renders the titles in place of the standard header. */
  renderHeader?: (titles: SectionTitles) => ReactNode;
  /** A tap on the titles calls `onClickMore` too. */
  isHeaderClickable?: boolean;
  /** Shows the "more" button: in the header on very wide screens, below the content on others. */
  hasMore: boolean;
  moreText?: string;
  onClickMore: () => void;
  footerMarginTop?: number;
  /** The content remounts when this changes. */
  contentKey?: Key;
  children: ReactNode;
}

/** The frame of a store section: titles, margins, "more" button, and the exposure report of its content. */
export default function SectionFrame(props: SectionFrameProps) {
  const { width, titles, hasMore, moreText, onClickMore, onExposure, children } = props;
  const { paddingHorizontal = calcPaddingHorizontal(width), paddingBottom = itemPaddingBottom } = props;
  const isSuperBig = isSuperBigScreen(width);

  const renderHeader = ({ titleType = TitleType.Middle, tailComponent, ...texts }: SectionTitles) => {
    const moreLink =
      hasMore && isSuperBig ? (
        <DefaultAlbumBlockHeaderTailComponent text={moreText} handleClick={onClickMore} />
      ) : undefined;
    const header = { ...texts, titleType, tailComponent: tailComponent ?? moreLink };
    return props.renderHeader ? (
      props.renderHeader(header)
    ) : (
      <AlbumBlockHeader
        {...header}
        handleClickTitle={props.isHeaderClickable ? onClickMore : undefined}
        style={{ paddingHorizontal, paddingTop: itemPaddingTop, paddingBottom: props.headerPaddingBottom }}
      />
    );
  };

  return (
    <View style={[{ paddingBottom }, props.style]}>
      {titles && renderHeader(titles)}
      {children && onExposure ? (
        <SectionExposure key={props.contentKey} logConfig={props.logConfig} onExposure={onExposure}>
          {children}
        </SectionExposure>
      ) : (
        children
      )}
      {hasMore && !isSuperBig ? (
        <AlbumBlockFooter
          buttonText={moreText}
          buttonAction={onClickMore}
          style={{ paddingHorizontal, marginTop: props.footerMarginTop ?? itemFooterMarginTop }}
        />
      ) : null}
    </View>
  );
}
