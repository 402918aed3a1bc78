/*
 * Works out the prizes of the reward hall's four tracks, login, online time, weekly card and
 * recharge, and supplies its banners and texts. Each track is a list of goods texts whose places
 * become preview keys through previewsOf. The online and recharge thresholds also go out as
 * config, in the same order as their prizes, so a step's number fits both.
 */
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { type HallTrack, stepPreviewKey, WEEK } from "@/guide/welfare/hallRules";
import { WEEKLY_CARD } from "@/guide/welfare/protocol";
import { banner } from "../../art/recipes/banner";
import { defineContent } from "../../build/defineContent";
import { definePacks } from "../../shop/definePacks";
import { cultivation, evolutionStones, gold, points, prize, speedUp, spirits, whetstones } from "./prizes";

const ONLINE_MINUTES = [5, 15, 30, 45, 60];
const RECHARGE_YUAN = [6, 30, 68, 128];

/**
 * Steps count from 0, so the prize for 5 minutes online is filed under step 0 of its track.
 */
const previewsOf = (track: HallTrack, prizes: readonly string[]) =>
  Object.fromEntries(prizes.map((goods, index) => [stepPreviewKey(track, index), goods]));

/**
 * Odd days add whetstones and even days spirits: day 3 pays 60 points, 30000 gold and 15
 * whetstones, day 4 pays 80 points, 40000 gold and 4 spirits.
 */
const logins = WEEK.map((day) =>
  prize(points(20 * day), gold(10_000 * day), day % 2 ? whetstones(5 * day) : spirits(day)),
);
/**
 * Both counts grow with the minutes: 15 minutes pay 7500 gold and 900 speedUp.
 */
const online = ONLINE_MINUTES.map((minutes) => prize(gold(500 * minutes), speedUp(60 * minutes)));
const weekly = WEEK.map((day) => prize(points(60), cultivation(100), evolutionStones(day)));
/**
 * The stones are a tenth of the yuan, rounded up, so even the smallest step pays one: 6 gives 1,
 * 30 gives 3, 68 gives 7 and 128 gives 13.
 */
const recharge = RECHARGE_YUAN.map((yuan) =>
  prize(whetstones(yuan), gold(5000 * yuan), evolutionStones(Math.ceil(yuan / 10))),
);

/**
 * WEEKLY_CARD is spread first, so the fields after it replace any of the same name.
 */
const card = definePacks([
  { ...WEEKLY_CARD, sontype: 1, buytype: Currency.point, price: 280, renews: "day", goods: prize(gold(50_000)) },
]);

export default defineContent(card, {
  tables: {
    previewtemp: {
      ...previewsOf("login", logins),
      ...previewsOf("online", online),
      ...previewsOf("weekly", weekly),
      ...previewsOf("recharge", recharge),
    },
  },
  config: { ONLINE_AWARD_MINUTES: ONLINE_MINUTES.join(), DAILY_RECHARGE_YUAN: RECHARGE_YUAN.join() },
  sheets: {
    welfare: {
      group: UIConst.FAIRYWELFARE,
      // Every tab's banner is on it: any finer, and sending it to the GPU slows the opening.
      resolution: 1.5,
      frames: {
        hall_login: banner("七日仙缘", "sunrise", "orange", { subtitle: "累计登录，日日有礼" }),
        hall_online: banner("静修有得", "hourglass", "jade", { subtitle: "在线即可领取，每日0点重置" }),
        hall_weekly: banner("七日供奉", "two-coins", "violet", { subtitle: "每日领取一份，漏领不作废" }),
        hall_recharge: banner("每日充值", "open-treasure-chest", "red", { subtitle: "当日累计，每日0点重置" }),
      },
    },
  },
  texts: {
    hall_login_tab: "七日",
    hall_login_title: "七日登录",
    hall_login_step: "累计登录{}天",
    hall_online_tab: "在线",
    hall_online_title: "在线奖励",
    hall_online_step: "今日在线{}分钟",
    hall_weekly_tab: "周卡",
    hall_weekly_title: "周卡",
    hall_weekly_buy: "{}仙玉开通",
    hall_weekly_ask: "花费{}仙玉开通周卡？此后七日，每日可领一份供奉。",
    hall_recharge_tab: "日充",
    hall_recharge_title: "每日充值",
    hall_recharge_step: "今日充值{}元（已达成{}天）",
  },
});
