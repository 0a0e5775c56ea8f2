/*
 * Edits the general settings without changing those in force. A control shows the touched value if
 * there is one and the setting otherwise, so a setting that arrives late still appears in what
 * nobody has touched. Saving hands over the touched values alone, and cancelling hands over
 * nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { PUSH_CHANNELS } from '@/core/session/remotePush';
import { LANGUAGE_NAMES, SUPPORTED_LANGUAGES, useTexts } from '@/i18n/i18n';
import { AppText, Button, layout, Select, SwitchRow, spacing } from '@/kit';
import { type GeneralSettings, isChannelOn, type SettingsEdits } from './settingsValues';

/**
 * Each value is also the end of a `profile.userType` text key, so a new one needs its text.
 */
const USER_TYPES = ['driver', 'owner_operator'] as const;
/**
 * Compared by identity below: an untouched form still holds this very object. It must not be
 * mutated, since each new form starts from it.
 */
const UNTOUCHED: SettingsEdits = { push: {} };

type SettingsFormProps = {
  settings: GeneralSettings;
  /** The account type can't be changed here. */
  isSetByCarrier: boolean;
  onCancel: () => void;
  /**
   * May get values equal to those in force, or no edits at all; `changesIn` is what drops them
   * later.
   */
  onSave: (edits: SettingsEdits) => void;
};

export function SettingsForm({ settings, isSetByCarrier, onCancel, onSave }: SettingsFormProps) {
  const { t } = useTexts();
  // Only what was touched: everything else follows the settings in force.
  const [edits, setEdits] = useState(UNTOUCHED);
  // The merge is shallow, so a `push` in the change replaces the whole map. That is why a
  // channel's switch spreads `edits.push` into its own: messages off, then loads on, gives `{
  // messages: false, loads: true }`, not just the last one.
  const edit = (change: Partial<SettingsEdits>) => setEdits((current) => ({ ...current, ...change }));
  // Putting a value back doesn't undo this: a channel that was on and is switched twice leaves `{
  // push: { loads: true } }`, which is another object than `UNTOUCHED`.
  useUnsavedWork(edits !== UNTOUCHED);
  // Null draws no channel switches at all, while an empty map draws them all, each on.
  const { push } = settings;

  return (
    <View style={styles.form} testID="general-edit-form">
      {isSetByCarrier ? null : (
        <Select
          label={t('profile.accountType.title')}
          value={edits.userType ?? settings.userType}
          options={USER_TYPES.map((value) => ({ value, label: t(`profile.userType.${value}`) }))}
          onChange={(userType) => edit({ userType })}
          testID="edit-account-type"
        />
      )}
      <Select
        label={t('profile.languageTitle')}
        value={edits.language ?? settings.language}
        options={SUPPORTED_LANGUAGES.map((value) => ({ value, label: LANGUAGE_NAMES[value] }))}
        onChange={(language) => edit({ language })}
        testID="edit-language"
      />
      <AppText variant="caption" role="heading">
        {t('profile.notifications.title')}
      </AppText>
      <SwitchRow
        label={t('profile.notifications.goalPush')}
        hint={t('profile.notifications.goalPushHint')}
        // It has its place before it was read, or it would push down what a finger is about to switch.
        value={edits.goalPush ?? settings.goalPush ?? false}
        disabled={settings.goalPush === null}
        onChange={(goalPush) => edit({ goalPush })}
        testID="notif-goal-push"
      />
      {push
        ? PUSH_CHANNELS.map((channel) => (
            <SwitchRow
              key={channel}
              label={t(`pushChannels.${channel}`)}
              hint={t(`pushChannels.hint.${channel}`)}
              value={edits.push[channel] ?? isChannelOn(push, channel)}
              onChange={(isOn) => edit({ push: { ...edits.push, [channel]: isOn } })}
              testID={`notif-cat-${channel}`}
            />
          ))
        : null}
      <View style={styles.buttons}>
        <Button
          variant="secondary"
          label={t('profile.cancel')}
          onPress={onCancel}
          style={layout.fill}
          testID="general-cancel"
        />
        <Button label={t('profile.save')} onPress={() => onSave(edits)} style={layout.fill} testID="general-save" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg },
  buttons: { flexDirection: 'row', gap: spacing.md },
});
