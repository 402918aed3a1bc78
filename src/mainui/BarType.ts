/** The bit that names each bar. A scene type lists those that it hides in its `hiddenBars`. */
export const BarType = {
  Top: 1,
  Chat: 2,
  Resources: 4,
  Left: 8,
  Task: 16,
  Right: 32,
  TurnUp: 64,
  Main: 128,
  ChatTools: 256,
  Notices: 512,
  Invite: 1024,
  Welfare: 2048,
  RedBag: 4096,
  Retrieve: 16384,
  Flower: 32768,
} as const;

/** What a map that is one fight from start to end hides: all but the chat strip and the bottom bar. */
export const FIGHT_MAP_BARS = Object.values(BarType)
  .filter((bit) => bit !== BarType.Chat && bit !== BarType.Main)
  .reduce<number>((bits, bit) => bits | bit, 0);
