import { joined } from '@/kit';

type Vehicle = { year?: number | null; make?: string | null; model?: string | null };

/** "2021 Volvo VNL", or as much of it as is known. */
export const vehicleName = ({ year, make, model }: Vehicle): string => joined([year, make, model], ' ');
