/** Challenges that come back with time. */
export interface Recovery {
  most: number;
  /** Seconds, and how many have come back after them. */
  interval: number;
  regained: number;
}

interface Supply {
  count: number;
  /** The server second from which the next interval counts. */
  since: number;
}

/** What has come back by now, and the server second of the next; nothing at the most. */
export function recovered(
  { count, since }: Supply,
  { most, interval, regained }: Recovery,
  now: number,
): Supply & { next?: number } {
  if (interval <= 0 || regained <= 0 || count >= most) return { count, since };
  const intervals = Math.max(0, Math.floor((now - since) / interval));
  const supply = { count: Math.min(most, count + intervals * regained), since: since + intervals * interval };
  return supply.count < most ? { ...supply, next: supply.since + interval } : supply;
}
