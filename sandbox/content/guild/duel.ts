/*
 * Builds the content of the guild duel, in which members fight the doubles of a rival guild's
 * members: the arena map, the timetable, the prizes for winners, losers, the best fighter and the
 * ranks, and the texts. The rules module supplies the ids and prize keys, and the amounts are set
 * here. Map, switch and guide are prepared first and passed to defineContent ahead of the tables
 * that belong to the duel itself.
 */
import { HOUR_SECONDS } from "@/core/time/units";
import { DUEL_JUMP, DUEL_MAP, DUEL_PRIZE, DUEL_RANK_REWARDS, DUEL_SCENE, DUEL_SWITCH } from "@/guild/duel/rules";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { onWeekdays } from "../guide/daily/modeTimes";
import { evolutionStones, gold, points, prize, spirits } from "../guide/daily/prizes";
import { duelMap } from "../pvp/maps";
import { PALACE_CHAPTER } from "../pvp/skyPalace/chapters";
import { mailTexts } from "../social/mail/mailTexts";
import { rankPrizes } from "../social/ranks/rankPrizes";
import { defineHowTo } from "../widgets/defineHowTo";
import { mapContent } from "../world/maps/mapContent";
import { warOrders } from "./war/warOrders";

/**
 * Takes the goods id as well as the count, so one helper covers both coins and honour in the
 * prizes below.
 */
const amount = (tid: number, count: number) => ({ tid, count });
/**
 * The arena comes from the shared duelMap recipe, told apart by its own map id, scene and name.
 */
const maps = mapContent(duelMap(DUEL_MAP, DUEL_SCENE, "仙盟对决台"));
/**
 * Four chapters after the sky palace.
 */
const functions = defineFunctions([{ id: DUEL_SWITCH, name: "仙盟对决", opens: atChapter(PALACE_CHAPTER + 4) }]);
const guide = defineHowTo("guild_duel", "各展所长，逐一击破", "violet", [
  ["scroll-brush", "报名", "由盟主或副盟主为仙盟报名"],
  ["sword-clash", "挑战", "挑战敌盟道友的分身，伤势会一直保留"],
  ["crown", "决胜", "击倒更多对手的仙盟获胜"],
]);

/**
 * Days 1, 3 and 5 are Monday, Wednesday and Friday, and 21 * HOUR_SECONDS is nine in the evening.
 * The FAMILY_DUEL description tells players the same days and hour in words, so a new time has to
 * be written in both places. Losers get half the winners' coins and war orders, 90 against 180 and
 * 2 against 4, and no spirits. Rank prizes grow with n: n = 2 gives 100 points, 4 war orders, 4
 * spirits and 120,000 gold. The record lines fd_hurt and fd_felled hold the same five gaps in the
 * same order, colour and name of the challenger, colour and name of the foe, then the damage, so
 * keep them alike when rewording.
 */
export default defineContent(maps, functions, guide, {
  tables: {
    modeltimetemp: onWeekdays(DUEL_JUMP, 21 * HOUR_SECONDS, [1, 3, 5]),
    previewtemp: {
      [DUEL_PRIZE.won]: prize(amount(GUILD_COIN, 180), amount(GUILD_HONOUR, 25), warOrders(4), points(120), spirits(3)),
      [DUEL_PRIZE.lost]: prize(amount(GUILD_COIN, 90), amount(GUILD_HONOUR, 12), warOrders(2), points(50)),
      [DUEL_PRIZE.best]: prize(amount(GUILD_HONOUR, 40), points(100), evolutionStones(30)),
      ...rankPrizes(DUEL_RANK_REWARDS, (n) =>
        prize(points(50 * n), warOrders(2 * n), spirits(2 * n), gold(60_000 * n)),
      ),
    },
  },
  config: { FAMILY_DUEL_BUY_CONFIG: "20,40,60,80,100" },
  images: pageScenery({ guild_duel: ["night", 0.5, "terrace"] }),
  json: {
    output: { [DUEL_JUMP]: "仙盟对决" },
    desc: {
      FAMILY_DUEL: [
        "每周一、三、五举行。当日20:30前由盟主或副盟主报名，20:45公布对手，21:00至22:00为对决时间。",
        "每人每场有三次挑战机会，可另行购买。购得的次数用完为止，可留待下场。",
        "挑战的是敌盟道友的分身，其伤势在整场对决中保留，同盟可接力击倒。",
        "时间结束时击倒更多对手的仙盟获胜，击倒相同则伤势较轻者胜；若一方全员倒下，立即分出胜负。",
        "奖励请在当日领取，逾期以邮件送达。",
      ].join("\n"),
    },
  },
  texts: {
    guild_duel: "仙盟对决",
    fd_3_1: "报名截止：{}",
    fd_3_2: "公布对手：{}",
    fd_3_3: "距离对决：{}",
    fd_3_4: "对决截止：{}",
    fd_3_5: "下次报名：{}",
    fd_7: "伤害排行",
    fd_8: "出手道友",
    fd_9: "累计伤害",
    fd_10: "对决结束后即可领取",
    fd_11: "最佳道友额外奖励",
    fd_14: "对决奖励",
    fd_24: "现在无法挑战这位道友",
    fd_life_left: "对手剩余生命：<font color=#f5c65a>{}</font>%",
    fd_foe_felled: "对手已被击倒！",
    fd_won: "胜方奖励",
    fd_lost: "负方奖励",
    fd_challenge: "挑战",
    fd_rank: "伤害",
    fd_rank_title: "对决榜",
    fd_nobody: "还没有道友出手",
    fd_no_records: "还没有人出手",
    fd_felled_stamp: "已倒下",
    fd_count: "剩余挑战次数：<font color={}>{}</font>/{}",
    fd_claim_won: "领取胜方奖励",
    fd_claim_lost: "领取奖励",
    fd_state_signed: "本盟已报名，静候对手揭晓",
    fd_state_missed: "本盟没有报名本场对决",
    fd_state_watches: "你在对手公布后入盟，本场只能观战",
    fd_state_won: "本盟胜出！",
    fd_state_lost: "本盟惜败，来日再战",
    fd_officers: "请盟主或副盟主报名",
    fd_no_more: "本场已不能再购买",
    fd_decided: "对决已分出胜负，无需再购买挑战",
    fd_buy: "是否花费{}仙玉，增加一次挑战机会？",
    fd_hurt: "<font color={}>{}</font>挑战<font color={}>{}</font>，造成{}%伤害",
    fd_felled: "<font color={}>{}</font>挑战<font color={}>{}</font>，造成{}%伤害，将其击倒！",
    ...mailTexts({ guild_duel: ["对决奖励", "仙盟对决已经落幕，这是你尚未领取的奖励。"] }),
  },
});
