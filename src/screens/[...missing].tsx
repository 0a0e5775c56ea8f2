import { useLocalSearchParams } from 'expo-router';
import { isMenuEntry, menuEntry } from '@/core/menu/menuEntries';
import { UnbuiltPage } from '@/core/screen/UnbuiltPage';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';

/** Any address without a screen of its own, from an old link for instance: a name, and a way back. */
export default function Missing() {
  const { t } = useTexts();
  const { missing } = useLocalSearchParams<{ missing: string[] }>();
  const path = `/${missing.join('/')}`;
  return (
    <UnbuiltPage title={isMenuEntry(path) ? t(menuEntry(path).label) : nameOf(missing)} onBack={useCloseScreen()} />
  );
}

function nameOf(parts: string[]): string {
  const name = parts.find((part) => !part.startsWith('('))?.replace(/[-_]/g, ' ') ?? '';
  return name.charAt(0).toUpperCase() + name.slice(1);
}
