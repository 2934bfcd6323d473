import type { ReactNode } from 'react';
import { useMountEvent } from 'src/Common/screens';
import PageBackground from 'src/Core/Components/PageBackground';
import { useRNAppId } from 'src/Core/context/NativePropsContext';

/** The ground of a picker. It tells the host that the screen has come up. */
export default function PickerPage({ moduleName, children }: { moduleName: string; children: ReactNode }) {
  useMountEvent(useRNAppId(), moduleName);
  return <PageBackground>{children}</PageBackground>;
}
