/*
 * Lets the user choose last year or this year, orders that year's tax package and shows its
 * progress until it can be shared. An accepted order is put into the query cache and its ulid into
 * state, and the query for that ulid then drives both the button and the history below.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useWrite } from '@/core/api/useWrite';
import { showFailure } from '@/core/form/failures';
import { useToday } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, ChoiceChips, colors, dotted, layout } from '@/kit';
import { yearOf } from '../days';
import { openWebPage } from '../openWebPage';
import { createTaxPackage } from '../own/api';
import { personalKeys } from '../own/keys';
import { isFinished, useTaxPackage } from '../own/queries';
import { PackageHistory } from './PackageHistory';

/** Orders a year's package and follows it until it is built, whichever year is chosen meanwhile. */
export function TaxPackages() {
  const { t } = useTexts();
  const client = useQueryClient();
  const thisYear = yearOf(useToday());
  const [chosen, setYear] = useState<number>();
  // Last year stands in until a chip is pressed, so in 2026 an untouched card orders 2025.
  const year = chosen ?? thisYear - 1;
  const [orderedUlid, setOrderedUlid] = useState<string | null>(null);
  const ordered = useTaxPackage(orderedUlid).data;
  const order = useWrite(createTaxPackage, personalKeys.taxPackages);

  const generate = () =>
    order.mutateAsync(year).then((created) => {
      // Counts as old, so that the package is asked for at once.
      client.setQueryData(personalKeys.taxPackage(created.ulid), created, { updatedAt: 0 });
      setOrderedUlid(created.ulid);
    }, showFailure);

  // The order request itself counts as work in progress, and so does a package that isn't
  // finished. No order yet, or a failed package, brings the order button back, so a failure can be
  // ordered again. A ready one gives the share button.
  const action = () => {
    if (order.isPending || (ordered && !isFinished(ordered))) {
      return (
        <View style={layout.row} aria-live="polite">
          <ActivityIndicator color={colors.accentPurple} />
          <AppText color={colors.muted} style={layout.fill}>
            {t('tax.generating')}
          </AppText>
        </View>
      );
    }
    if (ordered?.status !== 'ready') return <Button label={t('tax.generate')} onPress={generate} />;
    // Another year may be chosen by now.
    const label = dotted(t('tax.share'), ordered.year);
    return <Button label={label} onPress={() => openWebPage(ordered.download_url)} testID="tax-share" />;
  };

  return (
    <>
      <Card style={layout.stack}>
        <AppText variant="h3">{t('tax.generateTitle')}</AppText>
        <AppText color={colors.muted}>{t('tax.generateBody')}</AppText>
        <ChoiceChips
          options={[thisYear - 1, thisYear].map(String).map((value) => ({ value, label: value }))}
          value={String(year)}
          onChange={(value) => setYear(Number(value))}
        />
        {action()}
      </Card>
      <PackageHistory ordered={ordered} />
      <AppText variant="caption" align="center">
        {t('tax.disclaimer')}
      </AppText>
    </>
  );
}
