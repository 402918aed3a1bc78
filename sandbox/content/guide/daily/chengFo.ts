/*
 * Defines a two-page path of rewards, one page measured by chapter and the other by level, with
 * its switch, top bar button and pictures. The page number ties everything together: it picks the
 * tab icons and ends the keys of the tab, description and goal texts, so a third page would need
 * all of these.
 */
import type { ChengFoPageRow } from "@sandbox/server/guide/chengFo";
import { ConditionType } from "@/core/conditions/ConditionType";
import { CHENG_FO_SWITCH } from "@/guide/chengfo/protocol";
import { chengFoTabIcon } from "@/guide/chengfo/tabIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { tabIcons } from "../../art/recipes/tabIcons";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { barButtons } from "../../mainui/barButtons";
import { enlightened, road, step } from "./enlightenment";
import { evolutionStones, points, whetstones } from "./prizes";

const OPENS_AT = 45;

/**
 * Gives nine rewards: three rounds of whetstones, evolution stones and points, each round larger
 * than the last. Targets rise evenly, so the first page runs 45, 50 and on to 85, and the second
 * 90, 100 and on to 170. The count matches the nine places drawn by the road in enlightenment.ts.
 * The parameter step hides the imported picture function here.
 */
const rewards = (first: number, step: number) =>
  [1, 2, 3]
    .flatMap((row) => [whetstones(20 * row), evolutionStones(3 * row), points(100 * row)])
    .map((goods, index) => ({ ...goods, target: first + step * index }));

const pages: ChengFoPageRow[] = [
  { page: 1, condition: ConditionType.Chapter, rewards: rewards(OPENS_AT, 5) },
  { page: 2, condition: ConditionType.Level, rewards: rewards(2 * OPENS_AT, 10) },
];
const functions = defineFunctions([{ id: CHENG_FO_SWITCH, name: "成佛之路", opens: atChapter(OPENS_AT) }]);
const button = barButtons("top", { chengFo: { art: ["lotus", "成佛"], index: 60 } });

export default defineContent(functions, button, {
  tables: { chengfotemp: rowsBy("page", pages) },
  sheets: {
    chengfo: {
      group: "ChengFoFrame",
      frames: {
        chengfo_road: road,
        chengfo_goal: enlightened,
        chengfo_step: step("silver"),
        chengfo_step_lit: step("pink"),
      },
    },
  },
  files: Object.fromEntries([
    ...tabIcons(chengFoTabIcon, 1, "lotus", "pink"),
    ...tabIcons(chengFoTabIcon, 2, "meditation", "gold"),
  ]),
  images: pageScenery({ chengfo: ["dusk", 0.45] }),
  texts: {
    chengfo_title: "成佛",
    chengfo_tab_1: "行路",
    chengfo_tab_2: "修身",
    chengfo_desc_1: "每过一程，皆有善果",
    chengfo_desc_2: "修行日深，福报日厚",
    chengfo_goal_1: "第{}关",
    chengfo_goal_2: "{}级",
  },
});
