/*
 * Lays out the form for a new inspection: type, unit, checklist, general photos, attestation and
 * submit button. The state lives in useDvirForm; the fields here read its values and report each
 * change back through its functions. Mistakes come back from the hook as errors, of which the
 * banner is shown above the button and the unit and odometer ones are also passed to the parent.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Camera,
  Checkbox,
  colors,
  FormError,
  FormFields,
  layout,
  radius,
  SegmentedControl,
  spacing,
  Thumbnails,
  Touchable,
} from '@/kit';
import { inspectionTypeLabel } from './labels';
import { UnitFields } from './UnitFields';
import { useDvirForm } from './useDvirForm';
import { ZoneRow } from './ZoneRow';

const TYPES = ['pre_trip', 'post_trip'] as const;
/**
 * Shared by the thumbnails and the tile that adds a photo, so that both have the same size in one
 * row.
 */
const TILE = 88;

type DvirFormProps = {
  /**
   * Handed on to useDvirForm; this component doesn't call it itself.
   */
  onQueued: () => void;
  /** The unit or the odometer is wrong; both stand a screen above the button. */
  onMistake: () => void;
};

/**
 * The checklist follows the keys of values.zones, so its rows change with whatever zones the hook
 * holds. Photos added with null as their zone are the general ones; a press takes one with the
 * camera, a long press opens the library.
 */
export function DvirForm({ onQueued, onMistake }: DvirFormProps) {
  const { t } = useTexts();
  const form = useDvirForm(onQueued);
  const { values, enter, errors } = form;
  // Depends on the errors object and not on its texts, so a new object with the same mistake calls
  // onMistake again. The callback is a dependency too: pass a stable one, or each render of the
  // parent repeats the call while the mistake stands.
  useEffect(() => {
    if (errors.unit || errors.odometer) onMistake();
  }, [errors, onMistake]);
  return (
    <FormFields isSending={form.isBusy} style={layout.stackWide}>
      <SegmentedControl
        surface="onLight"
        options={TYPES.map((value) => ({ value, label: inspectionTypeLabel(value, t) }))}
        value={values.type}
        onChange={form.chooseType}
      />
      <UnitFields form={form} />
      <View style={layout.stackSm}>
        <AppText variant="micro" role="heading">
          {t('dvir.checklist')}
        </AppText>
        {Object.entries(values.zones).map(([zone, state]) => (
          <ZoneRow
            key={zone}
            zone={zone}
            state={state}
            onChange={(changes) => form.changeZone(zone, changes)}
            onAddPhoto={(source) => form.addPhotos(zone, source)}
          />
        ))}
      </View>
      <View style={layout.stackSm}>
        <AppText variant="micro" role="heading">
          {t('dvir.photos')}
        </AppText>
        <Thumbnails
          photos={values.photos}
          size={TILE}
          onRemove={(position) => enter({ photos: values.photos.filter((_, at) => at !== position) })}
          testID="dvir-photo"
        >
          <Touchable
            onPress={() => form.addPhotos(null, 'camera')}
            onLongPress={() => form.addPhotos(null, 'library')}
            style={styles.tile}
            testID="dvir-add-photo"
          >
            <Camera size={22} color={colors.accentPurple} />
            <AppText variant="caption" align="center">
              {t('documents.camera')}
            </AppText>
          </Touchable>
        </Thumbnails>
      </View>
      <Checkbox checked={values.attested} onChange={(attested) => enter({ attested })} testID="dvir-attest">
        <AppText>{t('dvir.attestLabel')}</AppText>
      </Checkbox>
      <FormError text={errors.banner} />
      <Button
        label={t('dvir.submit')}
        onPress={form.submit}
        loading={form.isBusy}
        disabled={!form.canSend}
        testID="dvir-submit"
      />
    </FormFields>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: TILE,
    height: TILE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.hairline3,
    borderRadius: radius.cardSm,
    backgroundColor: colors.surface,
  },
});
