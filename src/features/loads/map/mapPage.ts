import { colors } from '@/kit';
import { settings } from '@/platform/settings';
import { MAP_SCRIPT } from './mapScript';
import type { RoutePoint } from './routePoints';

/** What the page says where the map would be, and what its button is called. */
type MapTexts = { unavailable: string; recenter: string };

/** Of version 4.7.1: whatever else the server of the library sends is not run. */
const SCRIPT_HASH = 'sha384-SYKAG6cglRMN0RVvhNeBY0r3FYKNOJtznwA0v7B5Vp9tr31xAHsZC0DqkQ/pZDmj';
const STYLE_HASH = 'sha384-MinO0mNliZ3vwppuPOUnGa+iq619pfMhLVUXfC4LHwSCvF9H+6P/KO4Q7qBOYV5V';

const BACKGROUND = '#eef0f4';

const STYLES = `
html, body, #map { width: 100%; height: 100%; margin: 0; background: ${BACKGROUND}; font-family: sans-serif; }
.unavailable { display: flex; align-items: center; justify-content: center; color: ${colors.muted}; font-size: 12px; }
.marker {
  display: flex; align-items: center; justify-content: center; box-sizing: border-box; width: 18px; height: 18px;
  border: 3px solid #fff; border-radius: 50%; box-shadow: 0 1px 4px rgba(0, 0, 0, 0.35);
  color: #fff; font-size: 10px; font-weight: 700;
}
.label {
  position: absolute; left: 24px; top: 50%; transform: translateY(-50%); white-space: nowrap;
  color: ${colors.ink}; font-size: 13px; font-weight: 700;
  text-shadow: 0 0 2px #fff, 0 0 2px #fff, 0 0 3px #fff, 0 0 4px #fff;
}
.sub { color: ${colors.muted}; font-size: 11px; font-weight: 500; }
.recenter {
  width: 29px; height: 29px; padding: 0; border: 0; background: #fff; color: ${colors.ink};
  font-size: 15px; font-weight: 700;
}`;

/** A page of its own that shows the points on a street map, with the way between them. */
export function mapPage(points: readonly RoutePoint[], texts: MapTexts): string {
  const { mapLibraryUrl, mapStyleUrl, routingUrl } = settings;
  const given = {
    points,
    texts,
    styleUrl: mapStyleUrl,
    routingUrl,
    colors: { origin: colors.accentPurple, between: colors.muted3, destination: colors.success },
  };
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<link rel="stylesheet" href="${mapLibraryUrl}/maplibre-gl.css" integrity="${STYLE_HASH}" crossorigin="anonymous">
<style>${STYLES}</style>
</head>
<body>
<div id="map"></div>
<script src="${mapLibraryUrl}/maplibre-gl.js" integrity="${SCRIPT_HASH}" crossorigin="anonymous"></script>
<script>(${MAP_SCRIPT})(${asScript(given)});</script>
</body>
</html>`;
}

/** Without the sign that begins a tag no text can end the script. */
const asScript = (data: object) => JSON.stringify(data).replaceAll('<', '\\u003c');
