import { useHotUpdateSignal } from '@/data/updates/hotUpdate';
import { lateComponent } from '@/ui/lateComponent';

const UpdateRow = lateComponent(async () => (await import('./UpdateRow')).UpdateRow);

/** Most starts find no new version of the app, and need neither the row nor its texts. */
export function ArcadeOtaRow() {
  const signal = useHotUpdateSignal();
  return signal.state !== 'none' && <UpdateRow signal={signal} />;
}
