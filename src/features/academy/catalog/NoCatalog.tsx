import { reasonFor } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, colors, EmptyState, GraduationCap, radius, Skeleton } from '@/kit';

type NoCatalogProps = {
  read: { isPending: boolean; isLoadingError: boolean; error: unknown; refetch: () => unknown };
  /** Of the navy card that is to come. */
  heroHeight: number;
  /** For a catalogue that lacks what the screen is to show. */
  lacking: { title: string; message?: string };
};

/** In place of the courses while they load, when they can't be read, and when they aren't there. */
export function NoCatalog({ read, heroHeight, lacking }: NoCatalogProps) {
  const { t } = useTexts();
  if (read.isPending) {
    return (
      <>
        <Skeleton height={heroHeight} radius={radius.cardLg} />
        <Skeleton height={220} radius={radius.card} />
      </>
    );
  }
  const failed = {
    title: t('academy.loadFailed'),
    message: reasonFor(read.error, t),
    action: <Button variant="secondary" label={t('academy.retry')} onPress={() => read.refetch()} />,
  };
  return (
    <Card>
      <EmptyState
        icon={<GraduationCap size={28} color={colors.faint} />}
        {...(read.isLoadingError ? failed : lacking)}
      />
    </Card>
  );
}
