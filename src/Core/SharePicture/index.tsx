// What the share pictures have in common. The host mounts one, waits for its ready event, and captures what it shows.
// They are registered without the error boundary, whose failure view must never become a picture.

import { useCallback } from 'react';
import QRCode from 'react-native-qrcode-svg';
import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import settings from 'src/settings';

/** Milliseconds for loaded pictures to appear on the screen. */
const DRAWING_TIME = 1000;

/** Gives a function that sends a ready event after the wait. Each call sends one, unless the picture has gone by then. */
export function useReadyDelay(): (send: () => void) => void {
  const later = useTimeouts();
  return useCallback((send) => void later(DRAWING_TIME, send), [later]);
}

/** The address of an album's share page, with the query in the given order. An absent value stays, as an empty text. */
export function albumShareLink(query: Record<string, Id | null | undefined>): string {
  const values = Object.entries(query).map(([key, value]) => [key, value ?? '']);
  return buildURL(`${settings.site}/album-share/index`, Object.fromEntries(values));
}

/** The lowest error correction gives the largest modules, and these codes are tiny. */
export function ShareQRCode({ link, size }: { link: string; size: number }) {
  return (
    <QRCode
      value={link}
      size={size}
      ecl="L"
      color="#000000"
      backgroundColor="#FFFFFF"
      testID="ViewID_QRCode"
    />
  );
}
