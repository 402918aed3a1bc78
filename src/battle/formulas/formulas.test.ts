/*
 * Works out hits through damageCreate and blowOnPlayer and compares them with exact amounts. Where
 * a case names its rolls, strike writes them into the attacker as a fixed list, so that chance
 * plays no part. A plain hit with an attack of 1,024 takes 256, and many of the expected amounts
 * build on that number. An attacker struck with twice keeps its counters.
 */
import { boss, monster, role, skillOf } from "@tests/battle/fighters";
import { afterEach, describe, expect, it, vi } from "vitest";
import { ComConst } from "@/core/utils/ComConst";
import type { UnitAttrs } from "@/world/map/protocol";
import { BuffUtils } from "../buffs/BuffUtils";
import type { BattleAvo } from "../records/BattleAvo";
import { DamageCode } from "../records/DamageCode";
import { DamageVO } from "../records/DamageVO";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { blowOnPlayer } from "./bossBlow";
import { ComputeFormula } from "./ComputeFormula";
import { Element } from "./elements";
import { clientPvPSlot } from "./fightSlots";
import { PlayerRandom } from "./PlayerRandom";
import { RandomVo } from "./RandomVo";

/**
 * The list is read by position, so this order must be the one in which RandomVo hands out its
 * rolls; a moved name would feed one check another's roll.
 */
const ROLLS = [
  "crit",
  "dodge",
  "ex",
  "lck",
  "lckup",
  "blo",
  "thorns",
  "soul",
  "godslay",
  "wargod",
  "vampire",
  "cudgel",
];
/** 1,024 to the power 0.8 is 256. */
const ATK = 1024;

/** A hit in which every roll fails but those given, in per mille. */
function strike(attacker: BattleAvo, defender: BattleAvo, rolls: Record<string, number> = {}, skill?: SkillAttackVO) {
  // 1000 reads as a roll of 1, which is below none of the chances used here, so an unnamed roll
  // fails.
  attacker.ranVo.ranList = ROLLS.map((name) => rolls[name] ?? 1000);
  attacker.ranVo.currIndex = 0;
  // The formula is chosen by the attacker's attack type, not by the skill passed along, so both
  // must agree.
  attacker.attackType = skill?.st ?? SkillType.Plain;
  return ComputeFormula.damageCreate(true, new DamageVO(), attacker, defender, skill);
}

// The spy on clientPvPSlot and a TEST_DAMAGE of 100 would otherwise change the amounts of whatever
// runs next.
afterEach(() => {
  vi.restoreAllMocks();
  ComConst.TEST_DAMAGE = 0;
});

describe("rolls", () => {
  it("go round the server's list, read 0 as 0 and keep their start index", () => {
    const rolls = new RandomVo();
    // From index 3 the rolls read 300, 400, then 0 again. The cudgel's is the twelfth: 3 + 11 =
    // 14, and 14 mod 5 is 4, hence 0.4.
    rolls.ranList = [0, 100, 200, 300, 400];
    rolls.currIndex = 3;
    rolls.updateRandom(true);
    expect([rolls.ran_crit, rolls.ran_dodge, rolls.ran_ex, rolls.ran_cudgel]).toEqual([0.3, 0.4, 0, 0.4]);
    rolls.totalLen = 3;
    rolls.updateRandom(true);
    expect([rolls.ran_crit, rolls.currIndex]).toEqual([0.3, 3]);
  });

  it("come from the latest list of the player's side, and only for synchronised hits", () => {
    const player = Object.assign(role({ atk: ATK }), { isplayer: true });
    const amounts = (isSyn: boolean) =>
      new Set(Array.from({ length: 300 }, () => ComputeFormula.damageCreate(isSyn, new DamageVO(), player, boss()).v));
    // With nothing but zeros to draw, only the critical hit fires, on its base chance of 0.1: 256
    // * 1.5 = 384. Dodge, block and the rest have a chance of 0 here, and 0 < 0 is false.
    PlayerRandom.ranVo = { p: [0], s: {}, c: {}, bl: 1 };
    expect(amounts(true)).toEqual(new Set([384]));
    // Without synchronisation both amounts turn up; 300 hits with no critical one among them have
    // odds of 0.9 to the power 300.
    expect(amounts(false)).toEqual(new Set([256, 384]));
    PlayerRandom.ranVo = { p: [999], s: {}, c: {}, bl: 1 };
    expect(amounts(true)).toEqual(new Set([256]));
  });
});

