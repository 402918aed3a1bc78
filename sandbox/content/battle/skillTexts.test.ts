/*
 * Checks the skill rows against what they promise by casting them for real. `cast` sets up a fresh
 * caster and boss, takes the immediate blow, then runs the buffs for a fixed number of ticks and
 * collects the wounds they report. Two tests compare those figures with the text or with limits,
 * and the last looks up titles without casting. The tables and effects have to be loaded before a
 * cast.
 */
import { boss, role, skillOf } from "@tests/battle/fighters";
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { BuffAction } from "@/battle/buffs/BuffAction";
import { registerEffects } from "@/battle/buffs/effects/registerEffects";
import { ComputeFormula } from "@/battle/formulas/ComputeFormula";
import { skillTextAt } from "@/battle/formulas/computeSkill";
import { DamageVO } from "@/battle/records/DamageVO";
import { SkillType } from "@/battle/records/SkillType";
import { skillFamily } from "@/battle/records/skillTables";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { SkillTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import { random } from "@/engine/time/random";
import { ticker } from "@/engine/time/ticker";

/**
 * Wounds that would come after these 300 ticks are not counted.
 */
const FRAMES = 5 * 60;
/** Beside it, what some skills add whatever the attack counts for nothing. */
const MIGHTY: AttrValues = { hp: 1e12, atk: 1e9 };
/** Companions are halfway grown. */
const GROWN: AttrValues = { hp: 1e12, atk: 100_000, shikigami_atk: 1200 };

/** What one cast takes off a boss: at once, and by each of its wounds. */
function cast(row: Partial<SkillTemp>, attrs: AttrValues) {
  const [caster, foe, skill] = [role(attrs), boss({ hp: 1e12, atk: 40_000 }), skillOf(row)];
  ComputeFormula.computeSkill(skill);
  caster.attackType = skill.st;
  // None of these rolls is a critical hit.
  random.seed(3);
  // The seed is set anew in each cast, so the result doesn't depend on which rows were cast
  // before.
  const { v: blow } = ComputeFormula.damageCreate(false, new DamageVO(), caster, foe, skill);
  const runner = BuffAction.create(foe);
  for (let frame = 0; frame < FRAMES; frame++) {
    ticker.step();
    runner.update();
  }
  // `buffDamage` is a mock, so its recorded calls are the list of wounds. The `buffid` is kept to
  // tell a skill's own wounds from those of other buffs.
  return { blow, wounds: foe.view.buffDamage.mock.calls.map(([{ v, buffid }]) => ({ v, buffid })) };
}

beforeAll(async () => {
  loadGameData();
  registerEffects();
});

it("lets each skill deal the share of a plain blow that its text promises, at every level", () => {
  const plain = cast({ mtype: SkillType.Plain }, MIGHTY).blow;
  // 1000 per mille is one whole blow, the yardstick for texts that speak of companions.
  const ofCompanions = cast({ mtype: SkillType.ShikigamiPlain, damagep1: 1000 }, MIGHTY).blow;
  const told = TemplateManager.getRows("skilltemp").flatMap((row) => {
    // Tags are stripped first, as they could split the phrase. "造成170%伤害" gives the share "170"
    // and leaves `companion` undefined.
    const [, share, companion] = /造成([\d.]+)%(式神)?伤害/.exec(skillTextAt(row, 1).replace(/<[^>]+>/g, "")) ?? [];
    if (!share) return [];
    const { blow, wounds } = cast(row, MIGHTY);
    const own = sumOf(wounds, ({ v, buffid }) => (buffid === row.id ? v : 0));
    // With a plain blow of 1000, a blow of 900 and own wounds of 800 make 170.
    const dealt = (100 * (blow + own)) / (companion ? ofCompanions : plain);
    return { name: `${row.id} ${row.name}`, promised: Number(share), dealt: Math.round(dealt * 10) / 10 };
  });
  // Rows whose text doesn't match are dropped, so without this the next check could pass on an
  // empty list.
  expect(told.length).toBeGreaterThan(200);
  expect(told.filter(({ promised, dealt }) => promised !== dealt)).toEqual([]);
});

it("lets the magic of every companion be felt for some seconds more, whatever its element", () => {
  const rows = TemplateManager.getRows("skilltemp").filter(({ mtype }) => mtype === SkillType.ShikigamiSecret);
  const faint = rows.filter((row) => {
    const { blow, wounds } = cast(row, GROWN);
    // A blow of 1000 needs exactly four wounds, each from 20 to 200.
    return wounds.length !== 4 || wounds.some(({ v }) => v < blow / 50 || v > blow / 5);
  });
  expect(faint.map(({ name }) => name)).toEqual([]);
});

it("calls every skill that takes its turn among the hero's blows by its name", () => {
  const turns: number[] = [SkillType.Inlaid, SkillType.Rotation, SkillType.PhantomCard];
  const rows = TemplateManager.getRows("skilltemp").filter(({ mtype }) => turns.includes(mtype));
  // A missing entry counts as silent, just like an empty title.
  const silent = rows.filter(({ id }) => !StaticData.SKILL_INFO[skillFamily(id)]?.title);
  expect(new Set(silent.map(({ name }) => name))).toEqual(new Set());
});
