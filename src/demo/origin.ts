const originOf = (address: string | undefined, otherwise: string) =>
  address && /^https?:\/\//.test(address) ? new URL(address).origin : otherwise;

/** Where sample records say that the API's own files lie; the sample back end may put its own address in its place. */
export const fileOrigin = originOf(process.env.EXPO_PUBLIC_API_URL, 'https://api.tarvelo.example');

/** The public web site, for links that people share. */
export const webOrigin = originOf(process.env.EXPO_PUBLIC_WEB_URL, 'https://www.tarvelo.example');
