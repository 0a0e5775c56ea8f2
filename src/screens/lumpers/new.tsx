import { useTextParams } from '@/core/screen/useTextParams';
import { LumperForm } from '@/features/books/lumpers/LumperForm';

export default function NewLumperScreen() {
  return <LumperForm load={useTextParams('load').load} />;
}
