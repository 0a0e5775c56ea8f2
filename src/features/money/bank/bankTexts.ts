/*
 * Turns bank categories and account names into text for the screen, and lists the categories that
 * are offered when a transaction is filed.
 */
import type { Translate } from '@/i18n/i18n';
import { labelOf } from '../shared/useMoneyTexts';
import type { BankAccount } from './records';

/** Offered for filing; the server suggests others too. */
export const BANK_EXPENSE_CATEGORIES = [
  'fuel',
  'maintenance',
  'insurance',
  'tolls',
  'parking',
  'food',
  'phone',
  'supplies',
  'other',
] as const;

/**
 * No key gives an empty string. Otherwise labelOf also receives the key in readable form, such as
 * "truck wash" for truck_wash, for categories beyond the list above.
 */
export const bankCategoryLabel = (key: string | null | undefined, t: Translate): string =>
  key ? labelOf('bank.category', key, t, key.replaceAll('_', ' ')) : '';

/**
 * "Checking" with mask "1234" becomes "Checking ••1234"; without a mask the name stands alone.
 */
export const withMask = (name: BankAccount['name'], mask: BankAccount['mask']): string =>
  `${name ?? ''}${mask ? ` ••${mask}` : ''}`;
