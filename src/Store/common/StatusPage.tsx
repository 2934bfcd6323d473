/*
 * Fills the screen with a status view and lays a back button over it, so that the viewer can leave
 * while data loads or after a failure. The dimensions serve the button alone; the other props go
 * to `StatusView` unchanged.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import type { ScreenDimensions } from 'src/Common/hostProps';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { BackButton } from 'src/Core/Components/GradientListHeader/Buttons';
import StatusView from 'src/Core/Components/StatusView';

/** A status view with a back button, for a screen whose own header is not shown yet. */
export default function StatusPage({
  dimensions: { statusBarHeight, navigationBarHeight, presentMode },
  ...status
}: ComponentProps<typeof StatusView> & { dimensions: ScreenDimensions }) {
  // Background and button tint come from the same theme value, so they change together.
  const theme = useTheme();
  return (
    <View style={{ flex: 1, backgroundColor: themeColors(theme, Colour.page) }}>
      <StatusView {...status} />
      <BackButton
        statusBarHeight={statusBarHeight}
        navigationBarHeight={navigationBarHeight}
        presentMode={presentMode}
        tintColor={themeColors(theme, Colour.title)}
      />
    </View>
  );
}
