import type { ReactNode, Ref } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { ContentSheet, colors, Screen, spacing } from '@/kit';
import { layout } from '../layout';

type FormPageProps = { title: string; footer: ReactNode; scrollRef?: Ref<ScrollView>; children: ReactNode };

/** The screen of a form: its cards scroll, and the button that saves stays under the thumb. */
export function FormPage({ title, footer, scrollRef, children }: FormPageProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Screen>
      <AppHeader title={title} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware scrollRef={scrollRef} contentStyle={layout.stack}>
        {children}
      </ContentSheet>
      <View style={[styles.footer, { paddingBottom: bottom + spacing.md }]}>{footer}</View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  footer: {
    gap: spacing.sm,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.screen,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
    backgroundColor: colors.surface,
  },
});
