export { Onboarding as default } from '@/features/account/onboarding/Onboarding';
