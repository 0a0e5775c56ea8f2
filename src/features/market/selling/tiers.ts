/*
 * Lists the known boost tiers and gives each its icon.
 */
import { Crown, Rocket, Star } from '@/kit';

export const BOOST_TIERS = ['top', 'featured', 'premium'] as const;

export const TIER_ICONS = { top: Rocket, featured: Star, premium: Crown };
