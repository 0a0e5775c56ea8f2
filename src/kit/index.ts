/**
 * The kit's one import point: everything outside `src/kit` imports from here. Exports are named, so that a module runs
 * on first use: `export *` runs it at start. That suits only the list of icons, which load one by one.
 */

export { AddButton } from './buttons/AddButton';
export { Button, type ButtonVariant } from './buttons/Button';
export { HeaderButton } from './buttons/HeaderButton';
export { IconButton } from './buttons/IconButton';
export { RemoveButton } from './buttons/RemoveButton';
export { SwipeToConfirm } from './buttons/SwipeToConfirm';
export { TextLink } from './buttons/TextLink';
export { Touchable, type TouchableProps } from './buttons/Touchable';
export { TouchMargin } from './buttons/TouchMargin';
export { type TapBin, useBins, useButtonBehind } from './buttons/useBins';
export { useBusy } from './buttons/useBusy';
export { useFirstSecond } from './buttons/useFirstSecond';
export { useOneAtATime } from './buttons/useOneAtATime';
export { useSecondTap } from './buttons/useSecondTap';
export { Checkbox } from './choices/Checkbox';
export { Chip } from './choices/Chip';
export { ChoiceChips } from './choices/ChoiceChips';
export type { ChoiceOption, ChoiceProps } from './choices/choices';
export { FrequencyChips } from './choices/FrequencyChips';
export { MeasureSwitcher } from './choices/MeasureSwitcher';
export { SegmentedControl } from './choices/SegmentedControl';
export { Slider } from './choices/Slider';
export { Stars } from './choices/Stars';
export { Switch } from './choices/Switch';
export { SwitchRow, type SwitchRowProps } from './choices/SwitchRow';
export { DateField } from './fields/DateField';
export { FieldRow } from './fields/FieldRow';
export { FormError } from './fields/FormError';
export { FormFields } from './fields/FormFields';
export { SearchField } from './fields/SearchField';
export { Select, type SelectProps } from './fields/Select';
export { TextField, type TextFieldProps } from './fields/TextField';
export { AnimatedAmount } from './figures/AnimatedAmount';
export { BarChart, type BarGroup } from './figures/BarChart';
export { BreakevenBar } from './figures/BreakevenBar';
export { BreakevenGauge } from './figures/BreakevenGauge';
export { gaugeFraction, needleAngle } from './figures/breakeven';
export { DonutChart } from './figures/DonutChart';
export { Figures } from './figures/Figures';
export { Line } from './figures/Line';
export { MoneyText, type MoneyTextProps } from './figures/MoneyText';
export { ProgressBar } from './figures/ProgressBar';
export { RatingStar, STARS } from './figures/RatingStar';
export { SwitchableMetric } from './figures/SwitchableMetric';
export { type Verdict, VerdictCard } from './figures/VerdictCard';
export { formatPhone, isEmail, isFullUsPhone, maskUsPhone } from './format/contacts';
export {
  dayBefore,
  dayHere,
  formatDate,
  formatDateLong,
  formatDateTimeWithTz,
  formatParts,
  formatRelativeTime,
  formatTime,
  parseDate,
  toDateText,
} from './format/dates';
export { clockFormat, dateFormat, numberFormat, relativeTimeFormat } from './format/formats';
export { dotted, joined } from './format/lines';
export { amountOrDash, centsToDollarsInput, formatCents } from './format/money';
export { distanceText, formatMiles } from './format/quantities';
export {
  dollarsToCents,
  parseAmount,
  parseDecimal,
  parseMeasure,
  parseRate,
  parseWhole,
  type Typed,
  typedOr,
} from './format/typed';
export { Later } from './motion/Later';
export { loadMotion } from './motion/loadMotion';
export { Skeleton } from './motion/Skeleton';
export { SkeletonSwap } from './motion/SkeletonSwap';
export { Stagger } from './motion/Stagger';
export { GradientHeader, type GradientHeaderProps } from './page/GradientHeader';
export { HeaderBackdrop } from './page/HeaderBackdrop';
export { PinnedBar } from './page/PinnedBar';
export { PullToRefresh } from './page/PullToRefresh';
export { Screen } from './page/Screen';
export { BottomSheet } from './sheets/BottomSheet';
export { ConfirmSheet, type ConfirmSheetProps, shouldDismiss } from './sheets/ConfirmSheet';
export { ContentSheet } from './sheets/ContentSheet';
export { CoverWindow } from './sheets/CoverWindow';
export { DialogHost } from './sheets/DialogHost';
export { Grabber } from './sheets/Grabber';
export { ModalWindow } from './sheets/ModalWindow';
export { PictureViewer } from './sheets/PictureViewer';
export { SheetWindow } from './sheets/SheetWindow';
export { useSheetScroll } from './sheets/sheetOffset';
export { Accordion } from './surfaces/Accordion';
export { Avatar, initials } from './surfaces/Avatar';
export { Badge, type BadgeTone } from './surfaces/Badge';
export { Card, type CardProps } from './surfaces/Card';
export { CardSlice } from './surfaces/CardSlice';
export { CopyableAddress } from './surfaces/CopyableAddress';
export { CountPill } from './surfaces/CountPill';
export { EmptyState, type EmptyStateProps } from './surfaces/EmptyState';
export { Group } from './surfaces/Group';
export { IconTile } from './surfaces/IconTile';
export { LinkCard } from './surfaces/LinkCard';
export { ListRow } from './surfaces/ListRow';
export { NavyCard } from './surfaces/NavyCard';
export { Thumbnails } from './surfaces/Thumbnails';
export { TitleRow } from './surfaces/TitleRow';
export { AppText, type AppTextProps, type TextVariant } from './theme/AppText';
export { useLineLimit, wholeWords } from './theme/fitting';
export { font, fontAssets } from './theme/fonts';
export * from './theme/icons';
export { layout } from './theme/layout';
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
