/*
 * Describes the protobuf messages that report clicks, exposures, page visits and player actions,
 * with the enums for their fields. A caller fills a plain object of a message's `$Properties`
 * type, puts the common data into its `baseLog`, and passes it to the static `encode` of the
 * class, which returns a protobufjs writer; `finish()` on that writer gives the bytes. The
 * messages are declared for sending only, as no class has a method to decode. Everything here is a
 * type declaration: an edit changes what compiles, not what is sent.
 */
import * as $protobuf from "protobufjs";
import Long = require("long");

/**
 * The file has imports at its top level, so it is a module and `com` must be imported; it is not a
 * global. Inside, the namespaces, classes and enums need no `export` of their own, because in an
 * ambient namespace they are exported anyway. That is why `com.corvanta.lkbus.pb.App` can be
 * written in full from outside.
 */
export namespace com {

    namespace corvanta {

        namespace lkbus {

            namespace pb {

                // Protobuf sends an enum value as its bare number, so `App.rn` travels as 3 and
                // the name stays on this side. Renaming a member concerns only the code that uses
                // it, but another number would mean something else to the receiver. This holds for
                // all enums below.
                enum App {
                    app_invalid = 0,
                    native_app = 1,
                    html = 2,
                    rn = 3,
                    miniprogram = 4,
                    backend = 5
                }

                // Adds no member, so it is interchangeable with `BaseMsg.$Properties`. The same
                // goes for the `I...` interface before each of the other messages.
                interface IBaseMsg extends com.corvanta.lkbus.pb.BaseMsg.$Properties {
                }

