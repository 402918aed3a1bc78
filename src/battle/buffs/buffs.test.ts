/*
 * Drives buffs from cast to end on units with mock views, and checks what they leave behind:
 * attribute totals, state flags, tick damage, tints, auras and words. Each test makes its own rows
 * with `define` and puts them on directly, through a server sync, or by an `attack` that lets the
 * triggers fire them. Time moves by stepping the ticker, by hand or through `run`, and periods are
 * checked against those frames. The two tables, the pools and the effect registry are shared by
 * the whole suite and set up once.
 */
import { boss, monster, role, skillOf } from "@tests/battle/fighters";
import { beforeAll, describe, expect, it, vi } from "vitest";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { BuffTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { GObj } from "@/core/pools/GObj";
import { ticker } from "@/engine/time/ticker";
import type { UnitAttrs } from "@/world/map/protocol";
import { ComputeFormula } from "../formulas/ComputeFormula";
import { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import { DamageVO } from "../records/DamageVO";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { RESISTED } from "../visuals/fightArt";
import { BuffAction } from "./BuffAction";
import { BuffInfo } from "./BuffInfo";
import { BuffUtils } from "./BuffUtils";
import { BuffClass, BuffEffectType, BuffPeriod, BuffScope, TriggerCondition, TriggerNode } from "./buffKinds";
import { registerEffects } from "./effects/registerEffects";

const { FlatAttrs, Dizzy, Wound } = BuffEffectType;
const bufftemp: Record<number, BuffTemp> = {};
const attrtemp: Record<number, AttrValues> = {};

/** Adds a row: by default a buff of two seconds that a hit puts on its target. */
function define(type: number, columns: Partial<BuffTemp> = {}, attrs: AttrValues = { atk: 50 }): BuffTemp {
  // Rows are never removed, so the count gives a fresh id. The buff and its attribute record share
  // it, which is why `attrid` is `id`.
  const id = Object.keys(bufftemp).length + 1;
  const defaults = { periodType: BuffPeriod.Timed, periodValue: 2000, triggerNode: TriggerNode.Dealt };
  attrtemp[id] = attrs;
  // `columns` comes last, so a test can override the defaults, `attrid` and `scopeType` included.
  bufftemp[id] = { id, type, attrid: id, scopeType: BuffScope.Other, ...defaults, ...columns };
  return bufftemp[id];
}

/**
 * Runs a unit's buffs at 60 frames a second. The buffs stay on the unit when the runner goes, so a
 * later call carries on from the same moment.
 */
function run(unit: BattleAvo, seconds: number): void {
  const runner = BuffAction.create(unit);
  for (let frame = 0; frame < seconds * 60; frame++) {
    // The clock moves first, so the runner sees the time of the new frame.
    ticker.step();
    runner.update(unit.view);
  }
  runner.dispose();
}

/**
 * Follows the order of a real blow: buffs that fire before the attack are put on first, then the
 * damage is created, which fires those that wait for the hit.
 */
function attack(attacker: BattleAvo, defender: BattleAvo, skill?: SkillAttackVO): void {
  BuffUtils.attackPreTrigger(false, attacker, Object.assign(new AttackVO(), { skill }));
  ComputeFormula.damageCreate(false, new DamageVO(), attacker, defender, skill);
}

/**
 * The values of the damage handed to the view, in the order of the ticks.
 */
const ticksOf = (unit: ReturnType<typeof monster>) => unit.view.buffDamage.mock.calls.map(([hit]) => hit.v);

beforeAll(() => {
  // Both tables are still empty: `define` fills these same objects later, and the lookups must see
  // the rows it adds.
  TemplateManager.setup({ bufftemp, attrtemp }, {});
  GObj.addPools(BuffInfo);
  GObj.addPools(BuffAction);
  registerEffects();
});

describe("attribute buffs", () => {
  // The last column is what one stack adds for a record of 50 attack. A share of the caster's
  // 10,000 attack gives 50 * 10,000 / 1,000 = 500, and the helper in slot 2 gives 50 * 300 / 1,000
  // = 15. The heal reduction case gives 50 doubled, as the target is a boss.
  it.each<[string, number, number]>([
    ["flat", FlatAttrs, 50],
    ["of the target's own value", BuffEffectType.OwnShareAttrs, 100],
    ["of the caster's attack", 92, 500],
    ["of a helper's power", 239, 15],
    ["against a boss with less heal reduction", BuffEffectType.HealDamp, 100],
  ])("%s: stack to their limit, and take off what they added", (_name, type, amount) => {
    const [caster, target] = [role({ atk: 10_000, healdamp: 1, help_cap_n_2: 300 }), boss({ atk: 2000 })];
    const temp = define(type, { pileMax: 3, typeP1: 2 });
    // The fourth cast is one more than `pileMax` allows, so the total must stay at three stacks.
    for (let cast = 0; cast < 4; cast++) BuffUtils.addBuff(temp, caster, target);
    run(target, 1);
    expect(target.attr.t_atk).toBeCloseTo(2000 + 3 * amount);

    // Everything the amount was worked out from changes while the buff is in force. The attack
    // must still return to exactly 2,000, because the effect takes off the amounts it stored and
    // does not compute them again.
    caster.attr.toBaseAttr({ atk: 1, healdamp: 0 });
    for (const buff of target.attr.listActiveBuffs()) buff.pileCount = 1;
    run(target, 1.5);
    expect([target.attr.t_atk, target.attr.getActiveBuffByTid(temp.id)?.size]).toEqual([2000, 0]);
  });

  it("element mastery sets the best element against the weakest", () => {
    const resists = {
      burnresist: 50,
      iceresist: 100,
      electresist: 99,
      poisnresist: 99,
      shadowresist: 99,
      lightresist: 99,
    };
    // The skill's own element is ice, while burn is both the caster's best bonus and the target's
    // lowest resistance, so the two ways of choosing give different results.
    const [caster, target] = [role({ icedamup: 200, burndamup: 250 }), monster(resists)];
    const coefficient = () => ComputeFormula.skillAttrCoeff(skillOf({ p1: 2 }), caster.attr, target.attr);
    // Ice against ice: a bonus of 200 per mille over a resistance of 100.
    expect(coefficient()).toBeCloseTo(1.2 / 1.1);
    BuffUtils.addBuff(define(BuffEffectType.ElementMastery, { typeP1: 300 }), caster, caster);
    // The best bonus is now burn's 250, and the buff's 300 is added to it, which makes 1.55; the
    // lowest resistance is 50, which makes 1.05.
    expect(coefficient()).toBeCloseTo(1.55 / 1.05);
  });
});

describe("states", () => {
  it.each([
    [Dizzy, "is_dizzy", "showDizzyEffect", "hideDizzyEffect"],
    [BuffEffectType.Transform, "is_henshin", "buffTransform", "transformOver"],
    [BuffEffectType.AvatarChange, "is_changeAvatar", "buffChangeAvatar", "changeAvatarOver"],
    [BuffEffectType.DarkSummon, "is_ssummon", "summonSkgmStart", "summonSkgmOver"],
    [BuffEffectType.LightSummon, "is_lsummon", "summonSkgmStart", "summonSkgmOver"],
  ] as const)("type %i holds %s until the last caster's buff ends", (type, flag, begin, end) => {
    // Two casters use the same row, so the target carries two buffs of one type with different
    // ends.
    const [target, temp] = [monster(), define(type)];
    BuffUtils.addBuff(temp, role(), target);
    // Checked before the second cast, since the effect runs its beginning at each activation.
    expect(target.view[begin]).toHaveBeenCalledOnce();
    BuffUtils.addBuff(temp, role(), target, { time: 4000 });
    // The first buff ended after two seconds, but the other lasts four and must keep the flag up.
    run(target, 3);
    expect(target[flag]).toBe(true);
    run(target, 1.5);
    expect(target[flag]).toBe(false);
    // The end of the first buff must not have reached the view, or this would be two calls.
    expect(target.view[end]).toHaveBeenCalledOnce();
  });

  it("are over when a new fight begins", () => {
    const hero = role();
    BuffUtils.addBuff(define(BuffEffectType.Transform), hero, hero);
    hero.attr.init();
    // The buff had two seconds to go. The reset brings its end forward to the present moment, and
    // no frame has passed since the cast.
    expect([hero.is_henshin, hero.henshin_et]).toEqual([false, GApp.timer]);
  });

  it("last longer by what the unit has grown", () => {
    const hero = role({ ssummon_time: 1000, atk: 100 });
    BuffUtils.addBuff(define(BuffEffectType.DarkSummon), hero, hero);
    // The summon gets `ssummon_time` from its effect, the flat buff from its row. Both therefore
    // last 2,000 + 1,000 milliseconds: in force after 2.5 seconds, over after 3.5.
    BuffUtils.addBuff(define(BuffEffectType.FlatAttrs, { longerBy: "ssummon_time" }), hero, hero);
    run(hero, 2.5);
    expect([hero.is_ssummon, hero.attr.t_atk]).toEqual([true, 150]);
    run(hero, 1);
    expect([hero.is_ssummon, hero.attr.t_atk]).toEqual([false, 100]);
  });

  it("end when the unit is reset, or when the server says so", () => {
    const [target, { id }] = [role(), define(Dizzy)];
    // Without a time the message puts the buff on; a time of 0 takes it off.
    const sync = (time?: number) => BuffUtils.syncBuffs([{ id: target.id, buff: id, time }], () => target);
    for (const end of [() => target.attr.init(), () => sync(0)]) {
      sync();
      expect(target.is_dizzy).toBe(true);
      end();
      expect(target.is_dizzy).toBe(false);
    }
    expect(target.view.hideDizzyEffect).toHaveBeenCalledTimes(2);
  });

  it("a mirror robot comes and goes with its buff", () => {
    const [called, cleared] = [vi.fn(), vi.fn()];
    // The listeners have to be there before the cast, because the robot is called as the buff
    // becomes active.
    DispatcherManager.addListener(GEvent.HUITU_BUFF_ACTIVE, called);
    DispatcherManager.addListener(GEvent.HUITU_BUFF_CLEAR, cleared);
    const soil_body_data = { uid: 7, name: "echo", sex: 2, cap: 9, b: "body" };
    // A caster other than the player brings the hero to copy in `soil_body_data`.
    const caster = Object.assign(role(), { name: "owner", soil_body_data });
    BuffUtils.addBuff(define(BuffEffectType.MirrorRobot), caster, caster);
    run(caster, 3);
    expect(called.mock.calls.map(([robot]) => robot)).toMatchObject([{ uid: 7, model: "body", ownerName: "owner" }]);
    expect(cleared).toHaveBeenCalledExactlyOnceWith(caster.id);
  });
});

describe("damage over time", () => {
  // The two burns with a critical chance lie on either side of the roll: 725,000 beats 724 and
  // raises 100 to 150 by `burncritdam`, 723,000 does not.
  it.each<[number, Partial<BuffTemp>, UnitAttrs, UnitAttrs, number]>([
    [Wound, { typeP1: 250 }, { atk: 1024 }, {}, 64],
    [120, { typeP1: 5, typeP2: 2 }, { icedam: 10, icedamp: 100, shikigami_atk: 750 }, { iceresist: -900 }, 400],
    // A given roll of 500 always comes out as 724.
    [121, { typeP1: 100 }, { burncrit: 725_000, burncritdam: 500 }, {}, 150],
    [121, { typeP1: 100 }, { burncrit: 723_000, burncritdam: 500 }, {}, 100],
    [223, { typeP1: 101, typeP3: 1 }, { lefthp: 500 }, { poisnresist: -875 }, 404],
    [223, { typeP1: 100, typeP3: 1 }, { lefthp: 500 }, { poisnresist: -1000 }, 200],
    [153, { typeP1: 500, typeP2: 153, typeP3: 2000 }, { shikigami_atk: 800 }, { def: 50_000 }, 500],
    [212, { typeP1: 100 }, { atk: 1024 }, { hp: 1e9 }, 2560],
  ])("type %i with %o ticks once a second", (type, columns, caster, attrs, damage) => {
    const target = monster(attrs);
    // The period of 3.5 seconds has room for ticks after one, two and three seconds. The run goes
    // on to five, to show that none follows. `ran` fixes the roll.
    BuffUtils.addBuff(define(type, { ...columns, periodValue: 3500 }), role(caster), target, { ran: 500 });
    run(target, 5);
    expect(ticksOf(target)).toEqual([damage, damage, damage]);
    // The rows set no `num_effect`, so the code falls back to `DamageCode.Hurt`.
    expect(target.view.buffDamage.mock.lastCall?.[0]).toMatchObject({ c: 8, isbuff: true, id: target.id });
  });

  it("burns a boss more by what counts against bosses, but not a rival who stands for a player", () => {
    // With 1.5 seconds each target gets a single tick: 100, or 150 with the caster's 500 per mille
    // against bosses.
    const burn = define(121, { typeP1: 100, periodValue: 1500 });
    const targets = [boss(), Object.assign(boss(), { isRival: true })];
    for (const target of targets) {
      BuffUtils.addBuff(burn, role({ slayboss_burn: 500 }), target, { ran: 500 });
      run(target, 2);
    }
    expect(targets.map(ticksOf)).toEqual([[150], [100]]);
  });

  it("a doom bursts at its end, unless a dispel takes it with the rest of its class", () => {
    const harmful = { pnltype: BuffClass.Harmful };
    const doom = define(BuffEffectType.Doom, { ...harmful, typeP2: 10, typeP3: 2000, periodValue: 2500 });
    const [doomed, saved] = [monster(), monster()];
    BuffUtils.addBuff(doom, role(), doomed);
    run(doomed, 3);
    // Two ticks of 10 fit into 2.5 seconds. The burst is 10 * 2 ticks * 2,000 per mille = 40.
    expect(ticksOf(doomed)).toEqual([10, 10, 40]);

    const helpful = define(FlatAttrs, { pnltype: BuffClass.Helpful });
    for (const temp of [doom, define(FlatAttrs, harmful), helpful]) BuffUtils.addBuff(temp, role(), saved);
    run(saved, 1);
    BuffUtils.addBuff(define(BuffEffectType.DispelHarmful, harmful), saved, saved);
    // The dispel is of the harmful class too and is gone with the others. The 50 attack left is
    // the helpful buff's; the harmful one has given back its own.
    expect([saved.attr.listActiveBuffs().map(({ id }) => id), saved.attr.t_atk]).toEqual([[helpful.id], 50]);
    run(saved, 3);
    // The one tick from before the dispel: no burst comes, neither at once nor when the period
    // would have ended.
    expect(ticksOf(saved)).toEqual([10]);
  });
});

describe("the runner", () => {
  it("shows the tint of the latest buff that has one, four times a second", () => {
    const target = monster();
    BuffUtils.addBuff(define(FlatAttrs, { mask_effect: 1, periodValue: 3000 }), target, target);
    run(target, 1);
    BuffUtils.addBuff(define(FlatAttrs, { mask_effect: 4, periodValue: 600 }), target, target);
    // Gives the next buff a later start, so that it is the latest beyond doubt. It still must not
    // show, as a lasting buff tints nothing.
    ticker.step();
    BuffUtils.addBuff(define(FlatAttrs, { mask_effect: 2, periodType: BuffPeriod.Lasting }), target, target);
    run(target, 2.25);
    // Each run samples at the end of every quarter second. Four samples show 1, two show 4 until
    // its 600 milliseconds are up, five show 1 again, and the last two fall after its three
    // seconds.
    expect(target.view.updateBuffFilter.mock.calls.map(([filter]) => filter).join("")).toBe("1111441111100");
  });

  it("plays the aura of the latest buff that has one, and raises the word of each once", () => {
    const target = monster();
    const gives = (ani_effect: string, periodValue: number) =>
      BuffUtils.addBuff(define(FlatAttrs, { ani_effect, txt_effect: ani_effect, periodValue }), target, target);
    gives("swords", 2000);
    ticker.step();
    gives("frost", 1000);
    run(target, 2.5);
    // The aura is sent again and again; the set keeps the first appearance of each. Frost covers
    // swords while it lasts, swords comes back for its second half, and then there is none.
    expect([...new Set(target.view.updateBuffAura.mock.calls.flat())]).toEqual(["frost", "swords", undefined]);
    expect(target.view.showBuffWord.mock.calls.flat()).toEqual(["swords", "frost"]);
  });
});

describe("triggers", () => {
  it("put a skill's buffs on the caster, its master or the target, if that allows them", () => {
    // Each row adds a different power of two to `hit`, so a unit's total tells exactly which rows
    // reached it.
    const beforehand = { triggerNode: TriggerNode.BeforeAttack };
    const rows = [
      define(FlatAttrs, { ...beforehand, scopeType: BuffScope.Self }, { hit: 1 }),
      define(FlatAttrs, { ...beforehand, scopeType: BuffScope.Master }, { hit: 2 }),
      define(FlatAttrs, {}, { hit: 4 }),
      define(FlatAttrs, { triggerCon: TriggerCondition.OtherLifeBelow, triggerConP1: 300 }, { hit: 8 }),
    ];
    const [master, open, guarded] = [role(), monster(), boss({ lefthp: 300 })];
    const companion = Object.assign(monster(), { master });
    // The boss lets in the last row alone, so the third is refused and raises the one word for it.
    guarded.attr.buffWhilelist = rows.slice(3).map(({ id }) => id);
    // The id 99999 has no row and must be passed over without harm to the rest.
    const skill = skillOf({ buff: `${rows.map(({ id }) => id)},99999` });
    attack(companion, open, skill);
    attack(companion, guarded, skill);
    // The companion and its master were given their buffs twice, but without a `pileMax` one stack
    // is the limit.
    expect([companion, master, open, guarded].map(({ attr }) => attr.t_hit)).toEqual([1, 2, 4, 8]);
    expect(guarded.view.showBuffWord.mock.calls.flat()).toEqual([RESISTED]);
  });

  it("fire a unit's own buffs: standing ones once, and a defender's when it is hit", () => {
    const [attacker, defender] = [role(), monster()];
    // `pileMax` leaves room for more stacks, so a standing buff put on again in every frame would
    // show in the attack.
    const standing = define(FlatAttrs, { triggerNode: TriggerNode.Always, scopeType: BuffScope.Self, pileMax: 9 });
    const counter = define(Dizzy, {
      triggerNode: TriggerNode.Taken,
      triggerCon: TriggerCondition.EveryHitTaken,
      triggerConP1: 2,
    });
    defender.attr.addBuffList([standing.id, counter.id]);
    run(defender, 1);
    attack(attacker, defender);
    // 50 is a single stack after 60 frames. The counter waits for the second hit, and then lands
    // on the attacker, who is the other unit as the defender sees it.
    expect([defender.attr.t_atk, attacker.is_dizzy]).toEqual([50, false]);
    attack(attacker, defender);
    expect(attacker.is_dizzy).toBe(true);
  });

  // Three stacks fail as well: the condition asks for exactly two, not for at least two. The last
  // case has the right stacks but another type of skill.
  it.each([
    [2, 2, true],
    [2, 3, false],
    [3, 2, false],
  ])("a skill of type %i on %i stacks, where two are asked for: %s", (mtype, stacks, fires) => {
    const [attacker, defender, mark] = [role(), monster(), define(FlatAttrs, { pileMax: 9 })];
    const { id } = define(Dizzy, { triggerCon: TriggerCondition.Stacks, triggerConP1: 2, triggerConP2: mark.id });
    for (let cast = 0; cast < stacks; cast++) BuffUtils.addBuff(mark, attacker, defender);
    attack(attacker, defender, skillOf({ mtype, buff: `${id}` }));
    expect(defender.is_dizzy).toBe(fires);
  });
});
