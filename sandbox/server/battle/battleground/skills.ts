import { ensure, found, type Player, SECOND } from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import type { SkillsCast } from "@/pvp/battleground/protocol";
import { WAR_SKILLS } from "@/pvp/battleground/rules";
import { canAfford, charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { awaitsRevival, revive } from "../../world/sharedMaps";

/** The skills that a player has bought for a battle. */
export interface SkillQueue {
  /** Those that wait to be cast, in their order. */
  skills: number[];
  /** When each began to cool: as it was cast last, or as the player came. */
  cast: Record<number, number>;
}

const rowOf = (id: number) => TemplateManager.getRow("skilltemp", id);

export const isWarSkill = (id: number): boolean => WAR_SKILLS.includes(id);

/** Nobody comes to a battle with a skill at the ready: the first blows are everybody's own. */
export function coolWarSkills({ now }: Player, queue: SkillQueue, ids: readonly number[]): void {
  queue.cast = Object.fromEntries(ids.map((id) => [id, now]));
}

/** Queues a skill. The one that revives works, and is paid for, at once. */
export function buyWarSkill(player: Player, { skills, cast }: SkillQueue, id: number): void {
  const { p1: tid = 0, p2 = 0, cd = 0 } = found(rowOf(id), "no such skill");
  if (skills.includes(id) || (cast[id] ?? 0) + cd * SECOND > player.now) refuseWithTip("familybattle25");
  const promised = sumOf(skills, (each) => rowOf(each)?.p2 ?? 0);
  ensure(canAfford(player, [{ tid, count: promised + p2 }]), "too few items");
  if (id !== StaticData.LXW_SKILL_ID_4) {
    skills.push(id);
    return;
  }
  ensure(awaitsRevival(player), "not dead");
  charge(player, [{ tid, count: p2 }], GoodsReason.Use);
  cast[id] = player.now;
  revive(player);
}

export const castAgo = ({ now }: Player, { cast }: SkillQueue): SkillsCast =>
  Object.fromEntries(Object.entries(cast).map(([id, time]) => [id, now - time]));

/** Takes the item for a skill that lands. Without it, it is a blow like any other. */
export function castWarSkill(player: Player, { skills, cast }: SkillQueue, id: number, lands: boolean): boolean {
  const { p1 = 0, p2 = 0 } = rowOf(id) ?? {};
  const price = [{ tid: p1, count: p2 }];
  const place = skills.indexOf(id);
  if (place < 0) return false;
  skills.splice(place, 1);
  cast[id] = player.now;
  if (!lands || !canAfford(player, price)) return false;
  charge(player, price, GoodsReason.Use);
  return true;
}
