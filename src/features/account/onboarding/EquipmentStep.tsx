/*
 * Shows the onboarding page on which a driver adds a truck or a trailer. `EquipmentForm` collects
 * the data and the photo, `useSaveUnit` sends them, and `onDone` then moves the flow on. The page
 * doesn't know which step comes next: it only reports back or done to its parent. A trailer can be
 * skipped, a truck can't.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EquipmentForm } from '@/features/equipment/form/EquipmentForm';
import { useSaveUnit } from '@/features/equipment/form/useSaveUnit';
import type { UnitType } from '@/features/equipment/records';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, ContentSheet, colors, layout, spacing, TextLink } from '@/kit';
import { onBackKey } from '@/platform/ui/backKey';

/**
 * Done doesn't tell a saved unit from a skipped one. `Onboarding` takes it as proof that a truck
 * was added, which holds only because the truck step offers no way to skip.
 */
type EquipmentStepProps = {
  kind: UnitType;
  onBack: () => void;
  /** The unit is saved, or there is none to save. */
  onDone: () => void;
};

/** Adds the first truck, or the first trailer for whoever has one. */
export function EquipmentStep({ kind, onBack, onDone }: EquipmentStepProps) {
  const { t } = useTexts();
  const { top } = useSafeAreaInsets();
  const { mutateAsync: save } = useSaveUnit(kind);
  // The effect event calls the newest `onBack`, so the key handler is registered once and still
  // never acts on an outdated callback. What `onBackKey` returns becomes the cleanup of the
  // effect.
  const goBack = useEffectEvent(onBack);
  useEffect(() => onBackKey(goBack), []);
  // Decides on both skip controls, the link at the top and the button below the form, so that the
  // long form needn't be scrolled to leave it.
  const isOptional = kind === 'trailer';

  // The head adds the status bar's height itself, because `Onboarding` leaves its own padding out
  // for the form steps. Titles and labels are looked up by kind, as in 'onboarding.truck.title',
  // so a new kind needs its own texts.
  return (
    <View style={layout.fill} testID={`onboarding-step-${kind}`}>
      <View style={[styles.head, { paddingTop: top + spacing.md }]}>
        <View style={styles.links}>
          <TextLink role="button" variant="label" color={colors.onDark} onPress={onBack} testID="onboarding-back">
            {t('onboarding.back')}
          </TextLink>
          {isOptional ? (
            <TextLink
              role="button"
              variant="label"
              color={colors.onDark}
              onPress={onDone}
              testID="onboarding-trailer-skip-top"
            >
              {t('onboarding.skip')}
            </TextLink>
          ) : null}
        </View>
        <AppText variant="h1" color={colors.onDark} role="heading">
          {t(`onboarding.${kind}.title`)}
        </AppText>
        <AppText color={colors.onDarkMuted}>{t(`onboarding.${kind}.body`)}</AppText>
      </View>
      <ContentSheet variant="sheet" overlap={0} background={colors.bg} keyboardAware>
        <EquipmentForm
          kind={kind}
          submitLabel={t(`onboarding.${kind}.save`)}
          footer={
            isOptional ? (
              <Button
                variant="secondary"
                label={t('onboarding.trailer.skip')}
                onPress={onDone}
                testID="onboarding-trailer-skip"
              />
            ) : null
          }
          onSubmit={(body, photo) => save({ body, photo })}
          onSaved={onDone}
        />
      </ContentSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: spacing.sm, paddingHorizontal: spacing.screen, paddingBottom: spacing.lg },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: spacing.sm },
});
