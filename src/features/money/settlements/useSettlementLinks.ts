import { useRouter } from '@/core/screen/useRouter';

/** The ways to one statement and to the 1099 summary. */
export function useSettlementLinks() {
  const router = useRouter();
  return {
    onOpen: (ulid: string) => router.push({ pathname: '/statements/[ulid]', params: { ulid } }),
    onOpen1099: () => router.push('/form-1099'),
  };
}
