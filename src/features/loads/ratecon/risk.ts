/*
 * Maps a check's level to one of three risks and gives the icon and colours for each, shared by
 * the list's badge and the report's verdict.
 */
import { type BadgeTone, colors, type LucideIcon, ShieldAlert, ShieldCheck, ShieldQuestionMark } from '@/kit';

/**
 * Also the last part of text keys such as `ratecon.level.high`, so a new risk needs texts too.
 */
type Risk = 'high' | 'caution' | 'clear';

/** A level that the app doesn't know must not pass for a clean paper. */
export const riskOf = (level: string | null | undefined): Risk =>
  level === 'high' || level === 'clear' ? level : 'caution';

type Looks = { tone: BadgeTone; color: string; background: string; icon: LucideIcon };

/**
 * The Record type makes the compiler ask for an entry per risk, so a lookup with a result of
 * `riskOf` can't miss.
 */
export const RISK_LOOKS: Record<Risk, Looks> = {
  high: { tone: 'danger', color: colors.danger, background: colors.dangerBg, icon: ShieldAlert },
  caution: { tone: 'warning', color: colors.warning, background: colors.warningBg, icon: ShieldQuestionMark },
  clear: { tone: 'success', color: colors.success, background: colors.successBg, icon: ShieldCheck },
};
