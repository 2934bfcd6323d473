import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BounceLikeButtom from 'src/Core/Components/BounceLikeButtom';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { logFailure } from 'src/Core/utils/async';

interface CommentLikeProps {
  type: 'review' | 'comment';
  localId: string;
  isLike?: boolean | number;
  likesCount?: number;
  /** Shows the like at once, without waiting for the host. */
  isOptimistic: boolean;
}

/** Extends the touch area in points. It ends where the manage icon's area begins. */
const BESIDE_MANAGE_ICON = { top: 15, bottom: 15, left: 15, right: 8 };
const LABEL = { accessibilityRole: 'button', accessibilityLabel: '赞这条评论' } as const;

/** The like button of a review or comment row, with its count. */
export default function CommentLike({
  type,
  localId,
  isLike,
  likesCount = 0,
  isOptimistic,
}: CommentLikeProps) {
  const styles = useEStyleSheetFix(sheet);

  const handleLikeChange = (liked: boolean) =>
    BridgeManager.likeModel({ type, id: localId, isLike: liked }).then(
      (answer) => console.log('comment like res', answer),
      (error) => console.log('comment like err', error),
    );

  const likeAfterLogin = async () => {
    if (!localId) {
      console.log('localId error');
    } else if (!(await BridgeManager.showGuestOrAccountLoginAlert())) {
      await handleLikeChange(!isLike);
    }
  };

  const renderFace = (liked: boolean, count: number) => (
    <View style={styles.face}>
      {count > 0 && (
        <LKText numberOfLines={1} style={[styles.count, liked && styles.likedCount]}>
          {count}
        </LKText>
      )}
      <LKImage
        imageKey={liked ? 'isLike' : 'like'}
        source={
          liked ? require('assets/icon_comment_like_selected.png') : require('assets/icon_comment_like.png')
        }
        style={[styles.heart, liked && styles.likedHeart]}
      />
    </View>
  );

  return isOptimistic ? (
    <BounceLikeButtom
      key={localId}
      isLike={isLike}
      likeCount={likesCount}
      hitSlop={BESIDE_MANAGE_ICON}
      accessibilityProps={LABEL}
      renderLikeComponent={renderFace}
      onChange={handleLikeChange}
    />
  ) : (
    <CustomTouchable
      {...LABEL}
      accessibilityState={{ selected: Boolean(isLike) }}
      style={styles.plain}
      hitSlop={15}
      onPress={() => logFailure(likeAfterLogin(), 'comment like err')}
    >
      {renderFace(Boolean(isLike), likesCount)}
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  plain: { marginLeft: 20 },
  face: { flexDirection: 'row', alignItems: 'center', height: 18, top: -2 },
  count: {
    marginRight: 5,
    fontSize: 13,
    lineHeight: 18,
    fontFamily: 'DIN-Regular',
    color: BaseColorsFunc(Colour.subtitle),
  },
  likedCount: { color: BaseColorsFunc(Colour.accent) },
  heart: { width: 12, height: 12, tintColor: BaseColorsFunc(Colour.subtitle) },
  likedHeart: { tintColor: BaseColorsFunc(Colour.accent) },
});
