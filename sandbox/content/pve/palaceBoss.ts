/*
 * Sets up the palace boss: a map with two ordinary bosses and a rare one, the ticket that opens
 * the owner's treasure, opening times, help and texts. One chapter number drives the strength of
 * the bosses, the entry condition, the prizes and the switch. The reward tiers of the camp and the
 * titles made by rewardTitles are matched by position.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { UIConst } from "@/core/ui/UIConst";
import { BossJump, BossSwitch } from "@/pve/bossHall/protocol";
import { CampType } from "@/pve/campaign/camps";
import { PALACE_TICKET } from "@/pve/palaceBoss/protocol";
import { ribbon } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { points } from "../guide/daily/prizes";
import { BOSSES as B } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { rollPrize } from "./damageContent";
import { OWNER, rewardTitles } from "./rewardTitles";

/**
 * Used for the camp, its condition, both prizes and the function, so the hall can't open before
 * its bosses may be fought.
 */
const CHAPTER = 51;

/**
 * The order of tiers matters: the first is the owner's and the second is for the other
 * participants, as the titles in the export say. A third tier would need a third title there.
 */
const camps = bossCamps([
  {
    mapid: 32240,
    type: CampType.PalaceBoss,
    name: "凌霄宝殿",
    bosses: [B.buddha, B.general],
    rare: B.goldenLion,
    chapter: CHAPTER,
    lifeScale: 7,
    con: ConditionType.Chapter,
    conval: CHAPTER,
    tiers: [bossPrize(CHAPTER, 4, { tid: SampleGoods.treasureChest, count: 3 }), bossPrize(CHAPTER, 1, points(10))],
  },
]);
const functions = defineFunctions([{ id: BossSwitch.Palace, name: "宝殿首领", opens: atChapter(CHAPTER) }]);
/**
 * The two free tickets a day are promised in the description alone; no number in this entry grants
 * them.
 */
const goods = defineGoods([
  {
    tid: PALACE_TICKET,
    name: "宝殿令",
    qua: 5,
    desc: "在凌霄宝殿夺得首领归属时，可开启它的宝藏。每日赠送两枚。",
    outsrc: "每日发放",
    fucjumpid: BossJump.Palace,
    art: goodsIcon("command-token", "gold"),
  },
]);

/**
 * Each opening is a pair split by a bar. The 3600 is the one hour that the help text promises, and
 * 46800 and 75600 are 13 and 21 hours in seconds. Change the help along with them.
 */
export default defineContent(camps, functions, goods, {
  tables: {
    previewtemp: { palace_roll: rollPrize(1) },
  },
  config: { PALACE_BOSS_OPEN_TIME: "46800,3600|75600,3600", PALACE_BOSS_BUY: inOrder({ forSale: 5, price: 40 }) },
  sheets: { palaceboss: { group: UIConst.BOSS, frames: { pb_time: ribbon("限时", "red") } } },
  json: {
    desc: {
      PALACE_BOSS: [
        "凌霄宝殿每日开放两次，每次一个小时，殿内有多位首领。",
        "其中一位是稀有首领，更为强悍，宝藏与奖励皆加倍。",
        "击败归属者即可夺取首领，首领倒下时的归属者消耗一枚宝殿令开启宝藏，其他出手的道友获得参与奖励。",
        "首领倒下时，所有出手的道友还会掷点争夺幸运宝藏，点数最高者得。",
        "与道友组队，每人可增加战利品；同盟道友加倍计算。",
      ].join("\n"),
    },
  },
  texts: {
    ...rewardTitles([CampType.PalaceBoss], `${OWNER}（消耗一枚宝殿令）`, "其余参与者"),
    palace_boss_tab: "宝殿首领",
    palace_boss_ticket: "宝殿令：<font color='{}'>{}</font>",
    palace_boss_fallen: "首领已尽数伏诛，请等待复活",
    palace_boss_opens: "<font color=#ff2d2d>{}</font>后开启",
    palace_boss_heroes: "近日夺魁",
    campaign125: '{}杀入了宝殿，<a href="event:camp"><u>速来夺宝</u></a>！',
    palaceboss01: "众首领镇守宝殿，击败归属者即可夺取首领，宝藏归最后的归属者所有。",
  },
});
