/*
 * Looks up the icon and tint that a notification is drawn with. The type is matched as a whole
 * string, and one without an entry, such as 'team_chat_message', gets the muted bell.
 */
import {
  AlarmClock,
  Bell,
  CalendarClock,
  CheckCircle2,
  colors,
  FileText,
  GraduationCap,
  Heart,
  type LucideIcon,
  Megaphone,
  MessageCircle,
  Rocket,
  Store,
  Truck,
  Wrench,
  XCircle,
} from '@/kit';

type NotificationMeta = { icon: LucideIcon; tint: string };

const GENERIC: NotificationMeta = { icon: Bell, tint: colors.muted };

/**
 * A Map answers with its own entries only. A type called 'constructor' therefore gives undefined
 * here and falls through to the generic look, where a plain object would hand back an inherited
 * function. A new type works without an entry; it just shows the bell.
 */
const METAS = new Map<string, NotificationMeta>([
  ['load_assigned', { icon: Truck, tint: colors.accentPurple }],
  ['load_updated', { icon: Truck, tint: colors.accentPurple }],
  ['statement_ready', { icon: FileText, tint: colors.success }],
  ['expense_approved', { icon: CheckCircle2, tint: colors.success }],
  ['expense_rejected', { icon: XCircle, tint: colors.danger }],
  ['document_expiring', { icon: CalendarClock, tint: colors.warning }],
  ['dvir_defect', { icon: Wrench, tint: colors.danger }],
  ['training_overdue', { icon: GraduationCap, tint: colors.warning }],
  ['listing_moderation', { icon: Store, tint: colors.accentPurple }],
  ['listing_expiry', { icon: CalendarClock, tint: colors.warning }],
  ['promotion_ended', { icon: Rocket, tint: colors.muted }],
  ['listing_lead', { icon: MessageCircle, tint: colors.accentPurple }],
  ['job_contact_message', { icon: MessageCircle, tint: colors.accentPurple }],
  ['market_chat_message', { icon: MessageCircle, tint: colors.accentPurple }],
  ['saved_item_update', { icon: Heart, tint: colors.danger }],
  ['trip_reminder', { icon: AlarmClock, tint: colors.warning }],
  ['broadcast', { icon: Megaphone, tint: colors.accentPurple }],
]);

/** How a notification of this type is drawn. */
export const notificationMeta = (type: string): NotificationMeta => METAS.get(type) ?? GENERIC;
