/**
 * Pictures of the sample records, drawn here so that they show without a network.
 * Base64 because the phone's picture loader reads no other data address.
 */
const picture = (width: number, height: number, viewBox: string, drawing: string) =>
  `data:image/svg+xml;base64,${btoa(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}" preserveAspectRatio="xMidYMid slice">${drawing}</svg>`,
  )}`;

/**
 * Draws one tyre with its hub for each x given. All stand at y 452 with radius 34, so they reach
 * down to 486, on the road that begins at 440. The join keeps commas out of the markup.
 */
const wheels = (...centres: number[]) =>
  centres
    .map((x) => `<circle cx="${x}" cy="452" r="34" fill="#1c1f26"/><circle cx="${x}" cy="452" r="15" fill="#c9ced8"/>`)
    .join('');

/**
 * Fills the whole 800 by 600 scene, so it must come first: SVG paints later shapes over earlier
 * ones.
 */
const ground = (sky: string, hills: string) =>
  `<rect width="800" height="600" fill="${sky}"/><path d="M0 380 180 270 330 350 520 240 800 370V600H0Z" fill="${hills}"/><rect y="440" width="800" height="160" fill="#4b505c"/><path d="M0 540H800" stroke="#e8d27a" stroke-width="8" stroke-dasharray="70 45"/>`;

/**
 * Only the body takes the paint. The wheels come last so that they cover the lower edge of the
 * frame, which ends at y 440.
 */
const tractor = (paint: string) =>
  `<path d="M210 430V190q0-20 20-20h190q20 0 28 20l30 90 90 18q24 6 24 30v102Z" fill="${paint}"/><path d="M380 200h36l26 78h-62Z" fill="#bcd6ea"/><path d="M230 200h120v10H230Z" fill="#fff" opacity=".5"/><rect x="560" y="340" width="32" height="60" fill="#dfe3ea"/><rect x="190" y="424" width="420" height="16" fill="#2b2f38"/>${wheels(270, 350, 535)}`;

/**
 * The box spans x 90 to 690, and its four lines split it into five strips of 120.
 */
const trailer = (paint: string) =>
  `<rect x="90" y="170" width="600" height="240" rx="6" fill="${paint}"/><path d="M210 170v240M330 170v240M450 170v240M570 170v240" stroke="#9aa3b2" stroke-width="3"/><rect x="690" y="200" width="42" height="110" rx="6" fill="#dfe3ea"/><rect x="90" y="410" width="610" height="14" fill="#2b2f38"/><rect x="590" y="424" width="14" height="50" fill="#2b2f38"/>${wheels(180, 262)}`;

/**
 * Brings its own full-size background, so it goes into a picture without ground.
 */
const turbocharger =
  '<rect width="800" height="600" fill="#d9dde5"/><rect y="430" width="800" height="170" fill="#a98f6d"/><circle cx="330" cy="300" r="150" fill="#8d95a3"/><circle cx="330" cy="300" r="92" fill="#3b404b"/><path d="M330 212v176M242 300h176M268 238l124 124M392 238 268 362" stroke="#c9ced8" stroke-width="16"/><path d="M330 150h260v90H440Z" fill="#8d95a3"/><circle cx="560" cy="330" r="96" fill="#7a5a44"/><circle cx="560" cy="330" r="46" fill="#2b2f38"/>';

const whole = '0 0 800 600';
const whiteTractor = ground('#a9cdec', '#7f9a74') + tractor('#f4f6fa');

/**
 * All are built once, on import. The tall one cuts x 210 to 570 and y 120 to 600 out of the same
 * scene; 360 by 480 has the 3:4 shape of 600 by 800, so nothing more is sliced off. The drawings
 * must stay within Latin-1, since btoa throws on other characters.
 */
export const photos = {
  whiteTractor: picture(800, 600, whole, whiteTractor),
  whiteTractorTall: picture(600, 800, '210 120 360 480', whiteTractor),
  reefer: picture(800, 600, whole, ground('#cfe0ee', '#94a68a') + trailer('#fbfcfe')),
  blueTractor: picture(800, 600, whole, ground('#f1cfa6', '#a8795a') + tractor('#1f4fa3')),
  turbocharger: picture(800, 600, whole, turbocharger),
  redTractor: picture(800, 600, whole, ground('#bfe0d6', '#5f8a7c') + tractor('#b3362b')),
};

/** A company's short name on a plain tile. */
export const logo = (initials: string, paint: string) =>
  picture(
    200,
    200,
    '0 0 200 200',
    `<rect width="200" height="200" fill="${paint}"/><text x="100" y="124" font-family="sans-serif" font-size="68" font-weight="700" text-anchor="middle" fill="#fff">${initials}</text>`,
  );

export const stopSignPicture = picture(
  200,
  200,
  '0 0 200 200',
  '<path d="M60 4h80l56 56v80l-56 56H60L4 140V60Z" fill="#b3202c"/><text x="100" y="119" font-family="sans-serif" font-size="54" font-weight="700" text-anchor="middle" fill="#fff">STOP</text>',
);
