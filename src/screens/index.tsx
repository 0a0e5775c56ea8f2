/** The path "/": nobody stays here, the guard of the root stack moves everybody on. */
export default function Index() {
  return null;
}
