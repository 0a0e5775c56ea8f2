import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AppText, layout } from '@/kit';

/** The inside of each of the plan's sheets: it scrolls on a small phone and above the keyboard. */
export const SheetForm = ({ title, children }: { title: string; children: ReactNode }) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={styles.scroll}
    contentContainerStyle={layout.stack}
  >
    <AppText variant="h3" role="heading">
      {title}
    </AppText>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
});
