/*
 * Offers a short form that publishes a résumé without opening the full editor. `useQuickPublish`
 * owns the field values, the busy state and the publishing; this card lays the fields out and
 * binds them by name. `ResumeCard` shows it while the profile is off or has no public address.
 * Whoever needs more than these five fields follows the link to the editor.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { subdivisionsFromRegions } from '@/features/market/taxonomy/lookups';
import { useRegions } from '@/features/market/taxonomy/queries';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  colors,
  FieldRow,
  FileUser,
  IconTile,
  layout,
  Select,
  spacing,
  TextField,
  TextLink,
} from '@/kit';
import type { DriverResume } from './resume';
import { type ResumeEdits, useQuickPublish } from './useQuickPublish';

/**
 * `typed` goes straight on to `useQuickPublish` and isn't read here. `testID` is the beginning of
 * the controls' own ids, so two cards on one screen need different ones.
 */
type QuickPublishCardProps = { resume: DriverResume; typed: ResumeEdits; testID: string };

export function QuickPublishCard({ resume, typed, testID }: QuickPublishCardProps) {
  const { t } = useTexts();
  const router = useRouter();
  // The select wants `value` and `label`, so `{ code: 'TX', name: 'Texas' }` becomes `{ value:
  // 'TX', label: 'Texas' }`. What is kept in `home_state` is thus the code, while the user reads
  // the name.
  const states = subdivisionsFromRegions(useRegions(), 'US').map(({ code, name }) => ({ value: code, label: name }));
  const { field, isBusy, publish } = useQuickPublish(resume, typed);
  // `field` gives props made for a `TextField`. `Select` reports a choice through `onChange`, so
  // the handler is taken out under another name and the other props are spread as they are.
  const { onChangeText: chooseState, ...state } = field('home_state');
  return (
    <Card elevation="none" style={styles.card} testID={testID}>
      <View style={layout.row}>
        <IconTile icon={FileUser} color={colors.onDark} size={40} background={colors.accentPurple} />
        <AppText variant="cardTitle" style={layout.fill}>
          {t('resumeCard.title')}
        </AppText>
      </View>
      <AppText variant="caption">{t('resumeCard.body')}</AppText>
      <TextField {...field('name')} label={t('resumeCard.name')} autoCapitalize="words" testID={`${testID}-name`} />
      <TextField
        {...field('phone')}
        label={t('resumeCard.phone')}
        keyboardType="phone-pad"
        testID={`${testID}-phone`}
      />
      <TextField
        {...field('headline')}
        label={t('resumeCard.headline')}
        placeholder={t('resumeCard.headlinePlaceholder')}
        testID={`${testID}-headline`}
      />
      <FieldRow>
        <Select
          {...state}
          label={t('resumeCard.state')}
          placeholder={t('resumeCard.statePlaceholder')}
          options={states}
          onChange={chooseState}
          searchable
          testID={`${testID}-state`}
        />
        <TextField
          {...field('home_city')}
          label={t('resumeCard.city')}
          autoCapitalize="words"
          testID={`${testID}-city`}
        />
      </FieldRow>
      <Button label={t('resumeCard.publish')} onPress={publish} loading={isBusy} testID={`${testID}-publish`} />
      <TextLink role="link" variant="caption" onPress={() => router.push('/resume')} testID={`${testID}-full`}>
        <AppText variant="caption">{`${t('resumeCard.moreQuestion')} `}</AppText>
        <AppText variant="label" color={colors.accentPurple}>
          {t('resumeCard.full')}
        </AppText>
      </TextLink>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, paddingBottom: spacing.xs, backgroundColor: colors.indigoTint },
});
