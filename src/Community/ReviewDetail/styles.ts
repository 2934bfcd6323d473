import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';

/** Side padding of the review, the tabs and the likes, in points. */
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
