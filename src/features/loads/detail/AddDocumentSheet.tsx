/*
 * Shows a bottom sheet that gathers route params for the uploader in one or two steps. Scan,
 * device and gallery lead on to a list of document types, while the two picture rows finish at
 * once. Either way the result leaves through onUpload, and the caller adds the load and navigates.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  BottomSheet,
  Camera,
  colors,
  FileText,
  FileUp,
  IconTile,
  Images,
  type LucideIcon,
  layout,
  ScanText,
  spacing,
  TitleRow,
  Touchable,
} from '@/kit';
import { type DocumentType, docTypeLabel } from '@/media/documentTypes';
import type { UploadRouteParams } from '@/uploader/routeParams';
import { useAllowedDocTypes } from '@/uploader/useAllowedDocTypes';

/**
 * The load's id is omitted from the type because the sheet is never told which load it serves.
 */
type Upload = (params: Omit<UploadRouteParams, 'loadUlid'>) => void;

type AddDocumentSheetProps = { visible: boolean; onClose: () => void; onUpload: Upload };

/** Asks where a document comes from, and then what it is. */
export function AddDocumentSheet({ visible, onClose, onUpload }: AddDocumentSheetProps) {
  const { t } = useTexts();
  return (
    <BottomSheet visible={visible} onClose={onClose} closeLabel={t('common.cancel')}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <Steps onUpload={onUpload} />
      </ScrollView>
    </BottomSheet>
  );
}

/** What each source makes the uploader open on arrival. */
const LAUNCH = { scan: 'autoCapture', device: 'autoFile', gallery: 'autoLibrary' } as const;

/**
 * Taken from the keys of LAUNCH, so a new source can't be added without saying what the uploader
 * opens for it.
 */
type Source = keyof typeof LAUNCH;

/** Lives as long as the sheet is open: each opening begins with the source. */
function Steps({ onUpload }: { onUpload: Upload }) {
  const [source, setSource] = useState<Source | null>(null);
  if (!source) return <Sources onChoose={setSource} onUpload={onUpload} />;
  // Choosing the gallery and then the fuel receipt gives defaultType "other", title "Fuel receipt"
  // and autoLibrary "1". The flag is a string, as route params travel as text.
  return <Types onChoose={(params) => onUpload({ ...params, [LAUNCH[source]]: '1' })} />;
}

function Sources({ onChoose, onUpload }: { onChoose: (source: Source) => void; onUpload: Upload }) {
  const { t } = useTexts();
  // Returns a press handler for the given stage. The type is already known to be a photo, so the
  // second step is skipped.
  const pictures = (photoStage: 'pickup' | 'delivery') => () => onUpload({ defaultType: 'photo', photoStage });
  return (
    <>
      <Title text={t('loads.fab.title')} />
      <Row icon={ScanText} label={t('loads.fab.scan')} onPress={() => onChoose('scan')} testID="fab-scan" />
      <Row icon={FileUp} label={t('loads.fab.device')} onPress={() => onChoose('device')} testID="fab-device" />
      <Row
        icon={Images}
        label={t('loads.fab.gallery')}
        onPress={() => onChoose('gallery')}
        isLastOfGroup
        testID="fab-gallery"
      />
      <Row
        icon={Camera}
        label={t('loads.row.picturesPickup')}
        onPress={pictures('pickup')}
        testID="fab-pictures-pickup"
      />
      <Row
        icon={Camera}
        label={t('loads.row.picturesDelivery')}
        onPress={pictures('delivery')}
        testID="fab-pictures-delivery"
      />
    </>
  );
}

/** The title names the document on the server, which keeps it in English. */
const FUEL_RECEIPT = 'Fuel receipt';

/**
 * Lists the types that the driver may upload, as canUpload tells for each.
 */
function Types({ onChoose }: { onChoose: (params: { defaultType: DocumentType; title?: string }) => void }) {
  const { t } = useTexts();
  const { canUpload } = useAllowedDocTypes();
  // Fuel receipt and other share the type "other", so the rows need a key of their own, and both
  // appear or vanish together. Only the fuel row brings its own label and title; the rest take
  // their label from the type.
  const rows = [
    { key: 'bol', type: 'bol' },
    { key: 'pod', type: 'pod' },
    { key: 'scale', type: 'scale_ticket' },
    { key: 'fuel', type: 'other', label: t('loads.fab.fuelReceipt'), title: FUEL_RECEIPT },
    { key: 'other', type: 'other' },
  ] as const;
  // The title is spread in only for a row that has one, so the other choices carry no title key at
  // all.
  return (
    <>
      <Title text={t('documents.type.label')} />
      {rows
        .filter(({ type }) => canUpload(type))
        .map(({ key, type, ...named }) => (
          <Row
            key={key}
            icon={FileText}
            label={'label' in named ? named.label : docTypeLabel(type, t)}
            onPress={() => onChoose({ defaultType: type, ...('title' in named && { title: named.title }) })}
            testID={`fab-type-${key}`}
          />
        ))}
    </>
  );
}

const Title = ({ text }: { text: string }) => (
  <AppText variant="h2" role="heading" style={styles.title}>
    {text}
  </AppText>
);

type RowProps = { icon: LucideIcon; label: string; onPress: () => void; isLastOfGroup?: boolean; testID: string };

/**
 * The last row of a group draws a rule below itself, which parts the sources from the picture
 * rows.
 */
function Row({ icon: Icon, label, onPress, isLastOfGroup = false, testID }: RowProps) {
  return (
    <Touchable onPress={onPress} testID={testID} style={[styles.row, isLastOfGroup && layout.ruleBelow]}>
      <TitleRow
        variant="bodyStrong"
        icon={<IconTile icon={Icon} color={colors.accentPurple} background={colors.indigoTint} />}
        title={label}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: spacing.sm },
  row: { minHeight: 56, justifyContent: 'center' },
});
