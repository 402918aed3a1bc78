import { dailyRecord, type Player } from "@sandbox/server/runtime";

/** By mode: whether a fight that was cut short has been given back today. */
const forgiven = dailyRecord("forgivenFights", (): Partial<Record<string, boolean>> => ({}));

/**
 * Whether a fight that a lost link has cut short counts as not fought. Only once a day in each mode, or breaking off would
 * save whoever is about to lose. A server that stops is not his doing.
 */
export function forgive(player: Player, mode: string): boolean {
  if (player.world.isRestarting) return true;
  const record = forgiven.of(player);
  const isFirst = !record[mode];
  record[mode] = true;
  return isFirst;
}
