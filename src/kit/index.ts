/**
 * The kit's one import point: everything outside `src/kit` imports from here. Exports are named, so that a module runs
 * on first use: `export *` runs it at start. That suits only the list of icons, which load one by one.
 */

export { AddButton } from './buttons/AddButton';
export { Button, type ButtonProps, type ButtonVariant } from './buttons/Button';
export { IconButton } from './buttons/IconButton';
export { RemoveButton } from './buttons/RemoveButton';
export { SwipeToConfirm, type SwipeToConfirmProps } from './buttons/SwipeToConfirm';
export { TextLink } from './buttons/TextLink';
export { TouchMargin } from './buttons/TouchMargin';
export { useBusy } from './buttons/useBusy';
export { useOneAtATime } from './buttons/useOneAtATime';
export { Checkbox } from './choices/Checkbox';
export { Chip } from './choices/Chip';
export { ChoiceChips } from './choices/ChoiceChips';
export type { ChoiceOption, ChoiceProps } from './choices/choices';
export { FrequencyChips } from './choices/FrequencyChips';
export { MeasureSwitcher } from './choices/MeasureSwitcher';
export { SegmentedControl, type SegmentedControlProps } from './choices/SegmentedControl';
export { Slider, type SliderProps } from './choices/Slider';
export { Switch } from './choices/Switch';
export { SwitchRow, type SwitchRowProps } from './choices/SwitchRow';
export { DateField, type DateFieldProps } from './fields/DateField';
export { FieldRow } from './fields/FieldRow';
export { FormError } from './fields/FormError';
export { Select, type SelectProps } from './fields/Select';
export { TextField, type TextFieldProps } from './fields/TextField';
export { AnimatedAmount, type AnimatedAmountProps } from './figures/AnimatedAmount';
export { BarChart, type BarChartProps, type BarGroup, type BarSeries } from './figures/BarChart';
export { BreakevenBar, type BreakevenBarProps } from './figures/BreakevenBar';
export { BreakevenGauge, type BreakevenGaugeProps } from './figures/BreakevenGauge';
export { gaugeFraction, needleAngle } from './figures/breakeven';
export { DonutChart, type DonutChartProps, type DonutSegment } from './figures/DonutChart';
export { MoneyText, type MoneyTextProps } from './figures/MoneyText';
export { ProgressBar } from './figures/ProgressBar';
export { type Measure, SwitchableMetric, type SwitchableMetricProps } from './figures/SwitchableMetric';
export { type Verdict, VerdictCard, type VerdictCardProps } from './figures/VerdictCard';
export { formatPhone, isEmail, isFullUsPhone, maskUsPhone } from './format/contacts';
export {
  formatDate,
  formatDateLong,
  formatDateTimeWithTz,
  formatRelativeTime,
  parseDate,
  toDateText,
} from './format/dates';
export { dateFormat, numberFormat, relativeTimeFormat } from './format/formats';
export { dotted } from './format/lines';
export { centsToDollarsInput, dollarsToCents, formatCents, parseAmount } from './format/money';
export { formatMiles, parseQuantity, parseWhole, type Typed } from './format/quantities';
export { Skeleton, type SkeletonProps } from './motion/Skeleton';
export { SkeletonSwap, type SkeletonSwapProps } from './motion/SkeletonSwap';
export { Stagger, type StaggerProps } from './motion/Stagger';
export { GradientHeader, type GradientHeaderProps } from './page/GradientHeader';
export { HeaderBackdrop } from './page/HeaderBackdrop';
export { PullToRefresh } from './page/PullToRefresh';
export { Screen, type ScreenProps } from './page/Screen';
export { BottomSheet, type BottomSheetProps } from './sheets/BottomSheet';
export { ConfirmSheet, type ConfirmSheetProps, shouldDismiss } from './sheets/ConfirmSheet';
export { ContentSheet, type ContentSheetProps } from './sheets/ContentSheet';
export { CoverWindow } from './sheets/CoverWindow';
export { DialogHost } from './sheets/DialogHost';
export { Grabber } from './sheets/Grabber';
export { ModalWindow, type ModalWindowProps } from './sheets/ModalWindow';
export { PictureViewer } from './sheets/PictureViewer';
export { SheetWindow, type SheetWindowProps } from './sheets/SheetWindow';
export { useSheetScroll } from './sheets/sheetOffset';
export { Accordion, type AccordionProps } from './surfaces/Accordion';
export { Avatar, type AvatarProps, initials } from './surfaces/Avatar';
export { Badge, type BadgeProps, type BadgeTone } from './surfaces/Badge';
export { Card, type CardProps } from './surfaces/Card';
export { CopyableAddress, type CopyableAddressProps } from './surfaces/CopyableAddress';
export { CountPill } from './surfaces/CountPill';
export { EmptyState, type EmptyStateProps } from './surfaces/EmptyState';
export { Group, type GroupProps } from './surfaces/Group';
export { IconTile, type IconTileProps } from './surfaces/IconTile';
export { ListRow, type ListRowProps } from './surfaces/ListRow';
export { NavyCard, type NavyCardProps } from './surfaces/NavyCard';
export { Thumbnails } from './surfaces/Thumbnails';
export { AppText, type AppTextProps, type TextVariant } from './theme/AppText';
export { font, fontAssets } from './theme/fonts';
export * from './theme/icons';
export {
  colors,
  ctaGradient,
  dashboardHeaderPad,
  dashboardOverlap,
  headerGradient,
  radius,
  shadows,
  sheetOverlap,
  spacing,
  tabBarClearance,
  typography,
} from './theme/tokens';
