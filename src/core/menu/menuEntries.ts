/*
 * Holds the table of what the account menu can offer, with the label, icon and test handles of
 * each entry. A key that starts with a slash is the route that AccountMenu pushes; the others name
 * an action that it handles by itself. The table's keys are also the type of an entry's name, so
 * menuGroups can place only what is listed here. Which entries a user sees, and in what order, is
 * decided there and not by the order of this table.
 */
import type { TextKey } from '@/i18n/i18n';
import {
  ArrowLeftRight,
  Ban,
  Building2,
  Calculator,
  ClipboardCheck,
  CloudUpload,
  colors,
  FileText,
  Fingerprint,
  FlaskConical,
  Fuel,
  Gift,
  GraduationCap,
  HandCoins,
  Landmark,
  LifeBuoy,
  LogOut,
  type LucideIcon,
  Megaphone,
  Package,
  Scale,
  Settings,
  ShieldCheck,
  SlidersHorizontal,
  Target,
  Trash2,
  TriangleAlert,
  Truck,
  User,
  Users,
} from '@/kit';

/**
 * Without a color AccountMenu draws the icon in its ink color. The testID goes on the row and
 * countTestID on the badge beside it, which is there only while the count is above 0.
 */
type Entry = { label: TextKey; icon: LucideIcon; color?: string; testID?: string; countTestID?: string };

/** The account menu's entries by the route that they open, or by what they do. */
export const MENU_ENTRIES = {
  '/profile': { label: 'more.profile', icon: User, testID: 'account-profile', countTestID: 'profile-attention' },
  '/documents': {
    label: 'documents.title',
    icon: FileText,
    testID: 'open-documents',
    countTestID: 'documents-attention',
  },
  '/carriers': { label: 'carriers.title', icon: Building2, testID: 'open-carriers' },
  '/equipment': { label: 'equipment.title', icon: Truck, testID: 'open-equipment' },
  '/office/announce': { label: 'announce.title', icon: Megaphone, testID: 'open-announce' },
  'switch-view': { label: 'office.toOwnerView', icon: ArrowLeftRight, testID: 'switch-view' },
  '/dvir': { label: 'dvir.title', icon: ClipboardCheck },
  '/fuel': { label: 'fuel.title', icon: Fuel, testID: 'open-fuel' },
  '/roadside': { label: 'roadside.title', icon: LifeBuoy, testID: 'open-roadside' },
  '/accident': { label: 'accident.title', icon: TriangleAlert, testID: 'open-accident' },
  '/drug-tests': { label: 'drugTest.title', icon: FlaskConical, testID: 'open-drug-tests' },
  '/advance': { label: 'advance.title', icon: HandCoins, testID: 'open-advance' },
  '/announcements': { label: 'announce.driverTitle', icon: Megaphone, testID: 'open-announcements' },
  '/ratecon': { label: 'ratecon.title', icon: ShieldCheck, testID: 'open-ratecon' },
  '/tools/axle': { label: 'axle.title', icon: Scale, testID: 'open-axle' },
  '/tools/profit': { label: 'profit.title', icon: Calculator, testID: 'open-profit' },
  '/lumpers': { label: 'lumper.title', icon: Package, testID: 'open-lumpers' },
  '/bank': { label: 'bank.title', icon: Landmark, testID: 'open-bank' },
  '/weekly-goal': { label: 'earnings.weeklyGoal', icon: Target, testID: 'open-weekly-goal' },
  '/calculator-settings': { label: 'calcSettings.title', icon: SlidersHorizontal, testID: 'open-calculator-settings' },
  '/academy': { label: 'academy.title', icon: GraduationCap, testID: 'open-academy' },
  '/connections': { label: 'connections.title', icon: Users, testID: 'open-network' },
  '/invite': { label: 'invite.title', icon: Gift, testID: 'open-invite' },
  '/queue': { label: 'offline.pending', icon: CloudUpload, color: colors.warning },
  '/general-settings': { label: 'profile.general', icon: Settings, testID: 'open-general-settings' },
  lock: { label: 'biometric.setting.label', icon: Fingerprint },
  '/blocked': { label: 'more.blockedUsers', icon: Ban, testID: 'open-blocked' },
  privacy: { label: 'more.privacy', icon: ShieldCheck, testID: 'open-privacy' },
  terms: { label: 'more.terms', icon: FileText, testID: 'open-terms' },
  'log-out': { label: 'more.logout', icon: LogOut, color: colors.danger, testID: 'log-out' },
  'delete-account': { label: 'more.deleteAccount', icon: Trash2, color: colors.danger, testID: 'delete-account' },
} satisfies Record<string, Entry>;

/**
 * Derived from the table, so a new key extends the type at once. This works because the table is
 * checked with "satisfies": an annotation as Record<string, Entry> would widen the keys to string,
 * and a mistyped name would pass.
 */
export type MenuEntry = keyof typeof MENU_ENTRIES;

/** The same entries as what they have in common. */
export const menuEntry = (name: MenuEntry): Entry => MENU_ENTRIES[name];

/**
 * Narrows any string to an entry's name. Only the table's own keys count: with the "in" operator
 * an inherited name such as "toString" would pass too, and menuEntry would then return a function
 * in place of an entry.
 */
export const isMenuEntry = (name: string): name is MenuEntry => Object.hasOwn(MENU_ENTRIES, name);
