/*
 * Reads and changes each person's weekly goal and reminder switch, held in a map by person id
 * within the state.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { clearable, flag, optional, readFields, whole } from '../fields';
import { signedIn } from '../signedIn';
import { kept, type RouteContext } from '../state';

type Settings = { weekly_goal_cents: number | null; goal_push_enabled: boolean };

const settingsOf = kept(() => new Map<number, Settings>());

/** The weekly goal, and whether its reminders are wanted. */
export function personalSettingRoutes(app: FastifyInstance, { state }: RouteContext) {
  const path = '/api/v1/personal/settings';
  // The default is stored on first use, so the PUT below changes the kept object and not a passing
  // copy. A goal cleared to null stays null, because `??` tests the whole record.
  const settingsFor = (request: FastifyRequest): Settings => {
    const { id } = signedIn(state, request);
    const settings = settingsOf(state).get(id) ?? { weekly_goal_cents: 300_000, goal_push_enabled: true };
    settingsOf(state).set(id, settings);
    return settings;
  };

  app.get(path, async (request) => ({ data: settingsFor(request) }));

  app.put(path, async (request) => ({
    data: Object.assign(
      settingsFor(request),
      readFields(request.body, { weekly_goal_cents: clearable(whole()), goal_push_enabled: optional(flag) }),
    ),
  }));
}
