/*
 * Lists the settings in force for reading and ends with the way to the phone's own settings for
 * the app. Every value is turned into a text here and handed to `Row`, which knows nothing of
 * settings. Nothing is changed or remembered in these rows.
 */
import { StyleSheet, View } from 'react-native';
import { PUSH_CHANNELS } from '@/core/session/remotePush';
import { LANGUAGE_NAMES, useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, spacing, TitleRow, Touchable } from '@/kit';
import { openAppSettings } from '@/platform/sharing/links';
import { type GeneralSettings, isChannelOn } from './settingsValues';

type SettingsRowsProps = { settings: GeneralSettings; isSetByCarrier: boolean };

/** The settings as they are. */
export function SettingsRows({ settings, isSetByCarrier }: SettingsRowsProps) {
  const { t } = useTexts();
  // Two of these can be null, with different results. An unread `goalPush` keeps its row and shows
  // a dash, so the rows below don't move when it arrives; a null `push` draws no channel rows.
  // With `{ loads: false }` the loads row says off and the other channels say on, as a missing one
  // counts as on.
  const { userType, language, goalPush, push } = settings;
  const onOrOff = (isOn: boolean) => t(isOn ? 'profile.on' : 'profile.off');
  return (
    <View>
      <Row
        label={t('profile.accountType.title')}
        value={t(`profile.userType.${userType}`)}
        note={isSetByCarrier ? t('profile.accountType.byCarrier') : null}
        testID="row-account-type"
      />
      <Row label={t('profile.languageTitle')} value={LANGUAGE_NAMES[language]} testID="row-language" />
      <Row
        label={t('profile.notifications.goalPush')}
        value={goalPush === null ? '—' : onOrOff(goalPush)}
        testID="row-goal-push"
      />
      {push
        ? PUSH_CHANNELS.map((channel) => (
            <Row
              key={channel}
              label={t(`pushChannels.${channel}`)}
              value={onOrOff(isChannelOn(push, channel))}
              testID={`row-cat-${channel}`}
            />
          ))
        : null}
      <SystemNotifications />
    </View>
  );
}

type RowProps = { label: string; value: string; note?: string | null; testID: string };

/**
 * `testID` sits on the inner view, so the text found under it ends with the value even when a note
 * follows; the tests rely on that with `/Off$/`. The note's own id is fixed, so it stays unique
 * only while a single row passes a note.
 */
const Row = ({ label, value, note, testID }: RowProps) => (
  <View style={styles.row}>
    <View style={layout.row} testID={testID}>
      <AppText variant="caption" style={layout.fill}>
        {label}
      </AppText>
      <AppText variant="cardTitle" numberOfLines={1}>
        {value}
      </AppText>
    </View>
    {note ? (
      <AppText variant="caption" testID="account-type-by-carrier">
        {note}
      </AppText>
    ) : null}
  </View>
);

/** The phone's own switch for the app's notifications. */
function SystemNotifications() {
  // Shows no on or off, only the way there: pressing it leaves the app's own settings as they are.
  const { t } = useTexts();
  return (
    <Touchable onPress={openAppSettings} style={styles.system} testID="open-os-notifications">
      <TitleRow
        variant="bodyStrong"
        title={t('profile.notifications.system')}
        caption={t('profile.notifications.systemHint')}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  system: { paddingTop: spacing.lg },
  row: {
    gap: spacing.xs,
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
});
