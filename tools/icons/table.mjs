// The packaged pictures: one row per name, with the size in points at which the screens draw it.
//
// - `icon` is a name in @phosphor-icons/core. The `style` "fill" means on, liked or playing; "duotone" is for
//   icons in colour.
// - `drawing` is one of our own drawings, in `drawings.mjs`.
// - Without `color` a picture has the colour of titles, which is also right for pictures that the code tints.
//   `dark` is the name of its version for the dark theme, which has that theme's title colour or `darkColor`.
// - A coloured picture that the code does not tint must be visible on white and on black.

export const INK = 'rgb(46, 41, 37)';
/**
 * The fallback for a row that has `dark` but no `darkColor`. It is also the ordinary `color` of
 * `icon_timeline_play_black`, so a change here reaches that picture too.
 */
const DARK_INK = 'rgb(226, 221, 215)';
/**
 * Rows must ask for white explicitly, because a row without `color` gets `INK`, whatever its name
 * says: `icon_title_arrow_white` and `icon_timeline_play_white` are both made in `INK`.
 */
const WHITE = '#fff';

/**
 * These hues are shared across groups. Changing this one, for example, alters ratings in
 * `reviews`, a microphone in `people`, several rows of `inColour` and the header icon in
 * `creator`.
 */
const TERRACOTTA = '#C8563C';
const AMBER = '#B07C24';
const ROSE = '#B0587E';
const BLUE = '#5C83AE';
const PINE = '#4C8A70';
const PLUM = '#8A6BAE';
/**
 * Marks chosen, liked and failed states as well as recording, in many groups. Its rows have no
 * `dark`, so the same red has to work in both themes.
 */
const RED = '#DE3250';
/**
 * For secondary marks whose colour is fixed in the picture. Without it they would get `INK`, the
 * stronger colour of titles.
 */
const GREY = '#857D75';
const SEAL = '#C07A2B';

/**
 * Sizes are pairs with the width first: the narrow `caret-left` has [12, 20], the wide
 * `caret-down` [20, 12]. Each call returns a new array, so rows do not share one.
 */
const square = (side) => [side, side];

/**
 * A row with `dark` yields two pictures. `icon_nav_back` becomes `icon_nav_back` in `INK` and
 * `icon_nav_back_darkmode` in `DARK_INK`, while `icon_back` yields just one. The dark name is
 * written out in full because the endings differ: some are `_darkmode`, others `_dark`.
 * `icon_search_clear` and `icon_scroll_thumb` have their own colours, so they need `darkColor`
 * too; without it their dark versions would get the title colour.
 */
const bars = {
  icon_nav_back: { icon: 'caret-left', size: [12, 20], dark: 'icon_nav_back_darkmode' },
  icon_back: { icon: 'caret-left', size: [12, 24] },
  icon_nav_dismiss: { icon: 'caret-down', size: [20, 12], dark: 'icon_nav_dismiss_darkmode' },
  icon_back_present: { icon: 'caret-down', size: [20, 12] },
  icon_dismiss: { icon: 'caret-down', size: [20, 12] },
  icon_nav_share: { icon: 'share-fat', size: square(26) },
  icon_navigation_share: { icon: 'share-fat', size: square(24) },
  icon_listentab_share: { icon: 'share-fat', size: square(18) },
  icon_nav_more: { icon: 'dots-three', size: square(24) },
  icon_navigation_book: { icon: 'book-open', size: square(24) },
  icon_scroll_top: { icon: 'arrow-line-up', size: square(24) },
  icon_scroll_bottom: { icon: 'arrow-line-down', size: square(24) },
  icon_search_back: { icon: 'caret-left', size: [12, 24], dark: 'icon_search_back_dark' },
  icon_search_magnifier: { icon: 'magnifying-glass', size: square(14), dark: 'icon_search_magnifier_dark' },
  icon_search_clear: {
    icon: 'x-circle',
    style: 'fill',
    size: square(14),
    color: 'rgb(137, 129, 123)',
    dark: 'icon_search_clear_dark',
    darkColor: 'rgb(126, 121, 116)',
  },
  icon_search_clear_history: { icon: 'trash', size: square(14), color: GREY },
  icon_scroll_thumb: {
    drawing: 'thumb',
    size: [16, 56],
    color: 'rgb(178, 171, 164)',
    dark: 'icon_scroll_thumb_dark',
    darkColor: 'rgb(86, 82, 77)',
  },
};

