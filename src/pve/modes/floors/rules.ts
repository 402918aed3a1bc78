import type { BossTemp } from "@/battle/room/rules";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { ConditionTest } from "@/core/conditions/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { PER_MILLE } from "@/core/utils/shares";
import { mainBossId } from "@/guide/task/rules";
import type { CampTemp } from "@/pve/campaign/camps";

declare module "@/world/map/protocol" {
  interface MapResult {
    /** The floor that a camp's visit ended on, and the highest ever. */
    level?: number;
    ct?: number;
    /** Those who have fallen in a camp without floors. */
    kills?: number;
    /** What the floors of one visit count, and what privileges add to that. */
    score?: number;
    add_score?: number;
  }
}

/** Who may sweep a camp, by its type. */
export const SWEEP_PRIVILEGE = 152;

/** Their rewards add up to the share of a player's power that counts when he knocks a floor out. */
const KNOCK_OUT_PRIVILEGE = 131;

/** The floors' guards come round after so many. */
const FLOOR_LOOKS = 100;

/** Whoever guards a floor looks and fights like a chapter's boss, but has neither its greatness nor its reward. */
export function guardOf(floor: number): BossTemp | undefined {
  const boss = TemplateManager.getRow("bosstemp", mainBossId(1 + ((floor - 1) % FLOOR_LOOKS)));
  if (!boss) return undefined;
  const { lifeScale, atkScale, godForce, foible, reward, ...guard } = boss;
  return guard;
}

/** The number of the guard on a camp's floor. Each camp begins with another, `sp4` later than the first. */
export const guardNumber = ({ sp4 = 0 }: Pick<CampTemp, "sp4">, floor: number): number => Number(sp4) + floor;

/** The power that a floor of a challenge camp or a tower asks for, from its attribute templates. */
export function templatePower({ attrid = 0 }: Pick<CampTemp, "attrid">, floor: number): number {
  return TemplateManager.getRow("attrtemp", attrid + floor - 1)?.attrcap ?? 0;
}

/** In per mille. */
export function knockOutRate(test?: ConditionTest): number {
  return PrivilegeTempCate.instance.getTotalRewardByMas(KNOCK_OUT_PRIVILEGE, test);
}

/** By this floor the power that a camp asks for begins to grow at its second rate. */
export const USUAL_BEND = 30;

/** The power that a floor of a resource camp asks for. */
export function floorPower({ sp6 }: Pick<CampTemp, "sp6">, floor: number, bend = USUAL_BEND): number {
  const [first = 0, growth = 0, lateGrowth = 0, leap = 0] = String(sp6 ?? "")
    .split(ComConst.SPL1)
    .map(Number);
  return Math.round(floor <= bend ? first * growth ** (floor - 1) : first * leap * lateGrowth ** (floor - bend));
}

/** Each floor gives so much more than the first. */
const REWARD_GROWTH = 0.1;

/** What a floor of a resource camp gives. */
export function floorRewards({ sp1 }: Pick<CampTemp, "sp1">, floor: number): GoodsAmount[] {
  return parseGoodsList(sp1).map(({ tid, count }) => ({
    tid,
    count: Math.floor(count * (1 + REWARD_GROWTH * (floor - 1))),
  }));
}

/**
 * The same with a bonus, in per mille. Most floors give so few pieces that it comes to less than one, so parts of a piece
 * count on towards the floors above.
 */
export function raisedFloorRewards(camp: Pick<CampTemp, "sp1">, floor: number, rate: number): GoodsAmount[] {
  const firsts = parseGoodsList(camp.sp1);
  return floorRewards(camp, floor).map(({ tid, count }, index) => {
    const first = firsts[index]?.count ?? 0;
    const bonusUpTo = (last: number) =>
      Math.floor((first * (last + (REWARD_GROWTH * last * (last - 1)) / 2) * rate) / PER_MILLE);
    return { tid, count: count + bonusUpTo(floor) - bonusUpTo(floor - 1) };
  });
}

/** Whether a floor can be cleared without a fight. Without a rate, knocking out is closed. */
export function canKnockOut(power: number, rate: number, needed: number, least = 0): boolean {
  return rate > 0 && power >= least && (power * rate) / PER_MILLE >= needed;
}

/** What the sweep panel of a resource camp shows. */
export interface SweepPanel {
  showsPrivilege: boolean;
  canSweep: boolean;
  /** The power that the floor after the best one asks for, once that matters. */
  needed?: number;
}

/** @param top The last floor, or 0 or less for a camp without end. */
export function sweepPanel(
  camp: Pick<CampTemp, "sp6">,
  { best, next, top }: { best: number; next: number; top: number },
  privilege: { p1?: number; reached: boolean } | undefined,
): SweepPanel {
  const showsPrivilege = privilege !== undefined && best >= 20 && best <= 30;
  if (!privilege?.reached) return { showsPrivilege, canSweep: false };
  const bend = privilege.p1 || USUAL_BEND;
  const climbsOn = top <= 0 || best < top;
  return {
    showsPrivilege,
    canSweep: next <= best || !climbsOn,
    needed: camp.sp6 && climbsOn && best >= bend ? floorPower(camp, best + 1, bend) : undefined,
  };
}
