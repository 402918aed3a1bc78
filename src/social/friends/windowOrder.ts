import type { FriendWindow } from "./FriendManager";

type WindowKey = Pick<FriendWindow, "uid" | "read" | "t">;

const WEIGHT = { spouse: 10_000, target: 500, unread: 100, later: 50 };

/** The order of the strip: the spouse, the one asked for, the unread, then the latest. */
export function windowSort(spouse: number, target: number): (a: WindowKey, b: WindowKey) => number {
  const score = ({ uid, read, t }: WindowKey, other: WindowKey) =>
    (uid === spouse ? WEIGHT.spouse : 0) +
    (uid === target ? WEIGHT.target : 0) +
    (read ? 0 : WEIGHT.unread) +
    (t > other.t ? WEIGHT.later : 0);
  return (a, b) => score(b, a) - score(a, b);
}

/** The window to show first: the one asked for, else the spouse's unless only the next one has news. */
export function firstWindow(windows: readonly WindowKey[], spouse: number, target: number): number {
  if (target) return spouse && target !== spouse ? 1 : 0;
  const [first, second] = windows;
  return spouse && first?.read && second && !second.read ? 1 : 0;
}
