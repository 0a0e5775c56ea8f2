/*
 * Edits one section of the driver's dossier, chosen by the address. The section key and the
 * dossier's options together make the schema, and the editor opens once both are there. Saving
 * closes the screen.
 */
import { useMemo } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { SectionEditor } from '@/features/careers/application/dossier/SectionEditor';
import { asDossierSection, dossierSection } from '@/features/careers/application/dossier/sections';
import { NoRecord } from '@/features/careers/application/NoRecord';
import { useDossier } from '@/features/careers/application/queries';
import { useTexts } from '@/i18n/i18n';
import { Screen } from '@/kit';

export default function ApplicationSectionScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const key = asDossierSection(useTextParams('section').section);
  const read = useDossier();
  const dossier = read.data;
  // Rebuilt when the section, the texts or the dossier change, and otherwise kept the same between
  // renders.
  const schema = useMemo(() => key && dossier && dossierSection(key, t, dossier.options), [key, t, dossier]);
  // An unrecognized section gets the general title, and `NoRecord` receives no read to report on.
  return (
    <Screen>
      <AppHeader wrapsTitle title={t(key ? `application.sections.${key}` : 'application.title')} onBack={close} />
      {schema && dossier ? (
        <SectionEditor key={key} schema={schema} dossier={dossier} onSaved={close} />
      ) : (
        <NoRecord read={key && read} />
      )}
    </Screen>
  );
}
