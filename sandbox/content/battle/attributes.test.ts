/*
 * Looks for attributes that the game's tables grant but that no blow responds to. One skill of
 * each kind first gets a usual damage total from a fixed pair of fighters; the same blows are then
 * repeated with one attribute raised, on the attacker or on the defender. Each total starts from
 * the same random seed, so the two can be compared directly. The tables have to be loaded before
 * their rows are turned into skills.
 */
import { role, skillOf } from "@tests/battle/fighters";
import { loadGameData } from "@tests/unit/loadGameData";
import { expect, it } from "vitest";
import { ComputeFormula } from "@/battle/formulas/ComputeFormula";
import { dealsDamage } from "@/battle/formulas/hitPipeline";
import { DamageVO } from "@/battle/records/DamageVO";
import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { ATTR_KEYS, type AttrKey, type AttrValues } from "@/core/attributes/attributeKeys";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sequence, sumOf } from "@/core/utils/lists";
import { random } from "@/engine/time/random";

/** These tell in wounds, supports, times and gains, and not in a blow. */
const BESIDE_BLOWS = /^hp$|damp$|^slayboss_|_help_cap$|_time$|^henshin_charge$|atkfre$|^gpimprate$/;

const CHANCES = ["ex", "lck", "soul", "godslay", "wargod", "cudgel", "vampire", "thorns"] as const;
const FIGHTER: AttrValues = {
  ...Object.fromEntries(CHANCES.map((kind) => [`${kind}_chance`, 200])),
  hp: 10_000,
  atk: 2000,
  def: 200,
  hit: 500,
  dodge: 500,
  crit: 500,
  block: 500,
  wargod_dmgtop: 1000,
  vampire_rate: 100,
  thorns_rate: 100,
};
const RAISED_BY = 500;
const HITS = 60;

/** Everything at once: both are transformed, bosses and players, and the attacker is the better off. */
function fighter(raised: AttrKey | undefined, lifeShare: number) {
  // A key that FIGHTER lacks starts from 0: `atk` goes from 2000 to 2500, an unlisted one from 0
  // to 500.
  const unit = role({ ...FIGHTER, ...(raised && { [raised]: (FIGHTER[raised] ?? 0) + RAISED_BY }) });
  unit.attr.toBuffAttr({ henshin_state: 1 });
  unit.attr.setLefthp(lifeShare * unit.attr.t_hp);
  return Object.assign(unit, { isboss: true });
}

function damageOf(skill: SkillAttackVO, raised: { attacker?: AttrKey; defender?: AttrKey } = {}): number {
  const [attacker, defender] = [fighter(raised.attacker, 0.95), fighter(raised.defender, 0.2)];
  attacker.attackType = skill.st;
  random.seed(1);
  const hits = sequence(HITS).map(() => ComputeFormula.damageCreate(false, new DamageVO(), attacker, defender, skill));
  // `an` counts against the attacker, so a defender's attribute that raises it also brings the
  // total down.
  return sumOf(hits, ({ v, wg, cg, sb, an }) => v + wg + cg + sb - an);
}

it("lets every attribute that something grants tell in some skill's blows, and for its owner", async () => {
  loadGameData();
  const rows = TemplateManager.getRows("skilltemp").filter(({ mtype }) => dealsDamage(mtype));
  // Later rows replace earlier ones with the same `mtype` and `p1`, so one skill stands for each
  // pair.
  const kinds = new Map(rows.map((row) => [`${row.mtype} ${row.p1}`, row]));
  const skills = [...kinds.values()].map((row) => skillOf(row));
  skills.forEach(ComputeFormula.computeSkill);
  const usual = new Map(skills.map((skill) => [skill, damageOf(skill)]));

  const granted = ATTR_KEYS.filter((key) => TemplateManager.getRows("attrtemp").some((row) => (row[key] ?? 0) > 0));
  const idle = granted.filter((key) => {
    const tells = ([skill, damage]: [SkillAttackVO, number]) =>
      damageOf(skill, { attacker: key }) > damage || damageOf(skill, { defender: key }) < damage;
    return !BESIDE_BLOWS.test(key) && ![...usual].some(tells);
  });
  // Without this, tables that yield no rows would leave both lists empty and let the test pass.
  expect(granted.length).toBeGreaterThan(100);
  expect(idle).toEqual([]);
});
