// The differences between the lists of subscribers, likes and comments.

import { NEAR_END } from 'src/Common/listEnd';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { type HeaderStyleConfig, styleConfigDefault } from 'src/Core/Components/GradientListHeader/metrics';
import { ModuleName } from 'src/Core/Constant';

export interface ListVariant {
  moduleName: string;
  title: string;
  titleFont?: string;
  emptyTitle: string;
  header: HeaderStyleConfig;
  /** Whether the header's background fades in as the header collapses. */
  fadesIn: boolean;
  /** Background colour behind the rows. */
  background: Colour;
  /** Points by which the content overlaps the rounded edge of the header. */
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

export const fansVariant: ListVariant = {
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

export const likesVariant: ListVariant = {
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
  endThreshold: NEAR_END,
};

export const commentsVariant: ListVariant = {
  ...likesVariant,
  moduleName: ModuleName.podcastComment,
  title: '评论',
  emptyTitle: '暂无评论',
  header: { ...flatHeader, subTitleMarginTop: 4 },
  overlap: 20,
};
