/*
 * Tests the companions, their follow controllers and their skill AIs against one arena, whose app
 * and player are shared by all cases. Each test gets a new player's controller and an empty list
 * of foes, and most set the scene with `fightWith`. Time passes only through `ticker.step`, so
 * cooldowns and swings can be checked to the millisecond. What a test changes on the shared player
 * or the skill AIs has to be undone when it ends.
 */
import { owned, spawn, startArena } from "@tests/battle/arena";
import { addSkillRow, addUpgradeRow } from "@tests/shikigami/addRows";
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import { DamageAction2 } from "@/battle/damage/DamageAction2";
import { BattleAvo } from "@/battle/records/BattleAvo";
import { BattleData } from "@/battle/records/BattleData";
import { RobotVO } from "@/battle/records/RobotVO";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillType } from "@/battle/records/SkillType";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import { type BaseAvatarHandler, UnitStatus } from "@/battle/units/BaseAvatarHandler";
import { BattleRobotHandler } from "@/battle/units/BattleRobotHandler";
import { PetHandler } from "@/battle/units/PetHandler";
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { SettingsPush } from "@/core/settings/protocol";
import { ticker } from "@/engine";
import modelFeature from "../model/feature";
import { ShikigamiPush, SkgmType } from "../model/protocol";
import skillsFeature from "../skills/feature";
import { MapPlayerFollowObiter } from "./MapPlayerFollowObiter";
import { MapRobotFollowObiter } from "./MapRobotFollowObiter";
import { MapRoleFollowObiter } from "./MapRoleFollowObiter";
import { ShikigamiPopAction } from "./ShikigamiPopAction";
import { ShikigamiVo } from "./ShikigamiVo";
import { SkgmFollowView } from "./SkgmFollowView";

const { app, player } = await startArena(modelFeature, { models: skillsFeature.models });
const FOX = { plain: 16001001, own: 4001001 };
const LEGEND = { card: 15, plain: 16015001 };

let foes: BaseAvatarHandler[] = [];
let follow: MapPlayerFollowObiter;

/**
 * Sends a whole line-up, so a slot that is left out has left it. The slot's number serves as the
 * card too.
 */
function lineUp(...slots: number[]): void {
  const attr = { atk: 500, hit: 1000 };
  app.push(
    ShikigamiPush.lineUp,
    slots.map((slot) => ({ i: slot, s: slot, attr, isplayer: true })),
  );
}

function companion(slot: number) {
  const unit = follow.shikigamis.get(slot);
  if (!unit) throw new Error(`Slot ${slot} is not on the map`);
  return unit;
}

/** The fox beside a player who has begun to fight these monsters. */
function fightWith(...places: number[]) {
  // Without arguments there is still one foe, at 100.
  const [first = 100, ...others] = places;
  const foe = spawn(first);
  foes = [foe, ...others.map((x) => spawn(x))];
  lineUp(1);
  // Starting puts the companions on the map, and stopping at once leaves the attacks to the test,
  // which calls `attack` or `shikigamiAction` itself. A test that wants the clock to drive them
  // starts the controller again.
  follow.start(player);
  follow.stop();
  // The owner has to be attacking, or the companion's own `attack` answers undefined.
  player.attack(foe);
  return { fox: companion(1), foe };
}

/**
 * Selects the foe before letting go of it, so that it is this one he turns from.
 */
function turnFrom(foe: BaseAvatarHandler | undefined): void {
  player.selectedFoe = foe;
  player.selectedFoe = undefined;
}

beforeEach(() => {
  vi.spyOn(DamageAction2, "do").mockImplementation(() => {});
  vi.spyOn(SkgmFollowView.prototype, "updateSkillCd").mockImplementation(() => {});
  vi.spyOn(ShikigamiPopAction.prototype, "update").mockImplementation(() => {});
  app.push(SettingsPush.stored, { qua: 1 });
  // The skill AI outlives each test. Cooldowns from an earlier one would keep the fox from opening
  // with its own skill.
  App.skgmSkillai.resetCD(0);
  foes = [];
  // Both functions read `foes` when they are called, so a test can replace the list after the
  // controller is made.
  follow = new MapPlayerFollowObiter({ foeNear: () => foes[0], foes: () => foes });
});
afterEach(() => follow.dispose());

