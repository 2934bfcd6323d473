/*eslint-disable block-scoped-var, id-length, no-control-regex, no-magic-numbers, no-mixed-operators, no-prototype-builtins, no-redeclare, no-shadow, no-var, sort-vars, default-case, jsdoc/require-param*/
import $protobuf from "protobufjs/minimal.js";

/**
 * Only Writer and the helper object are taken from the runtime, since the message types below turn
 * objects into bytes and do not read them back. Both are looked up once, when the module loads, so
 * swapping $protobuf.Writer later has no effect on the encode methods.
 */
const $Writer = $protobuf.Writer, $util = $protobuf.util;
/**
 * The built-ins are bound once under $-prefixed names, which a schema type called Object or Error
 * could not shadow inside the nested functions.
 */
const $Object = $util.global.Object, $undefined = $util.global.undefined, $Error = $util.global.Error;

/**
 * protobufjs keeps named roots in one registry, so modules that ask for "default" share the object
 * made by whichever asked first. The || keeps an existing root and its namespaces instead of
 * replacing it with an empty one.
 */
const $root = $protobuf.roots["default"] || ($protobuf.roots["default"] = {});

/**
 * The arrow function builds the whole namespace during import, and $root.com is set only after it
 * returns. The encode methods reach BaseMsg through $root.com when they are called, not when they
 * are defined, so code inside this function must not encode a report that has a baseLog. The
 * exported const and $root.com are the same object.
 */
