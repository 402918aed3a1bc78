/*
 * Builds the red envelopes for new characters, with the two activities tied to them: a gift for
 * recharging on a number of days, and packs whose price is paid back. Envelopes are no activity
 * here; they consist of a function switch, a button, pictures, rules and texts. The tiers of the
 * gift are made from the same list of days that the envelope rules export, which keeps both
 * equally long.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { ENVELOPE_DAYS, RED_ENVELOPES_SWITCH } from "@/activity/redEnvelopes/rules";
import { openRedEnvelope, redEnvelope } from "../art/keepsakes";
import { treasure } from "../art/recipes/treasure";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { chests, gold, join, points } from "../shop/growthGoods";
import { mailTexts } from "../social/mail/mailTexts";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";

/**
 * The seven days are written out in words, so they don't follow `ENVELOPE_DAYS` if that list
 * changes. The `{}` stands for the end of the event.
 */
const RULES = [
  "1. 创建角色后的前七天，每天可开启一封红包，当日未开即过期，活动于{}结束。",
  "2. 点“如何提现”前往一元有礼，在其中充值满七天，即可提现全部红包金额。",
  "3. 提现申请提交后由平台核实发放。",
];

/**
 * Chapter 3 is repeated in the `red_envelopes` button below; the two have to move together.
 */
const functions = defineFunctions([{ id: RED_ENVELOPES_SWITCH, name: "开服红包", opens: atChapter(3) }]);

const buttons = barButtons("top", {
  red_envelopes: { art: [redEnvelope, "红包", "red"], index: 113, isTemp: 1, chapter: 3 },
  one_yuan: { art: ["two-coins", "一元", "gold"], index: 114, isTemp: 1, chapter: 15 },
  direct_crash: { art: ["coins", "返现", "orange"], index: 115, isTemp: 1, chapter: 13 },
});

/**
 * Odd days give a chest and even days gold: day 2 brings 20 points and 40,000 gold, day 3 brings
 * 30 points and one chest. The cash packs give ten points per yuan and one chest more at each
 * step, so 30 yuan brings 300 points and 3 chests.
 */
const activities = defineActivities([
  {
    type: ActivityType.OneYuanGift,
    schedule: calendar.newcomers,
    describe: "一元有礼",
    art: ["two-coins", "gold"],
    tiers: ENVELOPE_DAYS.map((day) => ({
      title: `累计${day}天充值任意金额`,
      target: day,
      rewards: join(points(10 * day), day % 2 ? chests(1) : gold(20_000 * day)),
    })),
  },
  {
    type: ActivityType.DirectCash,
    schedule: calendar.redEnvelopes,
    describe: "购礼返现",
    art: ["coins", "orange"],
    tiers: [1, 6, 30].map((yuan, index) => ({
      title: "",
      value: yuan,
      rewards: join(points(yuan * 10), chests(index + 1)),
    })),
  },
]);

/**
 * The sheet names two groups because both windows draw from it. The mail texts are spread first,
 * so a text written below them would win if the keys were the same.
 */
export default defineContent(activities, functions, buttons, {
  sheets: {
    redbaggift: {
      group: ["RedEnvelopesPopUi", "RedEnvelopesTips"],
      frames: {
        red_envelopes_bag: treasure(redEnvelope, "red"),
        red_envelopes_open: treasure(openRedEnvelope, "red"),
      },
    },
  },
  json: { desc: { RED_ENVELOPES_2: RULES.join("\n") } },
  texts: {
    ...mailTexts({ cash_paid: ["返现已发放", "购礼返现已经结束，你尚未提现的{}元已自动提现。"] }),
    red_envelopes15: "收下",
    red_envelopes30: "点击开启",
    red_envelopes31: "已存入红包，完成一元有礼即可提现",
    red_envelopes46: "如何提现",
    red_envelopes47: "提现",
    red_envelopes48: "红包已提现",
    red_envelopes51: "一元有礼进度 {}/{}，完成即可提现",
    envelope_title: "开服红包",
    envelope_first: "先开启今日的红包，再一并提现",
    envelope_tap: "点击开启今日红包",
    envelope_yuan: "{}元",
    envelope_total: "红包总额：<font color=#41ff28>{}</font>元",
    envelope_opened: "已开启",
    envelope_missed: "已过期",
    envelope_more: "大额",
    envelope_most: "超大额",
    cash_tier: "{}元礼包，购后全额返现",
  },
});
