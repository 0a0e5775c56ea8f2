/*
 * Draws a list row with a tinted icon that pushes another screen when pressed, with a badge for a
 * count above 0.
 */
import { useRouter } from '@/core/screen/useRouter';
import { Badge, colors, IconTile, ListRow, type LucideIcon } from '@/kit';

type HomeRowProps = {
  icon: LucideIcon;
  label: string;
  /**
   * A plain path, query included; the template type demands the leading slash.
   */
  opens: `/${string}`;
  count?: number;
  /**
   * On by default; the last row of a card passes false.
   */
  divider?: boolean;
  testID: string;
};

/** One way from Home to another screen. */
export function HomeRow({ icon: Icon, label, opens, count = 0, divider = true, testID }: HomeRowProps) {
  const router = useRouter();
  return (
    <ListRow
      label={label}
      left={
        <IconTile background={colors.indigoTint}>
          <Icon size={18} color={colors.accentPurple} strokeWidth={2} />
        </IconTile>
      }
      right={count > 0 ? <Badge tone="info">{count}</Badge> : null}
      onPress={() => router.push(opens)}
      divider={divider}
      testID={testID}
    />
  );
}
