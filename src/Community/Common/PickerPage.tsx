import type { ReactNode } from 'react';
import { useMountEvent } from 'src/Common/screens';
import PageBackground from 'src/Core/Components/PageBackground';
import { useRNAppId } from 'src/Core/context/NativePropsContext';

/** The background of a picker. It also sends the screen's mount event to the host. */
export default function PickerPage({ moduleName, children }: { moduleName: string; children: ReactNode }) {
  useMountEvent(useRNAppId(), moduleName);
  return <PageBackground>{children}</PageBackground>;
}
