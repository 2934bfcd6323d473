import { createRef, PureComponent, type ReactNode } from 'react';
import {
  Image,
  type ImageProps,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { viewTag } from 'src/Common/kit/viewTag';
import NativeBridge from 'src/Common/NativeBridge';
import { type CoverKind, FormatCoverUrl } from '../AlbumCover/coverUrl';

type LKImageSource = ImageSourcePropType | { uri?: string | null } | '' | null;

export interface LKImageProps {
  source?: LKImageSource;
  /** Identifies the picture. Downloaded files are cached by it, and only a new key starts a new download. */
  imageKey: string | number;
  coverType?: CoverKind;
  defaultSource?: ImageProps['defaultSource'];
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
  darkMode?: boolean;
  imageSizeChanged?: (imageKey: string | number, width: number, height: number) => void;
  onError?: () => void;
  children?: ReactNode;
}

interface Size {
  width: number;
  height: number;
}

interface LKImageState {
  /** Local address by key; the empty text after a failed download. */
  sourceInfo: Record<string, string>;
}

function addressOf(source: LKImageSource | undefined): string {
  const uri = source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  return uri || '';
}

/** A picture from `require`, as opposed to an address, which may be empty. */
const isPackaged = (source: LKImageSource | undefined): boolean =>
  Boolean(source) && !(typeof source === 'object' && source !== null && 'uri' in source);

/** Whether there is a picture to draw: a packaged one, or one with an address. */
export const isDrawable = (source: LKImageSource | undefined): boolean =>
  isPackaged(source) || addressOf(source) !== '';

/** The last tint among the styles: a later style without one does not take an earlier one's away. */
function tintOf(style: StyleProp<ImageStyle>): ImageStyle['tintColor'] {
  if (!Array.isArray(style)) {
    return (style && (style as ImageStyle).tintColor) || undefined;
  }
  return (style as StyleProp<ImageStyle>[]).map(tintOf).findLast(Boolean);
}

/**
 * A picture. Packaged ones are drawn as they are; a remote one is fetched by the host and drawn from the local
 * file that it answers. Answers for a picture that was replaced meanwhile change nothing.
 */
export default class LKImage extends PureComponent<LKImageProps, LKImageState> {
  state: LKImageState = { sourceInfo: {} };

  private didMount = false;
  private readonly imageRef = createRef<Image>();
  private readonly sizes: Record<string, Size> = {};

  componentDidMount() {
    this.didMount = true;
    this.loadImage(this.currentAddress());
  }

  componentDidUpdate(previous: LKImageProps) {
    const { imageKey, source } = this.props;
    // While the key has no picture yet, a new address also starts a download.
    const isMissing = addressOf(previous.source) !== addressOf(source) && !this.state.sourceInfo[imageKey];
    if (previous.imageKey !== imageKey || isMissing) {
      this.loadImage(this.currentAddress());
    }
  }

  componentWillUnmount() {
    this.didMount = false;
  }

  /** The drawing view's native tag, 0 when nothing is drawn yet. */
  get _nativeTag(): number {
    return viewTag(this.imageRef.current);
  }

  private currentAddress(): string {
    const address = addressOf(this.props.source);
    // Only the server's addresses carry a size marker; a local path must stay as it is.
    return /^https?:/i.test(address) ? FormatCoverUrl(address, this.props.coverType ?? 'middle') : address;
  }

  private isCurrent(address: string): boolean {
    return this.didMount && address !== '' && this.currentAddress() === address;
  }

  private loadImage(address: string): void {
    if (!this.isCurrent(address)) {
      return;
    }
    const { imageKey, imageSizeChanged } = this.props;
    const known = this.sizes[imageKey];
    if (!imageSizeChanged || known) {
      if (known) {
        imageSizeChanged?.(imageKey, known.width, known.height);
      }
      this.fetchImageData(address);
      return;
    }
    Image.getSize(
      address,
      (width, height) => {
        if (this.isCurrent(address)) {
          this.sizes[this.props.imageKey] = { width, height };
          this.props.imageSizeChanged?.(this.props.imageKey, width, height);
          this.fetchImageData(address);
        }
      },
      () => this.fetchImageData(address),
    );
  }

  private async fetchImageData(address: string): Promise<void> {
    if (!this.isCurrent(address)) {
      return;
    }
    try {
      const file: unknown = await NativeBridge.loadImage(address);
      if (this.isCurrent(address) && typeof file === 'string' && file !== '') {
        this.keep(file);
      }
    } catch (error) {
      const { code, message } = (error ?? {}) as { code?: unknown; message?: unknown };
      console.log('LKImage load images error', error, code, message);
      if (this.isCurrent(address)) {
        this.props.onError?.();
        this.keep('');
      }
    }
  }

  private keep(file: string): void {
    this.setState((state, props) => ({ sourceInfo: { ...state.sourceInfo, [props.imageKey]: file } }));
  }

  render() {
    const { source, defaultSource, style, resizeMode = 'cover', imageKey, children } = this.props;
    // Android would fade every picture in for 300 ms, also each time a recycled row gets another.
    const drawing: Omit<ImageProps, 'source'> = {
      style,
      resizeMode,
      tintColor: tintOf(style),
      fadeDuration: 0,
    };

    if (isPackaged(source) && !defaultSource) {
      return <Image {...drawing} source={source as ImageSourcePropType} />;
    }
    const emptied = source === null || source === '';
    const file = emptied ? '' : this.state.sourceInfo[imageKey];
    if (file) {
      return <Image ref={this.imageRef} {...drawing} source={{ uri: file }} defaultSource={defaultSource} />;
    }
    if (defaultSource) {
      return <Image ref={this.imageRef} {...drawing} source={defaultSource as ImageSourcePropType} />;
    }
    return <View style={style as StyleProp<ViewStyle>}>{children}</View>;
  }
}
