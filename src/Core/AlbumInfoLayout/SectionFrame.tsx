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

/** Texts of the header, and the components beside them. */
export type SectionTitles = Omit<AlbumBlockHeaderProps, 'handleClickTitle' | 'darkMode' | 'style'>;

interface SectionFrameProps extends Partial<Pick<SectionExposureProps, 'logConfig' | 'onExposure'>> {
  /** Window width in points. */
  width: number;
  style?: StyleProp<ViewStyle>;
  /** Side padding of header and footer in points. The content must add its own. */
  paddingHorizontal?: number;
  paddingBottom?: number;
  /** Without titles there is no header. */
  titles?: SectionTitles;
  headerPaddingBottom?: number;
  /** Replaces the standard header. */
  renderHeader?: (titles: SectionTitles) => ReactNode;
  /** Whether a tap on the titles also calls `onClickMore`. */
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

/** Frame of a store section: titles, margins, "more" button, and the exposure report of the content. */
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
