import { dayOf, type Player, playerRecord, weekOf } from "@sandbox/server/runtime";

const record = playerRecord("skyWar", () => ({
  week: 0,
  /** The entries used in that week. */
  count: 0,
  /** The day of the war that the rest is about. */
  day: 0,
  joined: false,
  camp: 0,
  /** The claimed stages, as bits. */
  stage: 0,
  /** The bought skills that wait to be cast, and when each was cast last. */
  skills: [] as number[],
  cast: {} as Record<number, number>,
  /** Until then the player may not come back. */
  waitsUntil: 0,
  // What the reward packs count
  ckc: 0,
  cjc: 0,
}));

/** What is known of a player in the war of today. */
export function warriorOf(player: Player) {
  const own = record.of(player);
  const [week, day] = [weekOf(player.now), dayOf(player.now)];
  if (own.week !== week) Object.assign(own, { week, count: 0 });
  if (own.day !== day)
    Object.assign(own, { day, joined: false, camp: 0, stage: 0, skills: [], cast: {}, waitsUntil: 0 });
  return own;
}
