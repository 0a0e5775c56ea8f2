import { createListeners } from '../listeners';

/** The phone's last word on its connection, for both sides of `connectivity`. */
export class Connection {
  private online: boolean | null = null;
  private readonly listeners = createListeners<[online: boolean]>();

  /** Offline until the system has answered. */
  isOnline = (): boolean => this.online ?? false;

  report(online: boolean): void {
    if (online === this.online) return;
    this.online = online;
    this.listeners.notify(online);
  }

  /** The listener hears the state as soon as it is known, and every change after that. */
  subscribe(listener: (online: boolean) => void): () => void {
    const stop = this.listeners.subscribe(listener);
    if (this.online !== null) listener(this.online);
    return stop;
  }
}
