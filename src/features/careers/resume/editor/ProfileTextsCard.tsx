/*
 * Edits the free texts of the profile: headline, city, state and the part about the driver.
 * `useStoredTexts` holds what is typed, apart from the stored profile, and tells when the two
 * differ; until then there is no save button. One press submits the four together. This is unlike
 * the chips and switches of the editor, which save at once.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, layout, spacing, TextField } from '@/kit';
import { CardSection } from '../../CardSection';
import { useStoredTexts } from './useStoredTexts';

/**
 * Drops what isn't a letter before cutting to two, so `t-x9` becomes `TX`. Cutting first would
 * leave just the `T`.
 */
const stateCode = (typed: string) =>
  typed
    .replace(/[^a-z]/gi, '')
    .slice(0, 2)
    .toUpperCase();

export function ProfileTextsCard() {
  const { t } = useTexts();
  // The names are in the order of the inputs below, where `field` is also given the name of the
  // next one. `about` is last and has several lines, so it clears the submit handler after the
  // spread and return can start a new line.
  const { field, type, submit, isChanged, isSaving } = useStoredTexts('headline', 'home_city', 'home_state', 'about');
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
          onChangeText={(typed) => type('home_state', stateCode(typed))}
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
