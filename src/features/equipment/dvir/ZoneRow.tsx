/*
 * Draws one zone of the checklist with its OK and defect switch, photo buttons and thumbnails. It
 * keeps no state: what it shows comes from the zone's state, and each action goes to the parent as
 * a small change or a request for a photo. Severity and note appear only while the zone is marked
 * as a defect, whereas photos can be added and seen on either side.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Camera,
  Card,
  ChoiceChips,
  colors,
  IconButton,
  Images,
  radius,
  spacing,
  TextField,
  Thumbnails,
  TitleRow,
  Touchable,
} from '@/kit';
import { severityLabel, zoneLabel } from './labels';
import type { DvirZoneState } from './submit';

type ZoneRowProps = {
  zone: string;
  state: DvirZoneState;
  /**
   * Gets only the fields that change, such as { defect: true }; the caller has to merge them into
   * the rest of the zone's state.
   */
  onChange: (changes: Partial<DvirZoneState>) => void;
  /**
   * Only asks for a photo; the new one appears once it is part of state.photos.
   */
  onAddPhoto: (source: 'camera' | 'library') => void;
};

const SEVERITIES = ['minor', 'major'] as const;

/**
 * Pressing OK sends { defect: false } and nothing else, so this row doesn't clear the severity,
 * note or photos entered before.
 */
export function ZoneRow({ zone, state, onChange, onAddPhoto }: ZoneRowProps) {
  const { t } = useTexts();
  // Also given to the buttons and the radio group for screen readers, because every zone has the
  // same controls and their own names don't tell which zone they belong to.
  const label = zoneLabel(zone, t);
  const testID = `dvir-zone-${zone}`;
  // Builds one half of the switch. Both halves compare state.defect with their own value, so
  // exactly one is checked; only that one gets its colour and the light text. For the brakes zone
  // the testIDs end up as dvir-zone-brakes-ok and dvir-zone-brakes-defect.
  const side = (defect: boolean, text: string, color: string) => (
    <Touchable
      role="radio"
      aria-label={text}
      aria-valuetext={label}
      aria-checked={state.defect === defect}
      onPress={() => onChange({ defect })}
      style={[styles.side, state.defect === defect && { backgroundColor: color }]}
      testID={`${testID}-${defect ? 'defect' : 'ok'}`}
    >
      <AppText variant="label" color={state.defect === defect ? colors.onDark : colors.muted}>
        {text}
      </AppText>
    </Touchable>
  );
  return (
    <Card padded={false} elevation="list" style={styles.card} role="group" aria-label={label} testID={testID}>
      <TitleRow
        variant="bodyStrong"
        title={label}
        chevron={false}
        right={
          <View style={styles.controls}>
            <IconButton
              icon={Camera}
              label={t('documents.camera')}
              about={label}
              onPress={() => onAddPhoto('camera')}
              style={styles.pick}
              testID={`${testID}-camera`}
            />
            <IconButton
              icon={Images}
              label={t('documents.library')}
              about={label}
              onPress={() => onAddPhoto('library')}
              style={styles.pick}
              testID={`${testID}-library`}
            />
            <View role="radiogroup" aria-label={label} style={styles.sides}>
              {side(false, t('dvir.ok'), colors.success)}
              {side(true, t('dvir.defect'), colors.danger)}
            </View>
          </View>
        }
      />
      {state.defect ? (
        <>
          <ChoiceChips
            options={SEVERITIES.map((value) => ({ value, label: severityLabel(value, t) }))}
            value={state.severity}
            onChange={(severity) => onChange({ severity })}
            color={state.severity === 'major' ? colors.danger : colors.warning}
            testID={testID}
          />
          <TextField
            accessibilityLabel={t('dvir.notePlaceholder')}
            placeholder={t('dvir.notePlaceholder')}
            value={state.note}
            onChangeText={(note) => onChange({ note })}
            testID={`${testID}-note`}
          />
        </>
      ) : null}
      <Thumbnails
        photos={state.photos}
        size={56}
        onRemove={(position) => onChange({ photos: state.photos.filter((_, at) => at !== position) })}
        testID={`${testID}-photo`}
      />
    </Card>
  );
}

/**
 * The halves of the switch keep at least 48 by 48 however short the translated text is, so that
 * they stay easy to hit.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, paddingVertical: 10, paddingHorizontal: spacing.md },
  controls: { flexDirection: 'row', alignItems: 'center' },
  pick: { width: 42 },
  sides: { flexDirection: 'row', marginLeft: spacing.xs, borderRadius: radius.button, backgroundColor: colors.chipBg },
  side: {
    minWidth: 48,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderRadius: radius.button,
  },
});
