import AlbumBackdrop, {
  type AlbumBlurBackgroundViewProps,
} from 'src/Core/Components/AlbumBlurBackgroundView';

// Lighter than on the album page, because everything in front of it is white.
const shades: AlbumBlurBackgroundViewProps['shades'] = {
  white: ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.2)'],
  dark: ['rgba(0, 0, 0, 0.2)', 'rgba(0, 0, 0, 0.35)'],
};

/** The album's blurred cover behind the player. */
export default function AlbumBlurBackgroundView(props: Omit<AlbumBlurBackgroundViewProps, 'shades'>) {
  return <AlbumBackdrop {...props} shades={shades} />;
}
