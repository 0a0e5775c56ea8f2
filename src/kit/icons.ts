/** Each icon comes from its own file: the package's index would pull in all of them. */
export { default as Bell } from 'lucide-react-native/icons/bell';
export { default as ChevronLeft } from 'lucide-react-native/icons/chevron-left';
export { default as MoreHorizontal } from 'lucide-react-native/icons/ellipsis';
export { default as House } from 'lucide-react-native/icons/house';
export { default as MessageCircle } from 'lucide-react-native/icons/message-circle';
export { default as Store } from 'lucide-react-native/icons/store';
export { default as Truck } from 'lucide-react-native/icons/truck';
export { default as Wallet } from 'lucide-react-native/icons/wallet';
