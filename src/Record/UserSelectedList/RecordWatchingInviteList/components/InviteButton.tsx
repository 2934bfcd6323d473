/*
 * Draws a small pill button whose picture and label follow from iconType. The type only selects
 * the appearance: whether a tap works is decided by disabled, which the caller has to set as well.
 */
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

export enum IconType {
  Add = 1,
  Get = 2,
  GlobalAdd = 3,
  GlobalGet = 4,
}

/**
 * Shared by both finished states, which differ only in their label. The sizes belong to the
 * picture, so they are spread together with it.
 */
const done = { picture: require('assets/icon_invite_done.png'), width: 10, height: 8 };

/**
 * An entry is needed for each member of IconType, otherwise the lookup below no longer compiles.
 */
const kinds = {
  [IconType.Add]: { label: '邀 请', picture: require('assets/icon_invite_add.png'), width: 8, height: 8 },
  [IconType.Get]: { label: '已邀请', ...done },
  [IconType.GlobalAdd]: {
    label: '通 知',
    picture: require('assets/icon_invite_notify.png'),
    width: 10,
    height: 12,
  },
  [IconType.GlobalGet]: { label: '已通知', ...done },
};

interface Props {
  iconType: IconType;
  userVid?: number;
  disabled?: boolean;
  onClick(userVid?: number): void;
}

export default function InviteButton({ iconType, userVid, disabled, onClick }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // The type includes undefined because a number outside the enum can still arrive at run time. In
  // that case an error is logged and the pill appears without picture and label, instead of
  // failing on kind.picture.
  const kind: (typeof kinds)[IconType] | undefined = kinds[iconType];
  if (!kind) {
    console.error('error icon type');
  }
  return (
    <CustomTouchable
      accessibilityRole="button"
      style={styles.pill}
      hitSlop={10}
      activeOpacity={0.5}
      disabled={disabled}
      onPress={() => onClick(userVid)}
    >
      {kind && (
        <LKImage
          source={kind.picture}
          imageKey={iconType}
          resizeMode="contain"
          style={[styles.picture, { width: kind.width, height: kind.height }]}
        />
      )}
      <LKText style={styles.label}>{kind?.label}</LKText>
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 64,
    height: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  picture: { marginRight: 5, tintColor: BaseColorsFunc(Colour.author) },
  label: { fontSize: 12, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
});