                // The common part of the reports: every other message class here carries one in
                // `baseLog`. The class merges with the namespace of the same name below, which
                // adds only types to it.
                class BaseMsg {
                    /**
                     * All properties may be left out, yet most fields of the instance are typed as
                     * present. In protobufjs the default of an unset field sits on the prototype,
                     * so reading `id` of an empty message gives an empty text and not undefined.
                     */
                    constructor(properties?: com.corvanta.lkbus.pb.BaseMsg.$Properties);
                    $unknowns?: Uint8Array[];
                    id: string;
                    clienttime: number;
                    appversion: string;
                    /**
                     * Takes a number only. An `Id` from `readId` in `hostProps.ts` may also be a
                     * string, when it is too long for a number, so it does not fit here without a
                     * conversion that would round it.
                     */
                    vid: number;
                    app: com.corvanta.lkbus.pb.App;
                    /**
                     * Needs no instance: an object literal with the wanted fields is enough, and
                     * an instance fits as well. The result is a writer and not yet bytes, so call
                     * `finish()` on it. With a `writer` argument, the message is appended to what
                     * that writer already holds. Nothing separates two messages written in a row
                     * this way, so a reader could not tell where the first one ends.
                     */
                    static encode(message: com.corvanta.lkbus.pb.BaseMsg.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace BaseMsg {
                    // The input side of the message. Null and a missing key mean the same for
                    // `encode`: the field is not written. No field is required by the types, so
                    // the compiler does not notice a forgotten `vid` or `clienttime`.
                    interface $Properties {
                        id?: (string|null);
                        clienttime?: (number|null);
                        appversion?: (string|null);
                        vid?: (number|null);
                        app?: (com.corvanta.lkbus.pb.App|null);
                        $unknowns?: Uint8Array[];
                    }
                    // Another name for `$Properties`, not a stricter type: its fields are just as
                    // optional and may be null.
                    type $Shape = com.corvanta.lkbus.pb.BaseMsg.$Properties;
                }

                // These numbers belong to `OvCommonRecommend.action` alone. Other reports have
                // their own enums in which similar names have other numbers: a click is 1 here but
                // 0 in `OvExploreAction`, and `comm_action_share_click` is 9 while `share_click`
                // of `OvPlayerAction` is 6. TypeScript rejects a member of the wrong enum, but it
                // accepts a variable of type `number`, so pass the enum member itself.
                enum CommAction {
                    comm_action_invalid = 0,
                    comm_action_click = 1,
                    comm_action_enter = 2,
                    comm_action_exposure = 3,
                    comm_action_rowclick = 4,
                    comm_action_rowexposure = 5,
                    comm_action_send = 6,
                    comm_action_free_click = 7,
                    comm_action_subscribe_click = 8,
                    comm_action_share_click = 9,
                    comm_action_play_click = 10,
                    comm_action_pause_click = 11,
                    comm_action_delete = 12
                }

                // Says what kind of thing `itemid` names in an `OvCommonRecommend`. An album is 5
                // and a topic 17 here, whereas `OvTopicItemtype` has 1 and 4 for them, so a value
                // cannot be carried over from one report to the other.
                enum ItemType {
                    item_type_invalid = 0,
                    mp = 1,
                    book = 2,
                    audio = 3,
                    video = 4,
                    album = 5,
                    navigate = 6,
                    track = 7,
                    category = 8,
                    user = 9,
                    live = 10,
                    tag = 11,
                    room = 12,
                    member = 13,
                    tracklist = 14,
                    ov_item_type_module = 15,
                    ov_item_type_tab = 16,
                    topic = 17
                }

                // The numbers run from 0 to 19 without a gap, so a new scene would get 20. Do not
                // give a number a second meaning, since a receiver that knows the old one would
                // count the new scene under it. The prefixes of the names vary, so look a member
                // up instead of composing its name.
                enum OvRecomScene {
                    ov_recom_scene_invalid = 0,
                    recom_scenesearch = 1,
                    recom_sceneexplore = 2,
                    recom_scenewelfare = 3,
                    recom_sceneplayer = 4,
                    recom_sceneauthor = 5,
                    recom_scenecategory = 6,
                    recom_sceneinvitation = 7,
                    recom_sceneplayerintro = 8,
                    recording_invitation = 9,
                    recom_scenesubscription = 10,
                    recom_sceneprofilefriendlist = 11,
                    recom_welcome = 12,
                    recom_fm = 13,
                    recom_freemember = 14,
                    recom_weekselection = 15,
                    recom_novellist = 16,
                    recom_listen = 17,
                    recom_player_recommend = 18,
                    recom_search_listenlist_page = 19
                }

                interface IOvCommonRecommend extends com.corvanta.lkbus.pb.OvCommonRecommend.$Properties {
                }

                // Reports one action on one item of a list: `page` and `indexOfPage` give the
                // position, `itemid` and `itemtype` the item. Unlike `OvCommonReport`, it has
                // enums for action, scene and item type, so a new kind of any of these needs a new
                // enum member first.
                class OvCommonRecommend {
                    constructor(properties?: com.corvanta.lkbus.pb.OvCommonRecommend.$Properties);
                    $unknowns?: Uint8Array[];
                    /**
                     * A nested message, given as a plain object of the base properties; it need
                     * not be encoded beforehand. It is also the one field that stays optional on
                     * the instance, because protobuf has no default object for an unset message.
                     * Check it for null before reading from it.
                     */
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    sid: number;
                    action: com.corvanta.lkbus.pb.CommAction;
                    page: number;
                    indexOfPage: number;
                    scene: com.corvanta.lkbus.pb.OvRecomScene;
                    context: string;
                    row: string;
                    rowid: string;
                    hints: string;
                    /**
                     * A text in every report that has it, so a numeric id must be converted first,
                     * for example 12 to "12".
                     */
                    itemid: string;
                    itemtype: com.corvanta.lkbus.pb.ItemType;
                    utm: string;
                    /**
                     * A number here, but a text in `OvCommonReport`. Code that fills both reports
                     * has to convert it for one of them.
                     */
                    value: number;
                    static encode(message: com.corvanta.lkbus.pb.OvCommonRecommend.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvCommonRecommend {
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        sid?: (number|null);
                        action?: (com.corvanta.lkbus.pb.CommAction|null);
                        page?: (number|null);
                        indexOfPage?: (number|null);
                        scene?: (com.corvanta.lkbus.pb.OvRecomScene|null);
                        context?: (string|null);
                        row?: (string|null);
                        rowid?: (string|null);
                        hints?: (string|null);
                        itemid?: (string|null);
                        itemtype?: (com.corvanta.lkbus.pb.ItemType|null);
                        utm?: (string|null);
                        value?: (number|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvCommonRecommend.$Properties;
                }

                interface IOvEnterReport extends com.corvanta.lkbus.pb.OvEnterReport.$Properties {
                }

                // Has only a scheme and a module context besides the common part. Where a visit
                // also has to tell its origin, `OvGotoReport` has the fields for it.
                class OvEnterReport {
                    constructor(properties?: com.corvanta.lkbus.pb.OvEnterReport.$Properties);
                    $unknowns?: Uint8Array[];
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    scheme: string;
                    moduleContext: string;
                    static encode(message: com.corvanta.lkbus.pb.OvEnterReport.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvEnterReport {
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        scheme?: (string|null);
                        moduleContext?: (string|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvEnterReport.$Properties;
                }

                interface IOvGotoReport extends com.corvanta.lkbus.pb.OvGotoReport.$Properties {
                }

                // Contains all fields of `OvEnterReport` and two more, `sourceScheme` and
                // `actionContext`. As types are compared by structure and all properties are
                // optional, a variable with properties of this message is also accepted by
                // `OvEnterReport.encode`, which then leaves the two extra fields out. The compiler
                // does not catch such a mix-up, so take care to call `encode` on the right class.
                class OvGotoReport {
                    constructor(properties?: com.corvanta.lkbus.pb.OvGotoReport.$Properties);
                    $unknowns?: Uint8Array[];
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    scheme: string;
                    sourceScheme: string;
                    moduleContext: string;
                    actionContext: string;
                    static encode(message: com.corvanta.lkbus.pb.OvGotoReport.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvGotoReport {
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        scheme?: (string|null);
                        sourceScheme?: (string|null);
                        moduleContext?: (string|null);
                        actionContext?: (string|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvGotoReport.$Properties;
                }

                interface IOvCommonReport extends com.corvanta.lkbus.pb.OvCommonReport.$Properties {
                }

                // The loosest of the reports: type, action, scene and value are free texts, and
                // only `sid` and `index` are numbers. New kinds of events need no change to the
                // types, but in return the compiler cannot detect a misspelled action or scene.
                class OvCommonReport {
                    constructor(properties?: com.corvanta.lkbus.pb.OvCommonReport.$Properties);
                    $unknowns?: Uint8Array[];
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    sid: number;
                    itemid: string;
                    type: string;
                    action: string;
                    index: number;
                    scene: string;
                    hints: string;
                    utm: string;
                    value: string;
                    commFieldOne: string;
                    commFieldTow: string;
                    commFieldThree: string;
                    static encode(message: com.corvanta.lkbus.pb.OvCommonReport.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvCommonReport {
                    // Write the keys exactly as they are spelled here, `commFieldTow` included.
                    // TypeScript rejects an unknown key in an object literal, but not in an object
                    // that was first stored in a variable, and `encode` passes over keys it does
                    // not know.
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        sid?: (number|null);
                        itemid?: (string|null);
                        type?: (string|null);
                        action?: (string|null);
                        index?: (number|null);
                        scene?: (string|null);
                        hints?: (string|null);
                        utm?: (string|null);
                        value?: (string|null);
                        commFieldOne?: (string|null);
                        commFieldTow?: (string|null);
                        commFieldThree?: (string|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvCommonReport.$Properties;
                }

                // Opposite actions do not always follow each other: subscribing is 18 and
                // cancelling it 19, but a like is 26 and its withdrawal 34, and `add_shelf` is 4
                // while `rm_shelf` is 8. So never compute one from the other by adding 1. The same
                // is true of exposures and clicks: 40 and 41 form a pair for reviews, while the
                // exposure of a comment is 27 and clicks on its box and button are 24 and 25.
                enum OvPlayerAction {
                    ov_player_action_invalid = 0,
                    play = 1,
                    play_pre = 2,
                    play_next = 3,
                    add_shelf = 4,
                    open_menu = 5,
                    share_click = 6,
                    pause = 7,
                    rm_shelf = 8,
                    play_fast_forward = 9,
                    play_rewind = 10,
                    play_stop = 11,
                    go_reader = 12,
                    choose_voice = 13,
                    choose_speed = 14,
                    vote = 15,
                    timeoff = 16,
                    stop_timeoff = 17,
                    player_action_subscribe = 18,
                    player_action_cancel_subscribe = 19,
                    player_action_go_playerlist = 20,
                    player_action_use_progress_bar = 21,
                    player_action_setting = 22,
                    player_action_go_lyrics = 23,
                    player_action_click_comment_box = 24,
                    player_action_click_comment_button = 25,
                    player_action_like = 26,
                    player_action_exposure_comment = 27,
                    player_action_download = 28,
                    player_action_go_trackplayer = 29,
                    player_action_choose_rank = 30,
                    player_action_go_to_bottom = 31,
                    player_action_copy = 32,
                    player_action_fix = 33,
                    player_action_cancel_like = 34,
                    player_action_card_share = 35,
                    lock_speed = 36,
                    unlock_speed = 37,
                    player_action_click_album_tag = 38,
                    player_action_go_score = 39,
                    player_action_exposure_review = 40,
                    player_action_click_review = 41,
                    player_action_like_review = 42,
                    player_action_exposure_review_block = 43,
                    player_aciton_open_background_sound = 44,
                    player_action_mute_background_sound = 45,
                    player_action_exposure_comment_block = 46,
                    player_action_exposure_bookauthor = 47,
                    player_action_click_bookauthor = 48,
                    player_action_exposure_author = 49,
                    player_action_click_author = 50,
                    player_action_exposure_tab = 51,
                    player_action_click_tab = 52,
                    player_action_exposure_topic_block = 53,
                    player_action_click_topic_block = 54,
                    player_action_exposure_topic_album = 55,
                    player_action_click_topic_album = 56,
                    player_action_exposure_related_album_block = 57,
                    player_action_click_related_album_block = 58,
                    player_action_exposure_related_album_album = 59,
                    player_action_click_related_album_album = 60,
                    player_action_click_recommend_button = 61,
                    player_action_click_score_button = 62,
                    player_action_unlock_share = 63,
                    player_action_exposure_milestone = 64,
                    player_action_milestone_share_click = 65,
                    player_action_exposure_welfare = 66,
                    player_action_welfare_share_click = 67
                }

                // Zero is a real scene here and not an invalid one. A report without a scene
                // therefore looks like one from `player_page`, unless the schema sets another
                // default, so set the scene explicitly wherever the action happens elsewhere.
                enum OvPlayScene {
                    player_page = 0,
                    widget = 1,
                    global = 2,
                    audio_profile_list = 3,
                    track_player = 4,
                    player_list = 5,
                    catalog = 6,
                    lyrics = 7
                }

                interface IOvPlayerActionReport extends com.corvanta.lkbus.pb.OvPlayerActionReport.$Properties {
                }

                // Action and scene are separate: the same `pause`, 7, can be reported from the
                // widget with scene 1 or from the lyrics with scene 7. The two contexts are plain
                // texts, so structured data must be turned into a text before it goes in.
                class OvPlayerActionReport {
                    constructor(properties?: com.corvanta.lkbus.pb.OvPlayerActionReport.$Properties);
                    $unknowns?: Uint8Array[];
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    action: com.corvanta.lkbus.pb.OvPlayerAction;
                    moduleContext: string;
                    actionContext: string;
                    scene: com.corvanta.lkbus.pb.OvPlayScene;
                    static encode(message: com.corvanta.lkbus.pb.OvPlayerActionReport.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvPlayerActionReport {
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        action?: (com.corvanta.lkbus.pb.OvPlayerAction|null);
                        moduleContext?: (string|null);
                        actionContext?: (string|null);
                        scene?: (com.corvanta.lkbus.pb.OvPlayScene|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvPlayerActionReport.$Properties;
                }

                // Here 0 stands for no valid action, so a report whose action was forgotten can be
                // told from a real one.
                enum OvChargeAction {
                    ov_charge_action_invalid = 0,
                    pay_click = 1,
                    history_click = 2,
                    close_auto_series = 3,
                    member_right_exp = 4,
                    recover_charge = 5,
                    time_wallet_share = 6
                }

                interface IOvChargeActionReport extends com.corvanta.lkbus.pb.OvChargeActionReport.$Properties {
                }

                // Has the fields of `OvPlayerActionReport` except the scene. The `action` enums
                // differ, so the compiler rejects properties typed for the one message when they
                // are given to the other.
                class OvChargeActionReport {
                    constructor(properties?: com.corvanta.lkbus.pb.OvChargeActionReport.$Properties);
                    $unknowns?: Uint8Array[];
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    action: com.corvanta.lkbus.pb.OvChargeAction;
                    moduleContext: string;
                    actionContext: string;
                    static encode(message: com.corvanta.lkbus.pb.OvChargeActionReport.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvChargeActionReport {
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        action?: (com.corvanta.lkbus.pb.OvChargeAction|null);
                        moduleContext?: (string|null);
                        actionContext?: (string|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvChargeActionReport.$Properties;
                }

                // Begins with a real action at 0. A protobuf reader takes an unset enum field as 0
                // by default, so a report without an action would count as a `click`. Always fill
                // in the action, also for exposures, which are 1.
                enum OvExploreAction {
                    click = 0,
                    exposure = 1,
                    click_user = 2,
                    exposure_user = 3,
                    click_tag = 4,
                    exposure_tag = 5,
                    send = 6,
                    click_play = 7,
                    click_pause = 8
                }

                // An unset card type reads as `normal`, so only the other kind of card depends on
                // the field being filled in.
                enum OvExploreCardType {
                    normal = 0,
                    rt_click = 1
                }

                interface IOvExploreRecommend extends com.corvanta.lkbus.pb.OvExploreRecommend.$Properties {
                }

                // Like `OvCommonRecommend`, it locates the item with `page` and `indexOfPage`, but
                // it has no scene and no item type. Instead the `reason...` fields can name a
                // friend, tags, an album or a track, and each of them may be left out on its own.
                class OvExploreRecommend {
                    constructor(properties?: com.corvanta.lkbus.pb.OvExploreRecommend.$Properties);
                    $unknowns?: Uint8Array[];
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    sid: number;
                    action: com.corvanta.lkbus.pb.OvExploreAction;
                    page: number;
                    indexOfPage: number;
                    hints: string;
                    utm: string;
                    itemid: string;
                    /**
                     * A number, unlike the album and track ids of the next fields, which are
                     * texts. Mixing them up is a compile error in either direction.
                     */
                    reasonFriendVid: number;
                    reasonTags: string;
                    reasonAlbumId: string;
                    reasonTrackId: string;
                    cardType: com.corvanta.lkbus.pb.OvExploreCardType;
                    /**
                     * One text and not an array, in spite of the plural. Several ids have to be
                     * joined before they are passed.
                     */
                    albumIds: string;
                    patchVer: number;
                    cardStyle: number;
                    commFieldOne: string;
                    commFieldTwo: string;
                    static encode(message: com.corvanta.lkbus.pb.OvExploreRecommend.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvExploreRecommend {
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        sid?: (number|null);
                        action?: (com.corvanta.lkbus.pb.OvExploreAction|null);
                        page?: (number|null);
                        indexOfPage?: (number|null);
                        hints?: (string|null);
                        utm?: (string|null);
                        itemid?: (string|null);
                        reasonFriendVid?: (number|null);
                        reasonTags?: (string|null);
                        reasonAlbumId?: (string|null);
                        reasonTrackId?: (string|null);
                        cardType?: (com.corvanta.lkbus.pb.OvExploreCardType|null);
                        albumIds?: (string|null);
                        patchVer?: (number|null);
                        cardStyle?: (number|null);
                        commFieldOne?: (string|null);
                        commFieldTwo?: (string|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvExploreRecommend.$Properties;
                }

                // The `choose` members are about the filters of a list, the first two about an
                // item in it. Ranking is 4 here and 30 in `OvPlayerAction`.
                enum OvCategoryAction {
                    ov_category_exposure_item = 0,
                    ov_category_click_item = 1,
                    ov_category_choose_finishedtype = 2,
                    ov_category_choose_paytype = 3,
                    ov_category_choose_rank = 4
                }

                enum OvCategoryScene {
                    ov_category_list = 0,
                    ov_subcategory_list = 1
                }

                enum OvCategoryItemtype {
                    ov_category_card = 0,
                    ov_category_tab = 1,
                    ov_category_book = 2,
                    ov_category_filter_tab = 3,
                    ov_category_topic = 4
                }

                interface IOvCategoryActionReport extends com.corvanta.lkbus.pb.OvCategoryActionReport.$Properties {
                }

                // All three enums of this message start with a real value. A report in which they
                // are unset would by default read as scene 0, action 0 and item type 0, that is
                // the exposure of a card in the category list. Set all three even where the value
                // is 0, so that the call shows what is meant.
                class OvCategoryActionReport {
                    constructor(properties?: com.corvanta.lkbus.pb.OvCategoryActionReport.$Properties);
                    $unknowns?: Uint8Array[];
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    scene: com.corvanta.lkbus.pb.OvCategoryScene;
                    /**
                     * A free text here, while `module` of `OvTopicActionReport` is an enum.
                     */
                    module: string;
                    action: com.corvanta.lkbus.pb.OvCategoryAction;
                    itemtype: com.corvanta.lkbus.pb.OvCategoryItemtype;
                    itemid: string;
                    indexOfPage: number;
                    static encode(message: com.corvanta.lkbus.pb.OvCategoryActionReport.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvCategoryActionReport {
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        scene?: (com.corvanta.lkbus.pb.OvCategoryScene|null);
                        module?: (string|null);
                        action?: (com.corvanta.lkbus.pb.OvCategoryAction|null);
                        itemtype?: (com.corvanta.lkbus.pb.OvCategoryItemtype|null);
                        itemid?: (string|null);
                        indexOfPage?: (number|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvCategoryActionReport.$Properties;
                }

                // Only this one of the four topic enums has a real value at 0. A topic report with
                // nothing set would by default read as an exposure with an invalid scene, module
                // and item type.
                enum OvTopicAction {
                    ov_topic_exposure = 0,
                    ov_topic_click = 1,
                    ov_topic_share = 2,
                    ov_topic_follow = 3,
                    ov_topic_cancel_follow = 4,
                    ov_topic_go_topic = 5,
                    ov_topic_answer = 6,
                    ov_topic_answer_cont = 7,
                    ov_topic_receive = 8,
                    ov_topic_to_app = 9
                }

                enum OvTopicItemtype {
                    ov_topic_itemtype_invalid = 0,
                    ov_topic_itemtype_album = 1,
                    ov_topic_itemtype_author = 2,
                    ov_topic_itemtype_button = 3,
                    ov_topic_itemtype_topic = 4
                }

                enum OvTopicScene {
                    ov_topic_scene_invalid = 0,
                    ov_topic_scene_topic_page = 1,
                    ov_topic_scene_author_page = 2,
                    ov_topic_scene_puzzle_result = 3
                }

                // Some words occur in two topic enums with different numbers: sharing is 4 as a
                // module but 2 as an action. The module tells which part of the page was used and
                // the action what was done there, so a report can need both.
                enum OvTopicModule {
                    ov_topic_module_invalid = 0,
                    ov_topic_module_topic_album = 1,
                    ov_topic_module_related_author = 2,
                    ov_topic_module_related_topic = 3,
                    ov_topic_module_share = 4,
                    ov_topic_module_author_info = 5,
                    ov_topic_module_author_recommend = 6,
                    ov_topic_module_puzzle = 7,
                    ov_topic_module_to_app = 8,
                    ov_topic_module_correct = 9,
                    ov_topic_module_error = 10,
                    ov_topic_module_error_return = 11,
                    ov_topic_module_error_again = 12
                }

                interface IOvTopicActionReport extends com.corvanta.lkbus.pb.OvTopicActionReport.$Properties {
                }

                // The names differ from those in the other reports: the session is the text
                // `sessionId` and not the number `sid`, and the position is `pageOfIndex` and not
                // `indexOfPage`. Properties prepared for another report therefore cannot simply be
                // spread into this one.
                class OvTopicActionReport {
                    constructor(properties?: com.corvanta.lkbus.pb.OvTopicActionReport.$Properties);
                    $unknowns?: Uint8Array[];
                    baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                    sessionId: string;
                    scene: com.corvanta.lkbus.pb.OvTopicScene;
                    module: com.corvanta.lkbus.pb.OvTopicModule;
                    action: com.corvanta.lkbus.pb.OvTopicAction;
                    itemid: string;
                    itemtype: com.corvanta.lkbus.pb.OvTopicItemtype;
                    pageOfIndex: number;
                    /**
                     * Separate from `itemid`, so a report can name both the topic and an item that
                     * belongs to it, such as an album with item type 1.
                     */
                    topicid: string;
                    hints: string;
                    static encode(message: com.corvanta.lkbus.pb.OvTopicActionReport.$Properties, writer?: $protobuf.Writer): $protobuf.Writer;
                }

                namespace OvTopicActionReport {
                    interface $Properties {
                        baseLog?: (com.corvanta.lkbus.pb.BaseMsg.$Properties|null);
                        sessionId?: (string|null);
                        scene?: (com.corvanta.lkbus.pb.OvTopicScene|null);
                        module?: (com.corvanta.lkbus.pb.OvTopicModule|null);
                        action?: (com.corvanta.lkbus.pb.OvTopicAction|null);
                        itemid?: (string|null);
                        itemtype?: (com.corvanta.lkbus.pb.OvTopicItemtype|null);
                        pageOfIndex?: (number|null);
                        topicid?: (string|null);
                        hints?: (string|null);
                        $unknowns?: Uint8Array[];
                    }
                    type $Shape = com.corvanta.lkbus.pb.OvTopicActionReport.$Properties;
                }
            }
        }
    }
}
