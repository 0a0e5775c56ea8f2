/** The value when it comes in time; null when it fails or takes longer. The request itself goes on unheard. */
export async function withTimeLimit<Value>(request: Promise<Value>, milliseconds: number): Promise<Value | null> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<null>((resolve) => {
    timer = setTimeout(() => resolve(null), milliseconds);
  });
  try {
    return await Promise.race([request, tooLate]);
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}
