/*
 * Picks the pictures of the course catalogue: `trackLook` maps a course's track to an icon with
 * its colours, and `UnitIcon` searches a unit's key for known words. The two course components
 * both go through `trackLook`, one drawing a coloured square and the other a bare icon. Nothing
 * here fails on an unknown or missing name, because both lookups end in the open book.
 */
import { LinearGradient } from 'expo-linear-gradient';
import {
  Ban,
  BookOpen,
  ClipboardList,
  Clock,
  Construction,
  colors,
  Fuel,
  Gauge,
  HardHat,
  type LucideIcon,
  layout,
  MessageCircle,
  MessagesSquare,
  OctagonAlert,
  Scale,
  ShieldCheck,
  Signpost,
  Siren,
  Snowflake,
  TrainFront,
  TriangleAlert,
  Truck,
  Warehouse,
  Wrench,
} from '@/kit';

type Name = string | null | undefined;
type TrackLook = { icon: LucideIcon; gradient: [string, string]; bar: string };

/**
 * Doubles as the fallback for a track that is null, absent or not in the map, so a new track from
 * the server still gets a complete look.
 */
const VOCABULARY: TrackLook = { icon: BookOpen, gradient: ['#4c8dff', '#1f63e0'], bar: '#3b7cf0' };
const TRACKS = new Map<Name, TrackLook>([
  ['signs', { icon: Signpost, gradient: ['#3fbf6a', '#1f9a4c'], bar: '#26a456' }],
  ['officer', { icon: MessageCircle, gradient: ['#9b6cf0', '#7344d8'], bar: '#8458e4' }],
  ['rules', { icon: ShieldCheck, gradient: ['#ffb534', '#f08a12'], bar: '#f29a1d' }],
]);

export const trackLook = (track: Name): TrackLook => TRACKS.get(track) ?? VOCABULARY;

/**
 * Corner and icon scale with the side: at the default 40 the radius is 10.4 and the icon 20.8.
 */
export function CourseSquare({ track, size = 40 }: { track: Name; size?: number }) {
  const { icon: Icon, gradient } = trackLook(track);
  return (
    <LinearGradient
      colors={gradient}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[layout.centred, { width: size, height: size, borderRadius: size * 0.26 }]}
    >
      <Icon size={size * 0.52} color={colors.onDark} />
    </LinearGradient>
  );
}

export function CourseIcon({ track, size = 20, color }: { track: Name; size?: number; color: string }) {
  // The officer track differs here from its square, which shows the single bubble of `trackLook`.
  // The colour comes from the caller, as the track's own colours aren't used.
  const Icon = track === 'officer' ? MessagesSquare : trackLook(track).icon;
  return <Icon size={size} color={color} />;
}

/** The first that fits a unit's key counts. */
const UNITS: [RegExp, LucideIcon][] = [
  [/equipment|truck-specific/, Truck],
  [/paperwork/, ClipboardList],
  [/on-the-job/, HardHat],
  [/shipper|receiver|dock/, Warehouse],
  [/dispatch/, MessageCircle],
  [/hos|hours/, Clock],
  [/repairs|breakdown/, Wrench],
  [/elp|interview/, MessagesSquare],
  [/inspection|police/, ShieldCheck],
  [/weigh/, Scale],
  [/truck-stop/, Fuel],
  [/speed/, Gauge],
  [/railroad|hazmat/, TrainFront],
  [/drugs|alcohol/, Ban],
  [/emergenc/, Siren],
  [/winter|mountain/, Snowflake],
  [/regulatory/, OctagonAlert],
  [/warning/, TriangleAlert],
  [/work-zone/, Construction],
  [/sign/, Signpost],
];

export function UnitIcon({ unitKey, color = colors.ink }: { unitKey: Name; color?: string }) {
  // Order in `UNITS` decides when a key holds several of the words: one with both `inspection` and
  // `weigh` gets the shield, since that row stands first.
  const Icon = UNITS.find(([words]) => words.test(unitKey ?? ''))?.[1] ?? BookOpen;
  return <Icon size={18} color={color} />;
}
