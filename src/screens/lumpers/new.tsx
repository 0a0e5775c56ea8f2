/*
 * Opens the form for a lumper payment with the load from the route and the name kept for that
 * load.
 */
import { useTextParams } from '@/core/screen/useTextParams';
import { LumperForm } from '@/features/books/lumpers/LumperForm';
import { keptLoadName } from '@/features/loads/offline/keptLoads';

export default function NewLumperScreen() {
  const { load } = useTextParams('load');
  return <LumperForm load={load} opened={keptLoadName(load)} />;
}
