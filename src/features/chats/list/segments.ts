import { useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';
import { useTextParams } from '@/core/screen/useTextParams';

export const SEGMENTS = ['company', 'market', 'notifications'] as const;

export type Segment = (typeof SEGMENTS)[number];

const segmentNamed = (name: string): Segment => SEGMENTS.find((segment) => segment === name) ?? 'company';

/** The selected segment, which follows the route's `tab` parameter whenever one arrives. */
export function useSegment() {
  const { tab } = useTextParams('tab');
  const navigation = useNavigation<{ setParams(params: { tab: undefined }): void }>();
  const [segment, setSegment] = useState(segmentNamed(tab));
  useEffect(() => {
    if (!tab) return;
    setSegment(segmentNamed(tab));
    // The tab stays mounted: left in place, the same parameter could not arrive a second time.
    navigation.setParams({ tab: undefined });
  }, [tab, navigation]);
  return [segment, setSegment] as const;
}

/** A name that is no text must not take the other chats with it. */
export const matches = (text: string, search: string): boolean =>
  String(text).toLowerCase().includes(search.trim().toLowerCase());
