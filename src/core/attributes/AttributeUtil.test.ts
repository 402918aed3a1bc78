/*
 * Checks the attribute texts and computed records of `AttributeUtil`, and the crystal scaling
 * beneath its soul ring texts. The texts are compared in full, so a changed order, unit, rounding
 * or template text fails a case. Two small attribute records are set up before the cases, which
 * use them by id or pass attributes directly.
 */
import { loadGameData } from "@tests/unit/loadGameData";
import { expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { stripMarkup } from "@/engine/text/markup";
import { AttributeUtil } from "./AttributeUtil";
import { getSoulCrystalAttri } from "./soulCrystal";

/**
 * Its own order puts the rate before the flat attributes, the reverse of display order. The zero
 * `hp` and the textual `desc` must yield no line.
 */
const MIXED = { dmgup: 125, atk: 10, hp: 0, god_force: 3, attrcap: 100, desc: "no attribute" };
const TIMES = { henshin_time: 2500, lsummon_time: 5000 };
/**
 * At level 51 record 2 grows by 2.3: atk 10 becomes 23 and attrcap 100 becomes 230, which the
 * power line shows tenfold as 2300.
 */
const ring = { p3: 51, templateInfo: { tid: 1, name: "", qua: 3, nbtype: 510, icon: 1, desc: "", p1: 2 } };

loadGameData();
TemplateManager.setup({ attrtemp: { 1: MIXED, 2: { atk: 10, attrcap: 100 } } }, {});

it.each<[string, () => unknown, unknown]>([
  ["own order, grown", () => AttributeUtil.getAttrsById(1, false, false, 0.25), "伤害加成+15.6%\n攻击+13\n神力+4"],
  ["no record", () => AttributeUtil.getAttrsById(9), ""],
  ["flat only by default", () => AttributeUtil.getAttrsByIdAndCount(1, 2), "攻击+20\n神力+6"],
  ["rates by mask", () => AttributeUtil.getAttrsByIdAndCount(1, 8, 2), "伤害加成+100.0%"],
  ["display order, zeroed", () => AttributeUtil.getZeroTempTextArr(1), ["攻击+0", "神力+0", "伤害加成+0.0%"]],
  ["values without god force", () => AttributeUtil.getAttrArrByTemp(MIXED, false, 2, true, true), ["20", "25.0%"]],
  ["durations", () => AttributeUtil.getAttrArrByTemp(TIMES), ["变身时间+2.5秒", "光灵助战秒数+5"]],
  [
    "pairs",
    () => AttributeUtil.getAttrArrByTemp4(TIMES),
    [
      ["变身时间", "2.5秒"],
      ["光灵助战秒数", "5000"],
    ],
  ],
  ["no names", () => AttributeUtil.getAttrArrByTempNoAttrName({ ...TIMES, dmgup: 5 }), "+0.5%\n+2500\n+5"],
  ["short set", () => AttributeUtil.getAttrArrByTemp3(MIXED).map(stripMarkup), ["攻击 +10", "神力 +3"]],
  [
    "before and after",
    () => AttributeUtil.getAttrArrByZhuLingTemp({ atk: 1 }, { dmgup: 5 }),
    [
      ["攻击：", 1, 0],
      ["伤害加成：", "0.0", "0.5"],
    ],
  ],
  ["colour", () => AttributeUtil.addColor("a+1\nplain"), 'a<font color="#41ff28">+1</font>'],
  ["bonus", () => stripMarkup(AttributeUtil.addColorAndGrade("a+120\n+5", 10) ?? ""), "a+120（+12）\n+5（+1）"],
  ["soul ring", () => stripMarkup(AttributeUtil.getAttrAsStringByAttrId2(ring)), "攻击+23\n战力+2300\n年份：550年"],
])("writes attributes: %s", (_name, write, expected) => {
  expect(write()).toEqual(expected);
});

it("computes on copies, power included", () => {
  const tripled = AttributeUtil.getAttrTempByAttrId(1, 3);
  expect(tripled).toEqual({ ...MIXED, dmgup: 375, atk: 30, god_force: 9, attrcap: 300 });
  expect(AttributeUtil.multiAttrSubtract(tripled, MIXED)).toMatchObject({ atk: 20, def: 0, attrcap: 200 });
  // Id 9 has no record and counts as empty, so atk is 10 + 10.
  expect(AttributeUtil.multiAttrAdd1([1, 2, 9])).toMatchObject({ atk: 20, attrcap: 200 });
  // The function is not called for zeros, so `hp` stays 0 instead of becoming 1.
  expect(AttributeUtil.computeAttrByFun(MIXED, (value, more) => value + more, 1)).toMatchObject({
    atk: 11,
    hp: 0,
    attrcap: 101,
  });
});

it("scales soul crystals by band", () => {
  // The levels sit on both sides of each edge: 0 and 91 give nothing, and 50 to 51 jumps from 198
  // to 230.
  const values = [0, 1, 50, 51, 90, 91].map((level) => getSoulCrystalAttri(100, level));
  expect(values).toEqual([0, 100, 198, 230, 5000, 0]);
});
