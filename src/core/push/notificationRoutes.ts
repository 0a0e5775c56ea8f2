import { outsideAddress } from '@/core/links/outsideAddress';
import { type PushPayload, typeRow } from './typeTable';

const SCHEME = 'tarvelo://';

export function routeFromLink(link: string | null | undefined): string | null {
  if (!link?.startsWith(SCHEME)) return null;
  const path = link.slice(SCHEME.length).replace(/^\/+/, '');
  return path ? outsideAddress(path) : null;
}

/** The screen that a notification leads to, or null when it opens nothing. */
export function linkFromData(payload: PushPayload | null | undefined): string | null {
  if (!payload) return null;
  const { route = null } = typeRow(payload.type);
  return routeFromLink(payload.link) ?? (typeof route === 'function' ? route(payload) : route);
}

/** The payload of whatever came with a notification; what is no text counts as missing. */
export function payloadOf(data: Record<string, unknown> | null | undefined): PushPayload {
  const text = (field: keyof PushPayload) => {
    const value = data?.[field];
    return typeof value === 'string' ? value : undefined;
  };
  return {
    type: text('type'),
    ulid: text('ulid'),
    equipable_ulid: text('equipable_ulid'),
    equipable_type: text('equipable_type'),
    link: text('link'),
  };
}
