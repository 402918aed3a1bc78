import { type Player, playerRecord, type World, weekOf } from "@sandbox/server/runtime";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { type Letter, sendMail } from "../social/mail/mail";
import { type Couple, playersOf } from "./couples";

/** Which steps each of a couple has claimed of what both reach together in a week. */
export function weeklyClaims(name: string) {
  const claims = playerRecord(name, () => ({ week: 0, taken: 0 }));
  return {
    of(player: Player) {
      const record = claims.of(player);
      const week = weekOf(player.now);
      if (record.week !== week) Object.assign(record, { week, taken: 0 });
      return record;
    },
    /** At the week's end, what the couple has reached but not claimed follows by mail. */
    mailRest(world: World, couple: Couple, reached: readonly number[], letterFor: (step: number) => Letter): void {
      const lastWeek = weekOf(world.now - 1);
      for (const player of playersOf(world, couple)) {
        const { week, taken } = claims.of(player);
        const rest = reached.filter((step) => week !== lastWeek || !isStepClaimed(taken, step));
        for (const step of rest) sendMail(player, letterFor(step));
      }
    },
  };
}
