import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, FileText, IconButton, layout, spacing, useBusy, X } from '@/kit';
import { pickDocument } from '@/media/pick';
import type { PickedFile } from '@/media/picked';
import { MAX_UPLOAD_BYTES } from '@/media/prepare';
import { showDialog } from '@/platform/ui/dialogs';

type InvoicesProps = { files: PickedFile[]; onAdd: (file: PickedFile) => void; onRemove: (position: number) => void };

export function Invoices({ files, onAdd, onRemove }: InvoicesProps) {
  const { t } = useTexts();
  // A cloud drive may take its time to hand the file over.
  const [isAdding, addFile] = useBusy(async () => {
    const file = await pickDocument().catch(() => showDialog({ title: t('common.error') }));
    if (!file) return;
    if ((file.size ?? 0) <= MAX_UPLOAD_BYTES) onAdd(file);
    else showDialog({ title: t('wallet.fileTooBigTitle'), message: t('wallet.fileTooBigBody') });
  });
  const placed = files.map(({ name }, position) => ({ name, position }));
  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{t('maintenance.attachments')}</AppText>
      {placed.map(({ name, position }) => (
        <Card key={position} padded={false} elevation="list" style={styles.file} testID={`mn-file-${position}`}>
          <FileText size={20} color={colors.accentPurple} />
          <AppText variant="bodyStrong" numberOfLines={1} style={layout.fill}>
            {name}
          </AppText>
          <IconButton icon={X} color={colors.muted} label={t('documents.remove')} onPress={() => onRemove(position)} />
        </Card>
      ))}
      <Button
        variant="secondary"
        label={t('maintenance.addAttachment')}
        onPress={addFile}
        loading={isAdding}
        testID="mn-add-file"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  file: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingLeft: spacing.md },
});
