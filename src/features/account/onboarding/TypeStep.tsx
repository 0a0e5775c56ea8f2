/*
 * Lets the user pick one of two account types and hands the pick to the parent only when the
 * continue button is pressed. A tap on an option changes local state alone, so the user can switch
 * between them before anything leaves the step. The choice starts empty on each mount and isn't
 * filled in from the user's record.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { UserType } from '@/core/session/user';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Check, colors, layout, radius, spacing, Touchable, Truck, User } from '@/kit';
import { IconAndText } from './IconAndText';

/**
 * Each type is also part of two text keys and a test ID: 'driver' reads profile.userType.driver
 * for the heading and onboarding.userType.driver for the line below it. A new entry needs both
 * texts.
 */
const TYPES = [
  { type: 'driver', icon: User },
  { type: 'owner_operator', icon: Truck },
] as const;

/** Asks how the user drives. */
export function TypeStep({ onChoose }: { onChoose: (userType: UserType) => void }) {
  const { t } = useTexts();
  // Null until the first tap. It disables the button, and the check in the button's onPress
  // narrows the type for onChoose.
  const [chosen, setChosen] = useState<UserType | null>(null);
  return (
    <View style={styles.page} testID="onboarding-step-type">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <IconAndText icon={User} title={t('onboarding.userType.title')} body={t('onboarding.userType.body')} />
        <View role="radiogroup" aria-label={t('onboarding.userType.title')} style={layout.stack}>
          {TYPES.map(({ type, icon: Icon }) => (
            <Touchable
              key={type}
              role="radio"
              aria-checked={type === chosen}
              onPress={() => setChosen(type)}
              testID={`onboarding-type-${type}`}
              style={[styles.choice, type === chosen && styles.chosen]}
            >
              <Icon size={24} color={colors.onDark} strokeWidth={1.8} />
              <View style={styles.texts}>
                <AppText variant="h3" color={colors.onDark}>
                  {t(`profile.userType.${type}`)}
                </AppText>
                <AppText color={colors.onDarkMuted}>{t(`onboarding.userType.${type}`)}</AppText>
              </View>
              <View style={styles.mark}>
                {type === chosen ? <Check size={20} color={colors.onDark} strokeWidth={2.6} /> : null}
              </View>
            </Touchable>
          ))}
        </View>
      </ScrollView>
      <Button
        variant="secondary"
        label={t('onboarding.continue')}
        disabled={chosen === null}
        onPress={() => chosen && onChoose(chosen)}
        testID="onboarding-continue"
      />
    </View>
  );
}

/**
 * The mark is as wide as the check, 20, even when empty, so the texts don't wrap anew when the
 * choice moves.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: spacing.lg, paddingHorizontal: spacing.xl },
  content: { flexGrow: 1, justifyContent: 'center', gap: spacing.xxl, paddingVertical: spacing.xl },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: spacing.lg,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.16)',
    borderRadius: radius.card,
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  chosen: { borderColor: colors.onDark, backgroundColor: 'rgba(255,255,255,0.2)' },
  texts: { flex: 1, gap: spacing.xs },
  mark: { width: 20 },
});
