import type { QueryClient } from '@tanstack/react-query';
import { isUnanswered } from '@/core/api/errors';
import type { PreparedFile } from '@/media/prepare';
import { deleteFile } from '@/platform/files/files';
import { runLoadCheck, uploadPersonalCheck } from './api';
import { rateconKeys } from './keys';
import { loadCheckQuery, personalChecksQuery } from './queries';
import type { PersonalCheck, RateConCheck } from './records';

/** Anew from the server; somebody is waiting, so it doesn't try for long. */
const SECOND_LOOK = { staleTime: 0, retry: 1 };

/** Checks a load's document and keeps the report, which the screen then shows. */
export async function checkLoadDocument(client: QueryClient, load: string, document: string): Promise<void> {
  const query = loadCheckQuery(load, document);
  const report = () => client.getQueryData(query.queryKey);
  const before = report();
  const check = await orWhatArrived<RateConCheck>(
    () => runLoadCheck(load, document),
    async () => {
      await client.fetchQuery({ ...query, ...SECOND_LOOK });
      // The cache keeps the same object when an answer brings nothing new: then no new check has arrived.
      return report() === before ? null : report();
    },
  );
  client.setQueryData(query.queryKey, check);
}

/** Has the server check a file of the driver's own, which is deleted from the phone in any case. */
export async function checkFile(client: QueryClient, file: PreparedFile): Promise<PersonalCheck> {
  const known = client.getQueryData(personalChecksQuery.queryKey)?.data;
  const isNew = ({ ulid, name }: PersonalCheck) => name === file.name && !known?.some((check) => check.ulid === ulid);
  try {
    return await orWhatArrived(
      () => uploadPersonalCheck(file),
      async () => {
        const { data } = await client.fetchQuery({ ...personalChecksQuery, ...SECOND_LOOK });
        return known && data.find(isNew);
      },
    );
  } finally {
    deleteFile(file.uri).catch(() => {});
    void client.invalidateQueries({ queryKey: rateconKeys.list });
  }
}

/**
 * Reading a paper takes so long that the answer often gets lost on its way to a phone on the road: before a check is
 * called failed, `look` sees whether it is there.
 */
async function orWhatArrived<Check>(
  send: () => Promise<Check>,
  look: () => Promise<Check | null | undefined>,
): Promise<Check> {
  try {
    return await send();
  } catch (failure) {
    const arrived = isUnanswered(failure) ? await look().catch(() => null) : null;
    if (!arrived) throw failure;
    return arrived;
  }
}
