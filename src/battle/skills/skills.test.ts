/*
 * Tests which skill the player, the companions and the robots cast, and when, in one arena started
 * for the whole file. Test sources fill the AI's skill sets from `granted`, which they read anew
 * at an event. Stepping the ticker then lets cooldowns run out before the next blows are asked
 * for.
 */
import { spawn, startArena } from "@tests/battle/arena";
import { skillOf } from "@tests/battle/fighters";
import { describe, expect, it, onTestFinished, vi } from "vitest";
import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { sequence } from "@/core/utils/lists";
import { ticker } from "@/engine";
import { BuffEffectType } from "../buffs/buffKinds";
import { BattleAvo } from "../records/BattleAvo";
import { SkillType } from "../records/SkillType";
import { skillIdOf } from "../records/skillTables";
import { SkillPush } from "./protocol";
import { RobotSideSkillAI } from "./RobotSideSkillAI";
import { RobotTreaSkillAI } from "./RobotTreaSkillAI";
import { type OwnedSkill, skillSource } from "./SkillSource";
import { SkillUtils } from "./SkillUtils";

const SETS = ["takeSkill", "specialSkill", "newbladeSkill", "phantomTaleSkill"] as const;
let granted: Partial<Record<(typeof SETS)[number], OwnedSkill[]>> = {};
const skillSources = SETS.map((into) =>
  skillSource({ events: [GEvent.GAME_SETTING_INFO], into, skills: () => granted[into] ?? [] }),
);
const { app, inlay, onActionEnd, player } = await startArena(defineFeature({ skillSources }));
const ai = App.skillai;

/**
 * A row for the first skill of a master type, at level 1. Its `cd` counts seconds, which is why
 * the tests step 3100 ms to get past the default of 3.
 */
const row = (mtype: number, values?: Partial<SkillTemp>): SkillTemp => {
  return { id: skillIdOf(mtype * 1000 + 1, 1), name: "", mtype, cd: 3, ...values };
};

function grant(skills: typeof granted): void {
  // Has to be set before the dispatch, since the sources read it while they handle the event.
  granted = skills;
  DispatcherManager.dispatch(GEvent.GAME_SETTING_INFO);
  onTestFinished(() => {
    // No event goes out here, so this alone does not make the sources rebuild their sets.
    granted = {};
  });
}

/** The family keys of the next blows, with 0 for a plain one. */
const blows = (count: number) => Array.from({ length: count }, () => ai.getSkillAttack(player.data)?.skill?.id ?? 0);

describe("the player's blows", () => {
  it("begin with three plain ones; then each ready skill is cast once until it has cooled down", () => {
    inlay(1, 2);
    ticker.step(7000);
    // A call without a record gives no attack and uses up none of the three plain blows.
    expect(ai.getSkillAttack(undefined)).toBeUndefined();
    expect(blows(3)).toEqual([0, 0, 0]);
    // Sorted because the skills are drawn in random order. One blow is plain, as there are only
    // two skills to cast.
    expect(blows(3).sort()).toEqual([0, 2001, 2002]);
    ticker.step(5100);
    // Both were cast at the same moment, but 5100 ms are enough only for 2001; 2002 has the longer
    // cooldown.
    expect(blows(2)).toEqual([2001, 0]);
  });

  it("take a due big skill at once, unless a handed-in skill comes first", () => {
    grant({ takeSkill: [{ temp: row(SkillType.Big), grade: 1 }] });
    expect(blows(1)).toEqual([0]);
    ticker.step(3100);
    ai.addSkillVo(skillOf({ mtype: SkillType.Fire }, { id: 6001 }));
    ai.addSkillVo(skillOf({ mtype: SkillType.MapSkill }, { id: 25001 }));
    // The due big skill, 3001, stands behind the map skill, and the fire skill handed in first is
    // not among these blows at all.
    expect(blows(4)).toEqual([0, 25001, 3001, 0]);
  });

  it("leave special skills to the companions without waiting for them, and phantom tales to the transformation", () => {
    grant({
      takeSkill: [{ temp: row(SkillType.Big), grade: 1 }],
      specialSkill: [{ temp: row(SkillType.Fire, { cd: 2 }), grade: 1, eff: "blue_fire" }],
      phantomTaleSkill: [{ temp: row(SkillType.Rotation), grade: 1 }],
    });
    ticker.step(3100);
    // The cooldowns of 3, 2 and 3 seconds are all over, yet only the big skill turns up among the
    // player's own blows.
    expect(blows(5)).toEqual([3001, 0, 0, 0, 0]);
    expect(ai.getSpecialAttack(player.data)).toMatchObject({ isplayer: true, skillaction: { attack: "blue_fire" } });
    // The transformation is a buff attribute on the record; once it is set, the phantom tale is
    // drawn.
    player.data.attr.toBuffAttr({ henshin_state: 1 });
    expect(blows(1)).toEqual([26001]);
  });
});

