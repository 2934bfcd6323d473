/*
 * Draws the parts of the subscriber list that the shared frame does not have: a row, the line
 * after the last row, and the button for an empty list. They receive their data and handlers as
 * props and share one style sheet, which each of them reads through useEStyleSheetFix.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import { hairline } from 'src/Common/kit/device';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import UserFriendListItem from 'src/Core/ProfileLayout/UserFriendListItem';
import type { Subscriber } from '../api/records';
import { closingLine } from './subscribers';

interface RowProps {
  /** The user's entity. It contains whether the viewer follows them. */
  user: User;
  /** The user's record as a subscriber, from the server's answer. */
  record: Subscriber;
  index: number;
  /**
   * Marks the row after which the divider stands; the rows below it are the earlier subscribers.
   */
  isLastNew: boolean;
  selfVid: Id;
  darkMode: boolean;
  rnDebug: boolean;
}

/**
 * The list builds a new pair of user and record on each render but spreads it into props. memo
 * thus compares the two objects themselves, and a row is skipped while they and the other props
 * are unchanged.
 */
export const SubscriberRow = memo(({ user, record, index, isLastNew, ...rest }: RowProps) => {
  const styles = useEStyleSheetFix(sheet);
  // The record's fields come after the spread, so they win over fields of the same name in the
  // entity. Missing ones become false or an empty text.
  const subscriber = {
    ...user,
    isDiehardFans: record.isDiehardFans ?? false,
    recommendText: record.recommendText ?? '',
    recommendSubText: record.recommendSubText ?? '',
    recommendSubScheme: record.recommendSubScheme ?? '',
  };
  // The divider belongs to the row instead of being a list item, so it does not shift the index of
  // later rows.
  return (
    <>
      <UserFriendListItem {...rest} user={subscriber} itemIndex={index} isPs={false} />
      {isLastNew && (
        <View style={styles.divider}>
          <LKText style={styles.note}>以下是更早订阅的粉丝</LKText>
        </View>
      )}
    </>
  );
});

export function ClosingLine({ rowCount, guestCount }: { rowCount: number; guestCount: number }) {
  // Has to run before the early return, because React needs the same hooks on each render.
  const styles = useEStyleSheetFix(sheet);
  const line = closingLine(rowCount, guestCount);
  if (!line) {
    return null;
  }
  // The line comes in three pieces so that only the figure gets the digit font, while the nesting
  // keeps it in the flow of the sentence.
  const [before, figure, after] = line;
  return (
    <View style={styles.closing}>
      <LKText style={styles.note}>
        {before}
        <LKText style={styles.digits}>{figure}</LKText>
        {after}
      </LKText>
    </View>
  );
}

/**
 * Only the label depends on isSubscribed; the press calls the same handler in both states.
 */
export function SubscribeButton({ isSubscribed, onPress }: { isSubscribed: boolean; onPress(): void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable accessibilityRole="button" style={styles.subscribe} hitSlop={12} onPress={onPress}>
      <LKText style={styles.subscribeText}>{isSubscribed ? '已订阅该专辑' : '订阅该专辑'}</LKText>
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  divider: {
    justifyContent: 'center',
    height: 84,
    marginHorizontal: 20,
    borderTopWidth: hairline,
    borderBottomWidth: hairline,
    borderColor: BaseColorsFunc(Colour.text, 0.1),
  },
  closing: {
    marginHorizontal: 20,
    paddingTop: 32,
    borderTopWidth: hairline,
    borderColor: BaseColorsFunc(Colour.separator),
  },
  note: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: BaseColorsFunc(Colour.hint) },
  digits: { fontFamily: 'DIN-Regular' },
  subscribe: { marginTop: 14 },
  subscribeText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