/**
 * The same caret appears under many names because each name has its own size, even where two
 * agree: `icon_arrow` and `icon_arrow_large` are both [8, 12]. The `icon_classification_` rows
 * share one size, so the caret can change direction or colour without moving its neighbours.
 * `icon_classification_select` is red in both themes and therefore has no `dark`.
 */
const smallArrows = {
  icon_arrow: { icon: 'caret-right', size: [8, 12] },
  icon_arrow_small: { icon: 'caret-right', size: [4, 7] },
  icon_arrow_large: { icon: 'caret-right', size: [8, 12] },
  icon_cell_arrow: { icon: 'caret-right', size: [5, 9] },
  icon_title_arrow: { icon: 'caret-right', size: [6, 12] },
  icon_title_arrow_white: { icon: 'caret-right', size: [6, 12] },
  icon_me_title_arrow: { icon: 'caret-right', size: [6, 11] },
  icon_top_arrow: { icon: 'caret-right', size: [4, 7] },
  icon_tag_arrow: { icon: 'caret-right', size: [6, 10] },
  icon_record_arrow: { icon: 'caret-right', size: [4, 7], color: WHITE },
  icon_comment_fold: { icon: 'caret-down', size: [10, 6] },
  icon_timeline_folder: { icon: 'caret-down', size: square(10), color: GREY },
  icon_classification_normal: { icon: 'caret-down', size: [8, 9], dark: 'icon_classification_normal_dark' },
  icon_classification_putaway: { icon: 'caret-down', size: [8, 9], dark: 'icon_classification_putaway_dark' },
  icon_classification_select: { icon: 'caret-up', size: [8, 9], color: RED },
  icon_classification_dropdown: { icon: 'caret-up', size: [8, 9], dark: 'icon_classification_dropdown_dark' },
};

/**
 * Phosphor draws on a grid of 256, where the circle of `play-circle` and `pause-circle` is 208
 * wide. Unscaled, it would measure 60 * 208 / 256 = 48.75 points in a picture of 60; the zoom of
 * 256 / 208 makes up for that margin. Play and pause need the same zoom, or the circle would
 * change size when one replaces the other. The zoom of 24 / 28 does the opposite and leaves free
 * space around the notes. In `shift`, the first number is horizontal and the second vertical, with
 * positive values pointing down.
 */
const player = {
  icon_player_play: { icon: 'play-circle', style: 'fill', size: square(60), zoom: 256 / 208, color: WHITE },
  icon_player_suspend: {
    icon: 'pause-circle',
    style: 'fill',
    size: square(60),
    zoom: 256 / 208,
    color: WHITE,
  },
  icon_player_previous: { icon: 'skip-back', style: 'fill', size: square(28), zoom: 1.2, color: WHITE },
  icon_lecture_next: { icon: 'skip-forward', style: 'fill', size: square(28), zoom: 1.2, color: WHITE },
  icon_player_back: { drawing: 'jump', arrow: 'arrow-counter-clockwise', size: square(28) },
  icon_player_ahead: { drawing: 'jump', arrow: 'arrow-clockwise', size: square(28) },
  icon_player_ai: { icon: 'article', size: square(28) },
  icon_player_catalogue: { icon: 'playlist', size: square(28) },
  icon_player_clock: { icon: 'timer', size: square(28) },
  icon_speed_1: { drawing: 'dial', size: square(28) },
  icon_speed_2: { drawing: 'needle', size: [4, 10] },
  // Moved to the lower left, to leave room for the label.
  icon_player_bgm_on: { icon: 'music-notes', size: square(28), zoom: 24 / 28, shift: [-2, 2] },
  icon_player_bgm_off: { icon: 'music-notes-minus', size: square(28), zoom: 24 / 28, shift: [-2, 2] },
  icon_player_subscribe: { icon: 'bookmark-simple', size: square(28) },
  icon_player_subscribed: { icon: 'bookmark-simple', style: 'fill', size: square(28) },
  icon_play: { icon: 'play', style: 'fill', size: square(12), color: WHITE },
  icon_share_album_play: { icon: 'play', style: 'fill', size: square(20), color: WHITE },
  icon_timeline_play_white: { icon: 'play', style: 'fill', size: square(20) },
  icon_timeline_play_black: { icon: 'play', style: 'fill', size: square(20), color: DARK_INK },
  icon_fm_play: { icon: 'play', style: 'fill', size: [12, 14], zoom: 1.1 },
  icon_fm_pause: { icon: 'pause', style: 'fill', size: [12, 14], zoom: 1.1 },
};

