/*
 * Defines the sword pool's opening, weekly ranking prizes, scenery and wording. The prizes are
 * worked out as key and value pairs and turned into table rows at the export. Each prize grows
 * with one size: the first step has 5, giving 100 points, 5 chests and 50 honour, and the fourth
 * has 2, giving 40, 2 and 20.
 */
import { GUILD_HONOUR } from "@/guild/model/rules";
import { SWORD_POOL_SWITCH } from "@/guild/swordPool/protocol";
import { POOL_RANK_REWARDS } from "@/guild/swordPool/rules";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { chests, join, points } from "../shop/growthGoods";

/** The first places of a week's guilds earn more. */
const PRIZES = [5, 4, 3, 2].map((size, index) => [
  `${POOL_RANK_REWARDS.preview}_${index + 1}`,
  join(points(20 * size), chests(size), `${GUILD_HONOUR},${10 * size}`),
]);

/**
 * The switch id comes from the protocol, and `atChapter(40)` states when the function opens.
 */
const functions = defineFunctions([{ id: SWORD_POOL_SWITCH, name: "剑池", opens: atChapter(40) }]);

/**
 * `previewtemp` gets one row for each pair, with keys ending in `_1` to `_4`. A fifth size above
 * would add a row here by itself.
 */
export default defineContent(functions, {
  tables: { previewtemp: Object.fromEntries(PRIZES) },
  images: pageScenery({ sword_pool: ["night", 0.35, "grotto"] }),
  sheets: {
    guild: { group: "screens", frames: { sword_rank: medallion("honour-roll", "", { tone: "cyan" }) } },
  },
  texts: {
    swordpool03: "池中仙剑<font color=#41ff28>{}</font>把，每次供奉得<font color=#41ff28>{}</font>点剑气",
    swordpool04: "全盟九仙剑属性<font color=#41ff28>+{}%</font>",
    swordpool09: "本周在剑池供奉，即可上榜",
    swordpool10: "剑气",
    swordpool10_1: "剑气",
    swordpool_people: "养剑榜",
    swordpool_guilds: "剑池榜",
    swordpool_level: "剑池{}级",
    swordpool_worshipped: "已供奉",
    swordpool_empty: "池中尚无仙剑，待盟中有人觉醒九仙剑，剑池自开",
    swordpool_leader: "唯有盟主可提升剑池",
    swordpool_not_now: "此刻不能供奉",
  },
  json: {
    desc: {
      SWORD_POOL: [
        "成员觉醒的九仙剑，最强的一把会映入剑池。",
        "每日可供奉一次，池中仙剑越多，剑气越盛。",
        "剑气圆满后，由盟主以仙玉提升剑池。",
        "剑池越高，全盟九仙剑的属性越强，离盟即失。",
      ].join("\n"),
    },
  },
});
