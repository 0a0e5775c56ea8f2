import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, spacing, TextLink } from '@/kit';
import { SettingsForm } from './SettingsForm';
import { SettingsRows } from './SettingsRows';
import { useGeneralSettings } from './useGeneralSettings';

/** The settings of the account, which turn into a form in their place. */
export function GeneralSettingsCard() {
  const { t } = useTexts();
  const [isEditing, setIsEditing] = useState(false);
  const { settings, isSetByCarrier, save } = useGeneralSettings();
  return (
    <Card style={styles.card} testID="general-settings">
      <View style={styles.head}>
        <AppText variant="caption" role="heading" style={styles.title}>
          {t('profile.general')}
        </AppText>
        {isEditing ? null : (
          <TextLink
            role="button"
            variant="label"
            color={colors.accentPurple}
            onPress={() => setIsEditing(true)}
            testID="general-edit"
          >
            {t('profile.edit')}
          </TextLink>
        )}
      </View>
      {isEditing ? (
        <SettingsForm
          settings={settings}
          isSetByCarrier={isSetByCarrier}
          onCancel={() => setIsEditing(false)}
          onSave={(edits) => {
            save(edits);
            setIsEditing(false);
          }}
        />
      ) : (
        <SettingsRows settings={settings} isSetByCarrier={isSetByCarrier} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
});