describe("a hit", () => {
  it("fires the nodes of its outcome, and counts it", () => {
    const trigger = vi.spyOn(BuffUtils, "checkTrigger");
    // Emptying the recorded calls leaves each check with the nodes of the latest strike alone.
    const nodes = () => trigger.mock.calls.splice(0).map(([node]) => node);
    const [attacker, defender] = [role({ atk: ATK }), monster({ dodge: 100 })];

    expect(strike(attacker, defender)).toMatchObject({ v: 256, c: [0, 0, 0, 0, 0, 0, DamageCode.Hit] });
    expect(nodes()).toEqual([3, 4, 6, 7]);
    expect(strike(attacker, defender, { dodge: 0 })).toMatchObject({ v: 0, c: DamageCode.Dodge });
    expect(nodes()).toEqual([2]);
    // The dodge roll of 0 would succeed again, but invincibility is tested first, so no node fires
    // and no counter moves.
    defender.attr.toBuffAttr({ invincible_state: 1 });
    expect(strike(attacker, defender, { dodge: 0 })).toMatchObject({ v: 0, c: DamageCode.Invincible });
    expect(nodes()).toEqual([]);
    expect([attacker.attr.hitCount, defender.attr.bruCount, defender.attr.dodgeCount]).toEqual([1, 1, 1]);
  });

  // Critical: 256 * 1.5 + 10 = 394. Blocked: 256 / 1.5 - 10, rounded down, is 160. Excellent and
  // lucky add up before they multiply: 256 * (1 + 0.2 + 0.4) gives 409. Armour: 0.75 * 2148 /
  // (2148 + 2 * 1024 + 100) = 0.375, which leaves 160. Life stolen and thorns are shares of the
  // 256: 64 and 128.
  it.each<[string, UnitAttrs, UnitAttrs, Record<string, number>, Partial<DamageVO>]>([
    ["critical", { crit_dam: 10 }, {}, { crit: 0 }, { v: 394 }],
    ["blocked", {}, { block: 100, block_dam: 10 }, { blo: 0 }, { v: 160 }],
    ["excellent and lucky", { ex_chance: 1, lck_chance: 1 }, {}, { ex: 0, lck: 0 }, { v: 409 }],
    ["god-slaying", { godslay_chance: 1 }, {}, { godslay: 0 }, { v: 512 }],
    ["critical, and so no cudgel", { cudgel_chance: 1 }, {}, { crit: 0, cudgel: 0 }, { v: 384, cg: 0 }],
    ["with a cudgel", { cudgel_chance: 1, cudgel_dam: 4 }, {}, { cudgel: 0 }, { v: 256, cg: 260, wg: 0 }],
    [
      "with a war god",
      { wargod_chance: 200, wargod_dmgbtn: 500, wargod_dmgtop: 1500 },
      {},
      { wargod: 50 },
      { wg: 192 },
    ],
    ["on armour", {}, { def: 2148 }, {}, { v: 160 }],
    ["on armour that it ignores", { defdefy: 5000 }, { def: 2148 }, {}, { v: 256 }],
    ["on the weakest of foes", {}, { dmgresistup: -900 }, {}, { v: 640 }],
    ["that flat defence swallows", {}, { absdef: 9999 }, {}, { v: 1 }],
    ["on a dying foe", { exec_dmgup: 500 }, { lefthp: 100 }, {}, { v: 384 }],
    [
      "that steals life and meets thorns",
      { vampire_chance: 1, vampire_rate: 250 },
      { thorns_chance: 1, thorns_rate: 500 },
      { vampire: 0, thorns: 0 },
      { sb: 64, an: 128 },
    ],
  ])("%s", (_name, attacker, defender, rolls, expected) => {
    expect(strike(role({ atk: ATK, ...attacker }), monster(defender), rolls)).toMatchObject(expected);
  });

  it("takes the bonuses against bosses and players only against those", () => {
    const attacker = role({ atk: ATK, boss_dmg_atk: 500, pvp_damup: 250 });
    // A rival counts as a player even when built from a boss: it gets the 1.25 of pvp_damup, not
    // the 1.5 against bosses.
    const rival = Object.assign(boss(), { isRival: true });
    expect([monster(), boss(), role(), rival].map((foe) => strike(attacker, foe).v)).toEqual([256, 384, 320, 320]);
  });

  // A roll of 0.1 is under the caps of 0.3 for dodge and 0.4 for block, while 0.9 is above both,
  // however high the rating. A boss's blow meets only boss_dmg_def, 256 / 1.6 = 160, and a
  // player's only pvp_dmgres, 256 / 1.28 = 200.
  it.each([
    ["a blow that is dodged", true, { dodge: 1e6 }, 0.1, { v: 0, c: DamageCode.Dodge }],
    ["a blow that is blocked", true, { block: 1e6, block_dam: 20 }, 0.1, { v: 150, c: DamageCode.Block }],
    ["a boss's", true, { dodge: 1e6, boss_dmg_def: 600, pvp_dmgres: 280 }, 0.9, { v: 160, c: 0 }],
    ["another player's", false, { dodge: 1e6, boss_dmg_def: 600, pvp_dmgres: 280 }, 0.9, { v: 200, c: 0 }],
  ])("of the server's units on a player, %s", (_name, isboss, player, roll, expected) => {
    expect(blowOnPlayer({ attrs: { atk: ATK }, isboss }, player, () => roll)).toEqual(expected);
  });

  it("is raised in a fight between players that the client decides", () => {
    vi.spyOn(clientPvPSlot, "get").mockReturnValue(() => true);
    // 100 to the power 1.1 is 158.49, rounded down to 158. The attacker's dmValue keeps the 100
    // from before the raise.
    ComConst.TEST_DAMAGE = 100;
    const attacker = role();
    expect([strike(attacker, role()).v, attacker.damParam.dmValue]).toEqual([158, 100]);
  });
});

