import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderAdd } from '@/core/screen/HeaderAdd';
import { AppText, Card, spacing } from '@/kit';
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

const styles = StyleSheet.create({
  card: { gap: spacing.md },
});
