import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, Plus, spacing, TouchMargin } from '@/kit';
import { layout } from '../shared/layout';

type SettingsCardProps = { title: string; note?: string; onAdd?: () => void; testID: string; children: ReactNode };

export const SettingsCard = ({ title, note, onAdd, testID, children }: SettingsCardProps) => (
  <Card style={styles.card} testID={testID}>
    <View style={layout.row}>
      <AppText variant="cardTitle" role="heading" style={layout.fill}>
        {title}
      </AppText>
      {onAdd ? <HeaderAdd onPress={onAdd} testID={`${testID}-add`} /> : null}
    </View>
    {note ? (
      <AppText variant="caption" style={layout.note}>
        {note}
      </AppText>
    ) : null}
    {children}
  </Card>
);

function HeaderAdd(button: { onPress: () => void; testID: string }) {
  const { t } = useTexts();
  return (
    <Pressable role="button" {...button} style={({ pressed }) => [styles.add, pressed && layout.pressed]}>
      <Plus size={16} color={colors.accentPurple} strokeWidth={2.4} />
      <AppText variant="bodyStrong" color={colors.accentPurple}>
        {t('calcSettings.add')}
      </AppText>
      <TouchMargin x={12} y={14} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  add: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
