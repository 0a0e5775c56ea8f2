/** A build reads these names literally: the bundler puts their values in place of them. */
export function buildSettings(self: string) {
  const address = (text = '') => (text === 'self' ? self : text).replace(/\/+$/, '');
  return {
    apiUrl: address(process.env.EXPO_PUBLIC_API_URL),
    webUrl: address(process.env.EXPO_PUBLIC_WEB_URL),
    mapsUrl: address(process.env.EXPO_PUBLIC_MAPS_URL || 'https://www.google.com'),
    mapsShortUrl: address(process.env.EXPO_PUBLIC_MAPS_SHORT_URL || 'https://maps.google.com'),
    pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID ?? '',
    demo: process.env.EXPO_PUBLIC_DEMO === '1',
    demoPersonal: process.env.EXPO_PUBLIC_DEMO_PERSONAL === '1',
  };
}