/**
 * Pairs such as `icon_album_play` and `icon_album_pause`, or `icon_album_subscribe` and
 * `icon_album_subscribed`, have equal size and zoom. Change both rows of a pair together, so that
 * the button looks steady when its state changes.
 */
const albumPages = {
  icon_album_play: { icon: 'play', style: 'fill', size: square(20), zoom: 0.9 },
  icon_album_pause: { icon: 'pause', style: 'fill', size: square(20), zoom: 0.9 },
  icon_album_catalog: { icon: 'list-bullets', size: square(20) },
  icon_album_subscribe: { icon: 'bookmark-simple', size: square(20) },
  icon_album_subscribed: { icon: 'bookmark-simple', style: 'fill', size: square(20) },
  icon_album_unfold: { icon: 'caret-down', size: square(12) },
  icon_album_listen: { icon: 'play', style: 'fill', size: square(14), zoom: 0.9, color: WHITE },
  icon_album_edit: { icon: 'pencil-simple-line', size: square(32), zoom: 0.85 },
  icon_album_order: { icon: 'arrows-down-up', size: square(32), zoom: 0.85 },
  icon_topic_top: { icon: 'push-pin', style: 'fill', size: square(12) },
};

/**
 * These rows name a `drawing` instead of an `icon`. Fields such as `words` and `above` are copied
 * unchanged into `pictures`, for the dark version as well: `img_title` and `img_title_dark` have
 * the same text and size, and differ in colour, '#82251A' against '#F4E0D1'. The first two
 * `icon_freemember_` rows differ in `above` alone, so their other fields should stay equal.
 */
const feed = {
  icon_content: { drawing: 'fanOfCards', size: [150, 96], color: WHITE },
  icon_flip_v2: { drawing: 'flippedCard', size: [166, 189], color: WHITE },
  img_title: {
    drawing: 'lettering',
    words: '每周抽奖',
    size: [80, 22],
    color: '#82251A',
    dark: 'img_title_dark',
    darkColor: '#F4E0D1',
  },
  img_turntable: {
    drawing: 'turntable',
    size: square(116),
    color: '#BC442C',
    dark: 'img_turntable_dark',
    darkColor: '#9A5E26',
  },
  icon_freemember_s1: {
    drawing: 'offer',
    above: '初次见面',
    words: '送你会员',
    size: [145, 69],
    color: '#E9C790',
  },
  icon_freemember_s2: {
    drawing: 'offer',
    above: '好久不见',
    words: '送你会员',
    size: [145, 69],
    color: '#E9C790',
  },
  icon_freemember_number: { drawing: 'memberSeal', size: [90, 110], color: '#E9C790' },
  icon_card_selected: {
    drawing: 'ribbon',
    size: square(58),
    color: '#F6E3C2',
    dark: 'icon_card_selected_dark',
    darkColor: '#E9C790',
  },
};

/**
 * The three faces come in several sizes, from 14 to 40 points, and those for the timeline have a
 * fixed grey. The width of a `praise` row is set by hand and not measured from its `words`: four
 * characters have 60 points, the two of `rating_gold_large` have 39. A new text of another length
 * needs a new width. `icon_player_liked` and `icon_social_liked` have no `color`, so they are made
 * in `INK`, unlike the red hearts beside them.
 */
