import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AppText, FormFields, layout } from '@/kit';

type SheetFormProps = { title: string; isSending: boolean; children: ReactNode };

/** The inside of each of the plan's sheets: it scrolls on a small phone and above the keyboard. */
export const SheetForm = ({ title, isSending, children }: SheetFormProps) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={styles.scroll}
    contentContainerStyle={layout.stack}
  >
    <AppText variant="h3" role="heading">
      {title}
    </AppText>
    <FormFields isSending={isSending} style={layout.stack}>
      {children}
    </FormFields>
  </ScrollView>
);

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
});
