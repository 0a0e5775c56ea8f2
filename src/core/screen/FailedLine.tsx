import { StyleSheet, View } from 'react-native';
import { failureText } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, spacing, TextLink } from '@/kit';

/** What a tile needs to know of a query. */
export type Read = { data: unknown; isPending: boolean; error: Error | null; refetch: () => Promise<unknown> };

/** A read that failed has nothing to show only when it has no earlier answer either. */
export const hasFailed = ({ data, error }: Read): boolean => error !== null && data === undefined;

/** Says that some of these reads brought nothing, and asks them again. Draws nothing while all is well. */
export function FailedLine({ reads }: { reads: Read[] }) {
  const { t } = useTexts();
  const failed = reads.filter(hasFailed);
  if (!failed[0]) return null;
  return (
    <View style={layout.rowSm}>
      <AppText variant="caption" color={colors.danger} style={layout.fill}>
        {failureText(failed[0].error, t)}
      </AppText>
      <TextLink
        role="button"
        variant="label"
        color={colors.accentPurple}
        onPress={() => Promise.all(failed.map(({ refetch }) => refetch()))}
        style={styles.retry}
      >
        {t('common.retry')}
      </TextLink>
    </View>
  );
}

const styles = StyleSheet.create({
  retry: { paddingVertical: spacing.md, paddingLeft: spacing.md },
});
