/*
 * Shows the `units` text and, once a profile is given, a single line with the costs that the
 * results rest on. The button depends on `onAddCosts` alone, so it can appear while the cost line
 * is still absent.
 */
import { View } from 'react-native';
import { AppText, Button, Card, layout } from '@/kit';
import type { CalcProfile } from '../costs/profile';
import { useFormats } from '../shared/useFormats';

type CostsCardProps = {
  units: string;
  /** Null until all of it is known. */
  profile: CalcProfile | null;
  /** Given while there are no costs at all. */
  onAddCosts: (() => void) | undefined;
};

/** What the results are priced with. */
export function CostsCard({ units, profile, onAddCosts }: CostsCardProps) {
  const { t, money, perMile } = useFormats();
  // The rate per mile joins the running costs with the loaded fuel rate, so 20 and 70 cents show
  // as 90. Dividing the basis points by 100 gives per cent: 1000 shows as 10.
  return (
    <Card style={layout.stack} testID="profit-costs">
      <View style={layout.stackXs}>
        <AppText variant="micro">{t('profit.costsFrom')}</AppText>
        <AppText variant="cardTitle">{units}</AppText>
        {profile ? (
          <AppText variant="caption">
            {t('profit.costLine', {
              fixed: money(profile.fixedWeeklyCents),
              perMile: perMile(profile.perMileCents + profile.fuelCentsPerMile),
              pct: profile.grossBps / 100,
            })}
          </AppText>
        ) : null}
      </View>
      {onAddCosts ? <Button variant="secondary" label={t('profit.addCosts')} onPress={onAddCosts} /> : null}
    </Card>
  );
}
