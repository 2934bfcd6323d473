/*
 * Shows the category grid, once with categories from the server and once with a fixed list. Tiles
 * serves both: given a list, it uses that as its initial state and sends no request; otherwise an
 * effect loads the categories and the grid renders again with them.
 */
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import CategoryGridContainer from 'src/Core/Components/Category/CategoryGridContainer';
import type { Category } from 'src/Core/Components/Category/CategoryGridItem';
import { logFailure } from 'src/Core/utils/async';

/**
 * Both levels are optional, so the reading code below ends with undefined instead of throwing when
 * one is absent.
 */
interface CategoryAnswer {
  categoryList?: { subCategoryList?: Category[] }[];
}

/**
 * The second entry lacks a subtitle and the third lacks a type, to show the tile without either.
 * The list is a constant, so the effect in Tiles sees the same object on each render.
 */
const plain: Category[] = [
  { categoryId: 'hot', type: 'hot', title: '热播', subTitle: '大家都在听' },
  { categoryId: 'new', type: 'new', title: '新上架' },
  { categoryId: 'none', title: '还没有颜色的分类', subTitle: '字也要看得清' },
];

function Tiles({ darkMode, fixedCategories }: { darkMode: boolean; fixedCategories?: Category[] }) {
  const { width } = useWindowDimensions();
  // Undefined until the answer arrives, and the grid is rendered with that as well.
  const [categories, setCategories] = useState(fixedCategories);
  // Takes at most seven subcategories, from the first category only.
  useEffect(() => {
    if (!fixedCategories) {
      const answer = BridgeManager.getCGI<CategoryAnswer>('/store/categorylist');
      logFailure(
        answer.then(({ categoryList }) => setCategories(categoryList?.[0]?.subCategoryList?.slice(0, 7))),
        'no categories to take samples from',
      );
    }
  }, [fixedCategories]);
  // The padding is subtracted on both sides because the style adds it around the grid: with 18, a
  // window of 390 leaves 354 for the tiles.
  const paddingHorizontal = calcPaddingHorizontal(width);
  return (
    <CategoryGridContainer
      categories={categories}
      titleText="更多"
      titleType={TitleType.Middle}
      width={width - 2 * paddingHorizontal}
      style={{ paddingHorizontal }}
      darkMode={darkMode}
      logConfig={{}}
    />
  );
}

export const samples = [
  { title: 'Categories', render: (darkMode: boolean) => <Tiles darkMode={darkMode} /> },
  {
    title: 'Categories without colours of their own',
    render: (darkMode: boolean) => <Tiles darkMode={darkMode} fixedCategories={plain} />,
  },
];
