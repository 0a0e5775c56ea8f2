import { hasRefused } from '@/core/api/errors';
import { fetchAllPages } from '@/core/api/records';
import { askToConfirm } from '@/core/form/askToConfirm';
import { t } from '@/i18n/i18n';
import { randomUuid } from '@/platform/security/random';
import { fetchPersonalStatements, STATEMENTS_PATH } from '../own/api';
import type { PersonalStatement } from '../own/records';
import { type ScannedStatementPayload, saveScannedStatement } from './api';

type Pay = Pick<PersonalStatement, 'period_start' | 'period_end' | 'employer_name' | 'net_cents'>;

/** With the net pay, because an employer may write two statements for one week. */
const payOf = ({ period_start, period_end, employer_name, net_cents }: Pay) =>
  [period_start, period_end, String(employer_name).trim().toLowerCase(), net_cents].join();

/**
 * Saves a statement that the server has read, for as long as its form is open. The server neither changes nor deletes
 * one, and its loads count: what is in the books already, be it from a try whose answer was lost, is saved again only if
 * the user insists. Resolves with false when not.
 */
export function scannedStatementWriter() {
  /** The tries that may have been carried out: another one with the same content has the same key. */
  const tries = new Map<string, { pay: string; key: string }>();

  return async function save(payload: ScannedStatementPayload): Promise<boolean> {
    const content = JSON.stringify(payload);
    const attempt = tries.get(content) ?? { pay: payOf(payload), key: randomUuid() };
    if (!tries.has(content)) {
      const pays = [attempt, ...tries.values()].map(({ pay }) => pay);
      // Each page is one more request that can fail, so all of them are read only after a try whose answer was lost.
      const { data: saved } = await (tries.size === 0
        ? fetchPersonalStatements()
        : fetchAllPages<PersonalStatement>(STATEMENTS_PATH));
      if (saved.some((row) => pays.includes(payOf(row))) && !(await askToSaveAgain())) return false;
    }
    tries.set(content, attempt);
    try {
      await saveScannedStatement(payload, attempt.key);
    } catch (failure) {
      if (hasRefused(failure)) tries.delete(content);
      throw failure;
    }
    return true;
  };
}

const askToSaveAgain = () =>
  askToConfirm({ title: t('vault.inbox.duplicate'), message: t('vault.savedBody'), action: t('vault.save') });
