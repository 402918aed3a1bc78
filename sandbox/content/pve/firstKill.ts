/*
 * Lays down the rewards for first kills, by turn and by kind of reward, and adds the page's
 * switch, its button in the top bar and its words.
 */
import { formatGoodsList } from "@/core/goods/goodsList";
import { FIRST_KILL_REWARDS, FIRST_KILL_SWITCH, firstKillGoods } from "@/pve/firstKill/protocol";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { gold, points } from "../guide/daily/prizes";
import { barButtons } from "../mainui/barButtons";

/**
 * Starts at the second turn, and the switch below opens at 24, the chapter with which the second
 * turn of the field bosses begins.
 */
const TURNS = [2, 3, 4, 5];

const functions = defineFunctions([{ id: FIRST_KILL_SWITCH, name: "首杀", opens: atChapter(24) }]);
const { sheets, staticData } = barButtons("top", { FIRST_KILL: { art: ["broken-skull", "首杀", "red"], index: 34 } });

/**
 * A reward grows with both numbers: turn 3 and reward 2 give 10 * 3 * 2 = 60 points and 120,000
 * gold. The key comes from firstKillGoods, which belongs to the protocol, so it must not be
 * spelled out here.
 */
export default defineContent(functions, {
  sheets,
  staticData,
  tables: {
    previewtemp: Object.fromEntries(
      TURNS.flatMap((turn) =>
        FIRST_KILL_REWARDS.map((reward) => [
          firstKillGoods(turn, reward),
          formatGoodsList([points(10 * turn * reward), gold(20_000 * turn * reward)]),
        ]),
      ),
    ),
  },
  images: pageScenery({ first_kill: ["inferno", 0.7, "hall"] }),
  texts: {
    first_kill: "首杀",
    first_kill_by: "全服首杀：{}",
    first_kill_open: "尚无人击杀",
    first_kill_1: "全服首杀",
    first_kill_2: "亲手击杀",
    first_kill_3: "夺得第一或归属",
    first_kill_news: "{}率先击杀了{}，全服道友均可领取首杀奖励！",
    first_kill_mark: "首杀",
  },
});
