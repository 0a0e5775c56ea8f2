/*
 * Lays out the sign-in pages: `AuthScreen` puts a scrolling column on the shared background, and
 * `AuthHeading` supplies its title and introduction. The two depend on each other through the
 * column's gap, which the heading's text partly takes back.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText, colors, font, layout, spacing } from '@/kit';
import { AuthBackground, authColumn } from './AuthBackground';

/** A dark screen with a form: it scrolls, and the keyboard pushes it up. */
export function AuthScreen({ children }: { children: ReactNode }) {
  // The insets go into the scrolled content's padding, so the background still reaches the
  // screen's edges.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <AuthBackground>
      <KeyboardAvoidingView behavior="padding" style={layout.fill}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingTop: top + spacing.md, paddingBottom: bottom + spacing.xl }]}
        >
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </AuthBackground>
  );
}

type AuthHeadingProps = { title: string; size?: 28 | 30; children: string };

/** What the screen is about. */
export function AuthHeading({ title, size = 28, children }: AuthHeadingProps) {
  return (
    <>
      <AppText role="heading" color={colors.onDark} style={{ ...font.extrabold, fontSize: size }}>
        {title}
      </AppText>
      <AppText color={colors.onDarkMuted} style={styles.text}>
        {children}
      </AppText>
    </>
  );
}

/**
 * The negative margin makes up for the column's gap: lg + (sm - lg) leaves sm between title and
 * text. This works because `AuthHeading` returns a fragment, whose two texts are direct items of
 * the column.
 */
const styles = StyleSheet.create({
  content: { ...authColumn, gap: spacing.lg, paddingHorizontal: spacing.screen },
  text: { fontSize: 16, marginTop: spacing.sm - spacing.lg },
});