describe("a companion", () => {
  // A haste of 1000 halves 3000 to 1500. The last row ends at 450, the least interval that
  // `updateAtkSpeed` allows.
  it.each([
    [3000, 0, 3000],
    [3000, 1000, 1500],
    [600, 500, 450],
  ])("with %i ms and a haste of %i attacks every %i ms", (comm_cd, haste, interval) => {
    const record = Object.assign(new ShikigamiVo(), { comm_cd, attr: BattleData.of({ shikigami_atkfre: haste }) });
    expect(record.updateAtkSpeed()).toBe(interval);
  });

  // Each row sits on a limit. 20 from its place is still within the slack, and 1279 is below the
  // reach of 1280. At 21 it sets off for its place instead of striking, and at exactly 1280 the
  // foe is out of reach.
  it.each([
    { stray: 20, distance: 1279, attacks: true },
    { stray: 21, distance: 100, attacks: false },
    { stray: 0, distance: 1280, attacks: false },
  ])("$stray from its place and $distance from the foe attacks: $attacks", ({ stray, distance, attacks }) => {
    const { fox, foe } = fightWith();
    // A fixed place that is not relative is used as it stands, so the owner's position plays no
    // part in the distances.
    fox.fixedPlace = { x: 0, y: 0 };
    fox.initPos({ x: stray, y: 0 });
    foe.initPos({ x: stray + distance, y: 0 });
    expect(fox.attack(foe) !== undefined).toBe(attacks);
  });

  it("casts its own skill, then strikes plainly, and rests while its owner does", () => {
    const { fox, foe } = fightWith();
    expect(fox.attack(foe)).toMatchObject({ skillId: FOX.own, uid: 1, isplayer: true });
    // The first swing is still under way. The 500 ms that follow outlast it, as a swing takes 420
    // unless its skill says otherwise, and by then the own skill is cooling down.
    expect(fox.attack(foe)).toBeUndefined();
    ticker.step(500);
    expect(fox.attack(foe)).toMatchObject({ skillId: FOX.plain });
    ticker.step(500);
    player.nodeEnd();
    expect(fox.attack(foe)).toBeUndefined();
  });

  // The plain attack moves on with the life: life 1 strikes with 16015001, life 3 with 16015003.
  it.each([
    [1, LEGEND.plain],
    [3, LEGEND.plain + 2],
  ])("that is a legend in life %i strikes with attack %i", (life_grade, skillId) => {
    const legend = Object.assign(new ShikigamiVo(), { id: 3, subType: LEGEND.card, life_grade });
    expect(App.skgmSkillai.formatAttackVO(undefined, legend)).toMatchObject({ skillId });
  });

  it("has its skill ready sooner with haste", () => {
    const { fox, foe } = fightWith();
    // Both attributes count towards the haste: 600 and 400 make 1000. `attack` starts the cooldown
    // before it returns, so the time can be read from its result.
    fox.data.attr.toBaseAttr({ shikigami_atkfre: 600, all_shikigamiatkfre: 400 });
    expect(fox.attack(foe)?.skill).toMatchObject({ tid: FOX.own, atkTime: GApp.timer + 5000 });
  });

  it("keeps its place beside a walking owner, and where he stops", () => {
    const { fox } = fightWith();
    // Taken before he sets off, as the gap to be kept. The 20 pixels allowed below are the slack
    // within which a companion does not move.
    const offset = fox.x - player.x;
    player.toPoint({ x: 900, y: 0 });
    for (const ms of [1500, 1500, 1600]) {
      ticker.step(ms);
      expect(Math.abs(fox.x - player.x - offset)).toBeLessThanOrEqual(20);
    }
  });
});

