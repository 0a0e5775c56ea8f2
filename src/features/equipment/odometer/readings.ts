/*
 * Sends the requests that list, create, correct and delete odometer readings. The list and the
 * create name the unit by type and ulid, while the correction and the delete take the ulid of the
 * reading itself.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchRows } from '@/core/api/records';
import type { UnitRef } from '@/wallet/records';
import type { UnitType } from '../records';

export type OdometerReading = {
  ulid: string;
  equipable: UnitRef;
  recorded_on: string;
  /** In miles. */
  odometer: number | null;
  /** A reading without one was typed in. */
  source?: 'manual' | 'pti' | 'fuel' | 'maintenance' | null;
};

/** Newest first. */
export const fetchMileage = (type: UnitType, ulid: string, signal?: AbortSignal) =>
  fetchRows<OdometerReading>(`/api/v1/personal/odometer${query({ equipable_type: type, equipable: ulid })}`, {
    signal,
  });

export const recordOdometer = (type: UnitType, ulid: string, odometer: number, recordedOn: string) =>
  apiFetch('/api/v1/personal/odometer', {
    json: { equipable_type: type, equipable: ulid, odometer, recorded_on: recordedOn },
  });

/**
 * Only the miles are sent, so the day of a reading can't be moved this way.
 */
export const updateOdometerReading = async (ulid: string, odometer: number) =>
  apiFetch(apiPath`/api/v1/personal/odometer/${ulid}`, { method: 'PUT', json: { odometer } });

export const deleteOdometerReading = async (ulid: string) =>
  apiFetch(apiPath`/api/v1/personal/odometer/${ulid}`, { method: 'DELETE' });
