import type { ReactNode } from 'react';
import type { PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import type { MilestoneScene } from '../../hooks/useMilestone';
import type { SendPlayerCommand } from '../../hooks/usePlayer';
import type { CanPlayStatus } from '../../utils/dataParser';

export interface ToolbarProps {
  darkMode?: boolean;
  /** Length of the shown track in seconds. */
  duration: number;
  /** Elapsed time of the shown track in seconds. */
  elapse: number;
  /** The page still shows the previous track's title for a moment. The time then stays as it was too. */
  isTitleOld?: boolean;
  /** "Stop" while the host plays another track. */
  playStatus: PlayStatus;
  albumId?: string;
  trackId?: string;
  playListType?: PlayListType;
  playListId?: string;
  /** True from a seek until the host has reached the new position. */
  seeking: boolean;
  /** The shown track is the one in the host's player. */
  isCurrentTrack: boolean;
  /** Called when a drag of the time pill starts and ends. */
  toggleTouching?(isDragging: boolean): void;
  sendPlayerCommand: SendPlayerCommand;
  canPlayStatus: CanPlayStatus;
  trackCount?: number;
  albumInfo?: AlbumInfo | null;
  /** Rendered as the first row. */
  moduleComponent?: ReactNode;
  loadMilestoneInfo(scene: MilestoneScene): void;
  /** Height in points. Defaults to a share of the window's height. */
  height?: number;
  /** Side padding in points. Defaults to the screen's. */
  paddingHorizontal?: number;
}
