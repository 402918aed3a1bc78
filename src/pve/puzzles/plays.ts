/** The plays of a game that come back one by one. */
export interface Plays {
  left: number;
  /** The server second from which the next one is timed, while any is missing. */
  since: number;
}

export interface PlayTerms {
  most: number;
  /** For one more play. */
  seconds: number;
}

/** An activity's `p2` and `p3`. */
export const playTerms = ({ p2 = 0, p3 = 0 }: { p2?: number; p3?: number }): PlayTerms => ({ most: p2, seconds: p3 });

/** What is left by now. */
export function playsAt({ left, since }: Plays, now: number, { most, seconds }: PlayTerms): Plays {
  const returned = Math.max(0, Math.floor((now - since) / seconds));
  if (left + returned >= most) return { left: Math.max(left, most), since: 0 };
  return { left: left + returned, since: since + returned * seconds };
}

/** Takes plays, or gives back so many with a negative count, be there all or not. Nothing if too few are left. */
export function takePlays(plays: Plays, count: number, now: number, terms: PlayTerms): Plays | undefined {
  const { left, since } = playsAt(plays, now, terms);
  if (left < count) return undefined;
  return { left: left - count, since: since || now };
}
