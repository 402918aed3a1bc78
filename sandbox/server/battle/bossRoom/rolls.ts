import type { World } from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import type { PushId } from "@/core/net/messages";
import type { RollEntry } from "@/pve/campaign/protocol";
import { giveWhatFits } from "../../core/goods/inventory";
import { isResident, personById } from "../../social/people/people";

const HIGHEST_ROLL = 100;

/** Everybody rolls for a prize, and the highest has it. Of equals, the first. */
export function rollFor(world: World, id: PushId<RollEntry[]>, prize: readonly GoodsAmount[], people: number[]): void {
  const entries = people.map((uid) => {
    const { name } = personById(world, uid);
    return { uid, name, point: 1 + world.randomBelow(HIGHEST_ROLL) };
  });
  entries.sort((a, b) => b.point - a.point);
  for (const [place, { uid }] of entries.entries()) {
    const person = personById(world, uid);
    if (isResident(person)) continue;
    if (place === 0) giveWhatFits(person, prize, GoodsReason.Reward);
    person.push(id, entries);
  }
}
