/*
 * Shows the account's settings as rows and puts a form in their place once edit is pressed. Both
 * draw the same `settings` from the one hook held here. The form keeps its edits to itself until
 * save hands them over, so cancelling merely unmounts it and they are gone.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, layout, TextLink } from '@/kit';
import { SettingsForm } from './SettingsForm';
import { SettingsRows } from './SettingsRows';
import { useGeneralSettings } from './useGeneralSettings';

/** The settings of the account, which turn into a form in their place. */
export function GeneralSettingsCard() {
  const { t } = useTexts();
  const [isEditing, setIsEditing] = useState(false);
  const { settings, isSetByCarrier, save } = useGeneralSettings();
  return (
    <Card style={layout.stack} testID="general-settings">
      <View style={layout.row}>
        <AppText variant="caption" role="heading" style={layout.fill}>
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
            // `save` waits for no answer, so the rows are back at once and may still show an old
            // value for a moment.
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
