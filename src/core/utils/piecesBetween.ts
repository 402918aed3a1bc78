/**
 * What comes from one point to another of a count, be it of seconds or of victories, at so many pieces for each stretch of
 * it. Every piece has a point of its own, so that whoever collects often loses none that was half earned.
 */
export function piecesBetween(from: number, to: number, pieces: number, stretch: number): number {
  const upTo = (point: number) => Math.floor((pieces * point) / stretch);
  return upTo(to) - upTo(from);
}