const reviews = {
  icon_player_like: { icon: 'heart', size: square(28) },
  icon_player_liked: { icon: 'heart', style: 'fill', size: square(28) },
  icon_social_like: { icon: 'heart', size: square(24) },
  icon_social_liked: { icon: 'heart', style: 'fill', size: square(24) },
  icon_social_like_red: { icon: 'heart', style: 'fill', size: square(24), color: RED },
  icon_comment_like: { icon: 'heart', size: square(20), color: GREY },
  icon_comment_like_selected: { icon: 'heart', style: 'fill', size: square(20), color: RED },
  icon_bar_comment_like: { icon: 'heart', size: square(24) },
  icon_bar_comment_like_red: { icon: 'heart', style: 'fill', size: square(24), color: RED },
  icon_notice_like: { icon: 'heart', style: 'fill', size: square(16) },
  icon_player_comment: { icon: 'chat-circle', size: square(28) },
  icon_social_comment: { icon: 'chat-circle', size: square(24), color: GREY },
  icon_notice_comment: { icon: 'chat-circle', size: square(16) },
  icon_notice_reply: { icon: 'arrow-bend-up-left', size: square(16) },
  icon_nice: { icon: 'smiley', size: square(40) },
  icon_commonly: { icon: 'smiley-meh', size: square(40) },
  icon_noway: { icon: 'smiley-sad', size: square(40) },
  icon_comment_nice: { icon: 'smiley', size: square(14) },
  icon_comment_commonly: { icon: 'smiley-meh', size: square(14) },
  icon_comment_noway: { icon: 'smiley-sad', size: square(14) },
  icon_player_comments: { icon: 'smiley', size: square(28) },
  icon_player_commonly: { icon: 'smiley-meh', size: square(28) },
  icon_player_noway: { icon: 'smiley-sad', size: square(28) },
  icon_timeline_nice: { icon: 'smiley', size: square(14), color: GREY },
  icon_timeline_normal: { icon: 'smiley-meh', size: square(14), color: GREY },
  icon_timeline_sad: { icon: 'smiley-sad', size: square(14), color: GREY },
  icon_rating_40: { drawing: 'praise', words: '烂书一本', size: [60, 18], color: GREY },
  icon_rating_60: { drawing: 'praise', words: '不值一读', size: [60, 18], color: GREY },
  icon_rating_70: { drawing: 'praise', words: '褒贬不一', size: [60, 18], color: BLUE },
  icon_rating_80: { drawing: 'praise', words: '值得一读', size: [60, 18], color: PINE },
  icon_rating_85: { drawing: 'praise', words: '脍炙人口', size: [60, 18], color: TERRACOTTA },
  rating_red_large: { drawing: 'praise', solid: true, words: '好评如潮', size: [60, 18], color: TERRACOTTA },
  rating_gold_large: { drawing: 'praise', solid: true, words: '神作', size: [39, 18], color: AMBER },
};

/**
 * The number at the end of an `icon_avatar_support_` name equals the size in points, so a new size
 * needs a new name. The `_small` rows repeat their icon at 12 points instead of 16. As with the
 * ratings, the size of a `stamp` is fixed here: 26 points wide for two characters.
 */
const people = {
  icon_default_avatar: { drawing: 'person', size: square(80) },
  icon_profile_user_avatar: { drawing: 'person', size: square(80) },
  icon_authentication: { icon: 'seal-check', style: 'fill', size: square(20), zoom: 1.1, color: SEAL },
  icon_follow_add: { icon: 'plus', size: square(16) },
  icon_follow_add_small: { icon: 'plus', size: square(12) },
  icon_subscribe: { icon: 'plus', size: square(12), color: WHITE },
  icon_follow_already: { icon: 'check', size: square(16) },
  icon_follow_already_small: { icon: 'check', size: square(12) },
  icon_unsubscribe: { icon: 'check', size: square(12), color: GREY },
  icon_follow_mutual: { icon: 'arrows-left-right', size: square(16) },
  icon_follow_mutual_small: { icon: 'arrows-left-right', size: square(12) },
  icon_lecture_list_white: { icon: 'chat-circle-dots', size: square(16) },
  icon_audio: { icon: 'microphone', size: square(12), color: RED },
  icon_avatar_voice_male: { icon: 'microphone', size: square(10), color: GREY },
  icon_record: { icon: 'microphone', size: square(16), color: RED },
  icon_record_face: { icon: 'microphone', style: 'fill', size: square(20), color: WHITE },
  icon_explore_record: { icon: 'microphone', size: square(12), color: RED },
  icon_notice_kaimai: { icon: 'microphone', size: square(16), color: TERRACOTTA },
  icon_upload: { icon: 'upload-simple', size: square(20) },
  icon_avatar_support_12: { icon: 'star-four', style: 'fill', size: square(12) },
  icon_avatar_support_13: { icon: 'star-four', style: 'fill', size: square(13) },
  icon_avatar_support_14: { icon: 'star-four', style: 'fill', size: square(14) },
  icon_avatar_support_16: { icon: 'star-four', style: 'fill', size: square(16) },
  icon_zhiyin: { drawing: 'stamp', words: '知音', size: [26, 12] },
  icon_avatar_haozhu: { drawing: 'stamp', words: '号主', size: [26, 12] },
  icon_toppingText: { drawing: 'stamp', words: '置顶', size: [26, 14] },
};

