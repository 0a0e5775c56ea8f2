/*
 * Draws the large checkbox with which a driver says that he is looking for work. It has no state
 * of its own: the tick, the tint and the caption follow `isOn`, which `ResumeEditor` reads from
 * the profile. A tap therefore saves first, and the box changes when the profile does.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Briefcase, Card, Check, colors, layout, Touchable, useOneAtATime } from '@/kit';
import { settings } from '@/platform/settings';
import { withoutScheme } from '../../network/invite/inviteLink';
import { useSaveAtOnce } from '../useSaveAtOnce';

export function JobSearchBox({ isOn }: { isOn: boolean }) {
  const { t } = useTexts();
  const save = useSaveAtOnce();
  // The new value is the opposite of the `isOn` last drawn. Until a new one arrives, another tap
  // would ask for the same value again, not for the opposite.
  const toggle = useOneAtATime(() => save({ open_to_work: !isOn }));
  // Only the caption of the ticked state names this address; it is text to read, not a link.
  const url = `${withoutScheme(settings.webUrl)}/drivers`;
  return (
    <Touchable role="checkbox" aria-checked={isOn} onPress={toggle} testID="resume-open-to-work">
      <Card style={[layout.row, isOn && styles.tinted]}>
        <View style={[styles.box, isOn && styles.ticked]}>
          {isOn ? <Check size={17} color={colors.onDark} strokeWidth={3} /> : null}
        </View>
        <View style={layout.texts}>
          <AppText variant="cardTitle">{t('resume.openToWork')}</AppText>
          <AppText variant="caption">{isOn ? t('resume.openToWorkOn', { url }) : t('resume.openToWorkHint')}</AppText>
        </View>
        <Briefcase size={22} color={isOn ? colors.success : colors.muted} />
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tinted: { backgroundColor: colors.successBg },
  box: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: 7,
  },
  ticked: { borderColor: colors.success, backgroundColor: colors.success },
});