export const com = $root.com = (() => {

    const com = {};

    // Each namespace level is a local object filled by its own function and then hung on its
    // parent. The resulting path, com.corvanta.lkbus.pb, is spelled out in each encode that writes
    // a baseLog, so renaming a level here means changing those calls as well.
    com.corvanta = (function() {

        const corvanta = {};

        corvanta.lkbus = (function() {

            const lkbus = {};

            lkbus.pb = (function() {

                // Types can be added to pb in any order, because none of them uses another while
                // pb is being built. The one link between messages, from baseLog to BaseMsg, is
                // resolved at call time.
                const pb = {};

                // Two-way lookup between names and numbers: App.html gives 2 and App[2] gives
                // "html". A name or number that is not listed gives undefined, which a message
                // treats as a field that was not set.
                pb.App = (function() {
                    // values inherits from valuesById, so numbers resolve through the prototype
                    // while Object.keys(values) lists names alone. valuesById has no prototype,
                    // which keeps inherited Object members out of the lookup: App["toString"] is
                    // undefined and not a function. The other enums use the same two-object
                    // layout.
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    // The inner assignment yields the name, which then serves as the key of the
                    // outer one. Here valuesById[0] becomes "app_invalid" and
                    // values["app_invalid"] becomes 0, so both directions come from one statement
                    // and cannot drift apart.
                    values[valuesById[0] = "app_invalid"] = 0;
                    values[valuesById[1] = "native_app"] = 1;
                    values[valuesById[2] = "html"] = 2;
                    values[valuesById[3] = "rn"] = 3;
                    values[valuesById[4] = "miniprogram"] = 4;
                    values[valuesById[5] = "backend"] = 5;
                    return values;
                })();

                // Common header that the reports carry as baseLog in field 1. It holds no nested
                // message itself, so encoding a report from depth 0 goes no deeper than 1.
                // Defaults sit on the prototype and set values on the instance, and encode relies
                // on that split to tell an unset field from one set to its default.
                pb.BaseMsg = (function() {

                    // Copies the own enumerable properties that are neither null nor undefined, so
                    // new BaseMsg({id: "a", appversion: null}) owns id alone and still reads the
                    // prototype default for appversion. The "__proto__" key is skipped because
                    // assigning it would swap the instance's prototype and with it the defaults.
                    // Keys that are not fields are copied too, but encode ignores them, apart from
                    // $unknowns.
                    const BaseMsg = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    BaseMsg.prototype.id = "";
                    // 64-bit defaults are Long objects when protobufjs has found a Long
                    // implementation and plain 0 otherwise, so code that reads an unset field must
                    // cope with both. The false argument makes the Long signed, in line with int64
                    // in encode. A plain number is exact only up to 2^53 - 1; larger values need a
                    // Long.
                    BaseMsg.prototype.clienttime = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    BaseMsg.prototype.appversion = "";
                    // Unsigned, unlike the other 64-bit fields in these messages: fromBits gets
                    // true and encode calls uint64.
                    BaseMsg.prototype.vid = $util.Long ? $util.Long.fromBits(0,0,true) : 0;
                    // Held as a number. encode hands it to int32 without looking up names, so a
                    // caller that has a name must convert it first, for instance with
                    // pb.App["html"], which is 2.
                    BaseMsg.prototype.app = 0;

                    // Appends the set fields to writer in ascending field order and returns that
                    // writer, not bytes; the caller gets the bytes with finish(). message may be a
                    // BaseMsg or a plain object with the same keys, as just its own properties are
                    // read. A null message throws at the first field test. Values are not checked
                    // against the field types.
                    BaseMsg.encode = function (message, writer, _depth) {
                        // A report passes in its own, already forked, writer so that the header
                        // lands inside the report's bytes; a top-level call can leave the argument
                        // out.
                        if (!writer)
                            writer = $Writer.create();
                        // Top-level callers omit _depth and start at 0; nested calls pass their
                        // own depth plus one.
                        if (_depth === $undefined)
                            _depth = 0;
                        // A depth equal to the limit is still allowed, as the test uses >. The
                        // throw comes before this message writes a field, but in a nested call the
                        // outer tag is already in the writer and its fork is still open, so a
                        // writer that saw this error should be dropped.
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        // The number given to uint32 is the tag: field number times 8 plus the
                        // wire type. 10 is 1 * 8 + 2, field 1 with a length-delimited value, so id
                        // "a" gives the bytes 0A 01 61. The null test drops fields set to null,
                        // and the own-property test drops prototype defaults. An empty string set
                        // by the caller passes both and is written as 0A 00.
                        if (message.id != null && $Object.hasOwnProperty.call(message, "id"))
                            writer.uint32(10).string(message.id);
                        // Tag 16 is 2 * 8 + 0: field 2, varint. A negative value takes ten bytes,
                        // because the full 64-bit two's complement pattern is written seven bits
                        // at a time.
                        if (message.clienttime != null && $Object.hasOwnProperty.call(message, "clienttime"))
                            writer.uint32(16).int64(message.clienttime);
                        if (message.appversion != null && $Object.hasOwnProperty.call(message, "appversion"))
                            writer.uint32(26).string(message.appversion);
                        // uint64 and int64 put the same bit pattern on the wire, so the sign
                        // matters where the value is interpreted and not for the bytes written
                        // here.
                        if (message.vid != null && $Object.hasOwnProperty.call(message, "vid"))
                            writer.uint32(32).uint64(message.vid);
                        // An app of 2 becomes 28 02. A 0 set by the caller is written too, as 28
                        // 00, since the test asks whether the field was set and not whether it
                        // differs from the default.
                        if (message.app != null && $Object.hasOwnProperty.call(message, "app"))
                            writer.uint32(40).int32(message.app);
                        // The chunks in $unknowns must already contain their own tags, because
                        // they are appended as they are, in array order, after the known fields.
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        // The nested call in each report chains .ldelim() onto this return value,
                        // so it has to stay the writer that came in.
                        return writer;
                    };

                    return BaseMsg;
                })();

                // The numbers do not line up with those of the other action enums. A click is 1
                // here and in OvTopicAction but 0 in OvExploreAction, and an exposure is 3 here, 1
                // in OvExploreAction and 0 in OvTopicAction, so a number must not be carried from
                // one enum to another.
                pb.CommAction = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "comm_action_invalid"] = 0;
                    values[valuesById[1] = "comm_action_click"] = 1;
                    values[valuesById[2] = "comm_action_enter"] = 2;
                    values[valuesById[3] = "comm_action_exposure"] = 3;
                    values[valuesById[4] = "comm_action_rowclick"] = 4;
                    values[valuesById[5] = "comm_action_rowexposure"] = 5;
                    values[valuesById[6] = "comm_action_send"] = 6;
                    values[valuesById[7] = "comm_action_free_click"] = 7;
                    values[valuesById[8] = "comm_action_subscribe_click"] = 8;
                    values[valuesById[9] = "comm_action_share_click"] = 9;
                    values[valuesById[10] = "comm_action_play_click"] = 10;
                    values[valuesById[11] = "comm_action_pause_click"] = 11;
                    values[valuesById[12] = "comm_action_delete"] = 12;
                    return values;
                })();

                // Entries 15 and 16 carry an ov_item_type_ prefix that 1 to 14 and 17 lack, so
                // names must be looked up exactly as listed: ItemType.tag is 11, while
                // ItemType.tab is undefined and the key for 16 is ov_item_type_tab.
                pb.ItemType = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "item_type_invalid"] = 0;
                    values[valuesById[1] = "mp"] = 1;
                    values[valuesById[2] = "book"] = 2;
                    values[valuesById[3] = "audio"] = 3;
                    values[valuesById[4] = "video"] = 4;
                    values[valuesById[5] = "album"] = 5;
                    values[valuesById[6] = "navigate"] = 6;
                    values[valuesById[7] = "track"] = 7;
                    values[valuesById[8] = "category"] = 8;
                    values[valuesById[9] = "user"] = 9;
                    values[valuesById[10] = "live"] = 10;
                    values[valuesById[11] = "tag"] = 11;
                    values[valuesById[12] = "room"] = 12;
                    values[valuesById[13] = "member"] = 13;
                    values[valuesById[14] = "tracklist"] = 14;
                    values[valuesById[15] = "ov_item_type_module"] = 15;
                    values[valuesById[16] = "ov_item_type_tab"] = 16;
                    values[valuesById[17] = "topic"] = 17;
                    return values;
                })();

                // Several names are close to each other, such as recom_sceneplayer (4) and
                // recom_sceneplayerintro (8), or recom_scenesearch (1) and
                // recom_search_listenlist_page (19). An integer field carries the number and not
                // the name, so an entry in use must keep its number; the next free one after this
                // list is 20.
                pb.OvRecomScene = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_recom_scene_invalid"] = 0;
                    values[valuesById[1] = "recom_scenesearch"] = 1;
                    values[valuesById[2] = "recom_sceneexplore"] = 2;
                    values[valuesById[3] = "recom_scenewelfare"] = 3;
                    values[valuesById[4] = "recom_sceneplayer"] = 4;
                    values[valuesById[5] = "recom_sceneauthor"] = 5;
                    values[valuesById[6] = "recom_scenecategory"] = 6;
                    values[valuesById[7] = "recom_sceneinvitation"] = 7;
                    values[valuesById[8] = "recom_sceneplayerintro"] = 8;
                    values[valuesById[9] = "recording_invitation"] = 9;
                    values[valuesById[10] = "recom_scenesubscription"] = 10;
                    values[valuesById[11] = "recom_sceneprofilefriendlist"] = 11;
                    values[valuesById[12] = "recom_welcome"] = 12;
                    values[valuesById[13] = "recom_fm"] = 13;
                    values[valuesById[14] = "recom_freemember"] = 14;
                    values[valuesById[15] = "recom_weekselection"] = 15;
                    values[valuesById[16] = "recom_novellist"] = 16;
                    values[valuesById[17] = "recom_listen"] = 17;
                    values[valuesById[18] = "recom_player_recommend"] = 18;
                    values[valuesById[19] = "recom_search_listenlist_page"] = 19;
                    return values;
                })();

                // Has the header in field 1 and thirteen more fields behind it. Numbers and types
                // match OvExploreRecommend in fields 1 to 5 and part at field 6, which is the
                // integer scene here and the string hints there, so the bytes of one must not be
                // read as the other.
                pb.OvCommonRecommend = (function() {

                    // baseLog is stored by reference: changing the header object after
                    // construction changes what a later encode writes, and several reports can
                    // share one header.
                    const OvCommonRecommend = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvCommonRecommend.prototype.baseLog = null;
                    // Instances share this one Long through the prototype. Long operations return
                    // new objects, so arithmetic on a value read from here leaves the default as
                    // it was.
                    OvCommonRecommend.prototype.sid = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    // An integer here, whereas OvCommonReport keeps action and scene as strings;
                    // copying these fields between the two types needs a conversion.
                    OvCommonRecommend.prototype.action = 0;
                    OvCommonRecommend.prototype.page = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvCommonRecommend.prototype.indexOfPage = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvCommonRecommend.prototype.scene = 0;
                    OvCommonRecommend.prototype.context = "";
                    OvCommonRecommend.prototype.row = "";
                    OvCommonRecommend.prototype.rowid = "";
                    OvCommonRecommend.prototype.hints = "";
                    OvCommonRecommend.prototype.itemid = "";
                    OvCommonRecommend.prototype.itemtype = 0;
                    OvCommonRecommend.prototype.utm = "";
                    // A double in this message but a string in OvCommonReport, so a fraction such
                    // as 0.5 can be set here directly.
                    OvCommonRecommend.prototype.value = 0;

                    // Goes through the same steps as BaseMsg.encode, but delegates the header to
                    // it and wraps the result with its length. Fields are written by ascending
                    // number, so the output does not depend on the order in which the caller set
                    // them.
                    OvCommonRecommend.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        // The writer argument is evaluated first: it writes tag 10 and forks, so
                        // the header's fields collect in a separate run. ldelim() then closes the
                        // fork and puts its byte count in front. With baseLog {id: "a"} the inner
                        // bytes are 0A 01 61 and the outer ones 0A 03 0A 01 61. Without ldelim() a
                        // reader could not find the end of the header.
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        if (message.sid != null && $Object.hasOwnProperty.call(message, "sid"))
                            writer.uint32(16).int64(message.sid);
                        if (message.action != null && $Object.hasOwnProperty.call(message, "action"))
                            writer.uint32(24).int32(message.action);
                        if (message.page != null && $Object.hasOwnProperty.call(message, "page"))
                            writer.uint32(32).int64(message.page);
                        if (message.indexOfPage != null && $Object.hasOwnProperty.call(message, "indexOfPage"))
                            writer.uint32(40).int64(message.indexOfPage);
                        if (message.scene != null && $Object.hasOwnProperty.call(message, "scene"))
                            writer.uint32(48).int32(message.scene);
                        // Tag 58 is 7 * 8 + 2. The length that follows counts UTF-8 bytes and not
                        // characters, so three letters of two bytes each give a length of 6.
                        if (message.context != null && $Object.hasOwnProperty.call(message, "context"))
                            writer.uint32(58).string(message.context);
                        if (message.row != null && $Object.hasOwnProperty.call(message, "row"))
                            writer.uint32(66).string(message.row);
                        if (message.rowid != null && $Object.hasOwnProperty.call(message, "rowid"))
                            writer.uint32(74).string(message.rowid);
                        if (message.hints != null && $Object.hasOwnProperty.call(message, "hints"))
                            writer.uint32(82).string(message.hints);
                        if (message.itemid != null && $Object.hasOwnProperty.call(message, "itemid"))
                            writer.uint32(90).string(message.itemid);
                        if (message.itemtype != null && $Object.hasOwnProperty.call(message, "itemtype"))
                            writer.uint32(96).int32(message.itemtype);
                        if (message.utm != null && $Object.hasOwnProperty.call(message, "utm"))
                            writer.uint32(106).string(message.utm);
                        // Tag 113 is 14 * 8 + 1, where wire type 1 means a fixed eight bytes. The
                        // tag fits in one byte, so a set value costs nine bytes whatever its size,
                        // including a 0 set by the caller.
                        if (message.value != null && $Object.hasOwnProperty.call(message, "value"))
                            writer.uint32(113).double(message.value);
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvCommonRecommend;
                })();

                // Field 3 is moduleContext here, while in OvGotoReport field 3 is sourceScheme and
                // moduleContext is field 4. The bytes carry field numbers and no type name, so a
                // receiver has to learn by other means which report it is reading.
                pb.OvEnterReport = (function() {

                    const OvEnterReport = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvEnterReport.prototype.baseLog = null;
                    OvEnterReport.prototype.scheme = "";
                    OvEnterReport.prototype.moduleContext = "";

                    // A message with nothing set is accepted and encodes to zero bytes, so
                    // required content has to be checked by the caller.
                    OvEnterReport.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        // The depth is passed on explicitly because BaseMsg.encode would otherwise
                        // start again at 0, and the recursion limit would not cover nested
                        // messages.
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        // Tag 18 is 2 * 8 + 2. A scheme the caller set to an empty string is sent
                        // as 12 00, while one left unset adds nothing.
                        if (message.scheme != null && $Object.hasOwnProperty.call(message, "scheme"))
                            writer.uint32(18).string(message.scheme);
                        if (message.moduleContext != null && $Object.hasOwnProperty.call(message, "moduleContext"))
                            writer.uint32(26).string(message.moduleContext);
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvEnterReport;
                })();

                // Carries sourceScheme and actionContext on top of the fields of OvEnterReport,
                // and the insertion of sourceScheme at field 3 shifts moduleContext by one.
                pb.OvGotoReport = (function() {

                    // Keys are copied as given, so a misspelled one such as sourcescheme ends up
                    // on the instance without an error and is then missing from the bytes, because
                    // encode reads the exact names.
                    const OvGotoReport = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvGotoReport.prototype.baseLog = null;
                    OvGotoReport.prototype.scheme = "";
                    OvGotoReport.prototype.sourceScheme = "";
                    OvGotoReport.prototype.moduleContext = "";
                    OvGotoReport.prototype.actionContext = "";

                    // The caller can pass a writer that already holds data, and the fields are
                    // appended to it. No length is put in front of the report itself, so two
                    // reports written to one writer cannot be told apart unless the caller frames
                    // them.
                    OvGotoReport.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        // A baseLog that is present but has nothing set still produces a header,
                        // of length zero: 0A 00.
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        if (message.scheme != null && $Object.hasOwnProperty.call(message, "scheme"))
                            writer.uint32(18).string(message.scheme);
                        // Tags 18, 26, 34 and 42 are fields 2 to 5, each a string. As they share a
                        // wire type, swapping two tags would still decode, only with the values
                        // exchanged, so tag and property name must be kept together when editing.
                        if (message.sourceScheme != null && $Object.hasOwnProperty.call(message, "sourceScheme"))
                            writer.uint32(26).string(message.sourceScheme);
                        if (message.moduleContext != null && $Object.hasOwnProperty.call(message, "moduleContext"))
                            writer.uint32(34).string(message.moduleContext);
                        if (message.actionContext != null && $Object.hasOwnProperty.call(message, "actionContext"))
                            writer.uint32(42).string(message.actionContext);
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvGotoReport;
                })();

                // action, scene and value are strings here and numbers in OvCommonRecommend, and
                // itemid is field 3 instead of 11. The two types are therefore not interchangeable
                // on the wire even where property names agree.
                pb.OvCommonReport = (function() {

                    // Values are stored as passed, with no conversion or type check; a wrong type
                    // shows up, if at all, when encode hands it to the writer.
                    const OvCommonReport = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvCommonReport.prototype.baseLog = null;
                    OvCommonReport.prototype.sid = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvCommonReport.prototype.itemid = "";
                    OvCommonReport.prototype.type = "";
                    OvCommonReport.prototype.action = "";
                    OvCommonReport.prototype.index = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvCommonReport.prototype.scene = "";
                    OvCommonReport.prototype.hints = "";
                    OvCommonReport.prototype.utm = "";
                    OvCommonReport.prototype.value = "";
                    OvCommonReport.prototype.commFieldOne = "";
                    // The key is commFieldTow in this message and commFieldTwo in
                    // OvExploreRecommend. Each must be used as it stands: the constructor accepts
                    // the other spelling, but encode does not look for it.
                    OvCommonReport.prototype.commFieldTow = "";
                    OvCommonReport.prototype.commFieldThree = "";

                    // Apart from baseLog, sid and index the thirteen fields are strings. The
                    // highest tag is 13 * 8 + 2 = 106, so each tag fits in one byte.
                    OvCommonReport.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        if (message.sid != null && $Object.hasOwnProperty.call(message, "sid"))
                            writer.uint32(16).int64(message.sid);
                        if (message.itemid != null && $Object.hasOwnProperty.call(message, "itemid"))
                            writer.uint32(26).string(message.itemid);
                        if (message.type != null && $Object.hasOwnProperty.call(message, "type"))
                            writer.uint32(34).string(message.type);
                        // Field 5 is text, so a number taken from an enum has to be turned into
                        // its name or a numeric string first.
                        if (message.action != null && $Object.hasOwnProperty.call(message, "action"))
                            writer.uint32(42).string(message.action);
                        // Tag 48 is 6 * 8 + 0, a varint between string fields. An index of 0 set
                        // by the caller is written as 30 00, which keeps position zero distinct
                        // from no index.
                        if (message.index != null && $Object.hasOwnProperty.call(message, "index"))
                            writer.uint32(48).int64(message.index);
                        if (message.scene != null && $Object.hasOwnProperty.call(message, "scene"))
                            writer.uint32(58).string(message.scene);
                        if (message.hints != null && $Object.hasOwnProperty.call(message, "hints"))
                            writer.uint32(66).string(message.hints);
                        if (message.utm != null && $Object.hasOwnProperty.call(message, "utm"))
                            writer.uint32(74).string(message.utm);
                        if (message.value != null && $Object.hasOwnProperty.call(message, "value"))
                            writer.uint32(82).string(message.value);
                        if (message.commFieldOne != null && $Object.hasOwnProperty.call(message, "commFieldOne"))
                            writer.uint32(90).string(message.commFieldOne);
                        if (message.commFieldTow != null && $Object.hasOwnProperty.call(message, "commFieldTow"))
                            writer.uint32(98).string(message.commFieldTow);
                        if (message.commFieldThree != null && $Object.hasOwnProperty.call(message, "commFieldThree"))
                            writer.uint32(106).string(message.commFieldThree);
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvCommonReport;
                })();

                // Runs from 0 to 67 without gaps. Values up to 127 fit in one varint byte, so an
                // action costs one byte after its tag. Entries 1 to 17 as well as lock_speed (36)
                // and unlock_speed (37) have short names, such as play and pause, while the others
                // carry a prefix that is part of the key.
                pb.OvPlayerAction = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_player_action_invalid"] = 0;
                    values[valuesById[1] = "play"] = 1;
                    values[valuesById[2] = "play_pre"] = 2;
                    values[valuesById[3] = "play_next"] = 3;
                    values[valuesById[4] = "add_shelf"] = 4;
                    values[valuesById[5] = "open_menu"] = 5;
                    values[valuesById[6] = "share_click"] = 6;
                    values[valuesById[7] = "pause"] = 7;
                    values[valuesById[8] = "rm_shelf"] = 8;
                    values[valuesById[9] = "play_fast_forward"] = 9;
                    values[valuesById[10] = "play_rewind"] = 10;
                    values[valuesById[11] = "play_stop"] = 11;
                    values[valuesById[12] = "go_reader"] = 12;
                    values[valuesById[13] = "choose_voice"] = 13;
                    values[valuesById[14] = "choose_speed"] = 14;
                    values[valuesById[15] = "vote"] = 15;
                    values[valuesById[16] = "timeoff"] = 16;
                    values[valuesById[17] = "stop_timeoff"] = 17;
                    values[valuesById[18] = "player_action_subscribe"] = 18;
                    values[valuesById[19] = "player_action_cancel_subscribe"] = 19;
                    values[valuesById[20] = "player_action_go_playerlist"] = 20;
                    values[valuesById[21] = "player_action_use_progress_bar"] = 21;
                    values[valuesById[22] = "player_action_setting"] = 22;
                    values[valuesById[23] = "player_action_go_lyrics"] = 23;
                    values[valuesById[24] = "player_action_click_comment_box"] = 24;
                    values[valuesById[25] = "player_action_click_comment_button"] = 25;
                    values[valuesById[26] = "player_action_like"] = 26;
                    values[valuesById[27] = "player_action_exposure_comment"] = 27;
                    values[valuesById[28] = "player_action_download"] = 28;
                    values[valuesById[29] = "player_action_go_trackplayer"] = 29;
                    values[valuesById[30] = "player_action_choose_rank"] = 30;
                    values[valuesById[31] = "player_action_go_to_bottom"] = 31;
                    values[valuesById[32] = "player_action_copy"] = 32;
                    values[valuesById[33] = "player_action_fix"] = 33;
                    values[valuesById[34] = "player_action_cancel_like"] = 34;
                    values[valuesById[35] = "player_action_card_share"] = 35;
                    values[valuesById[36] = "lock_speed"] = 36;
                    values[valuesById[37] = "unlock_speed"] = 37;
                    values[valuesById[38] = "player_action_click_album_tag"] = 38;
                    values[valuesById[39] = "player_action_go_score"] = 39;
                    values[valuesById[40] = "player_action_exposure_review"] = 40;
                    values[valuesById[41] = "player_action_click_review"] = 41;
                    values[valuesById[42] = "player_action_like_review"] = 42;
                    values[valuesById[43] = "player_action_exposure_review_block"] = 43;
                    // The key begins with player_aciton_, so code that looks up 44 by name must
                    // use this spelling; the same name with player_action_ gives undefined.
                    values[valuesById[44] = "player_aciton_open_background_sound"] = 44;
                    values[valuesById[45] = "player_action_mute_background_sound"] = 45;
                    values[valuesById[46] = "player_action_exposure_comment_block"] = 46;
                    values[valuesById[47] = "player_action_exposure_bookauthor"] = 47;
                    values[valuesById[48] = "player_action_click_bookauthor"] = 48;
                    values[valuesById[49] = "player_action_exposure_author"] = 49;
                    values[valuesById[50] = "player_action_click_author"] = 50;
                    values[valuesById[51] = "player_action_exposure_tab"] = 51;
                    values[valuesById[52] = "player_action_click_tab"] = 52;
                    values[valuesById[53] = "player_action_exposure_topic_block"] = 53;
                    values[valuesById[54] = "player_action_click_topic_block"] = 54;
                    values[valuesById[55] = "player_action_exposure_topic_album"] = 55;
                    values[valuesById[56] = "player_action_click_topic_album"] = 56;
                    values[valuesById[57] = "player_action_exposure_related_album_block"] = 57;
                    values[valuesById[58] = "player_action_click_related_album_block"] = 58;
                    values[valuesById[59] = "player_action_exposure_related_album_album"] = 59;
                    values[valuesById[60] = "player_action_click_related_album_album"] = 60;
                    values[valuesById[61] = "player_action_click_recommend_button"] = 61;
                    values[valuesById[62] = "player_action_click_score_button"] = 62;
                    values[valuesById[63] = "player_action_unlock_share"] = 63;
                    values[valuesById[64] = "player_action_exposure_milestone"] = 64;
                    values[valuesById[65] = "player_action_milestone_share_click"] = 65;
                    values[valuesById[66] = "player_action_exposure_welfare"] = 66;
                    values[valuesById[67] = "player_action_welfare_share_click"] = 67;
                    return values;
                })();

                // Zero is a real scene here, player_page, and not an invalid marker as in
                // OvPlayerAction. A truthiness test on a scene would therefore treat the player
                // page as missing; compare with null or undefined instead.
                pb.OvPlayScene = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "player_page"] = 0;
                    values[valuesById[1] = "widget"] = 1;
                    values[valuesById[2] = "global"] = 2;
                    values[valuesById[3] = "audio_profile_list"] = 3;
                    values[valuesById[4] = "track_player"] = 4;
                    values[valuesById[5] = "player_list"] = 5;
                    values[valuesById[6] = "catalog"] = 6;
                    values[valuesById[7] = "lyrics"] = 7;
                    return values;
                })();

                // Fields 1 to 4 have the same numbers and types as in OvChargeActionReport, and
                // scene in field 5 is the one addition. Without a scene the bytes of both types
                // look alike, although 1 is play in OvPlayerAction and pay_click in
                // OvChargeAction.
                pb.OvPlayerActionReport = (function() {

                    const OvPlayerActionReport = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvPlayerActionReport.prototype.baseLog = null;
                    // Not checked against OvPlayerAction: 68, which that enum does not list, would
                    // be stored and written like the others.
                    OvPlayerActionReport.prototype.action = 0;
                    OvPlayerActionReport.prototype.moduleContext = "";
                    OvPlayerActionReport.prototype.actionContext = "";
                    // An unset scene reads as 0, the number OvPlayScene gives to player_page, so
                    // an own-property test is needed to tell whether a scene was given.
                    OvPlayerActionReport.prototype.scene = 0;

                    // For {action: 7, scene: 0} the output is 10 07 28 00: tag 16 with 7, then tag
                    // 40 with an explicit 0. Leaving scene out shortens it to 10 07.
                    OvPlayerActionReport.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        if (message.action != null && $Object.hasOwnProperty.call(message, "action"))
                            writer.uint32(16).int32(message.action);
                        if (message.moduleContext != null && $Object.hasOwnProperty.call(message, "moduleContext"))
                            writer.uint32(26).string(message.moduleContext);
                        if (message.actionContext != null && $Object.hasOwnProperty.call(message, "actionContext"))
                            writer.uint32(34).string(message.actionContext);
                        if (message.scene != null && $Object.hasOwnProperty.call(message, "scene"))
                            writer.uint32(40).int32(message.scene);
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvPlayerActionReport;
                })();

                // Works for logs in the direction from number to name: OvChargeAction[6] gives
                // "time_wallet_share". The string "6" works as well, because property keys are
                // strings.
                pb.OvChargeAction = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_charge_action_invalid"] = 0;
                    values[valuesById[1] = "pay_click"] = 1;
                    values[valuesById[2] = "history_click"] = 2;
                    values[valuesById[3] = "close_auto_series"] = 3;
                    values[valuesById[4] = "member_right_exp"] = 4;
                    values[valuesById[5] = "recover_charge"] = 5;
                    values[valuesById[6] = "time_wallet_share"] = 6;
                    return values;
                })();

                // Shares no code with OvPlayerActionReport despite the equal first four fields. A
                // new field needs two additions, a default on the prototype and a write in encode:
                // without the default an unset field reads as undefined, and without the write its
                // value is dropped silently.
                pb.OvChargeActionReport = (function() {

                    const OvChargeActionReport = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvChargeActionReport.prototype.baseLog = null;
                    OvChargeActionReport.prototype.action = 0;
                    OvChargeActionReport.prototype.moduleContext = "";
                    OvChargeActionReport.prototype.actionContext = "";

                    // Does not use this, so it can be passed around as a plain function. The
                    // parameter positions matter then: Array.map would hand over its index as the
                    // writer, so wrap the call in a function that passes the message alone.
                    OvChargeActionReport.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        if (message.action != null && $Object.hasOwnProperty.call(message, "action"))
                            writer.uint32(16).int32(message.action);
                        if (message.moduleContext != null && $Object.hasOwnProperty.call(message, "moduleContext"))
                            writer.uint32(26).string(message.moduleContext);
                        if (message.actionContext != null && $Object.hasOwnProperty.call(message, "actionContext"))
                            writer.uint32(34).string(message.actionContext);
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvChargeActionReport;
                })();

                // There is no invalid entry: 0 is click. A report whose action is unset also reads
                // 0, and the own-property test in encode keeps the two apart, omitting the unset
                // one and writing 18 00 for an explicit click.
                pb.OvExploreAction = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "click"] = 0;
                    values[valuesById[1] = "exposure"] = 1;
                    values[valuesById[2] = "click_user"] = 2;
                    values[valuesById[3] = "exposure_user"] = 3;
                    values[valuesById[4] = "click_tag"] = 4;
                    values[valuesById[5] = "exposure_tag"] = 5;
                    values[valuesById[6] = "send"] = 6;
                    values[valuesById[7] = "click_play"] = 7;
                    values[valuesById[8] = "click_pause"] = 8;
                    return values;
                })();

                // normal is 0, so on an instance an unset card type and one set to normal read the
                // same.
                pb.OvExploreCardType = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "normal"] = 0;
                    values[valuesById[1] = "rt_click"] = 1;
                    return values;
                })();

                // The widest message here, with 18 fields, and the only one whose tags outgrow a
                // single byte, from field 16 on. The reason fields are independent of one another:
                // nothing here requires one or forbids several.
                pb.OvExploreRecommend = (function() {

                    const OvExploreRecommend = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvExploreRecommend.prototype.baseLog = null;
                    OvExploreRecommend.prototype.sid = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvExploreRecommend.prototype.action = 0;
                    OvExploreRecommend.prototype.page = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvExploreRecommend.prototype.indexOfPage = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvExploreRecommend.prototype.hints = "";
                    OvExploreRecommend.prototype.utm = "";
                    OvExploreRecommend.prototype.itemid = "";
                    // Signed, whereas BaseMsg.vid is unsigned. The bits on the wire are the same,
                    // but as a signed Long a value of 2^63 or more reads as negative.
                    OvExploreRecommend.prototype.reasonFriendVid = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvExploreRecommend.prototype.reasonTags = "";
                    OvExploreRecommend.prototype.reasonAlbumId = "";
                    OvExploreRecommend.prototype.reasonTrackId = "";
                    OvExploreRecommend.prototype.cardType = 0;
                    // One string and not an array, despite the plural. A caller with several ids
                    // has to join them, and the separator is not fixed here.
                    OvExploreRecommend.prototype.albumIds = "";
                    OvExploreRecommend.prototype.patchVer = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvExploreRecommend.prototype.cardStyle = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvExploreRecommend.prototype.commFieldOne = "";
                    OvExploreRecommend.prototype.commFieldTwo = "";

                    // Field numbers follow the order of the writes, 1 to 18, and must stay unique:
                    // if two scalar fields had the same tag, a decoder would keep just the later
                    // value.
                    OvExploreRecommend.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        if (message.sid != null && $Object.hasOwnProperty.call(message, "sid"))
                            writer.uint32(16).int64(message.sid);
                        if (message.action != null && $Object.hasOwnProperty.call(message, "action"))
                            writer.uint32(24).int32(message.action);
                        if (message.page != null && $Object.hasOwnProperty.call(message, "page"))
                            writer.uint32(32).int64(message.page);
                        if (message.indexOfPage != null && $Object.hasOwnProperty.call(message, "indexOfPage"))
                            writer.uint32(40).int64(message.indexOfPage);
                        if (message.hints != null && $Object.hasOwnProperty.call(message, "hints"))
                            writer.uint32(50).string(message.hints);
                        if (message.utm != null && $Object.hasOwnProperty.call(message, "utm"))
                            writer.uint32(58).string(message.utm);
                        if (message.itemid != null && $Object.hasOwnProperty.call(message, "itemid"))
                            writer.uint32(66).string(message.itemid);
                        if (message.reasonFriendVid != null && $Object.hasOwnProperty.call(message, "reasonFriendVid"))
                            writer.uint32(72).int64(message.reasonFriendVid);
                        if (message.reasonTags != null && $Object.hasOwnProperty.call(message, "reasonTags"))
                            writer.uint32(82).string(message.reasonTags);
                        if (message.reasonAlbumId != null && $Object.hasOwnProperty.call(message, "reasonAlbumId"))
                            writer.uint32(90).string(message.reasonAlbumId);
                        if (message.reasonTrackId != null && $Object.hasOwnProperty.call(message, "reasonTrackId"))
                            writer.uint32(98).string(message.reasonTrackId);
                        if (message.cardType != null && $Object.hasOwnProperty.call(message, "cardType"))
                            writer.uint32(104).int32(message.cardType);
                        if (message.albumIds != null && $Object.hasOwnProperty.call(message, "albumIds"))
                            writer.uint32(114).string(message.albumIds);
                        // Tag 120 is 15 * 8 + 0, the last field number whose tag fits in one byte.
                        if (message.patchVer != null && $Object.hasOwnProperty.call(message, "patchVer"))
                            writer.uint32(120).int64(message.patchVer);
                        // Tag 128 is 16 * 8 + 0 and needs two varint bytes, so a cardStyle of 1
                        // gives 80 01 01. This works because tags go through uint32 like any
                        // varint; writing them as single bytes would break from this field on.
                        if (message.cardStyle != null && $Object.hasOwnProperty.call(message, "cardStyle"))
                            writer.uint32(128).int64(message.cardStyle);
                        // 138 is 17 * 8 + 2 and goes out as 8A 01.
                        if (message.commFieldOne != null && $Object.hasOwnProperty.call(message, "commFieldOne"))
                            writer.uint32(138).string(message.commFieldOne);
                        if (message.commFieldTwo != null && $Object.hasOwnProperty.call(message, "commFieldTwo"))
                            writer.uint32(146).string(message.commFieldTwo);
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvExploreRecommend;
                })();

                // Exposure is 0 and click is 1, the reverse of OvExploreAction, where click is 0
                // and exposure is 1. A number taken from the wrong enum raises no error and
                // reports the opposite event.
                pb.OvCategoryAction = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_category_exposure_item"] = 0;
                    values[valuesById[1] = "ov_category_click_item"] = 1;
                    values[valuesById[2] = "ov_category_choose_finishedtype"] = 2;
                    values[valuesById[3] = "ov_category_choose_paytype"] = 3;
                    values[valuesById[4] = "ov_category_choose_rank"] = 4;
                    return values;
                })();

                // Both entries are real scenes, so 0 cannot serve as a marker for a missing one.
                pb.OvCategoryScene = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_category_list"] = 0;
                    values[valuesById[1] = "ov_subcategory_list"] = 1;
                    return values;
                })();

                // A number space separate from ItemType: book is 2 in both, but topic is 4 here
                // and 17 there.
                pb.OvCategoryItemtype = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_category_card"] = 0;
                    values[valuesById[1] = "ov_category_tab"] = 1;
                    values[valuesById[2] = "ov_category_book"] = 2;
                    values[valuesById[3] = "ov_category_filter_tab"] = 3;
                    values[valuesById[4] = "ov_category_topic"] = 4;
                    return values;
                })();

                // module is free text in this message and an integer in OvTopicActionReport. The
                // positions differ as well: scene is field 2 here and field 3 there.
                pb.OvCategoryActionReport = (function() {

                    const OvCategoryActionReport = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvCategoryActionReport.prototype.baseLog = null;
                    // Unset, scene, action and itemtype each read 0, which in the three category
                    // enums stands for ov_category_list, ov_category_exposure_item and
                    // ov_category_card. Set them explicitly even when 0 is meant, since unset
                    // fields are not written.
                    OvCategoryActionReport.prototype.scene = 0;
                    OvCategoryActionReport.prototype.module = "";
                    OvCategoryActionReport.prototype.action = 0;
                    OvCategoryActionReport.prototype.itemtype = 0;
                    OvCategoryActionReport.prototype.itemid = "";
                    OvCategoryActionReport.prototype.indexOfPage = $util.Long ? $util.Long.fromBits(0,0,false) : 0;

                    // For {scene: 1, module: "m", action: 1} the output is 10 01 1A 01 6D 20 01:
                    // two bytes for scene, three for module with its length, two for action.
                    OvCategoryActionReport.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        if (message.scene != null && $Object.hasOwnProperty.call(message, "scene"))
                            writer.uint32(16).int32(message.scene);
                        if (message.module != null && $Object.hasOwnProperty.call(message, "module"))
                            writer.uint32(26).string(message.module);
                        if (message.action != null && $Object.hasOwnProperty.call(message, "action"))
                            writer.uint32(32).int32(message.action);
                        if (message.itemtype != null && $Object.hasOwnProperty.call(message, "itemtype"))
                            writer.uint32(40).int32(message.itemtype);
                        if (message.itemid != null && $Object.hasOwnProperty.call(message, "itemid"))
                            writer.uint32(50).string(message.itemid);
                        // Tag 56 is field 7, while the same property is field 5 in
                        // OvCommonRecommend and OvExploreRecommend, so a tag cannot be copied
                        // between messages by property name.
                        if (message.indexOfPage != null && $Object.hasOwnProperty.call(message, "indexOfPage"))
                            writer.uint32(56).int64(message.indexOfPage);
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvCategoryActionReport;
                })();

                // Zero is an event here, ov_topic_exposure, whereas the other three topic enums
                // keep 0 for an invalid entry.
                pb.OvTopicAction = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_topic_exposure"] = 0;
                    values[valuesById[1] = "ov_topic_click"] = 1;
                    values[valuesById[2] = "ov_topic_share"] = 2;
                    values[valuesById[3] = "ov_topic_follow"] = 3;
                    values[valuesById[4] = "ov_topic_cancel_follow"] = 4;
                    values[valuesById[5] = "ov_topic_go_topic"] = 5;
                    values[valuesById[6] = "ov_topic_answer"] = 6;
                    values[valuesById[7] = "ov_topic_answer_cont"] = 7;
                    values[valuesById[8] = "ov_topic_receive"] = 8;
                    values[valuesById[9] = "ov_topic_to_app"] = 9;
                    return values;
                })();

                // album is 1 here and 5 in ItemType, and author has no entry there at all, so
                // convert between the two by an explicit mapping and not by number.
                pb.OvTopicItemtype = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_topic_itemtype_invalid"] = 0;
                    values[valuesById[1] = "ov_topic_itemtype_album"] = 1;
                    values[valuesById[2] = "ov_topic_itemtype_author"] = 2;
                    values[valuesById[3] = "ov_topic_itemtype_button"] = 3;
                    values[valuesById[4] = "ov_topic_itemtype_topic"] = 4;
                    return values;
                })();

                pb.OvTopicScene = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_topic_scene_invalid"] = 0;
                    values[valuesById[1] = "ov_topic_scene_topic_page"] = 1;
                    values[valuesById[2] = "ov_topic_scene_author_page"] = 2;
                    values[valuesById[3] = "ov_topic_scene_puzzle_result"] = 3;
                    return values;
                })();

                // Numbers 0 to 12 are taken without gaps, so a new module starts at 13. The error
                // entries 10, 11 and 12 are separate values, and code that tests for an error has
                // to compare with each.
                pb.OvTopicModule = (function() {
                    const valuesById = $Object.create(null), values = $Object.create(valuesById);
                    values[valuesById[0] = "ov_topic_module_invalid"] = 0;
                    values[valuesById[1] = "ov_topic_module_topic_album"] = 1;
                    values[valuesById[2] = "ov_topic_module_related_author"] = 2;
                    values[valuesById[3] = "ov_topic_module_related_topic"] = 3;
                    values[valuesById[4] = "ov_topic_module_share"] = 4;
                    values[valuesById[5] = "ov_topic_module_author_info"] = 5;
                    values[valuesById[6] = "ov_topic_module_author_recommend"] = 6;
                    values[valuesById[7] = "ov_topic_module_puzzle"] = 7;
                    values[valuesById[8] = "ov_topic_module_to_app"] = 8;
                    values[valuesById[9] = "ov_topic_module_correct"] = 9;
                    values[valuesById[10] = "ov_topic_module_error"] = 10;
                    values[valuesById[11] = "ov_topic_module_error_return"] = 11;
                    values[valuesById[12] = "ov_topic_module_error_again"] = 12;
                    return values;
                })();

                // Identifies the session by the string sessionId, where the recommend messages use
                // the 64-bit sid. scene, module, action and itemtype are integers that must be
                // taken from the topic enums before the report is filled.
                pb.OvTopicActionReport = (function() {

                    const OvTopicActionReport = function (properties) {
                        if (properties)
                            for (let keys = $Object.keys(properties), i = 0; i < keys.length; ++i)
                                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                                    this[keys[i]] = properties[keys[i]];
                    };

                    OvTopicActionReport.prototype.baseLog = null;
                    OvTopicActionReport.prototype.sessionId = "";
                    OvTopicActionReport.prototype.scene = 0;
                    OvTopicActionReport.prototype.module = 0;
                    OvTopicActionReport.prototype.action = 0;
                    OvTopicActionReport.prototype.itemid = "";
                    OvTopicActionReport.prototype.itemtype = 0;
                    // The key is pageOfIndex here, while the recommend and category messages use
                    // indexOfPage. A value given under the other name is copied by the constructor
                    // but not written.
                    OvTopicActionReport.prototype.pageOfIndex = $util.Long ? $util.Long.fromBits(0,0,false) : 0;
                    OvTopicActionReport.prototype.topicid = "";
                    OvTopicActionReport.prototype.hints = "";

                    // Reads the message without changing it, so one object can be encoded
                    // repeatedly and gives the same bytes each time on a fresh writer, as long as
                    // neither it nor its baseLog is altered in between.
                    OvTopicActionReport.encode = function (message, writer, _depth) {
                        if (!writer)
                            writer = $Writer.create();
                        if (_depth === $undefined)
                            _depth = 0;
                        if (_depth > $util.recursionLimit)
                            throw $Error("max depth exceeded");
                        if (message.baseLog != null && $Object.hasOwnProperty.call(message, "baseLog"))
                            $root.com.corvanta.lkbus.pb.BaseMsg.encode(message.baseLog, writer.uint32(10).fork(), _depth + 1).ldelim();
                        if (message.sessionId != null && $Object.hasOwnProperty.call(message, "sessionId"))
                            writer.uint32(18).string(message.sessionId);
                        if (message.scene != null && $Object.hasOwnProperty.call(message, "scene"))
                            writer.uint32(24).int32(message.scene);
                        if (message.module != null && $Object.hasOwnProperty.call(message, "module"))
                            writer.uint32(32).int32(message.module);
                        if (message.action != null && $Object.hasOwnProperty.call(message, "action"))
                            writer.uint32(40).int32(message.action);
                        if (message.itemid != null && $Object.hasOwnProperty.call(message, "itemid"))
                            writer.uint32(50).string(message.itemid);
                        if (message.itemtype != null && $Object.hasOwnProperty.call(message, "itemtype"))
                            writer.uint32(56).int32(message.itemtype);
                        if (message.pageOfIndex != null && $Object.hasOwnProperty.call(message, "pageOfIndex"))
                            writer.uint32(64).int64(message.pageOfIndex);
                        if (message.topicid != null && $Object.hasOwnProperty.call(message, "topicid"))
                            writer.uint32(74).string(message.topicid);
                        if (message.hints != null && $Object.hasOwnProperty.call(message, "hints"))
                            writer.uint32(82).string(message.hints);
                        // The chunks should not reuse a field number written above: for a scalar
                        // field a decoder keeps the last occurrence, and these come last.
                        if (message.$unknowns != null && $Object.hasOwnProperty.call(message, "$unknowns"))
                            for (let i = 0; i < message.$unknowns.length; ++i)
                                writer.raw(message.$unknowns[i]);
                        return writer;
                    };

                    return OvTopicActionReport;
                })();

                return pb;
            })();

            return lkbus;
        })();

        return corvanta;
    })();

    return com;
})();

/**
 * The default export is the shared root, so through it an importer also sees namespaces that other
 * modules have put there, whereas the named export com holds this namespace alone. Both lead to
 * the same types.
 */
export {
  $root as default
};
