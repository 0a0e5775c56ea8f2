/*
 * Lists the chosen invoice files as cards with a remove button each, followed by a button that
 * asks for another file. It holds no list of its own: the names come from the owner's files, and
 * adding or removing goes back through the callbacks, so a card appears or goes only when the
 * owner passes a changed list.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, FileText, IconButton, layout, spacing, useBins, X } from '@/kit';
import type { PickedFile } from '@/media/picked';

type InvoicesProps = {
  files: PickedFile[];
  isAdding: boolean;
  onAdd: () => void;
  onRemove: (position: number) => void;
};

export function Invoices({ files, isAdding, onAdd, onRemove }: InvoicesProps) {
  const { t } = useTexts();
  const tapBin = useBins(files.length);
  // A file's place in the list is its only identity here, so two files with the same name can
  // still be removed one at a time.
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
          <IconButton
            icon={X}
            color={colors.muted}
            label={t('documents.remove')}
            about={name}
            onPress={() => tapBin(() => onRemove(position))}
          />
        </Card>
      ))}
      <Button
        variant="secondary"
        label={t('maintenance.addAttachment')}
        onPress={onAdd}
        loading={isAdding}
        testID="mn-add-file"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  file: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingLeft: spacing.md },
});
