// The samples of all shared components. Each family is a tab of the screen `RNSamples`. Add new modules here.

import type { ReactNode } from 'react';
import * as albumRatingCard from './community/albumRatingCard';
import * as albumReviewCard from './community/albumReviewCard';
import * as attachments from './community/attachments';
import * as authorTitle from './community/authorTitle';
import * as emoticonText from './community/emoticonText';
import * as expandableText from './community/expandableText';
import * as inputBar from './community/inputBar';
import * as likeButton from './community/likeButton';
import * as pictureGrid from './community/pictureGrid';
import * as postCard from './community/postCard';
import * as ratingMark from './community/ratingMark';
import * as reportSheet from './community/reportSheet';
import * as userRow from './community/userRow';
import * as worldPosts from './community/worldPosts';
import * as backdrop from './general/backdrop';
import * as bottomSheet from './general/bottomSheet';
import * as gradientListHeader from './general/gradientListHeader';
import * as marquee from './general/marquee';
import * as recordButton from './general/recordButton';
import * as scrollableTabBar from './general/scrollableTabBar';
import * as scrollBar from './general/scrollBar';
import * as searchBar from './general/searchBar';
import * as searchStates from './general/searchStates';
import * as sharePanel from './general/sharePanel';
import * as avatars from './kit/avatars';
import * as bars from './kit/bars';
import * as colours from './kit/colours';
import * as covers from './kit/covers';
import * as emptyViews from './kit/emptyViews';
import * as exposure from './kit/exposure';
import * as hostViews from './kit/hostViews';
import * as icons from './kit/icons';
import * as pictures from './kit/pictures';
import * as tabs from './kit/tabs';
import * as texts from './kit/texts';
import * as touchables from './kit/touchables';
import * as albumBatch from './sections/albumBatch';
import * as albumGrid from './sections/albumGrid';
import * as albumGridItem from './sections/albumGridItem';
import * as albumRow from './sections/albumRow';
import * as badges from './sections/badges';
import * as blockHeader from './sections/blockHeader';
import * as cards from './sections/cards';
import * as categoryGrid from './sections/categoryGrid';
import * as feedCards from './sections/feedCards';
import * as linearItem from './sections/linearItem';
import * as listenPicks from './sections/listenPicks';
import * as liteGrid from './sections/liteGrid';
import * as radioCard from './sections/radioCard';
import * as trackList from './sections/trackList';
import * as trackTagList from './sections/trackTagList';

/**
 * The contract between a sample module and the screen. The modules export plain arrays without
 * this type; the compiler checks them against it where they are listed in `modules`.
 */
export interface Sample {
  /**
   * Also what the test compares, so a changed title needs no edit here, while a module that is
   * left out shows up by its missing titles.
   */
  title: string;
  /**
   * Called with true for the dark theme. It is a plain function and not a component, so hooks do
   * not belong in it: samples that need state or context return an element of a component, as
   * `Rows` and `Cards` do. A sample that looks the same in both themes may leave out the
   * parameter.
   */
  render: (darkMode: boolean) => ReactNode;
}

/**
 * Each key must equal the name of a folder beside this file, because the test joins the key to its
 * own directory and reads the modules there. The order is written by hand and is the order in
 * which the samples come out; the test ignores it. A new module needs both an import and an entry
 * in the list of its folder.
 */
const modules: Record<string, { samples: Sample[] }[]> = {
  kit: [
    texts,
    colours,
    covers,
    avatars,
    pictures,
    bars,
    tabs,
    touchables,
    exposure,
    emptyViews,
    hostViews,
    icons,
  ],
  general: [
    searchBar,
    searchStates,
    scrollableTabBar,
    scrollBar,
    gradientListHeader,
    backdrop,
    marquee,
    recordButton,
    bottomSheet,
    sharePanel,
  ],
  sections: [
    blockHeader,
    albumGridItem,
    albumGrid,
    albumRow,
    albumBatch,
    liteGrid,
    listenPicks,
    linearItem,
    trackList,
    trackTagList,
    categoryGrid,
    cards,
    radioCard,
    feedCards,
    badges,
  ],
  community: [
    worldPosts,
    postCard,
    pictureGrid,
    attachments,
    albumReviewCard,
    albumRatingCard,
    ratingMark,
    authorTitle,
    userRow,
    expandableText,
    emoticonText,
    likeButton,
    inputBar,
    reportSheet,
  ],
};

/**
 * Flattens each family from modules to samples and keeps the order of keys and modules.
 * `community`, for example, starts with the one sample of `worldPosts`, followed by the four of
 * `postCard`. This runs once at load, and it is the only place where the `samples` of a module are
 * read.
 */
export const families: Record<string, Sample[]> = Object.fromEntries(
  Object.entries(modules).map(([name, parts]) => [name, parts.flatMap(({ samples }) => samples)]),
);
