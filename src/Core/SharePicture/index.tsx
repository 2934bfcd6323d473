// Shared code of the screens that the host captures as share pictures. The host mounts one, waits for its
// ready event, and captures it. They are registered without the error boundary, because its failure page must
// never be captured.

import { useCallback } from 'react';
import QRCode from 'react-native-qrcode-svg';
import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import settings from 'src/settings';

/** Milliseconds to wait until loaded pictures have been drawn. */
const DRAWING_TIME = 1000;

/** Returns a function that calls `send` after `DRAWING_TIME`, unless the component has unmounted. */
export function useReadyDelay(): (send: () => void) => void {
  const later = useTimeouts();
  return useCallback((send) => void later(DRAWING_TIME, send), [later]);
}

/** URL of an album's share page, with the query in the given order. An absent value becomes an empty text. */
export function albumShareLink(query: Record<string, Id | null | undefined>): string {
  const values = Object.entries(query).map(([key, value]) => [key, value ?? '']);
  return buildURL(`${settings.site}/album-share/index`, Object.fromEntries(values));
}

/** Uses the lowest error correction, which gives the largest modules, because these codes are tiny. */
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
