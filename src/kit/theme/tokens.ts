import type { TextStyle } from 'react-native';
import { elevation } from '@/platform/ui/elevation';
import { font } from './fonts';

/** Colours by role. Some roles share a value and stay apart all the same: name the one you mean. */
export const colors = {
  ink: '#111b40',
  inkAlt: '#16183A',
  muted: '#5f677e',
  muted2: '#5f677e',
  muted3: '#6b7490',
  faint: '#767d99',
  faint2: '#c2c8d2',
  onDark: '#ffffff',
  onDarkMuted: '#b9c0d0',
  onDarkFaint: '#9aa3bd',
  onDarkRule: 'rgba(255,255,255,0.18)',
  /** The app's accents, which are blue. */
  accentPurple: '#0860eb',
  accentPurple2: '#0284c7',
  indigoTint: '#e8f0fe',
  pickupPin: '#c9760a',
  deliveryPin: '#3b82f6',
  success: '#0f7a47',
  successBg: '#e6f7ee',
  green: '#0f7a47',
  warning: '#9a5b00',
  warningBg: '#fff4de',
  danger: '#d43b2e',
  danger2: '#d43b2e',
  dangerBg: '#fce4e6',
  surface: '#ffffff',
  bg: '#f2f4f8',
  bgAlt: '#f4f6f9',
  bgSheet: '#f1f5f8',
  scrim: 'rgba(15,22,45,0.45)',
  hairline: '#e4e7ee',
  hairline2: '#e4e7ee',
  hairline3: '#cdd4e0',
  chipBg: '#eef1f6',
  iconTileBg: '#eef1f6',
  neutralBadgeBg: '#eef1f6',
  neutralBadgeText: '#5a6172',
} as const;

/** Behind every header and the full-screen brand pages. Made to be spread into a `LinearGradient`. */
export const headerGradient = {
  colors: ['#081631', '#102b67', '#1647c4'],
  locations: [0, 0.48, 1],
  start: { x: 0, y: 0.2 },
  end: { x: 1, y: 0.8 },
} as const;

/** Primary buttons and other calls to action. */
export const ctaGradient = {
  colors: ['#152e6e', '#2563eb'],
  start: { x: 0, y: 0 },
  end: { x: 1, y: 1 },
} as const;

export const radius = {
  cardSm: 12,
  card: 14,
  cardLg: 16,
  sheet: 20,
  button: 12,
  pill: 16,
  iconTile: 9,
  iconTileLg: 13,
  badge: 7,
  chartBar: 5,
  full: 999,
} as const;

export const spacing = {
  xs: 4,
  sm: 8,
  md: 12,
  /** The side margin of screen content. */
  screen: 16,
  lg: 18,
  /** The side margin of header rows. */
  header: 22,
  xl: 24,
  xxl: 32,
} as const;

/** How far a content sheet rises over the header above it. */
export const sheetOverlap = 6;
/** The empty band at the bottom of a gradient header, which overlapping content covers. */
export const dashboardHeaderPad = 70;
/** How far overlapping content reaches into a dashboard's header. */
export const dashboardOverlap = 56;
/** Room under the last row of a tab screen, so that the floating tab bar never hides it. */
export const tabBarClearance = 96;

export const shadows = {
  list: elevation(2),
  card: elevation(4),
  feature: elevation(8),
  tabBar: elevation(12),
  button: elevation(6),
};

/** Digits of one width, so that amounts in a column, or one that counts up, stand still. */
const tabular = { fontVariant: ['tabular-nums'] } satisfies TextStyle;

export const typography = {
  h1: { ...font.bold, fontSize: 28, letterSpacing: -0.6, ...tabular, color: colors.ink },
  h2: { ...font.bold, fontSize: 18, color: colors.ink },
  h3: { ...font.bold, fontSize: 16, color: colors.ink },
  cardTitle: { ...font.bold, fontSize: 15, letterSpacing: -0.2, ...tabular, color: colors.ink },
  body: { ...font.regular, fontSize: 14, color: colors.ink },
  bodyStrong: { ...font.semibold, fontSize: 14, color: colors.ink },
  label: { ...font.semibold, fontSize: 13, color: colors.ink },
  caption: { ...font.medium, fontSize: 12, color: colors.muted },
  micro: { ...font.semibold, fontSize: 11, letterSpacing: 0.5, textTransform: 'uppercase', color: colors.muted2 },
  badge: { ...font.bold, fontSize: 10 },
} as const satisfies Record<string, TextStyle>;
