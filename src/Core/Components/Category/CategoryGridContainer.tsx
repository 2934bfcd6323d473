import { PureComponent, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { parseQueryString } from 'src/Common/URLUtil';
import AlbumBlockHeader, { type TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import { reportItem, type SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import CategoryGridItem, { type Category } from './CategoryGridItem';
import { calcCategoriesHeight, calcSpreadLayout, fullRowFillCount, TILE_SPACE } from './categoryTiles';

interface CategoryGridContainerProps {
  categories?: Category[] | null;
  titleText?: string;
  titleType?: TitleType;
  /** Width in points that the tiles fill. */
  width: number;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  logConfig: SectionLogConfig;
}

/** A section with a title and tiles, each of which opens a category. */
export default class CategoryGridContainer extends PureComponent<CategoryGridContainerProps> {
  static ItemHeight = calcCategoriesHeight;
  static fullRowFillCount = fullRowFillCount;

  _handleExposureCategory = (_scope: string, category: Category, visible: boolean): void => {
    if (!category.categoryId) {
      console.error('error category');
    }
    if (visible) {
      this.report(CommAction.comm_action_exposure, category);
    }
  };

  _onClickCategory = (category: Category): void => {
    if (category.scheme) {
      BridgeManager.navigateToURL(category.scheme, parseQueryString(category.utm));
    } else {
      console.error('no scheme for category');
    }
    this.report(CommAction.comm_action_click, category);
  };

  report(action: CommAction, category: Category): void {
    reportItem(this.props.logConfig, action, ItemType.category, category.categoryId, category);
  }

  renderTile(category: Category, itemSize: number): ReactNode {
    const { logConfig } = this.props;
    return (
      <LogReportWrapper<Category>
        key={category.categoryId}
        logKey={`Category_${category.categoryId}`}
        logScope={logConfig.logScope}
        logData={category}
        logConfig={logConfig.itemLogConfig}
        handleExposureReport={this._handleExposureCategory}
      >
        <CategoryGridItem
          category={category}
          tmpColors={category.tmpColors}
          style={[styles.tile, { width: itemSize }]}
          handleClick={() => this._onClickCategory(category)}
        />
      </LogReportWrapper>
    );
  }

  render(): ReactNode {
    const { titleText, titleType, width, darkMode, style } = this.props;
    const categories = withoutNulls(this.props.categories);
    if (categories.length === 0) {
      return null;
    }
    const { column, itemSize } = calcSpreadLayout(width);
    const empty = Array.from({ length: fullRowFillCount(categories, column) }, (_, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: empty cells are identified by position.
      <View key={`empty${i}`} style={{ width: itemSize }} />
    ));
    return (
      <View style={[styles.block, style]}>
        <AlbumBlockHeader titleText={titleText} titleType={titleType} darkMode={darkMode} />
        <View style={styles.tiles}>
          {categories.map((category) => this.renderTile(category, itemSize))}
          {empty}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { marginTop: 5 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: 12 },
  tile: { marginBottom: TILE_SPACE },
});
