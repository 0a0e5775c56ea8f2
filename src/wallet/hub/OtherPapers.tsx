import { useDeferredValue } from 'react';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { colors, Group, IconTile, ListRow, Plus } from '@/kit';
import { DocRow } from './DocRow';
import type { HubRow } from './rows';

/** About what a screen has room for: a wallet with hundreds of papers opens with these, and the rest follows at once. */
const FIRST_ROWS = 10;

export function OtherPapers({ rows }: { rows: HubRow[] }) {
  const { t } = useTexts();
  const router = useRouter();
  const shown = useDeferredValue(rows, rows.slice(0, FIRST_ROWS));
  return (
    <Group title={t('documents.section.other')} testID="docs-other">
      {shown.map((row, index) => (
        <FallsAlone key={row.document?.ulid ?? `${row.type} ${String(index)}`}>
          <DocRow row={row} divider />
        </FallsAlone>
      ))}
      <ListRow
        label={t('documents.addOther')}
        left={<IconTile icon={Plus} color={colors.accentPurple} background={colors.indigoTint} />}
        onPress={() => router.push('/wallet/new')}
        testID="docs-add-other"
      />
    </Group>
  );
}
