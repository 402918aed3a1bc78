import type { SkillTemp } from "@/core/config/rows";
import type { Hit, UnitAttrs } from "@/world/map/protocol";
import { BattleAvo } from "../records/BattleAvo";
import { DamageCode } from "../records/DamageCode";
import { SkillAttackVO } from "../records/SkillAttackVO";
import { UnitType } from "../records/UnitType";
import { checks } from "./checks";
import { computeSkill } from "./computeSkill";
import { roleAmounts } from "./roleAmounts";

interface Striker {
  attrs: UnitAttrs;
  isboss: boolean;
  skillRow?: SkillTemp;
}

function unitOf(attrs: UnitAttrs, fields: Partial<BattleAvo>): BattleAvo {
  const unit = Object.assign(new BattleAvo(), fields);
  unit.attr.toBaseAttr(attrs);
  return unit;
}

/** What a blow takes off a player who may dodge or block it: for whoever runs the striker. A low roll succeeds. */
export function blowOnPlayer(
  { attrs, isboss, skillRow }: Striker,
  playerAttrs: UnitAttrs,
  roll: () => number,
): Required<Pick<Hit, "v" | "c">> {
  const striker = unitOf(attrs, { isboss, type: isboss ? UnitType.Node : UnitType.Role });
  const player = unitOf(playerAttrs, { type: UnitType.Role });
  if (checks.isDodge(striker.attr, player.attr, roll())) return { v: 0, c: DamageCode.Dodge };
  const c = checks.isBlock(striker, player, roll());
  striker.damParam.dmType = c;
  if (!skillRow) return { v: roleAmounts.attackDamage(striker, player, striker.damParam), c };

  const skill = new SkillAttackVO();
  skill.temp = skillRow;
  computeSkill(skill);
  return { v: roleAmounts.skillDamage(striker, player, striker.damParam, skill), c };
}

/** What a boss's plain attack or skill takes off a player whom it strikes squarely. */
export const bossBlow = (attrs: UnitAttrs, playerAttrs: UnitAttrs, skillRow?: SkillTemp): number =>
  blowOnPlayer({ attrs, isboss: true, skillRow }, playerAttrs, () => 1).v;
