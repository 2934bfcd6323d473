/*
 * Draws its children inside a container with a shadow. On Android a host view gets the style, the
 * children and the completed shadow values; elsewhere a plain `View` gets the props as they are.
 */
import { useMemo } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface ShadowConfig {
  radius?: number;
  alpha?: number;
  elevation?: number;
}

interface ShadowViewProps extends ViewProps {
  shadowConfig?: ShadowConfig;
}

const LKCardShadowContainer = hostView<ViewProps & { shadowData: ShadowConfig }>('LKCardShadowContainer');

const DEFAULT_SHADOW: Required<ShadowConfig> = { radius: 12, alpha: 0.2, elevation: 34 };

/** A container with a shadow. Only Android uses `shadowConfig`; elsewhere the shadow comes from `style`. */
export default function ShadowView(props: ShadowViewProps) {
  const { shadowConfig, style, children } = props;
  // Runs before the platform check, because hooks must run in the same order on each render. `{
  // radius: 4 }` becomes `{ radius: 4, alpha: 0.2, elevation: 34 }`.
  const shadowData = useMemo(
    () =>
      shadowConfig && typeof shadowConfig === 'object'
        ? { ...DEFAULT_SHADOW, ...shadowConfig }
        : DEFAULT_SHADOW,
    [shadowConfig],
  );
  if (Platform.OS !== 'android') {
    return <View {...props} />;
  }
  return (
    <LKCardShadowContainer style={style} shadowData={shadowData}>
      {children}
    </LKCardShadowContainer>
  );
}
