/*
 * Draws the frame that the tiles of a unit share: a head with icon, title and subtitle, and a body
 * that exists only while the tile is open. The parent owns `open` and changes it in `onToggle`;
 * nothing is remembered here. From `reads` it derives one pending and one failed state, which
 * decide whether the subtitle, a skeleton or an error stands in the head, and what stands in for
 * missing rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { failureText } from '@/core/form/failures';
import { FailedLine, hasFailed, type Read } from '@/core/screen/FailedLine';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  ChevronDown,
  ChevronRight,
  colors,
  IconButton,
  IconTile,
  type LucideIcon,
  Plus,
  Skeleton,
  spacing,
  Touchable,
} from '@/kit';
import type { UnitType } from '../records';

/** What every tile of a unit is given. */
export type TileProps = { unitType: UnitType; ulid: string; open: boolean; onToggle: () => void };

export type Subtitle = { text: string; color?: string | undefined };

/**
 * Needs no unit: the tiles keep `unitType` and `ulid` for themselves and spread the rest into it.
 */
type SectionTileProps = Pick<TileProps, 'open' | 'onToggle'> & {
  icon: LucideIcon;
  tint: string;
  title: string;
  /** What the tile's contents come from. While one is on its way or has failed, the subtitle claims nothing. */
  reads?: Read[];
  subtitle?: Subtitle | undefined;
  /**
   * Without it no plus is drawn.
   */
  onAdd?: () => void;
  /** Stands in the body when every read has answered, and with nothing. */
  empty?: string | false;
  /**
   * Also the stem of the ids inside: "tile-pti" gives "tile-pti-toggle", "tile-pti-subtitle" and
   * "tile-pti-add".
   */
  testID: string;
  children?: ReactNode;
};

/** A card that sums something up, and opens to list it. */
export function SectionTile({
  icon: Icon,
  tint,
  title,
  reads = [],
  subtitle,
  onAdd,
  empty,
  open,
  onToggle,
  testID,
  children,
}: SectionTileProps) {
  const { t } = useTexts();
  const Chevron = open ? ChevronDown : ChevronRight;
  // One unanswered read out of two is enough to keep the skeleton, even if the other has already
  // failed.
  const isPending = reads.some((read) => read.isPending);
  // When several reads have failed, the head words the first in the order of `reads`.
  const failed = reads.find(hasFailed);
  const line = failed ? { text: failureText(failed.error, t, 'common.error'), color: colors.danger } : subtitle;
  // The plus stands beside the toggle, not inside it, so that adding doesn't also open or close
  // the tile. Closing unmounts the children, so state held in the rows starts afresh at the next
  // opening.
  return (
    <Card padded={false} testID={testID}>
      <View style={styles.head}>
        <Touchable aria-expanded={open} onPress={onToggle} style={styles.toggle} testID={`${testID}-toggle`}>
          <IconTile size={42} background={tint} style={styles.icon}>
            <Icon size={20} color={colors.onDark} />
          </IconTile>
          <View style={styles.texts}>
            <AppText variant="cardTitle">{title}</AppText>
            {isPending ? <SubtitleSkeleton /> : null}
            {line && !isPending ? (
              <AppText variant="caption" color={line.color} numberOfLines={3} testID={`${testID}-subtitle`}>
                {line.text}
              </AppText>
            ) : null}
          </View>
          <Chevron size={18} color={colors.faint} />
        </Touchable>
        {onAdd ? (
          <IconButton
            icon={Plus}
            label={t('common.add')}
            about={title}
            onPress={onAdd}
            style={styles.add}
            testID={`${testID}-add`}
          />
        ) : null}
      </View>
      {open && children ? (
        <View style={styles.body}>
          <FailedLine reads={reads} />
          {children}
          {empty && isPending ? <Skeleton style={styles.line} /> : null}
          {empty && !isPending && !failed ? <EmptyLine text={empty} /> : null}
        </View>
      ) : null}
    </Card>
  );
}

const SubtitleSkeleton = () => <Skeleton width="60%" height={12} radius={6} />;

/**
 * Drawn only once no read is pending or failed, since until then an empty list proves nothing.
 */
const EmptyLine = ({ text }: { text: string }) => (
  <AppText variant="caption" style={styles.line}>
    {text}
  </AppText>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  toggle: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: 14 },
  icon: { borderRadius: 12 },
  texts: { flex: 1, gap: 3 },
  add: { marginLeft: -spacing.sm, marginRight: spacing.xs },
  body: { paddingHorizontal: 14, paddingVertical: spacing.xs, borderTopWidth: 1, borderTopColor: colors.hairline },
  line: { marginVertical: spacing.md },
});
