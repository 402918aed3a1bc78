/*
 * Plays simplified fights with the game's own damage, buff and skill code to check how hard the
 * chapters are. A player's attributes are derived from the chapter number, then either tried on a
 * row of ordinary monsters or put through a timed boss fight that advances frame by frame. In
 * both, the player's blows go through the same `strike`. Tables and buff effects are set up, and
 * the random source seeded, once before the tests run.
 */
import { boss, monster, role, skillOf } from "@tests/battle/fighters";
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, describe, expect, it } from "vitest";
import { BuffAction } from "@/battle/buffs/BuffAction";
import { BuffUtils } from "@/battle/buffs/BuffUtils";
import { registerEffects } from "@/battle/buffs/effects/registerEffects";
import { bossBlow } from "@/battle/formulas/bossBlow";
import { ComputeFormula } from "@/battle/formulas/ComputeFormula";
import { chapterBossAttr, chapterNpcAttr } from "@/battle/formulas/foeAttributes";
import { AttackVO } from "@/battle/records/AttackVO";
import type { BattleAvo } from "@/battle/records/BattleAvo";
import { DamageVO } from "@/battle/records/DamageVO";
import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillType } from "@/battle/records/SkillType";
import { skillBuffIds, skillIdOf } from "@/battle/records/skillTables";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GApp } from "@/core/GApp";
import { levelRow } from "@/core/player/rules";
import { sequence } from "@/core/utils/lists";
import { clamp } from "@/engine/math";
import { random } from "@/engine/time/random";
import { ticker } from "@/engine/time/ticker";
import { equipmentId } from "../core/goods/sampleGoods";
import { CHAPTERS } from "../pve/chapterBosses";
import { BossSkill, InlaidSkill } from "./sampleSkills";

/**
 * In frames, sixty to a second: a fight lasts at most 60 seconds, the player strikes every 0.6 and
 * the boss every 2.
 */
const FRAMES = { timeLimit: 3600, playerBlow: 36, bossBlow: 120 };
const BOSS_SKILL_EVERY = 4;

/** A player who has only levelled and worn what dropped: two pieces a chapter from the sixth on. */
function idlerAt(chapter: number): AttrValues {
  // Chapter 8 gives level 15, tier 1 and 6 pieces; chapter 16 gives level 31, tier 2 and the full
  // 10.
  const level = 2 * chapter - 1;
  const tier = level >= 30 ? 2 : 1;
  const pieces = clamp(2 * (chapter - 5), 0, 10);
  const worn = Array.from({ length: pieces }, (_, part) => equipmentId(2001 + part, 4, tier));
  return sumAttrs([(levelRow(level)?.attrid ?? 0) + level, ...worn].map(TemplateManager.getAttriTempsById));
}

function strike(player: BattleAvo, foe: BattleAvo, skill?: SkillAttackVO): void {
  player.attackType = skill?.st ?? SkillType.Plain;
  BuffUtils.attackPreTrigger(false, player, Object.assign(new AttackVO(), { skill }));
  foe.attr.deducthp(ComputeFormula.damageCreate(false, new DamageVO(), player, foe, skill).v);
}

function blowsPerMonster(chapter: number): number {
  const player = role(idlerAt(chapter));
  const monsters = Array.from({ length: 20 }, () => monster(chapterNpcAttr(chapter)));
  for (const foe of monsters) while (foe.attr.lefthp > 0) strike(player, foe);
  // One player fells all twenty in turn, so the count runs on and this is an average that evens
  // out lucky blows.
  return player.attr.atkCount / monsters.length;
}

/** The seconds that the chapter's boss takes; infinite when the player dies or runs out of time. */
function bossFight(chapter: number, attrs: AttrValues): number {
  const [player, foe] = [role(attrs), boss(chapterBossAttr(chapter))];
  const runners = [BuffAction.create(player), BuffAction.create(foe)];
  // The spread hands each fight its own copy of the row, so fields set on it do not carry over to
  // the shared table.
  const skills = Object.values(InlaidSkill).map((family) =>
    skillOf({ ...TemplateManager.getSkillTempById(skillIdOf(family, 1)) }),
  );
  skills.forEach(ComputeFormula.computeSkill);

  for (let frame = 1; frame <= FRAMES.timeLimit && player.attr.lefthp > 0; frame++) {
    ticker.step();
    for (const runner of runners) runner.update();
    if (frame % FRAMES.playerBlow === 0 && !player.is_dizzy) {
      // The first skill whose cooldown is over is cast, so the order of `InlaidSkill` decides;
      // with none ready the blow is plain. `cd` is in seconds, the timer in milliseconds.
      const skill = skills.find(({ atkTime }) => atkTime <= GApp.timer);
      if (skill) skill.atkTime = GApp.timer + 1000 * (skill.temp?.cd ?? 0);
      strike(player, foe, skill);
    }
    // Comes before the boss's turn: on frame 360 both are due, and a player who kills there wins
    // at 6 seconds without taking the reply.
    if (foe.attr.lefthp === 0) return frame / 60;
    if (frame % FRAMES.bossBlow === 0) {
      // One boss blow in four is a skill, at frames 480, 960 and so on.
      const casts = frame % (FRAMES.bossBlow * BOSS_SKILL_EVERY) === 0;
      const row = casts ? TemplateManager.getSkillTempById(random.pick(Object.values(BossSkill))) : undefined;
      player.attr.deducthp(bossBlow(foe.attr.baseAttr, attrs, row));
      const buffs = skillBuffIds(row).map((buff) => ({ id: player.id, caster: foe.id, buff }));
      BuffUtils.syncBuffs(buffs, (id) => (id === foe.id ? foe : player));
    }
  }
  return Number.POSITIVE_INFINITY;
}

const chapters = (first: number, last: number) => sequence(last - first + 1, first);

beforeAll(async () => {
  loadGameData();
  registerEffects();
  random.seed(1);
});

describe("a player with levels and drops alone", () => {
  it("fells an ordinary monster in two to four plain blows", () => {
    const outliers = chapters(1, 30).filter((chapter) => Math.abs(blowsPerMonster(chapter) - 3) > 1);
    expect(outliers).toEqual([]);
  });

  it("beats the first five bosses with time to spare, and none from the eighth on", () => {
    const outcome = (chapter: number) => bossFight(chapter, idlerAt(chapter));
    // A lost fight is infinite and so also exceeds 30, which puts it in the list along with slow
    // wins.
    expect(chapters(1, 5).filter((chapter) => outcome(chapter) > 30)).toEqual([]);
    expect(chapters(8, CHAPTERS).filter((chapter) => Number.isFinite(outcome(chapter)))).toEqual([]);
  });
});