/**
 * The checked and the empty circle have the same size and the same zoom of 1.15. If just one of
 * them changed, the circle would grow or shrink when it is tapped. `icon_more_3x` is a narrow
 * strip of [4, 16]; its zoom of 4 times the width of 4 gives 16, the full height. The `_3x` in a
 * name has no effect on `size`, which is in points here too. The dark name of
 * `icon_symbol_3x_white` replaces the ending `_white`, another reason why such names cannot be
 * derived by adding a suffix.
 */
const lists = {
  icon_radio_checked: { icon: 'check-circle', style: 'fill', size: square(18), zoom: 1.15, color: RED },
  icon_mylistening_select: { icon: 'check-circle', style: 'fill', size: square(18), zoom: 1.15, color: RED },
  icon_radio: { icon: 'circle', size: square(18), zoom: 1.15 },
  icon_mylistening_unchecked: { icon: 'circle', size: square(18), zoom: 1.15 },
  icon_timeline_circle: { drawing: 'ring', size: square(8), color: GREY },
  icon_nohear: { icon: 'ear-slash', size: square(20), color: WHITE },
  icon_nohear_close: { icon: 'x', size: square(16), color: WHITE },
  icon_tips_close: { icon: 'x', size: square(10), color: GREY },
  icon_more_3x: { icon: 'dots-three-vertical', size: [4, 16], zoom: 4, color: GREY },
  icon_topping_3x: { icon: 'push-pin', size: [17, 18], color: WHITE },
  icon_notopping_3x: { icon: 'push-pin-slash', size: [17, 18], color: WHITE },
  icon_delete_3x: { icon: 'trash', size: [17, 18], color: WHITE },
  icon_list_reposition: { icon: 'dots-six-vertical', size: square(20), color: GREY },
  icon_toolbar_album: { icon: 'books', size: square(24) },
  icon_toolbar_image: { icon: 'image', size: square(24) },
  icon_signin_camera: { icon: 'camera', size: square(24), color: WHITE },
  icon_notifications: { icon: 'bell', size: square(20) },
  icon_find_quote: { icon: 'quotes', style: 'fill', size: square(24) },
  icon_symbol_3x_white: {
    icon: 'quotes',
    style: 'fill',
    size: [14, 11],
    zoom: 1.3,
    dark: 'icon_symbol_3x_dark',
  },
  icon_listentab_data: { icon: 'chart-bar', size: square(24), color: GREY },
  icon_mylistening_duration: { icon: 'hourglass-medium', size: square(28), color: GREY },
  icon_mylistening_days: { icon: 'calendar-check', size: square(28), color: GREY },
  icon_mylistening_week: { icon: 'calendar-blank', size: square(28), color: GREY },
  icon_reddot: { drawing: 'dot', size: square(5), color: RED },
};

/**
 * Rows here leave out `style`, which the loop below adds. Each needs a `color`, or it would
 * silently become a duotone in `INK`. None has a `dark`, so one picture serves both themes and its
 * hue must suit both.
 */
