import { MINUTE, type World, worldRecord } from "@sandbox/server/runtime";

/** A fight that is never reported blocks the throne no longer than this. */
const LONGEST = 5 * MINUTE;

const fights = worldRecord("throneFight", () => ({ by: 0, since: 0 }));

/** Whoever fights for the throne now. Others have to wait, as it could not go to both. */
export function throneFight(world: World): number | undefined {
  const { by, since } = fights.of(world);
  return by > 0 && world.now < since + LONGEST ? by : undefined;
}

export function beginThroneFight(world: World, by: number): void {
  Object.assign(fights.of(world), { by, since: world.now });
}

/** @param by Whose fight it was. Somebody else may have begun one meanwhile. */
export function endThroneFight(world: World, by: number): void {
  const fight = fights.of(world);
  if (fight.by === by) fight.by = 0;
}
