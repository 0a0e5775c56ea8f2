/** Colours that the navy card needs beside the kit's. */
export const onNavy = { green: '#5ee0a0', amber: '#fbbf24', blue: '#93c5fd' } as const;
