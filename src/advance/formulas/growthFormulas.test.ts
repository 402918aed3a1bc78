/*
 * Checks the growth formulas against worked numbers, using small made-up rows in place of real
 * configuration. The sword, fire and rune cases share the sequence 1, 1.6, 2.26, whose sum at
 * grade 3 is 4.86, so their results can be followed by hand.
 */
import { expect, it } from "vitest";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { cpCopyBossAtt, cpCopySmallAtt } from "./coupleFoes";
import { getAvatarPos } from "./getAvatarPos";
import * as grade from "./gradeFormulas";
import { runeRandomAttrs } from "./runeRandomAttrs";

const row = (columns: Partial<UpgradeTemp>): UpgradeTemp => ({
  tid: 1,
  masType: 1,
  sonType: 1,
  maxgrade: 3,
  ...columns,
});
/**
 * The sum for one term is 1, so the first cost is 50 × 144 = 7200, rounded to a multiple of 500 as
 * 7000.
 */
const slot = row({ p5: "100000,110000,50000", p8: 1 });
/**
 * Quality 8 doubles the exp: 4.86 × 1000 × 2 = 9720, rounded to 9700. Quality 6 has no factor and
 * gives 0.
 */
const sword = row({ fp: "1,0.5,1.1,2,1,1", p6: "1000", qua: 8 });
/**
 * At grade 3 of 3 the next grade is capped too, so exp adds nothing.
 */
const fire = row({ fp: "0,1,0.5,1.1,1,1,1" });

it.each<[string, unknown, unknown]>([
  ["practice", [0, 1].map(grade.getPracticeUpNeedGp), [92, 194]],
  ["child skills", [0, 1, 10, 50].map((at) => grade.getChildSkillAttr(1000, at, 4)), [0, 1000, 1599, 10426]],
  ["child skills by quality", [6, 7].map((quality) => grade.getChildSkillAttr(1000, 10, quality)), [1270, 0]],
  ["slot steps", [grade.getSkgPosUpStepCost1(0, slot, 1), grade.getSkgPosUpStepCost2(0, slot, 1)], [7000, 25000]],
  ["a fixed slot step", grade.getSkgPosUpStepCost2(1, { ...slot, p7: "9,10|9,20" }, 1), 20],
  ["sword exp", [sword, { ...sword, qua: 6 }].map((each) => grade.nSUpExp(each, 3)), [9700, 0]],
  ["sword power", grade.nsUpAttrPower(sword, 3), 9700],
  ["the fire at its top", [0, 1e6].map((exp) => grade.attrAdd(10, fire, 3, exp)), [49, 49]],
  ["couple foes", [cpCopyBossAtt(1).hp, cpCopyBossAtt(26).hit, cpCopySmallAtt(1).def], [640000, 3392776, 1320]],
  [
    "places",
    ["210001,5", "210003,301", "210010,1", ""].map((part) => getAvatarPos(part, 5, 5)),
    [{ x: 370, y: 350 }, { x: 255, y: 505 }, undefined, undefined],
  ],
])("computes %s", (_name, computed, expected) => {
  expect(computed).toEqual(expected);
});

it("grows a rune's attribute by the row of its id", () => {
  // Must run before the parameters are set, because it expects the missing configuration to give
  // undefined.
  expect(runeRandomAttrs(3, 100, 8000)).toBeUndefined();
  const parameters = (offset: number) => `1000000,500000,1100000,1000000,1000000,1,${offset}`;
  TemplateManager.setConfigValue("RUNE_RANDOM_ATTR_PARS", `${parameters(0)}|${parameters(1_000_000)}`);
  // The tail 8000 is the last id of the first row: 100 × 4.86 = 486. The tail 8001 takes the
  // second, whose offset adds 1: 10 × 5.86 rounds to 59, and the percent sign is kept.
  expect([runeRandomAttrs(3, 100, 708000), runeRandomAttrs(3, "10%", 708001)]).toEqual(["486", "59%"]);
});
