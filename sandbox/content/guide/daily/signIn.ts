/*
 * Supplies the sign-in calendar: the prizes of its days, the stage prizes of two rounds and the
 * texts. Both kinds of prize end up in one preview table, under keys made by separate functions.
 * The feature opens at chapter 2.
 */
import { SIGN_JUMP, WELFARE_SWITCH } from "@/guide/welfare/protocol";
import { CYCLE_DAYS, dayPreviewKey, stagePreviewKey } from "@/guide/welfare/rules";
import { banner } from "../../art/recipes/banner";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { cultivation, evolutionStones, gold, points, prize, speedUp, spirits, whetstones } from "./prizes";

/** The calendar's rows grow richer. */
const calendarRow = (row: number) => [
  gold(5000 * row),
  whetstones(5 * row),
  cultivation(50 * row),
  spirits(row),
  points(30 * row),
];
/**
 * Four rows of five make 20 days in order: day 1 pays 5000 gold, day 6 starts the second row with
 * 10000 and day 20 pays 120 points.
 */
const DAYS = [1, 2, 3, 4].flatMap(calendarRow);

/**
 * Four prizes in the order of the four thresholds in DAYSIGN_STAGE_AWARD. Counts without the round
 * stay fixed: the last stage of round 2 pays 1000 points but still 8 evolution stones.
 */
const stages = (round: number) => [
  prize(points(50 * round), gold(20_000)),
  prize(whetstones(30 * round), speedUp(3600)),
  prize(evolutionStones(4 * round), cultivation(500)),
  prize(points(500 * round), evolutionStones(8)),
];

const functions = defineFunctions([{ id: WELFARE_SWITCH, name: "福利", opens: atChapter(2) }]);
/**
 * Days and rounds are keyed from 1, stages from 0.
 */
const previews = [
  ...DAYS.map((goods, index) => [dayPreviewKey(index + 1), prize(goods)]),
  ...[1, 2].flatMap((round) => stages(round).map((goods, stage) => [stagePreviewKey(round, stage), goods])),
];

export default defineContent(functions, {
  tables: { previewtemp: Object.fromEntries(previews) },
  config: { DAYSIGN_STAGE_AWARD: `3,7,15,${CYCLE_DAYS}` },
  json: { output: { [SIGN_JUMP]: "每日签到" } },
  sheets: { welfare: { frames: { sign_banner: banner("日日签到 仙缘不断", "calendar", "jade", { height: 88 }) } } },
  texts: {
    sign1: "每日签到",
    sign2: "断签不清零，签满开启新一轮",
    sign3: "累计签到{}天",
    lottery06: "本轮大奖",
    sign_tab: "签到",
    activityReward: "激活奖励",
    CP34: "领取",
    sign_now: "签到领奖",
    sign_done: "今日已签",
    sign_day: "第{}天",
    sign_days: "{}天",
    sign_stage_note: "本轮签到{}天可领取（已签{}天）",
  },
});
