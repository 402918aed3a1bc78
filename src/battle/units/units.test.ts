/*
 * Drives unit handlers through an arena and checks the positions, life, poses and reports that
 * come out. A typical test places a unit, lets something happen to it, moves time on with the
 * ticker and then looks, so what is checked before a step is immediate and what is checked after
 * it is delayed. Drawing is cut off at the number and effect classes, whose stubs write to lists
 * that start empty for each test. The player is one handler shared by the tests.
 */
import { monsterAt, owned, spawn, startArena } from "@tests/battle/arena";
import { beforeEach, describe, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { ticker } from "@/engine";
import { BonesView } from "@/widgets/bones/BonesView";
import { MapRequest } from "@/world/map/protocol";
import { BuffUtils } from "../buffs/BuffUtils";
import { BuffEffectType } from "../buffs/buffKinds";
import { DamageAction2 } from "../damage/DamageAction2";
import { NodeVO } from "../maps/NodeVO";
import { BasePopAction } from "../pops/BasePopAction";
import { BattleAvo } from "../records/BattleAvo";
import { BattleData } from "../records/BattleData";
import { DamageCode } from "../records/DamageCode";
import { RobotVO } from "../records/RobotVO";
import { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { UnitType } from "../records/UnitType";
import { DizzyBuffEffect } from "../visuals/DizzyBuffEffect";
import { SkillAction } from "../visuals/SkillAction";
import type { BaseAvatarHandler } from "./BaseAvatarHandler";
import { BattleHideHandler } from "./BattleHideHandler";
import { BattleRobotHandler } from "./BattleRobotHandler";
import { MonsterBatchHandler } from "./MonsterBatchHandler";
import { MonsterBoneHandler } from "./MonsterBoneHandler";
import { MonsterExpBossHandler } from "./MonsterExpBossHandler";
import { MonsterExpHandler } from "./MonsterExpHandler";
import { MonsterHandler } from "./MonsterHandler";
import { MonsterNewbieHandler } from "./MonsterNewbieHandler";
import { MonsterNodeHandler } from "./MonsterNodeHandler";
import { NpcHandler } from "./NpcHandler";
import { RobotHandler } from "./RobotHandler";
import { robotPopSlot } from "./robotPopSlot";

const { app, onActionEnd, player } = await startArena();

let numbers: { code: unknown; value: number }[] = [];
let effects: string[] = [];
/**
 * The effect created last, so that a test can ask whether its unit has disposed of it.
 */
let stars: DizzyBuffEffect | undefined;

beforeEach(() => {
  numbers = [];
  effects = [];
  // Delayed pieces end up here too once their delay is over, so the list shows when a number
  // appears as well as its value. The stub reads the variable at each call, which is why a fresh
  // array can be assigned above.
  vi.spyOn(DamageAction2, "do").mockImplementation((code, value) => void numbers.push({ code, value }));
  vi.spyOn(SkillAction, "do").mockImplementation(() => void effects.push("effect"));
  vi.spyOn(SkillAction, "action").mockImplementation(() => void effects.push("skill"));
  vi.spyOn(DizzyBuffEffect, "createEffect").mockImplementation(() => {
    stars = new DizzyBuffEffect();
    return stars;
  });
});

/**
 * Both halves of a blow: the player makes the attack, then the foe takes it. Undefined means that
 * no attack came about, as with a dead player, or that the foe gave no hit for it.
 */
function strike(foe: BaseAvatarHandler) {
  const attack = player.attack(foe);
  return attack && foe.bruise(attack);
}

/**
 * Takes the first template of that type and does nothing if there is none. The caster matters,
 * since it decides whether a tick is reported.
 */
function afflict(unit: BaseAvatarHandler, type: number, caster: BattleAvo = player.data): void {
  const temp = TemplateManager.getRows("bufftemp").find((row) => row.type === type);
  if (temp) BuffUtils.addBuff(temp, caster, unit.data);
}

const boss = () => NodeVO.fromRecord({ id: 5, x: 100, y: 0, attr: { hp: 9000 } });
const robot = () => Object.assign(new RobotVO(), { id: 9, x: 300, attr: BattleData.of({ hp: 500, atk: 200 }) });

describe("the player", () => {
  it("walks its points, asks once for the next action, and tells a shared map once", () => {
    vi.spyOn(App.scene, "isMapMoveSys").mockReturnValue(true);
    const paths = [
      { x: 100, y: 0 },
      { x: 100, y: 80 },
    ];
    player.paths = paths;
    // The same array again: the setter compares by identity and returns early, so the walk is not
    // restarted and the map gets one request, not two.
    player.paths = paths;
    ticker.step(3000);
    expect([player.x, player.y, player.avatar.getAction()]).toEqual([100, 80, "s"]);
    expect(onActionEnd).toHaveBeenCalledOnce();
    expect(app.requests).toEqual([[MapRequest.move, 1, paths]]);
    // Undone by hand so that later tests do not walk on a shared map.
    vi.mocked(App.scene.isMapMoveSys).mockRestore();
  });

  it("lands within the radius of a point, and leaves the point as it was", () => {
    const point = { x: 200, y: 200, r: 50 };
    player.toPoint(point);
    ticker.step(3000);
    // Tests a square and not a circle: each axis may be off by up to 50, so a landing at 240, 240
    // passes although it is about 57 away.
    expect(Math.max(Math.abs(player.x - 200), Math.abs(player.y - 200))).toBeLessThanOrEqual(50);
    expect([player.x, player.y]).not.toEqual([200, 200]);
    // The mover copies the list but not the points in it, so a landing place must not be written
    // back into the point.
    expect(point).toEqual({ x: 200, y: 200, r: 50 });
  });

  it("frames a boss but not a monster, and follows the player directly again", () => {
    player.selectedFoe = owned(new MonsterNodeHandler(boss()));
    // Halfway between the player at 0 and the boss at 100.
    expect(App.camera).toMatchObject({ target: { x: 50 }, tween: true });
    player.selectedFoe = spawn(100);
    expect(App.camera.target).toBe(player);
    expect(App.camera.tween).toBe(false);
  });

  it("falls to the server's hits, stays down, and is whole again on the next map", () => {
    // The field l is the life left and v is merely the number shown: the last hit names 700
    // although 600 remain, and it is l that fells the player. That hit has no code, so it shows as
    // Hurt.
    player.bruiseSyn({ id: 1, v: 0, c: DamageCode.Dodge, l: 1000 });
    player.bruiseSyn({ id: 1, v: 400, c: [DamageCode.Block], l: 600 });
    player.bruiseSyn({ id: 1, v: 700, l: 0 });
    expect(numbers.map(({ code }) => code)).toEqual([DamageCode.Dodge, DamageCode.Block, DamageCode.Hurt]);
    expect(strike(spawn(50))).toBeUndefined();
    expect(player.avatar.getAction()).toBe("d");

    player.dispose();
    player.enter(onActionEnd);
    expect([player.isDie, player.data.attr.lefthp, player.avatar.getAction()]).toEqual([false, 1000, "s"]);
  });
});

describe("a hit", () => {
  it("takes the life at once, and shows when the blow lands, split once and with hidden damage added once", () => {
    const monster = spawn(50);
    const attack = player.attack(monster);
    if (!attack) throw new Error("no attack");
    // The blow lands after 200 ms and its second piece follows 100 ms later, so the step of 400 ms
    // below covers both.
    Object.assign(attack, { bruiseDelay: 200, multirate: [60, 40], multidelay: [0, 100] });
    player.data.henshin_dmg = 1000;
    const value = monster.bruise(attack)?.v ?? 0;
    // Changed between the strike and the landing. The pieces below are still 60 and 40 percent, so
    // the split must be the one that held at the strike.
    attack.multirate = undefined;
    // Life drops before any time passes, and by the bare value: the hidden 1000 belongs to the
    // number alone.
    expect([monster.data.attr.lefthp, numbers]).toEqual([10_000 - value, []]);

    ticker.step(400);
    // With a value of 50, the number stands for 1050 and shows as 630 and 420. Showing it also
    // sets the hidden damage back to 0, so the next blow cannot add it again.
    expect(numbers.map((number) => number.value)).toEqual(
      [0.6, 0.4].map((share) => Math.floor((value + 1000) * share)),
    );
    expect(player.data.henshin_dmg).toBe(0);
  });

  it("shows no number for a blow that only carries its skill's buffs", () => {
    const monster = spawn(50);
    const attack = player.attack(monster);
    if (!attack) throw new Error("no attack");
    attack.skill = Object.assign(new SkillAttackVO(), { st: SkillType.Big });
    player.data.attackType = SkillType.Big;
    monster.bruise(attack);
    // Without a skill the blow would count as a plain one and show its 1. The list stays empty, so
    // the skill at the moment of the strike has to decide.
    attack.skill = undefined;
    ticker.step(400);
    expect([monster.data.attr.lefthp, numbers]).toEqual([9999, []]);
  });

  it("on an invincible foe shows a miss at once, and is still given for the report", () => {
    const monster = spawn(50);
    monster.data.attr.toBuffAttr({ invincible_state: 1 });
    // A miss still returns a hit with value 0 instead of undefined, because the report is built
    // from it.
    expect(strike(monster)).toMatchObject({ id: 100, v: 0 });
    expect([numbers, monster.data.attr.lefthp]).toEqual([[{ code: DamageCode.Invincible, value: 0 }], 10_000]);
  });

  it("that kills makes the foe fall once, and the fall outlasts its handler", () => {
    const monster = spawn(50, { hp: 1 });
    const onFall = vi.fn();
    monster.onFall = onFall;
    strike(monster);
    // Evaluated from left to right: the foe is already closed to attacks, its fall has not begun,
    // and a second strike yields nothing.
    expect([monster.unAtk, onFall.mock.calls.length, strike(monster)]).toEqual([true, 0, undefined]);
    ticker.step(300);
    // A second death and the disposal of the handler both come while the figure is falling.
    // Neither may announce another fall or remove the figure early.
    monster.toDie();
    monster.dispose();
    expect([onFall.mock.calls.length, monster.avatar.disposed]).toEqual([1, false]);
    ticker.step(600);
    expect(monster.avatar.disposed).toBe(true);
  });

  it("on a prop takes one point, whatever the attack", () => {
    const prop = owned(new MonsterHandler(Object.assign(monsterAt(50), { type: UnitType.Prop })));
    strike(prop);
    expect(prop.data.attr.lefthp).toBe(9999);
  });

  it("of another player that the boss dodged shows as a miss, without a value", () => {
    owned(new MonsterNodeHandler(boss())).bruiseSyn({ id: 5, v: 0, c: DamageCode.Dodge, l: 9000 });
    expect(numbers).toEqual([{ code: DamageCode.Dodge, value: 0 }]);
  });

  it("on the server's boss leaves its life to the server, whose echo shows no second number", () => {
    const node = owned(new MonsterNodeHandler(boss()));
    expect(strike(node)?.isSyn).toBe(true);
    ticker.step(400);
    expect(node.data.attr.lefthp).toBe(9000);
    // The echo of the player's own blow, with the flag that keeps its number from showing again.
    // Its l of 0 is what kills the boss; the strike itself left the life at 9000.
    node.bruiseSyn({ id: 5, v: 9000, l: 0 }, false);
    ticker.step(2000);
    expect([numbers.length, node.isDie, node.avatar.disposed]).toEqual([1, true, false]);
  });
});

describe("buffs on a unit", () => {
  it("a stun shows, holds the unit, and ends", () => {
    const monster = spawn(400);
    monster.selectedFoe = player;
    afflict(monster, BuffEffectType.Dizzy);
    // The foe is set and out of reach, so without the stun the monster would have left 400 by now.
    ticker.step(1400);
    expect([monster.x, stars?.disposed]).toEqual([400, false]);
    ticker.step(4000);
    // The player stands at 0, so a monster that has walked up to him has its own reach as its x.
    // Steps are fractional, hence the rounding.
    expect([Math.round(monster.x), stars?.disposed]).toEqual([monster.data.atkdis, true]);
  });

  it("a stunned player does not strike, and asks for the next action when the stun is over", () => {
    const monster = spawn(50);
    afflict(player, BuffEffectType.Dizzy);
    expect(player.attack(monster)).toBeUndefined();
    ticker.step(1400);
    expect(onActionEnd).not.toHaveBeenCalled();
    ticker.step(600);
    expect(onActionEnd).toHaveBeenCalledOnce();
  });

  it("damage over time ticks, can kill, and is reported where the server keeps the life", () => {
    const reports = app.record(GEvent.SYN_BUFF_DAMAGE);
    const [sturdy, frail, node] = [spawn(50), spawn(50, { hp: 1 }), owned(new MonsterNodeHandler(boss()))];
    for (const unit of [sturdy, frail, node]) afflict(unit, BuffEffectType.Wound);
    ticker.step(6000);
    const tick = numbers[0]?.value ?? 0;
    expect(tick).toBeGreaterThan(0);
    // Three ticks fit into the six seconds: with a tick of 40 the life would be 9880.
    expect(sturdy.data.attr.lefthp).toBe(10_000 - 3 * tick);
    // The three reports all belong to the boss, whose life stays at 9000. The other two units lose
    // life here on the client and are not reported.
    expect([frail.avatar.disposed, node.data.attr.lefthp, reports.length]).toEqual([true, 9000, 3]);
  });

  it("a boss's poison is reported and kills only by the server's word; another player's is left to its echo", () => {
    const reports = app.record(GEvent.SYN_BUFF_DAMAGE);
    const node = owned(new MonsterNodeHandler(boss()));
    player.updateHp(1);
    afflict(player, BuffEffectType.Wound, node.data);
    // The robot's record plays another player as caster. If its ticks counted too, there would be
    // six reports and six numbers below.
    afflict(node, BuffEffectType.Wound, robot());
    ticker.step(6000);
    expect([player.isDie, reports.length, numbers.length]).toEqual([false, 3, 3]);
  });
});

describe("other units", () => {
  it("a camp's monster comes within seven seconds, stops at its reach, and is reported with its level", () => {
    const monster = owned(new MonsterExpHandler(Object.assign(monsterAt(200), { level: 37 })));
    ticker.step(900);
    expect(monster.unAtk).toBe(true);
    ticker.step(6500);
    // The first call finds the player out of reach and sets the monster walking instead of
    // striking; the same call succeeds once it has arrived at 80.
    expect(monster.attack(player)).toBeUndefined();
    ticker.step(2000);
    expect([monster.x, monster.attack(player)?.atkAttr, strike(monster)?.e]).toEqual([80, monster.data, 37]);
  });

  it.each([
    ["batch", MonsterBatchHandler],
    ["experience", MonsterExpBossHandler],
  ])("the %s camp's boss fights as soon as it has appeared, is reported with its level, and falls", (_camp, Boss) => {
    const unit = owned(new Boss(Object.assign(monsterAt(50), { isboss: true, level: 37 })));
    expect([unit.unAtk, unit.attack(player)]).toEqual([true, undefined]);
    ticker.step(400);
    expect([unit.attack(player)?.atkAttr, strike(unit)?.e]).toEqual([unit.data, 37]);
    unit.toDie(player.x, player.y);
    expect([unit.isDie, unit.avatar.getAction()]).toEqual([true, "d"]);
    ticker.step(3000);
    expect(unit.avatar.disposed).toBe(true);
  });

  it("a monster cannot be attacked while it appears; then it walks into reach and swings for show", () => {
    const monster = owned(new MonsterHandler(monsterAt(200, { atk: 500 })));
    monster.selectedFoe = player;
    expect(monster.unAtk).toBe(true);
    ticker.step(1500);
    expect([monster.unAtk, monster.x, monster.avatar.getAction()]).toEqual([false, 80, "a"]);
    // The swing is only played: even an attack value of 500 leaves the player's 1000 untouched.
    expect(player.data.attr.lefthp).toBe(1000);
  });

  it("a skeletal boss whose entrance never ends can be attacked after a second", () => {
    // With playback stubbed out, the entrance cannot report its end, so a time limit has to open
    // the boss to attacks. It must fall between 900 and 1100 ms.
    vi.spyOn(BonesView.prototype, "play").mockImplementation(() => {});
    const node = owned(new MonsterBoneHandler(boss()));
    ticker.step(900);
    expect(node.unAtk).toBe(true);
    ticker.step(200);
    expect(node.unAtk).toBe(false);
  });

  it("the first fight's boss loses no more than its cap, and all of a hit before it has one", () => {
    const node = owned(new MonsterNewbieHandler(boss()));
    node.conutDamage(2000);
    node.maxdamage = 1000;
    node.conutDamage(5000);
    // The first hit is taken whole, 9000 to 7000. The second is cut from 5000 to the cap of 1000,
    // which leaves 6000.
    expect(node.data.attr.lefthp).toBe(6000);
  });

  it("a character patrols its points in a loop", () => {
    const paths = [0, 40].map((x) => ({ x, y: 0 }));
    const npc = owned(new NpcHandler(Object.assign(new BattleAvo(), { paths })));
    const places = Array.from({ length: 200 }, () => {
      ticker.step(20);
      return npc.x;
    });
    // Dropping the first half rules out a patrol that runs once and stops. Exact places can be
    // expected because a walker is set right onto a point when the rest of the way is no longer
    // than one step.
    expect(places.slice(100)).toEqual(expect.arrayContaining([0, 40]));
  });

  it("a robot fights without harm, and reports its node when its foe is dead", () => {
    const monster = spawn(0);
    const ally = owned(new RobotHandler(robot()));
    const onIdle = vi.fn();
    ally.setActionCall(onIdle);
    // The second point has no node of its own: -1 is ignored, so 4 is still the node reported at
    // the end.
    for (const n of [4, -1]) ally.toPoint({ x: 300, y: 0, n });
    ally.selectedFoe = monster;
    ticker.step(3000);
    // While the foe lives, the end of each action leads to another attack and not to the callback,
    // so no call has come yet.
    expect([effects.includes("skill"), monster.data.attr.lefthp, onIdle.mock.calls]).toEqual([true, 10_000, []]);
    monster.toDie();
    ticker.step(1000);
    // Once and not on every frame: after the callback the robot counts as idle until it is given
    // something new to do.
    expect(onIdle).toHaveBeenCalledExactlyOnceWith(ally, 4);
  });

  it("a duel's robot speaks while it lives, casts nothing while stunned, and then fights to the death", () => {
    const speak = vi.fn();
    class Speech extends BasePopAction {
      protected override playOnePop(): void {
        speak();
      }
    }
    robotPopSlot.fill((avatar, record) => new Speech().setData(avatar, record));
    const rival = owned(new BattleRobotHandler(Object.assign(robot(), { x: 50, robotType: 1 })));
    afflict(rival, BuffEffectType.Dizzy);
    rival.selectedFoe = player;
    ticker.step(1400);
    // Still unhurt while the rival is stunned. Afterwards its blows do real damage, unlike those
    // of the plain robot above.
    expect(player.data.attr.lefthp).toBe(1000);
    ticker.step(20_000);
    expect(player.isDie).toBe(true);
    expect(speak).toHaveBeenCalled();
    // Forgets what was said in life, so that the next check covers the time after death alone.
    speak.mockClear();
    rival.toDie();
    ticker.step(20_000);
    expect(speak).not.toHaveBeenCalled();
  });

  it("the unseen target gives empty hits, which are reported only in the first chapters", () => {
    const target = owned(new BattleHideHandler(new BattleAvo()));
    expect(strike(target)).toMatchObject({ id: -1, v: 0, isSyn: true });
    App.playerVo.chapter = 10;
    // The same target changes its answer as soon as the chapter does, so the chapter is read at
    // each query and not fixed when the target is made.
    expect(target.isSyn).toBe(false);
  });
});
