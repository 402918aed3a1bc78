/** The positions in a guild. A lower number ranks higher. */
export const Position = { Leader: 1, Deputy: 2, Elder: 3, Member: 4 } as const;

/** How many may hold a position at once. */
const PLACES: Readonly<Record<number, number>> = { [Position.Leader]: 1, [Position.Deputy]: 2, [Position.Elder]: 4 };

/** The one test behind every right in the guild. Without a position, nobody has any. */
export function holdsPosition(position: number | undefined, lowest: number): boolean {
  return Boolean(position) && Number(position) <= lowest;
}

/** Leader and deputies decide about those below them, and make nobody their equal. */
export function mayAppoint(own: number | undefined, present: number, next: number): boolean {
  return (
    holdsPosition(own, Position.Deputy) &&
    present > Number(own) &&
    next > Number(own) &&
    next <= Position.Member &&
    Math.abs(next - present) === 1
  );
}

/** An officer is first relieved of the position. */
export function mayRemove(own: number | undefined, present: number): boolean {
  return holdsPosition(own, Position.Deputy) && present === Position.Member;
}

export function isPositionFull(members: readonly { pd: number }[], position: number): boolean {
  return members.filter(({ pd }) => pd === position).length >= (PLACES[position] ?? Number.POSITIVE_INFINITY);
}
