/*
 * Registers the screen of one category and chooses between a status view and the page. Each
 * mounted screen has its own store, which first shows the stored answer and then asks the server.
 * Both the first load and a retry go through the same callback.
 */
import { useCallback, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { loadThenSync } from 'src/Core/utils/createScreenStore';
import { useScreen } from 'src/Store/common/useScreen';
import CategoryPage from './CategoryPage';
import { type CategoryId, modelHelper } from './domain/networkModel';
import createCategoryDetailStore from './store';
import { reloadMainData, syncMainData } from './store/actions';

export const moduleName = ModuleName.storeCategoryDetail;

function StoreCategoryDetail(props: HostProps & { categoryId?: CategoryId }) {
  const { categoryId } = props;
  const screen = useScreen(props);
  // Passing the function itself makes React call it for the first render only, so the store lasts
  // as long as the screen.
  const [store] = useState(createCategoryDetailStore);
  const { data, mainLoadingStatus } = useSyncExternalStore(store.subscribe, store.getState);
  const isValid = modelHelper.isInitPropsValid(categoryId);

  const load = useCallback(() => {
    if (!isValid) {
      // console.error returns undefined, which the layout effect needs: it would take another
      // value for its cleanup function.
      return console.error(`StoreCategoryDetail initProps error: categoryId=${categoryId}`);
    }
    loadThenSync(store.dispatch(reloadMainData(categoryId)), () => store.dispatch(syncMainData(categoryId)));
  }, [store, categoryId, isValid]);
  // A layout effect, because the empty text would otherwise be visible for a frame.
  useLayoutEffect(load, [load]);

  // An idle status with empty data also leads to the status view. Once stored data are shown, the
  // status stays idle during the request, so the page remains visible.
  return (
    <View style={{ flex: 1, backgroundColor: themeColors(getTheme(screen.darkMode), Colour.bar) }}>
      {!isValid ? (
        <StatusView status="fail" failTitle="初始化参数错误" onRetry={load} />
      ) : mainLoadingStatus !== 'idle' || modelHelper.isEmpty(data) ? (
        <StatusView status={mainLoadingStatus} onRetry={load} />
      ) : (
        <CategoryPage screen={screen} data={data} />
      )}
    </View>
  );
}

registerScreen(moduleName, StoreCategoryDetail);
