/** The phone's last word on its connection, for both sides of `connectivity`. */
export class Connection {
  private online: boolean | null = null;
  private readonly listeners = new Set<(online: boolean) => void>();

  /** Offline until the system has answered. */
  isOnline = (): boolean => this.online ?? false;

  report(online: boolean): void {
    if (online === this.online) return;
    this.online = online;
    for (const listener of [...this.listeners]) listener(online);
  }

  /** The listener hears the state as soon as it is known, and every change after that. */
  subscribe(listener: (online: boolean) => void): () => void {
    this.listeners.add(listener);
    if (this.online !== null) listener(this.online);
    return () => this.listeners.delete(listener);
  }
}
