import { lazy, Suspense } from 'react';

import { useHotUpdateSignal } from '@/data/updates/hotUpdate';

const UpdateRow = lazy(async () => ({ default: (await import('./UpdateRow')).UpdateRow }));

/** Most starts find no new version of the app, and need neither the row nor its texts. */
export function ArcadeOtaRow() {
  const signal = useHotUpdateSignal();
  if (signal.state === 'none') return null;
  return (
    <Suspense fallback={null}>
      <UpdateRow signal={signal} />
    </Suspense>
  );
}
