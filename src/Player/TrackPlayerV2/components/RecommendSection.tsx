/*
 * Passes its props unchanged to `RecommendList`; the wrapper only declares `albumInfoExtra` as a
 * prop that may be missing or null.
 */
import type { AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import RecommendList, { type RecommendListProps } from './MainPlayerBottomSheet/components/RecommendList';

interface RecommendSectionProps extends RecommendListProps {
  albumInfoExtra?: AlbumInfoExtra | null;
}

/** Other albums, tracks and topics to listen to. */
export default function RecommendSection(props: RecommendSectionProps) {
  return <RecommendList {...props} />;
}
