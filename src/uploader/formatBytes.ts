const KB = 1024;
const MB = KB * KB;

/** "300 KB" or "1.3 MB"; null for an unknown size. */
export function formatBytes(bytes: number | null | undefined): string | null {
  if (!bytes || bytes < 0) return null;
  if (bytes < MB) return `${Math.max(1, Math.round(bytes / KB))} KB`;
  return `${(Math.round((bytes / MB) * 10) / 10).toFixed(1)} MB`;
}
