import type { ImageSourcePropType } from 'react-native';

/** Upright, 2:3. */
export const heroTruckPhoto: ImageSourcePropType = require('../../../assets/images/auth/hero-truck.webp');

/** For dark backgrounds, 80:13. */
export const logoOnDark: ImageSourcePropType = require('../../../assets/images/auth/logo-on-dark.webp');

/** 3:2. */
export const roadAtSunset: ImageSourcePropType = require('../../../assets/images/auth/road-sunset.webp');
