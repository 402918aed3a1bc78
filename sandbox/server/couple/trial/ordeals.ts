import { found, type Player, SECOND, type World } from "@sandbox/server/runtime";
import { type BossTemp, bossLife, godForceAt, NEXT_BOSS } from "@/battle/room/rules";
import { previewGoods } from "@/core/goods/goodsList";
import { type TrialBoss, TrialPush } from "@/couple/trial/protocol";
import { scoreOf, stageKey, stageScores, trialCamps } from "@/couple/trial/rules";
import type { CampTemp } from "@/pve/campaign/camps";
import { guardOf } from "@/pve/modes/floors/rules";
import { endOfWeek } from "../../pvp/weeks";
import type { Letter } from "../../social/mail/mail";
import { type Couple, coupleOf, coupleRecord, playersOf } from "../couples";
import { weeklyClaims } from "../weeklyClaims";

/** How a couple stands with a boss. */
export interface Ordeal {
  /** The floors that have fallen this week, and ever. */
  fallen: number;
  best: number;
  /** What the next floor's guard has lost. */
  wounds: number;
  /** The most damage that the two have done in one fight. */
  dmg: number;
}

const CHAPTERS_PER_FLOOR = 2;
/** It takes several fights to fell one. */
const LIFE_SCALE = 3;

export const trials = coupleRecord("coupleTrial", stagesLeft, () => ({ bosses: {} as Record<number, Ordeal> }));
export const claims = weeklyClaims("coupleTrialStages");

export function ordealOf(world: World, couple: Couple, mapId: number): Ordeal {
  const { bosses } = trials.of(world, couple);
  bosses[mapId] ??= { fallen: 0, best: 0, wounds: 0, dmg: 0 };
  return bosses[mapId];
}

/** Each floor has a guard with an id of its own, so that a late blow does not fall on the next. */
export function guardAt(camp: CampTemp, floor: number): BossTemp {
  const chapter = (camp.conval ?? 1) + CHAPTERS_PER_FLOOR * (floor - 1);
  return {
    ...found(guardOf(Number(camp.sp3 ?? 1)), "no such foe"),
    id: camp.mapid + floor * NEXT_BOSS,
    name: camp.name,
    head: Number(camp.icon ?? 1),
    foible: Number(camp.sp2 ?? 0) || undefined,
    chapter,
    lifeScale: LIFE_SCALE,
    godForce: godForceAt(chapter),
  };
}

export function stateOf(world: World, couple: Couple, camp: CampTemp): TrialBoss {
  const { fallen, wounds, dmg } = ordealOf(world, couple, camp.mapid);
  const floor = fallen + 1;
  const mhp = bossLife(guardAt(camp, floor));
  return { floor, hp: mhp - wounds, mhp, dmg };
}

const statesOf = (world: World, couple: Couple) =>
  Object.fromEntries(trialCamps().map((camp) => [camp.mapid, stateOf(world, couple, camp)]));

export const scoreFor = (world: World, couple: Couple): number => scoreOf(Object.values(statesOf(world, couple)));

export function sendTrial(player: Player): void {
  const { world, now } = player;
  const couple = coupleOf(player);
  const bosses = couple ? statesOf(world, couple) : {};
  const [score, mcsr] = [scoreOf(Object.values(bosses)), claims.of(player).taken];
  const ordeals = couple ? Object.entries(trials.of(world, couple).bosses) : [];
  player.push(TrialPush.floors, Object.fromEntries(ordeals.map(([mapId, { best }]) => [mapId, best])));
  player.push(TrialPush.info, { score, mcsr, endtime: endOfWeek(now) / SECOND, bosses });
}

export function tellBoth(world: World, couple: Couple): void {
  for (const each of playersOf(world, couple)) if (each.online) each.beforeCommit(sendTrial);
}

/** The stages that the couple has reached in the week of that time, and the player has not claimed. */
export function stagesLeft(player: Player, time?: number): Letter[] {
  const couple = coupleOf(player);
  const score = couple ? scoreFor(player.world, couple) : 0;
  const reached = stageScores().flatMap((needed, stage) => (needed <= score ? stage : []));
  return claims.takeRest(player, reached, time).map((stage) => ({
    key: "couple_trial_stage",
    args: [stage + 1],
    goods: previewGoods(stageKey(stage)),
  }));
}
