// How the lists of subscribers, likes and comments differ.

import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { type HeaderStyleConfig, styleConfigDefault } from 'src/Core/Components/GradientListHeader/metrics';
import { ModuleName } from 'src/Core/Constant';

export interface ListLook {
  moduleName: string;
  title: string;
  titleFont?: string;
  emptyTitle: string;
  header: HeaderStyleConfig;
  /** The header's background fades in as it collapses. */
  fadesIn: boolean;
  /** The background behind the rows. */
  background: Colour;
  /** The content begins this far above the end of a header with a rounded edge. */
  overlap: number;
  spaceBelow: number;
  firstRows: number;
  endThreshold: number;
}

const header = {
  ...styleConfigDefault,
  titleLineHeightTop: 34,
  subTitleColor: BaseColorsFunc(Colour.subtitle),
};
const flatHeader = { ...header, tabMarginTop: 4, radiusHeight: 0, colorBg: BaseColorsFunc(Colour.page) };

export const fansLook: ListLook = {
  moduleName: ModuleName.podcastFansList,
  title: '订阅',
  emptyTitle: '暂无订阅者',
  header,
  fadesIn: false,
  background: Colour.bar,
  overlap: 8,
  spaceBelow: 106,
  firstRows: 40,
  endThreshold: 0.1,
};

export const likesLook: ListLook = {
  moduleName: ModuleName.podcastLike,
  title: '点赞',
  titleFont: 'SourceHanSerifCN-Bold',
  emptyTitle: '暂无点赞',
  header: flatHeader,
  fadesIn: true,
  background: Colour.page,
  overlap: 18,
  spaceBelow: kListPaddingBottom,
  firstRows: 10,
  endThreshold: 0.5,
};

export const commentsLook: ListLook = {
  ...likesLook,
  moduleName: ModuleName.podcastComment,
  title: '评论',
  emptyTitle: '暂无评论',
  header: { ...flatHeader, subTitleMarginTop: 4 },
  overlap: 20,
};
