import { useTextParams } from '@/core/screen/useTextParams';
import { usePremiumWriter } from '@/features/equipment/costs/useCostWriter';
import { NewPaper } from '@/wallet/form/NewPaper';
import type { UnitRef } from '@/wallet/records';
import { useCaptureBlock } from '@/wallet/useCaptureBlock';

/** Opened with `type` for a certain paper, and with `equipable` and `equipableType` for one of a unit. */
export default function NewDocumentScreen() {
  const { equipable, equipableType, type } = useTextParams('equipable', 'equipableType', 'type');
  const premiumWriter = usePremiumWriter();
  useCaptureBlock('wallet-new');
  const unit: UnitRef = { type: equipableType === 'trailer' ? 'trailer' : 'truck', ulid: equipable };
  return <NewPaper unit={equipable ? unit : null} wantedType={type} premiumWriter={premiumWriter} />;
}
