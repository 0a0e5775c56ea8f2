import { type QueryKey, type UseQueryOptions, useQuery } from '@tanstack/react-query';

/** Reads one year of something; without a year the server chooses, and that answer has a cache entry of its own. */
export function useYearRead<Answer extends { year: number; years: number[] }, Key extends QueryKey>(
  queryOf: (year?: number) => UseQueryOptions<Answer, Error, Answer, Key>,
  year: number | undefined,
) {
  const { data: answer, error, isPending, refetch } = useQuery(queryOf(year));
  const hasFailed = year !== undefined && !answer && error !== null;
  const { data: usual } = useQuery({ ...queryOf(), enabled: hasFailed });
  // Going back to the year that the server chose must work without signal.
  const data = answer ?? (usual?.year === year ? usual : undefined);
  return {
    data,
    error,
    isPending: isPending && !data,
    refetch,
    /** When the picked year could not be read: the choice of years, so that the user can leave it. */
    failedChoice: hasFailed && usual ? { year, years: usual.years } : null,
  };
}
