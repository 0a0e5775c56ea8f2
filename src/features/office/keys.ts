/*
 * Names the cached reads of the office; all start with 'office', so refreshing `all` reaches each
 * of them.
 */
import type { AnnouncementScope } from './records';

export const officeKeys = {
  all: ['office'] as const,
  dashboard: ['office', 'dashboard'] as const,
  approvals: ['office', 'approvals'] as const,
  announcements: (scope: AnnouncementScope) => ['office', 'announcements', scope] as const,
  advances: ['office', 'my-advances'] as const,
};
