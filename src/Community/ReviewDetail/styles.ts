import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';

/** Side inset of the body, the tab row and the likers. */
export const SideInset = 20;

export default EStyleSheet.create({
  page: { flex: 1 },
  tabBar: { height: 52 },
  emptyTab: { alignItems: 'center', paddingVertical: 120 },
  notice: { alignItems: 'center', justifyContent: 'center' },
  noticeText: {
    fontSize: 14,
    lineHeight: 22,
    fontWeight: 'bold',
    textAlign: 'center',
    color: BaseColorsFunc(Colour.description),
  },
  moreIcon: { width: 24, height: 24, tintColor: BaseColorsFunc(Colour.title) },
});
