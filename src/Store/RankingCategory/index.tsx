/*
 * Registers the ranking screen under its module name and wraps it in the providers it needs.
 * `RankingCategoryList` calls `useNativeProps`, so it has to stay inside `NativePropsProvider`.
 * The props go to both: the provider shares them through context, while the list itself takes only
 * `id` from them.
 */
import { readId } from 'src/Common/hostProps';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import RankingCategoryList, { type RankingCategoryProps } from './components/RankingCategoryList';

export const bundleName = BundleName.store;
export const moduleName = ModuleName.rankingCategory;

export const ComponentContainer = registerScreen(moduleName, (props: RankingCategoryProps) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={readId(props.rnAppId)}>
    <NativePropsProvider nativeProps={props}>
      <RankingCategoryList {...props} />
    </NativePropsProvider>
  </NativeModelProvider>
));
