import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, layout, spacing, TextField } from '@/kit';
import { CardSection } from '../../CardSection';
import type { DriverResume } from '../resume';
import { useStoredTexts } from './useStoredTexts';

type Texts = Record<'headline' | 'home_city' | 'home_state' | 'about', string>;

const stateCode = (typed: string) =>
  typed
    .replace(/[^a-z]/gi, '')
    .slice(0, 2)
    .toUpperCase();

/** Starts over whenever one of its stored texts changes. */
export function ProfileTextsCard({ resume: { headline, home_city, home_state, about } }: { resume: DriverResume }) {
  const stored = {
    headline: headline ?? '',
    home_city: home_city ?? '',
    home_state: home_state ?? '',
    about: about ?? '',
  };
  return <TextsForm key={JSON.stringify(stored)} stored={stored} />;
}

function TextsForm({ stored }: { stored: Texts }) {
  const { t } = useTexts();
  const { field, set, submit, isChanged, isSaving } = useStoredTexts(stored);
  return (
    <Card style={layout.stack} testID="resume-card-info">
      <CardSection title={t('resume.cardTitle')} />
      <TextField
        {...field('headline', 'home_city')}
        label={t('resumeCard.headline')}
        placeholder={t('resumeCard.headlinePlaceholder')}
        maxLength={120}
        testID="resume-headline"
      />
      <View style={styles.place}>
        <TextField
          {...field('home_city', 'home_state')}
          label={t('resumeCard.city')}
          containerStyle={styles.city}
          testID="resume-city"
        />
        <TextField
          {...field('home_state', 'about')}
          onChangeText={(typed) => set({ home_state: stateCode(typed) })}
          label={t('resumeCard.state')}
          placeholder="TX"
          autoCapitalize="characters"
          autoCorrect={false}
          containerStyle={layout.fill}
          testID="resume-state"
        />
      </View>
      <TextField
        {...field('about')}
        label={t('resume.about')}
        placeholder={t('resume.aboutPlaceholder')}
        maxLength={1500}
        multiline
        returnKeyType="default"
        onSubmitEditing={undefined}
        inputStyle={styles.about}
        testID="resume-about"
      />
      {isChanged ? <Button label={t('resume.save')} onPress={submit} loading={isSaving} testID="resume-save" /> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  place: { flexDirection: 'row', gap: spacing.md },
  city: { flex: 2 },
  about: { minHeight: 96, textAlignVertical: 'top' },
});
