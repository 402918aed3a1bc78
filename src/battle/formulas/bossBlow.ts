import type { SkillTemp } from "@/core/config/rows";
import type { UnitAttrs } from "@/world/map/protocol";
import { BattleAvo } from "../records/BattleAvo";
import { SkillAttackVO } from "../records/SkillAttackVO";
import { computeSkill } from "./computeSkill";
import { roleAmounts } from "./roleAmounts";

/** What a boss's plain attack or skill takes off a player, with no rolls and no buffs: for whoever runs the boss. */
export function bossBlow(bossAttrs: UnitAttrs, playerAttrs: UnitAttrs, skillRow?: SkillTemp): number {
  const boss = new BattleAvo();
  boss.isboss = true;
  boss.attr.toBaseAttr(bossAttrs);
  const player = new BattleAvo();
  player.attr.toBaseAttr(playerAttrs);
  if (!skillRow) return roleAmounts.attackDamage(boss, player, boss.damParam);

  const skill = new SkillAttackVO();
  skill.temp = skillRow;
  computeSkill(skill);
  return roleAmounts.skillDamage(boss, player, boss.damParam, skill);
}
