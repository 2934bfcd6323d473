import type { AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import RecommendList, { type RecommendListProps } from './MainPlayerBottomSheet/components/RecommendList';

interface RecommendSectionProps extends RecommendListProps {
  albumInfoExtra?: AlbumInfoExtra | null;
}

/** The player's second page: what to listen to besides the album. */
export default function RecommendSection(props: RecommendSectionProps) {
  return <RecommendList {...props} />;
}
