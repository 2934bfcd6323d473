// The discover tab and every screen of the store.

import { registerBundle } from 'src/Common/screens';
import { BundleName } from 'src/Core/Constant';
import { moduleName as categoryList } from 'src/Store/CategoryList';
import { moduleName as classification } from 'src/Store/ClassificaitonHomePage';
import { moduleName as discover } from 'src/Store/DiscoverList';
import { moduleName as rankingCategory } from 'src/Store/RankingCategory';
import { moduleName as categoryDetail } from 'src/Store/StoreCategoryDetail';
import { moduleName as liteList } from 'src/Store/StoreLiteList';
import { moduleName as simpleList } from 'src/Store/StoreSimpleList';
import { moduleName as topicList } from 'src/Store/StoreTopicList';
import { moduleName as topList } from 'src/Store/StoreTopList';
import { moduleName as topListV2 } from 'src/Store/StoreTopListV2';
import { moduleName as weeklyCollection } from 'src/Store/WeeklyCollection';

// Each name is imported from the module of its screen, so that module has already run when this
// call is made. A new screen needs an import and a line here, and also its name in bundles.json,
// because a test compares the registered names with that file.
registerBundle(BundleName.store, [
  discover,
  categoryList,
  categoryDetail,
  liteList,
  simpleList,
  weeklyCollection,
  rankingCategory,
  classification,
  topList,
  topListV2,
  topicList,
]);
