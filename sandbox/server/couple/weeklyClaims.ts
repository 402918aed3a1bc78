import { type Player, playerRecord, weekOf } from "@sandbox/server/runtime";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";

/** Which steps each of a couple has claimed of what both reach together in a week. */
export function weeklyClaims(name: string) {
  const claims = playerRecord(name, () => ({ week: 0, taken: 0 }));
  function of(player: Player, time = player.now) {
    const record = claims.of(player);
    const week = weekOf(time);
    if (record.week !== week) Object.assign(record, { week, taken: 0 });
    return record;
  }
  return {
    of,
    /** Claims all that is left of what was reached in the week of that time. */
    takeRest(player: Player, reached: readonly number[], time?: number): number[] {
      const record = of(player, time);
      const rest = reached.filter((step) => !isStepClaimed(record.taken, step));
      for (const step of rest) record.taken |= 1 << step;
      return rest;
    },
  };
}
