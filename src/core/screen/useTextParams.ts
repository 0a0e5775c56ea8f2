import { useLocalSearchParams } from 'expo-router';

/**
 * The route's parameters as texts; one that is missing is empty. They may come from a link that anybody wrote: of one
 * that is there twice the first counts.
 */
export function useTextParams<Name extends string>(...names: Name[]): Record<Name, string> {
  const given = useLocalSearchParams();
  const read = names.map((name) => [name, [given[name]].flat()[0] ?? '']);
  return Object.fromEntries(read) as Record<Name, string>;
}
