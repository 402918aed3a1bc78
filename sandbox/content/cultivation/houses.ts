import type { PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";
import { TurnupGoods, TurnupPrivilege, TurnupSwitch, TurnupTrack } from "@/cultivation/turnup/protocol";
import { HOUSES } from "@/cultivation/turnup/rules/houses";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { allOf, atChapter, privilegeRows } from "../core/privilegeRows";
import { upgradeTrack } from "../core/upgradeTrack";
import { atRebirth, firstGradeOf } from "./rebirthCurve";

const OPENS_AT = 26;
const TOP_VEIN = 30;
/** Collections come often while a player is new to it: up to this chapter, and after so many minutes. */
const EARLY = "35,10";
const INTERVAL_MINUTES = 120;

/** The stage that opens a house, what a collection yields, and the box that it may bring with its chance per thousand. */
const RECIPES = [
  { stage: 1, reward: 40, p6: `${TurnupGoods.veinStone},300` },
  { stage: 2, reward: 55, p6: `${TurnupGoods.breakPill},150` },
  { stage: 3, reward: 70, p6: `${TurnupGoods.veinStone},450` },
  { stage: 5, reward: 90, p6: `${TurnupGoods.breakPill},250` },
];

/** The stages that bring the seats of a house. The first comes with it. */
const seatsFrom = (stage: number) => [stage, stage + 1, stage + 3, stage + 6];

/** The stages at which a house that is open already gets a further seat. */
export const SEAT_STAGES: ReadonlySet<number> = new Set(RECIPES.flatMap(({ stage }) => seatsFrom(stage).slice(1)));

const rows = HOUSES.map((house, index): Record<number, PrivilegeTemp> => {
  const { stage, ...yields } = RECIPES[index] ?? { stage: 1 };
  const seats = seatsFrom(stage).map(firstGradeOf).join(",");
  const terms = { ...allOf(atRebirth(firstGradeOf(stage))), p1: INTERVAL_MINUTES, p3: seats, p5: EARLY };
  return privilegeRows(TurnupPrivilege.House, house, [{ ...terms, ...yields }]);
});

const veins = HOUSES.flatMap((house): UpgradeTemp[] =>
  upgradeTrack({ masType: TurnupTrack.Vein, sonType: house, maxgrade: TOP_VEIN }, () => ({
    cost: String(TurnupGoods.essence),
    cost2: String(TurnupGoods.veinStone),
    p1: 8 + 2 * house,
  })),
);

const functions = defineFunctions([{ id: TurnupSwitch.Houses, name: "洞府", opens: atChapter(OPENS_AT) }]);

export default defineContent(functions, {
  tables: {
    privilegetemp: Object.assign({}, functions.tables.privilegetemp, ...rows),
    upgradetemp: rowsBy("tid", veins),
  },
  config: { CENTS_HOUSE_GW_GO_BATTLE_PRE: "3,5|4,10|5,15|6,20|7,30|8,40|9,50|10,60" },
});
