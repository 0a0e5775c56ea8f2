/*
 * Links to the form for a new truck, and draws nothing unless the user's own list has arrived
 * empty and no assigned truck is known or still awaited.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useDrivenTruck } from '@/features/equipment/companyTruck/drivenTruck';
import { useTrucks } from '@/features/equipment/queries';
import { useTexts } from '@/i18n/i18n';
import { colors, LinkCard, Truck } from '@/kit';

/** For somebody who is known to have no truck, neither an own nor the company's. */
export function AddTruckCard() {
  const { t } = useTexts();
  const router = useRouter();
  const trucks = useTrucks().data?.data;
  const { assigned, isPending } = useDrivenTruck();
  // A list that is loading or couldn't be read is `undefined`, whose length also differs from 0,
  // so it isn't taken for an empty one.
  if (trucks?.length !== 0 || isPending || assigned) return null;
  return (
    <LinkCard
      icon={<Truck size={22} color={colors.accentPurple} />}
      title={t('home.addTruck.title')}
      caption={t('home.addTruck.body')}
      style={{ backgroundColor: colors.indigoTint }}
      onPress={() => router.push({ pathname: '/equipment/new', params: { type: 'truck' } })}
      testID="home-add-truck"
    />
  );
}
