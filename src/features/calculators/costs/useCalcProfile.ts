import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { useNow } from '@/core/screen/useNow';
import { useCostSummary, useCosts, useTrailers, useTrucks } from '@/features/equipment/queries';
import { type CalcSettings, defaultCalcSettings, loadCalcSettings } from './calcSettings';
import { priceEquipment } from './profile';

export type PricedEquipment = ReturnType<typeof usePricedEquipment>;

/** The costs under the given settings, and what is still unknown about them. */
export function usePricedEquipment(settings: CalcSettings | null) {
  const [trucksRead, trailersRead, summary, rows] = [useTrucks(), useTrailers(), useCostSummary(), useCosts()];
  const [trucks, trailers] = [trucksRead.data?.data ?? [], trailersRead.data?.data ?? []];
  const lists = [trucksRead, trailersRead];
  const unread = [...lists, summary, rows].filter(({ data }) => data === undefined);
  return {
    ...priceEquipment(
      settings ?? defaultCalcSettings(),
      { trucks, trailers, summary: summary.data, rows: rows.data },
      useNow(),
    ),
    trucks,
    trailers,
    ready: settings !== null && lists.every(({ isPending }) => !isPending),
    /** Only then "no truck" is a fact. */
    knowsUnits: lists.every(({ data }) => data !== undefined),
    /** Nothing that the server knows is left out of the figures. */
    isComplete: unread.length === 0,
    hasFailed: unread.some(({ isError }) => isError),
    retry: () => Promise.all(unread.map(({ refetch }) => refetch())),
  };
}

/** The cost profile for a screen. The settings are read anew whenever it comes back into view. */
export function useCalcProfile(): PricedEquipment {
  const [settings, setSettings] = useState(loadCalcSettings);
  useFocusEffect(useCallback(() => setSettings((known) => loadCalcSettings() ?? known), []));
  return usePricedEquipment(settings);
}