const inColour = {
  icon_me_audio: { icon: 'microphone', size: square(28), color: TERRACOTTA },
  icon_me_member: { icon: 'crown-simple', size: square(28), color: AMBER },
  icon_mylistening_member: { icon: 'crown-simple', size: square(36), color: AMBER },
  icon_member: { icon: 'crown-simple', size: square(40), color: AMBER },
  icon_me_welfare: { icon: 'gift', size: square(28), color: ROSE },
  icon_me_follow: { icon: 'users', size: square(28), color: BLUE },
  icon_new: { icon: 'sparkle', size: square(40), color: BLUE },
  icon_recommend_header: { icon: 'sparkle', size: square(24), color: BLUE },
  icon_hot: { icon: 'fire', size: square(40), color: TERRACOTTA },
  icon_discover_classification: { icon: 'ranking', size: square(28), color: TERRACOTTA },
  icon_discover_novel: { icon: 'book-bookmark', size: square(28), color: BLUE },
  icon_discover_history: { icon: 'scroll', size: square(28), color: AMBER },
  icon_discover_psychology: { icon: 'brain', size: square(28), color: PLUM },
  icon_discover_male: { icon: 'sword', size: square(28), color: BLUE },
  icon_discover_female: { icon: 'flower-lotus', size: square(28), color: ROSE },
  icon_discover_play: { icon: 'film-slate', size: square(28), color: PLUM },
  icon_discover_finance: { icon: 'coins', size: square(28), color: AMBER },
  icon_discover_growup: { icon: 'plant', size: square(28), color: PINE },
  icon_discover_children: { icon: 'balloon', size: square(28), color: TERRACOTTA },
  icon_share_mivo: { icon: 'chat-circle-dots', size: square(32), color: PINE },
  icon_share_vimmel: { icon: 'aperture', size: square(32), color: PLUM },
  icon_share_weibo: { icon: 'broadcast', size: square(32), color: TERRACOTTA },
};
// Changes the rows in place. This has to happen before `pictures` is built, because that copies
// the fields of each row, and a style set afterwards would not reach the copies. A `style` written
// in one of these rows would be overwritten.
for (const row of Object.values(inColour)) {
  row.style = 'duotone';
}

/**
 * The two rows written out here have `words`; those added by the loops have `figure` and `unit`
 * instead. All get their drawing and size at the end.
 */
const milestones = {
  img_collection_finish: { above: '一集不落', words: '听完全集' },
  img_member: { above: '送你一份礼物', words: '会员体验卡' },
};
// The figure is used twice, in the name and in the picture: 50 gives `img_collection_50` with
// `figure` 50. The steps are uneven, 50 and then the hundreds up to 1000, so the list is spelled
// out.
for (const figure of [50, 100, 200, 300, 400, 500, 600, 700, 800, 900, 1000]) {
  milestones[`img_collection_${figure}`] = { above: '已经听过', figure, unit: '集' };
}
// Like the list above, but it starts at 10, which gives 12 rows instead of 11.
for (const figure of [10, 50, 100, 200, 300, 400, 500, 600, 700, 800, 900, 1000]) {
  milestones[`img_hour_${figure}`] = { above: '已经陪你', figure, unit: '小时' };
}
// The unit is a percent sign here, so 80 gives `img_percentage_80` with `figure` 80 and `unit`
// '%'.
for (const figure of [50, 80, 100]) {
  milestones[`img_percentage_${figure}`] = { above: '已经听到', figure, unit: '%' };
}
// Must follow the three loops, or their rows would have no `drawing` and no `size`. It completes 2
// + 11 + 12 + 3 = 28 rows. They have no `color` and so get `INK`.
for (const row of Object.values(milestones)) {
  Object.assign(row, { drawing: 'milestone', size: [351, 210] });
}

/**
 * A row can have both `drawing` and `icon`: `plate` takes the gift as a part of the drawing. The
 * same holds for `disc` and `appIcon` in `creator`, so the presence of `icon` alone does not mean
 * a plain icon.
 */
const others = {
  icon_share_more: { icon: 'dots-three', size: square(32) },
  icon_new_user_gift: { drawing: 'plate', icon: 'gift', size: square(36), color: ROSE },
};

/**
 * `time_wallet_shared` is the same tick, at the same size, as `icon_invite_done` in `creator`, but
 * red.
 */
const profile = {
  button_invite: { icon: 'user-plus', size: square(16) },
  button_mute: { icon: 'microphone-slash', size: square(16) },
  button_voice: { icon: 'microphone', size: square(16) },
  time_wallet_shared: { drawing: 'tick', size: [12, 9], color: RED },
  img_member_card: { drawing: 'memberCard', size: [200, 90], color: WHITE },
  img_profile_cover: { drawing: 'hills', size: [200, 150] },
};

/**
 * `shade` is a second colour beside `color`. There is no dark counterpart for it: if such a row
 * got a `dark`, the copy would keep the same `shade` and change `color` alone. The two `giftCard`
 * rows differ just in size, 90 and 104 points, so their colours should be changed together.
 */
