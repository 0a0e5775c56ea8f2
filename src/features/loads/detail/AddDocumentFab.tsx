/*
 * Shows a round button that opens a sheet of choices, and turns the choice into a push to the
 * upload route. The sheet knows nothing of the load; this component adds the load's id and number
 * to what the sheet hands over.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { colors, Plus, radius, shadows, Touchable } from '@/kit';
import type { UploadRouteParams } from '@/uploader/routeParams';
import type { Load } from '../records';
import { AddDocumentSheet } from './AddDocumentSheet';

const SIZE = 58;

/** The floating button by which papers and pictures are added to a load. */
export function AddDocumentFab({ load }: { load: Load }) {
  const { t } = useTexts();
  const router = useRouter();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // Closing comes first, as isOpen would otherwise stay true after a choice. The sheet's params
  // are spread last, so they would win over a key of the same name in target. A load without a
  // number sends an empty string.
  const upload = (params: Omit<UploadRouteParams, 'loadUlid'>) => {
    close();
    const target = { loadUlid: load.ulid, loadNumber: load.load_number ?? '', lockType: '1' };
    router.push({ pathname: '/upload', params: { ...target, ...params } });
  };
  return (
    <>
      <Touchable
        aria-label={t('loads.fab.title')}
        onPress={() => setIsOpen(true)}
        testID="leg-fab"
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Plus size={26} color={colors.onDark} strokeWidth={2.4} />
      </Touchable>
      <AddDocumentSheet visible={isOpen} onClose={close} onUpload={upload} />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: colors.accentPurple,
    ...shadows.button,
  },
  pressed: { transform: [{ scale: 0.94 }] },
});
