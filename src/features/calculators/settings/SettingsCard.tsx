/*
 * Frames one section of the settings: a heading, an optional tinted note and the section's
 * content.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { HeaderAdd } from '@/core/screen/HeaderAdd';
import { AppText, Card, layout } from '@/kit';
import { tintedBox } from '../shared/tintedBox';

type SettingsCardProps = { title: string; note?: string; onAdd?: () => void; testID: string; children: ReactNode };

/**
 * Without onAdd there is no add button. With it, the button's testID is the card's own plus
 * "-add", as in calc-fixed-add. Children may be null, which leaves the heading and note standing.
 */
export const SettingsCard = ({ title, note, onAdd, testID, children }: SettingsCardProps) => (
  <Card style={layout.stack} testID={testID}>
    <View style={layout.row}>
      <AppText variant="cardTitle" role="heading" style={layout.fill}>
        {title}
      </AppText>
      {onAdd ? <HeaderAdd onPress={onAdd} testID={`${testID}-add`} /> : null}
    </View>
    {note ? (
      <AppText variant="caption" style={tintedBox}>
        {note}
      </AppText>
    ) : null}
    {children}
  </Card>
);
