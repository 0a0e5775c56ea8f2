/** A build reads these names literally: the bundler puts their values in place of them. */
export function buildSettings(self: string) {
  const address = (text = '') => (text === 'self' ? self : text).replace(/\/+$/, '');
  // With `||` an empty variable takes the default as an unset one does; apiUrl and webUrl have no
  // default. The demo switches turn on only with exactly '1', so 'true' leaves them off.
  return {
    apiUrl: address(process.env.EXPO_PUBLIC_API_URL),
    webUrl: address(process.env.EXPO_PUBLIC_WEB_URL),
    mapsUrl: address(process.env.EXPO_PUBLIC_MAPS_URL || 'https://www.google.com'),
    mapsShortUrl: address(process.env.EXPO_PUBLIC_MAPS_SHORT_URL || 'https://maps.google.com'),
    relayUrl: address(process.env.EXPO_PUBLIC_RELAY_URL || 'https://relay.amazon.com'),
    mapLibraryUrl: address(process.env.EXPO_PUBLIC_MAP_LIBRARY_URL || 'https://unpkg.com/maplibre-gl@4.7.1/dist'),
    mapStyleUrl: address(process.env.EXPO_PUBLIC_MAP_STYLE_URL || 'https://tiles.openfreemap.org/styles/liberty'),
    routingUrl: address(process.env.EXPO_PUBLIC_ROUTING_URL || 'https://router.project-osrm.org'),
    pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID ?? '',
    demo: process.env.EXPO_PUBLIC_DEMO === '1',
    demoPersonal: process.env.EXPO_PUBLIC_DEMO_PERSONAL === '1',
  };
}