describe("the follow controller", () => {
  // The foe at 900 is passed over without ending the search, since the one at 200 comes after it
  // in the list and is struck. With `single`, only the first foe is wounded.
  it.each([
    { single: false, wounded: [true, true, false, true, false] },
    { single: true, wounded: [true, false, false, false, false] },
  ])("strikes as many foes in range as the skill allows (single: $single)", ({ single, wounded }) => {
    const { fox } = fightWith(100, 150, 900, 200, 250);
    follow.single = single;
    // Zero makes the attack due at once, whatever the clock says.
    fox.data.nextAtkTime = 0;
    follow.shikigamiAction();
    expect(foes.map(({ data }) => data.attr.lifeShare < 1)).toEqual(wounded);
    expect(fox.data.nextAtkTime).toBe(GApp.timer + 2000);
  });

  // The last column is the index in `foes` of the one struck: 1 is the fox's earlier foe, 0 the
  // one that `foeNear` answers. 900 is within the reach of 1280, and 1500 is beyond it.
  it.each([
    ["its own foe while that is in reach", 900, () => {}, 1],
    ["its owner's once its own is out of reach", 1500, () => {}, 0],
    ["its owner's after a pause, such as his death", 900, () => follow.start(player), 0],
    ["its owner's once he has turned from a living one", 900, () => turnFrom(foes[1]), 0],
  ])("lets a companion strike %s", (_case, distance, meanwhile, struck) => {
    const { fox, foe } = fightWith();
    fox.attack(foe);
    ticker.step(500);
    foe.initPos({ x: distance, y: 0 });
    foes = [spawn(100), foe];
    meanwhile();
    // Puts the owner back into the attacking state, which a pause or a turn may have ended. This
    // foe is not in `foes`, so the companion's choice cannot be mistaken for it.
    player.attack(spawn(120));
    fox.data.nextAtkTime = 0;
    follow.shikigamiAction();
    expect(fox.selectedFoe === foes[struck]).toBe(true);
  });

  it("lets a companion rest while its owner has no foe, and forget whoever falls", () => {
    const { fox, foe } = fightWith();
    fox.attack(foe);
    ticker.step(500);
    foes = [];
    fox.data.nextAtkTime = 0;
    follow.shikigamiAction();
    // A turn without a foe is not used up: the time stays at 0, so the companion can strike as
    // soon as one appears. Its old foe is kept as long as it lives.
    expect([fox.data.nextAtkTime, fox.selectedFoe === foe]).toEqual([0, true]);
    foe.die();
    follow.shikigamiAction();
    expect(fox.selectedFoe).toBeUndefined();
  });

  it("follows the line-up, and keeps a summoned companion until its summons end", () => {
    lineUp(1, 2, 5);
    follow.start(player);
    // Slot 6 is not in the line-up, so its summons bring nobody. Slot 5 is, but stays off the map
    // until it is summoned itself.
    player.summonSkgmStart(6);
    expect([...player.shikigamis.keys()]).toEqual([1, 2]);
    // Fetched while it is still there, because `companion` throws for a slot that has left.
    const leaver = companion(2);

    player.summonSkgmStart(5);
    // This line-up drops both 2 and 5. Only 2 goes at once, as 5 stays until its summons are over.
    lineUp(1);
    expect([...player.shikigamis.keys()]).toEqual([1, 5]);
    expect(leaver.avatar.disposed).toBe(true);
    player.summonSkgmOver(5);
    expect([...player.shikigamis.keys()]).toEqual([1]);
  });

  it.each([
    { place: "runs up to his foes", stands: false, casts: [] },
    { place: "strikes from his place", stands: true, casts: ["wings"] },
  ])("casts $casts at a distant foe for a player who $place", ({ stands, casts }) => {
    const wings = SkillUtils.prepare(
      { id: 10998001, name: "wings", mtype: SkillType.Pinion, cd: 1 },
      new SkillAttackVO(),
      1,
    );
    App.skillai.saveSpecialSkillVo(wings);
    // The queue belongs to the shared skill AI, and the skill would otherwise be cast in later
    // tests.
    onTestFinished(() => App.skillai.removeSkillToQueue(wings));
    vi.spyOn(App.scene, "isStand").mockReturnValue(stands);
    const struck = vi.spyOn(fightWith(player.x + 450).foe, "bruise");
    follow.start(player);
    ticker.step(2500);
    const names = struck.mock.calls.map(([{ skill }]) => skill?.temp?.name);
    // The fox's hits are filtered out. With a cooldown of one second the skill may strike more
    // than once in 2500 ms, so only the first hit counts.
    expect(names.filter((name) => name === "wings").slice(0, 1)).toEqual(casts);
  });

  it("casts a robot's special skill and lets its companions wound the player", () => {
    const wings = addSkillRow({ id: 10999001, name: "wings", mtype: SkillType.Pinion, cd: 1, damagep1: 1000 });
    const attr = BattleData.of({ hp: 500, atk: 1, hit: 1000 });
    const robot = owned(
      new BattleRobotHandler(Object.assign(new RobotVO(), { id: 9, x: 90, attr, skill: { [wings]: 1 } })),
    );
    const retinue = new MapRobotFollowObiter({ foeNear: () => player, foes: () => [player] });
    onTestFinished(() => retinue.dispose());
    const struck = new Set<string>();
    // Replaces the wounding, so the player stays unhurt through the 13 seconds. The flag in each
    // key shows that the hits count as a robot's, not as the player's.
    vi.spyOn(player, "bruise").mockImplementation(({ skillId, isplayer }) => void struck.add(`${skillId} ${isplayer}`));

    retinue.start(robot, [{ i: 1, s: 1, skill: { [FOX.own]: 1 } }]);
    robot.selectedFoe = player;
    ticker.step(13_000);
    expect([...struck]).toEqual(expect.arrayContaining([wings, FOX.plain, FOX.own].map((id) => `${id} false`)));
  });

  it("lets a robot's companions cast in turn, and waits for none that has left", () => {
    const attr = BattleData.of({ hp: 500 });
    const robot = owned(new BattleRobotHandler(Object.assign(new RobotVO(), { id: 9, x: 90, attr })));
    const retinue = new MapRobotFollowObiter({ foeNear: () => undefined, foes: () => [] });
    onTestFinished(() => retinue.dispose());
    const second = { i: 2, s: 1, skill: { [FOX.own]: 1 } };
    retinue.start(robot, [{ ...second, i: 1 }, second]);
    // With no foes the robot would not attack by itself, and its companions rest unless their
    // owner does. The controller has nobody to strike either, so the attacks come only from
    // `nextOfSecond`.
    vi.spyOn(robot, "status", "get").mockReturnValue(UnitStatus.Attacking);
    const nextOfSecond = () => retinue.shikigamis.get(2)?.attack(player)?.skillId;

    ticker.step(10_100);
    expect(nextOfSecond()).toBe(FOX.plain);
    // Both companions hold the same skill in one shared queue, and the first is ahead. Once it has
    // left the line-up, the second must get its turn instead of waiting for it.
    retinue.updateShikigami([second]);
    ticker.step(500);
    expect(nextOfSecond()).toBe(FOX.own);
  });

  it.each([
    ["of another player goes and comes with the display quality", false, [false, true, false, true]],
    ["of a duellist stays at any display quality", true, [true, true, true, true]],
  ])("%s", (_, isWatched, shown) => {
    const others = new MapRoleFollowObiter();
    player.isWatched = isWatched;
    onTestFinished(() => {
      player.isWatched = false;
      others.dispose();
    });
    others.start(player, [{ i: 1, s: 1 }]);
    const shownAt = (qua: number) => {
      app.push(SettingsPush.stored, { qua });
      // A companion that is missing altogether counts as hidden too, as undefined equals null
      // here.
      return others.shikigamis.get(1)?.avatar.parent != null;
    };
    expect([1, 3, 2, 3].map(shownAt)).toEqual(shown);
  });

  it("lets a pet stand within 180 pixels of its place, and step at most 10", () => {
    // The owner's point ahead is his own position, as if he stood still. From -181 the pet stays,
    // from -280 it steps 5, and from -400 it steps 10, which is the most it may.
    const place = { x: -70, y: -62 };
    const pet = owned(PetHandler.behind({ ...place, pointAhead: () => place }, new BattleAvo()));
    for (const [from, to] of [
      [-181, -181],
      [-280, -275],
      [-400, -390],
    ] as const) {
      pet.initPos({ x: from, y: 0 });
      pet.update();
      expect(pet.x).toBeCloseTo(to);
    }
  });
});