describe("a source", () => {
  it("follows the stars of a skill without touching its cooldown, and skips what is not learned", () => {
    inlay(1);
    const readyAt = ai.takeSkill.get(2001)?.atkTime;
    ticker.step(1000);
    app.push(SkillPush.learned, [{ sonType: 1, grade: 4, star: 3 }]);
    // A locked slot, skill 2 that is not learned, an empty slot, then skill 1. Only the last gives
    // a skill, and its index 3 makes the order 4. Star 3 of family 2001 is row 2001003.
    app.push(SkillPush.inlaid, [-1, 2, 0, 1]);
    expect([...ai.takeSkill.values()]).toMatchObject([{ tid: 2001003, grade: 4, sort: 4, atkTime: readyAt }]);
  });

  it("keeps a special skill whose next level has no row", () => {
    grant({ specialSkill: [{ temp: row(SkillType.Fire), grade: 1 }] });
    // The same set is rebuilt with no row for grade 2, so the entry of grade 1 has to survive.
    grant({ specialSkill: [{ temp: undefined, grade: 2 }] });
    expect([...ai.specialSkill.values()]).toMatchObject([{ grade: 1 }]);
  });

  it("passes over a skill without a row, and gives up the last skill that it had", () => {
    // The explicit key decides the id: a family made by `row` would end in 001, not 002.
    const blade = { temp: row(SkillType.NewBlade), grade: 1, key: 20002 };
    grant({ newbladeSkill: [{ temp: undefined, grade: 1 }, blade] });
    ticker.step(3100);
    expect(ai.getNewbladeAttack(player.data)?.skill?.id).toBe(20002);
    grant({});
    expect(ai.getNewbladeAttack(player.data)).toBeUndefined();
  });
});

it("a robot casts the player's fire with its figure", () => {
  const temp = row(SkillType.Fire);
  // Set up before the robot is built, so that any row id it looks up leads to this row.
  const lookUp = vi.spyOn(TemplateManager, "getSkillTempById").mockReturnValue(temp);
  onTestFinished(() => lookUp.mockRestore());
  grant({ specialSkill: [{ temp, grade: 1, eff: "7202" }] });
  // The robot starts from the grades that the player's AI holds at this moment, so the grant has
  // to come first.
  const robot = new RobotSideSkillAI(ai.gradesByRow());
  ticker.step(3100);
  expect(robot.getSpecialAttack(player.data)?.skill?.eff).toBe("7202");
});

it("a robot's companions cast the ready treasure skill with the highest order", () => {
  // Both rows have 2 as `p1`, the key under which the companion stands in the map below.
  const rows = [5, 9].map((sort) => row(SkillType.ShikigamiTreasure, { id: skillIdOf(24000 + sort, 1), sort, p1: 2 }));
  const lookUp = vi
    .spyOn(TemplateManager, "getSkillTempById")
    .mockImplementation((id) => rows.find((r) => r.id === id));
  onTestFinished(() => lookUp.mockRestore());
  const companion = new BattleAvo();
  const robot = Object.assign(new BattleAvo(), { skill: Object.fromEntries(rows.map(({ id }) => [id, 1])) });
  const treasures = new RobotTreaSkillAI();
  treasures.updateData(robot, { shikigamis: new Map([[2, { data: companion }]]) });

  expect([treasures.getSkillAttack(), treasures.nextAttackTime]).toEqual([undefined, ticker.now + 5000]);
  // This ends the cooldowns of 3 seconds but falls short of the 5000 ms above: `getSkillAttack`
  // does not itself wait for `nextAttackTime`.
  ticker.step(3100);
  const attack = treasures.getSkillAttack();
  expect([attack?.skill?.sort, attack?.atkAttr]).toEqual([9, companion]);
  // With order 9 cooling down, the choice passes to order 5.
  if (attack?.skill) SkillUtils.startCooldown(attack.skill);
  expect(treasures.getCastSkillVo()?.sort).toBe(5);
});

it("poisons a tough foe again and again, until the venom breaks out", () => {
  inlay(5, 6, 7, 8);
  // Enough life to outlast a minute of blows; death would clear the active buffs that are counted
  // here.
  const foe = spawn(50, { hp: 1e12 });
  // Each finished action leads to the next attack, which keeps the fight going. `attack` gives a
  // record only if the caller is to apply it.
  onActionEnd.mockImplementation(() => {
    const attack = player.attack(foe);
    if (attack) foe.bruise(attack);
  });
  // Sets the chain off: the end of this first wait brings the first attack.
  player.waitNextAction();
  const seconds = sequence(60).map(() => {
    ticker.step(1000);
    return foe.data.attr.listActiveBuffs(BuffEffectType.Doom).length;
  });
  // A maximum of 1 says two things: the venom did break out in some second, and no sample found
  // two outbreaks at once.
  expect(Math.max(...seconds)).toBe(1);
});
