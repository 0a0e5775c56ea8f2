/*
 * Lets the person pick the document type from chips, limited to the types that the caller allows.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChoiceChips, layout } from '@/kit';
import { type DocumentType, docTypeLabel } from '@/media/documentTypes';

/**
 * Sets the order of the chips, whatever order `allowed` has: "other" and "pod" come out as pod,
 * other. A type that is missing here is not offered, even when allowed.
 */
const ORDER: DocumentType[] = ['pod', 'bol', 'photo', 'scale_ticket', 'lumper_receipt', 'other'];

type Props = {
  allowed: readonly DocumentType[];
  value: DocumentType | null;
  onChange: (type: DocumentType) => void;
};

export function DocumentTypeSelector({ allowed, value, onChange }: Props) {
  const { t } = useTexts();
  const options = ORDER.filter((type) => allowed.includes(type)).map((type) => ({
    value: type,
    label: docTypeLabel(type, t),
  }));
  return (
    <View style={layout.stack}>
      <AppText variant="label">{t('documents.type.label')}</AppText>
      <ChoiceChips label={t('documents.type.label')} options={options} value={value} onChange={onChange} />
    </View>
  );
}
