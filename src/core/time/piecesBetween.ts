/**
 * What an output brings from one moment to another, at so many pieces for each stretch of time. They come at moments of
 * their own, so that whoever collects often loses none that was half earned.
 */
export function piecesBetween(from: number, to: number, pieces: number, stretch: number): number {
  const upTo = (moment: number) => Math.floor((pieces * moment) / stretch);
  return upTo(to) - upTo(from);
}
