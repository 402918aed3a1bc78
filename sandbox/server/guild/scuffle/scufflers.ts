import { type Player, playerRecord, worldRecord } from "@sandbox/server/runtime";

/** The days on which the last scuffle began, and on which the last one was decided before its time was up. */
export const scuffleDays = worldRecord("guildScuffleDays", () => ({ begun: 0, decided: 0 }));

const record = playerRecord("guildScuffle", () => ({
  /** On which the scuffle began that the rest is about. */
  day: 0,
  joined: false,
  /** The claimed stages, as bits. */
  stage: 0,
  /** The bought skills that wait to be cast, and when each was cast last. */
  skills: [] as number[],
  cast: {} as Record<number, number>,
  /** The foes felled and the scuffles fought in all. */
  ckc: 0,
  cjc: 0,
}));

/** What is known of a player in the present scuffle, or in the last one. */
export function scufflerOf(player: Player) {
  const own = record.of(player);
  const day = scuffleDays.of(player.world).begun;
  if (own.day !== day) Object.assign(own, { day, joined: false, stage: 0, skills: [], cast: {} });
  return own;
}
