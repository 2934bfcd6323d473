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
  /** Identifies the picture. A new URL is loaded only with a new key, or if the key has no picture yet. */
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
  /** Path of the downloaded file by `imageKey`. Empty after a failed download. */
  sourceInfo: Record<string, string>;
}

function addressOf(source: LKImageSource | undefined): string {
  const uri = source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  return uri || '';
}

/** Whether the picture comes from `require`, not from a URL. */
const isPackaged = (source: LKImageSource | undefined): boolean =>
  Boolean(source) && !(typeof source === 'object' && source !== null && 'uri' in source);

/** Whether there is a picture: one from `require`, or a URL that is not empty. */
export const isDrawable = (source: LKImageSource | undefined): boolean =>
  isPackaged(source) || addressOf(source) !== '';

/** Returns the last tint colour in the styles. */
function tintOf(style: StyleProp<ImageStyle>): ImageStyle['tintColor'] {
  if (!Array.isArray(style)) {
    return (style && (style as ImageStyle).tintColor) || undefined;
  }
  return (style as StyleProp<ImageStyle>[]).map(tintOf).findLast(Boolean);
}

/**
 * Shows a picture from `require` or from a URL. The host downloads remote pictures, so that they are cached
 * on the phone.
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

  /** The image view's native tag, or 0 while there is no picture. */
  get _nativeTag(): number {
    return viewTag(this.imageRef.current);
  }

  private currentAddress(): string {
    const address = addressOf(this.props.source);
    // Only the server's URLs contain a size marker. A local path must not change.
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
    const knownSize = this.sizes[imageKey];
    if (!imageSizeChanged || knownSize) {
      if (knownSize) {
        imageSizeChanged?.(imageKey, knownSize.width, knownSize.height);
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
    // By default Android fades pictures in for 300 ms, also when a recycled row gets another picture.
    const imageProps: Omit<ImageProps, 'source'> = {
      style,
      resizeMode,
      tintColor: tintOf(style),
      fadeDuration: 0,
    };

    if (isPackaged(source) && !defaultSource) {
      return <Image {...imageProps} source={source as ImageSourcePropType} />;
    }
    const emptied = source === null || source === '';
    const file = emptied ? '' : this.state.sourceInfo[imageKey];
    if (file) {
      return (
        <Image ref={this.imageRef} {...imageProps} source={{ uri: file }} defaultSource={defaultSource} />
      );
    }
    if (defaultSource) {
      return <Image ref={this.imageRef} {...imageProps} source={defaultSource as ImageSourcePropType} />;
    }
    return <View style={style as StyleProp<ViewStyle>}>{children}</View>;
  }
}