describe("the skill AIs", () => {
  it("rebuild a skill for its slot's step, and keep its cooldown", () => {
    const { fox, foe } = fightWith();
    const skill = fox.attack(foe)?.skill;
    // Copied before the push, because the skill is rebuilt in the same object. Step 10 raises `p1`
    // by a tenth and must leave `atkTime` alone.
    const { p1 = 0, atkTime } = skill ?? {};
    app.push(ShikigamiPush.records, { stepInfo: { 1: 10 } });
    expect(App.skgmSkillai.getQueueSkillByIndex(fox.data)).toBe(skill);
    expect(skill).toMatchObject({ grade: 10, p1: Math.round(p1 * 1.1), atkTime });
  });

  it("let a summoned companion cast the talent skill of its slot", () => {
    const skillid = 4955001;
    addSkillRow({ id: skillid, name: "talent", mtype: SkillType.Shikigami, cd: 30 });
    // The row holds the id before the first level, and the level is added to it: 4955000 and level
    // 1 give 4955001.
    addUpgradeRow(SkgmType.TalentSkill, 5, { skillid: skillid - 1 });
    app.push(ShikigamiPush.records, { skgmSkillInfo: { 5: 1 } });
    const dark = Object.assign(new ShikigamiVo(), { id: 5 });
    expect(App.skgmSkillai.getSkillAttack(dark)).toMatchObject({ skillId: skillid });
  });

  it("cast the treasure of a companion that is there, and follow a swap without a new cooldown", () => {
    const treasure = (son: number, id: number, slot: number, sort: number) => {
      const skillid = addSkillRow({ id, name: "treasure", mtype: SkillType.ShikigamiTreasure, cd: 4, p1: slot, sort });
      addUpgradeRow(SkgmType.Treasure, son, { skillid, modulstr: `figure${son}` });
    };
    treasure(91, 24901001, 1, 3);
    treasure(92, 24902001, 2, 5);
    treasure(93, 24901002, 1, 3);
    // Only slot 1 is lined up, so the treasure of slot 2 must not be chosen, though it is equipped
    // as well.
    fightWith();
    app.push(ShikigamiPush.records, {
      useSkgTrea: [
        { slot: 1, place: 1, treasure: 91 },
        { slot: 2, place: 1, treasure: 92 },
      ],
    });
    expect(App.treaSkillAi.getSkillAttack()).toBeUndefined();
    expect(App.treaSkillAi.nextAttackTime).toBe(GApp.timer + 5000);

    // Just longer than the treasure's cooldown of 4 seconds, which is already running when it is
    // equipped.
    ticker.step(4100);
    expect(App.treaSkillAi.getSkillAttack()?.skillId).toBe(24901001);
    app.push(ShikigamiPush.records, { useSkgTrea: [{ slot: 1, place: 1, treasure: 93 }] });
    // Asking for an attack does not start a cooldown, so the swapped treasure is ready at once
    // unless the swap itself started one.
    expect(App.treaSkillAi.getSkillAttack()?.skill).toMatchObject({ tid: 24901002, eff: "figure93" });
  });
});
