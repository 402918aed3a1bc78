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

/** The fields of a record that hold a supply. */
export interface KeptSupply<Count extends string, Since extends string> {
  count: Count;
  since: Since;
  limits(): Recovery;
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

/** Credits a record with what has come back by now, and gives the server second of the next; nothing at the most. */
export function recover<Count extends string, Since extends string>(
  record: Partial<Record<Count | Since, number>>,
  { count, since, limits }: KeptSupply<Count, Since>,
  now: number,
): number | undefined {
  const supply = recovered({ count: record[count] ?? 0, since: record[since] ?? 0 }, limits(), now);
  Object.assign(record, { [count]: supply.count, [since]: supply.since });
  return supply.next;
}
