/*
 * Importing this module registers the category list as a screen under `moduleName`.
 */
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import CategoryList from './components/CategoryList';

export const moduleName = ModuleName.storeCategoryList;

registerScreen(moduleName, CategoryList);