describe("the amount by source", () => {
  it.each<[keyof typeof SkillType, UnitAttrs, number]>([
    ["Big", {}, 1],
    ["PlainSkill", {}, 256],
    ["Inlaid", { spelldmgup: 500, spelldmg: 100, icedamup: 205 }, 522 * 1.5 + 120],
    ["Blade", { atk: 24, blade_atk: 1000, blade_dmgplus: 3, blade_dmgup: 500 }, 787],
    ["Enlivener", { dharma_dmg: 3, truedam: 50 }, 525],
    ["Pinion", { fancywingdam: 3, fancywing_dmup: 500, truedam: 50 }, 837],
    ["Couple", { atk: 24, free_atk: 1000, truedam: 50 }, 572],
    ["Guild", { free_atk: 1000 }, 522],
    ["Child", { child_cap: 1050, comb_dmg: 20 }, 512 + 10 + 20 + 7],
    ["Shikigami", { atk: 5 * ATK, icedam: 2, shikigami_spellplus: 4, shikigami_spelldmg: 500 }, 814],
    ["ShikigamiPlain", { atk: 5 * ATK, icedam: 2, shikigami_dmgplus: 4, shikigami_spelldmg: 500 }, 540],
  ])("%s", (type, attrs, amount) => {
    // The row doubles the share and adds 10, so several sources start from 256 * 2 + 10 = 522. Big
    // has no formula and lands for 1.
    const skill = skillOf({ mtype: SkillType[type], p1: Element.Ice }, { p1: 2000, p2: 10, p3: 7 });
    expect(strike(role({ atk: ATK, ...attrs }), monster(), {}, skill).v).toBe(amount);
  });

  it.each([
    [SkillType.Shikigami, Element.Burn, DamageCode.Burn],
    [SkillType.Shikigami, 0, DamageCode.Shikigami],
    [SkillType.ShikigamiPlain, Element.Burn, DamageCode.Shikigami],
  ])("a companion's hit of type %i and element %i ends in the code %i", (mtype, p1, code) => {
    expect(strike(role(), monster(), {}, skillOf({ mtype, p1 })).c).toEqual([0, 0, 0, 0, 0, 0, DamageCode.Hit, code]);
  });
});