const store = {
  img_classify_new: { drawing: 'tileBackground', size: [164, 144], color: '#48709E', shade: '#293F67' },
  img_classify_member: { drawing: 'tileBackground', size: [164, 66], color: '#A96C35', shade: '#763F1D' },
  img_classify_hot: { drawing: 'tileBackground', size: [164, 66], color: '#BC442C', shade: '#82251A' },
  icon_bg_selected: {
    drawing: 'rosette',
    words: '精选',
    size: [128, 98],
    color: '#C9A264',
    dark: 'icon_bg_selected_dark',
    darkColor: '#9A845E',
  },
  img_welfare_card: { drawing: 'giftCard', size: square(90), color: '#D9566B', shade: '#A8324F' },
  icon_novicebenefits: { drawing: 'giftCard', size: square(104), color: '#D9566B', shade: '#A8324F' },
  icon_explore_update: { drawing: 'cornerTag', words: '更新', size: [32, 18], color: RED },
};

/**
 * The two tails differ in `side`, which the dark versions inherit because they copy the whole row.
 * Both have the same size, so messages from either side line up alike.
 */
const chat = {
  arrow_left: { drawing: 'bubbleTail', side: 'left', size: [6, 10], dark: 'arrow_left_dark' },
  arrow_right: { drawing: 'bubbleTail', side: 'right', size: [6, 10], dark: 'arrow_right_dark' },
  chat_error: { icon: 'warning-circle', style: 'fill', size: square(20), zoom: 1.15, color: RED },
  chat_error_small: { icon: 'warning-circle', style: 'fill', size: square(14), zoom: 1.15, color: RED },
  icon_chat_profile: { icon: 'user', size: square(24), zoom: 0.92, dark: 'icon_chat_profile_dark' },
};

/**
 * The two `icon_invite_` discs use the same icons and colours as `icon_share_mivo` and
 * `icon_share_vimmel` in `inColour`; keep them in step. `icon_apply_header` sets "duotone" itself,
 * since the loop over `inColour` does not reach this group. `icon_logo_3x` is not a larger
 * `icon_logo`: they have the same size, but different icons and colours.
 */
const creator = {
  icon_invite_mivo: { drawing: 'disc', icon: 'chat-circle-dots', size: square(36), color: PINE },
  icon_invite_vimmel: { drawing: 'disc', icon: 'aperture', size: square(36), color: PLUM },
  icon_invite_add: { icon: 'plus', size: square(8), zoom: 1.25 },
  icon_invite_done: { drawing: 'tick', size: [12, 9] },
  icon_invite_notify: { icon: 'bell', size: [10, 12], zoom: 1.2 },
  icon_apply_header: { icon: 'microphone', style: 'duotone', size: square(28), color: TERRACOTTA },
  icon_apply_success: { icon: 'check-circle', style: 'fill', size: square(44), zoom: 256 / 208, color: PINE },
  icon_apply_delete: { drawing: 'remove', size: square(28), color: GREY },
  icon_apply_camera: { icon: 'camera', size: square(24) },
  icon_share_background: { drawing: 'ripples', size: square(250), color: RED },
  icon_logo_3x: { drawing: 'appIcon', icon: 'headphones', size: square(20), color: RED },
  icon_logo: { drawing: 'appIcon', icon: 'book-open', size: square(20), color: '#1B88EE' },
};

/**
 * A group must be listed here, or its rows never reach `pictures`. The keys become the `group` of
 * each picture, and their order is the order of the result. Names, dark ones included, should be
 * unique across groups: the result is a list, so a repeated name would appear twice instead of
 * replacing the first. As an example, `icon_search_clear` yields one entry with its `color` and
 * another named `icon_search_clear_dark` with its `darkColor`; both have the group `bars`.
 */
const groups = {
  bars,
  creator,
  'small arrows': smallArrows,
  player,
  'album pages': albumPages,
  feed,
  reviews,
  people,
  chat,
  profile,
  lists,
  'in colour': inColour,
  store,
  others,
  milestones,
};

/** All pictures by name, versions for the dark theme included, each with its colour and group. */
export const pictures = Object.entries(groups).flatMap(([group, rows]) =>
  Object.entries(rows).flatMap(([name, row]) => [
    { ...row, name, group, color: row.color ?? INK },
    ...(row.dark ? [{ ...row, name: row.dark, group, color: row.darkColor ?? DARK_INK }] : []),
  ]),
);
