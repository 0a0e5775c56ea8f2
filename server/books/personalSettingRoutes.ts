/*
 * Reads and changes the settings kept for the signed-in person. Both routes work on the same kept
 * object, which is created with its starting values on first use.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { hasRecords, type Person } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, flag, optional, readFields, whole } from '../http/fields';
import { keptForEach } from '../http/kept';

type Settings = { weekly_goal_cents: number | null; goal_push_enabled: boolean };

/**
 * People with records start with a goal of $3,000, others with none.
 */
export const settingsOf = keptForEach(
  (person: Person): Settings => ({ weekly_goal_cents: hasRecords(person) ? 300_000 : null, goal_push_enabled: true }),
);

/** The weekly goal, and whether its reminders are wanted. */
export function personalSettingRoutes(app: FastifyInstance, { state }: RouteContext) {
  const path = '/api/v1/personal/settings';
  const settingsFor = (request: FastifyRequest) => settingsOf(state, signedIn(state, request));

  app.get(path, async (request) => ({ data: settingsFor(request) }));

  // The body is read before anything is assigned, so a refused one changes nothing. A null goal
  // clears it.
  app.put(path, async (request) => ({
    data: Object.assign(
      settingsFor(request),
      readFields(request.body, { weekly_goal_cents: clearable(whole()), goal_push_enabled: optional(flag) }),
    ),
  }));
}
