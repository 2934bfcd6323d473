// Types and enums of the telemetry schema `reports.proto`. Values are written as
// `CommAction.comm_action_click`, or in full as `com.corvanta.lkbus.pb.CommAction.comm_action_click`. An enum
// also maps each value to its name.
//
// The modules named `Proto…` in the folders beside this file only re-export it.

import { com } from 'src/Common/protos/reports.generated';

export { com };
export import App = com.corvanta.lkbus.pb.App;
export import CommAction = com.corvanta.lkbus.pb.CommAction;
export import ItemType = com.corvanta.lkbus.pb.ItemType;
export import OvRecomScene = com.corvanta.lkbus.pb.OvRecomScene;
export import OvPlayerAction = com.corvanta.lkbus.pb.OvPlayerAction;
export import OvPlayScene = com.corvanta.lkbus.pb.OvPlayScene;
export import OvChargeAction = com.corvanta.lkbus.pb.OvChargeAction;
export import OvExploreAction = com.corvanta.lkbus.pb.OvExploreAction;
export import OvExploreCardType = com.corvanta.lkbus.pb.OvExploreCardType;
export import OvCategoryAction = com.corvanta.lkbus.pb.OvCategoryAction;
export import OvCategoryScene = com.corvanta.lkbus.pb.OvCategoryScene;
export import OvCategoryItemtype = com.corvanta.lkbus.pb.OvCategoryItemtype;
export import OvTopicAction = com.corvanta.lkbus.pb.OvTopicAction;
export import OvTopicItemtype = com.corvanta.lkbus.pb.OvTopicItemtype;
export import OvTopicScene = com.corvanta.lkbus.pb.OvTopicScene;
export import OvTopicModule = com.corvanta.lkbus.pb.OvTopicModule;
