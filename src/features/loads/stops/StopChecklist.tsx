/*
 * Shows the checklist of one stop: trailer, seal, a seal photo where freight is loaded, the BOL or
 * POD, and a link for reporting a problem. Trailer and seal answers come from two sheets or from
 * the seal check and all go through `save`, which hands the patch to the row's targets. Photos and
 * problem reports lead to other screens instead, with parameters that name the load concerned.
 * Whether a step is done is read from the load and stop records, while the offline queue only
 * changes the wording of photo steps that are still open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { type Translate, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Camera,
  Container,
  colors,
  dotted,
  FileText,
  Lock,
  radius,
  spacing,
  Touchable,
  TriangleAlert,
} from '@/kit';
import type { StopChecklistPatch } from '@/outbox/payloads';
import { useOfflineQueue } from '@/outbox/useOfflineQueue';
import type { UploadRouteParams } from '@/uploader/routeParams';
import { type Belongs, waitingFiles } from '../documents/loadFiles';
import { trailerActionLabel } from '../labels';
import type { Load, LoadStop } from '../records';
import { ChecklistStep } from './ChecklistStep';
import { hasDocument, hasSealPhoto, isLoadingStop, isSealPhoto } from './checklist';
import { SealCheck } from './SealCheck';
import { SealSheet } from './SealSheet';
import { submitChecklist } from './submitChecklist';
import { TrailerSheet } from './TrailerSheet';
import type { TimelineStop } from './timelineStops';

/** What the office needs from a stop, one step after the other. */
export function StopChecklist({ load, row }: { load: Load; row: TimelineStop }) {
  const { t } = useTexts();
  const router = useRouter();
  // Needed to tell a photo that still waits in the queue from one that was never taken.
  const { items } = useOfflineQueue();
  // One value serves both sheets, so they can't be open together; null means neither is.
  const [sheet, setSheet] = useState<'trailer' | 'seal' | null>(null);
  const { stop, type, sequence, targets, expectedSeal } = row;
  const { seal_number, trailer_number } = stop;
  // Papers go to the leg that the row names for them, and to the load itself when it names none.
  const paperLegUlid = row.paperLeg?.ulid ?? load.ulid;
  // Follows the same choice as the ulid above. A paper leg without a number gives an empty string
  // and not the load's number, which would put another load's number beside the leg's ulid.
  const loadNumber = (row.paperLeg ? row.paperLeg.loadNumber : load.load_number) ?? '';
  // When no target has this ulid, the first one stands in. The result is undefined only when
  // `targets` is empty, hence the optional chaining where it is used.
  const targetOf = (ulid: string) => targets.find(({ loadUlid }) => loadUlid === ulid) ?? targets[0];
  const isLoading = isLoadingStop(type);
  // A drop and hook counts as loading, so it asks for a BOL just as a pickup does; the other types
  // ask for a POD.
  const paper = isLoading ? 'bol' : 'pod';

  // The patch goes to all targets, as several legs may share this stop. Clearing `sheet` closes
  // whichever sheet sent it and changes nothing when the seal check did.
  const save = (patch: StopChecklistPatch) => {
    submitChecklist(targets, patch);
    setSheet(null);
  };
  // The caller's `params` are spread after the leg's ulid and number but before the last two
  // entries, so they may replace the load but not `lockType` or `autoCapture`.
  const photograph = (params: Partial<UploadRouteParams>) =>
    router.push({
      pathname: '/upload',
      params: { loadUlid: paperLegUlid, loadNumber, ...params, lockType: '1', autoCapture: '1' },
    });
  // Goes by the row's own leg, where photos go by its paper leg. Without a kind it reports a
  // general problem; the seal check passes one so that the next screen knows the reason.
  const report = (kind?: 'seal_mismatch') => {
    const target = targetOf(row.leg?.ulid ?? load.ulid);
    router.push({
      pathname: '/loads/exception',
      params: {
        load: target?.loadUlid,
        number: target?.loadNumber ?? '',
        stop: target?.stopSequence,
        kind,
        expected: expectedSeal,
        trailer: trailer_number || null,
      },
    });
  };
  // A finished step reads as saved even if another such file still waits. Otherwise a matching
  // file in the queue for the same leg reads as queued, and with none the driver is asked to take
  // the photo.
  const photoValue = (isDone: boolean, belongs: Belongs) => {
    if (isDone) return t('checklist.saved');
    const isWaiting = waitingFiles(paperLegUlid, items, belongs).length > 0;
    return t(isWaiting ? 'loads.photos.queued' : 'checklist.takePhoto');
  };
  // Both look at the paper leg, so that another leg's papers don't tick off this step: for leg
  // "A", a BOL marked "B" is ignored, while one that names no leg counts.
  const [hasPhoto, hasPaper] = [hasSealPhoto(load, paperLegUlid), hasDocument(load, paperLegUlid, paper)];

  // The seal check takes the place of the plain seal step when a seal is expected and the stop
  // isn't a pickup. A drop and hook with an expected seal therefore shows the check and, because
  // it also counts as loading, the seal photo step. A match writes the expected number as this
  // stop's own seal, which is what turns the check green.
  return (
    <View style={styles.box} testID={`checklist-${sequence}`}>
      <ChecklistStep
        icon={Container}
        label={t('checklist.trailer')}
        value={trailerText(stop, t)}
        isDone={Boolean(stop.trailer_action)}
        onPress={() => setSheet('trailer')}
        testID={`checklist-trailer-${sequence}`}
      />
      {type !== 'pickup' && expectedSeal ? (
        <SealCheck
          expected={expectedSeal}
          recorded={seal_number || null}
          onMatch={() => save({ seal_number: expectedSeal })}
          onMismatch={() => report('seal_mismatch')}
          sequence={sequence}
        />
      ) : (
        <ChecklistStep
          icon={Lock}
          label={t('checklist.seal')}
          value={seal_number || t('checklist.tapToSet')}
          isDone={Boolean(seal_number)}
          onPress={() => setSheet('seal')}
          testID={`checklist-seal-${sequence}`}
        />
      )}
      {isLoading ? (
        <ChecklistStep
          icon={Camera}
          label={t('checklist.sealPhoto')}
          value={photoValue(hasPhoto, isSealPhoto)}
          isDone={hasPhoto}
          onPress={() =>
            photograph({
              defaultType: 'photo',
              photoStage: 'seal',
              stopSequence: String(targetOf(paperLegUlid)?.stopSequence ?? ''),
            })
          }
          testID={`checklist-seal-photo-${sequence}`}
        />
      ) : null}
      <ChecklistStep
        icon={FileText}
        label={t(`checklist.${paper}`)}
        value={photoValue(hasPaper, (waiting) => waiting === paper)}
        isDone={hasPaper}
        onPress={() => photograph({ defaultType: paper })}
        testID={`checklist-paper-${sequence}`}
      />
      <ProblemLink onPress={() => report()} testID={`checklist-problem-${sequence}`} />

      <TrailerSheet
        visible={sheet === 'trailer'}
        stop={stop}
        stopType={type}
        onSave={save}
        onClose={() => setSheet(null)}
        testID={`checklist-trailer-sheet-${sequence}`}
      />
      <SealSheet
        visible={sheet === 'seal'}
        recorded={seal_number ?? ''}
        onSave={save}
        onClose={() => setSheet(null)}
        testID={`checklist-seal-sheet-${sequence}`}
      />
    </View>
  );
}

/**
 * The prompt to tap appears when the joined text is empty. The trailer step may show a number and
 * still be open, since its `isDone` looks at the action alone.
 */
function trailerText({ trailer_action, trailer_number }: LoadStop, t: Translate): string {
  const action = trailer_action && trailerActionLabel(trailer_action, t);
  return dotted(action, trailer_number) || t('checklist.tapToSet');
}

function ProblemLink({ onPress, testID }: { onPress: () => void; testID: string }) {
  const { t } = useTexts();
  return (
    <Touchable onPress={onPress} testID={testID} style={styles.problem}>
      <TriangleAlert size={16} color={colors.danger} strokeWidth={2} />
      <AppText variant="label" color={colors.danger}>
        {t('checklist.reportProblem')}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.bgAlt },
  problem: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
