export const authNavy = {
  /** Behind the photo at the top of the sign-in screen. */
  top: '#071c4b',
  /** What the pictures fade into. */
  road: '#08275d',
} as const;

/** For accents on the navy background. */
export const authAccentOnDark = '#60a5fa';

/** The frame and the filling of a button that lies on the navy background. */
export const onNavy = { frame: 'rgba(255,255,255,0.28)', filling: 'rgba(255,255,255,0.06)' } as const;
