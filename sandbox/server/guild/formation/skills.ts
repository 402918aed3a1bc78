import { ensure, found, type Player, SECOND } from "@sandbox/server/runtime";
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { PER_MILLE } from "@/core/utils/shares";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { otherSide, type Side } from "../sides";
import {
  allFront,
  type FormationFight,
  type FormationStep,
  isInFront,
  noteFall,
  relieve,
  reviveSoldier,
  standing,
  wound,
  woundBoss,
} from "./formation";

/** A boss loses so much less than a fighter. */
const SHARE_OF_BOSS = 0.1;

/** A fight in which players can buy skills. */
export interface SkilledFight extends FormationFight {
  /** By player and skill, when it is ready again. */
  ready: Record<number, Record<number, number>>;
}

/** Casts a skill for its price. The last of those on offer brings the player back. */
export function buySkill(
  player: Player,
  fight: SkilledFight,
  side: Side,
  id: number,
  offered: readonly number[],
): FormationStep {
  ensure(offered.includes(id), "not for sale here");
  const skill = found(TemplateManager.getRow("skilltemp", id), "no such skill");
  const ready = fight.ready[player.id] ?? {};
  if ((ready[id] ?? 0) > player.now) refuseWithTip("familybattle25");
  const step = castSkill(fight, side, player.id, skill, id === offered.at(-1));
  charge(player, [{ tid: skill.p1 ?? 0, count: skill.p2 ?? 0 }], GoodsReason.Use);
  fight.ready[player.id] = { ...ready, [id]: player.now + (skill.cd ?? 0) * SECOND };
  return step;
}

/**
 * It takes the share `damagep1` of the life of up to `atkcount` foes, and of the boss once nobody stands before him; or it
 * brings the player back.
 */
function castSkill(
  fight: FormationFight,
  side: Side,
  caster: number,
  { id, damagep1 = 0, atkcount = 1 }: SkillTemp,
  revives: boolean,
): FormationStep {
  const army = fight.armies[side];
  const soldier = army.soldiers[caster];
  const step: FormationStep = { attacks: [], falls: [], hasRelieved: false };
  if (!soldier) refuseWithTip("guild_squad_watches");
  if (revives) {
    ensure(!standing(soldier), "not dead");
    reviveSoldier(fight, army, caster);
    step.hasRelieved = true;
    return step;
  }
  if (!standing(soldier)) refuseWithTip("fallf26");
  if (!isInFront(army, caster)) refuseWithTip("fd_32");
  const foes = fight.armies[otherSide(side)];
  const share = damagep1 / PER_MILLE;
  const targets = allFront(foes).filter(standing).slice(0, atkcount);
  const bossHit = targets.length === 0 ? woundBoss(foes, SHARE_OF_BOSS * share) : undefined;
  const l = bossHit ? [bossHit] : targets.map((target) => wound(target, share));
  for (const target of targets) noteFall(soldier, target, step.falls);
  step.attacks.push({ u: caster, st: id, csid: id, l });
  step.hasRelieved = relieve(fight);
  return step;
}
