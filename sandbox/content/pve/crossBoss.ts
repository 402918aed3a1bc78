/*
 * Sets up the cross-server bosses: one camp for each band of rebirth grades, with damage targets,
 * prizes for damage and ranking, and the texts. The bands are the common source. A band's position
 * gives its map id, its chapter sets the size of prizes and targets, and its stage becomes part of
 * the keys for prizes and configuration, so changing a stage renames all of these together.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { AURA_CONDITION } from "@/cultivation/aura/protocol";
import { BossSwitch } from "@/pve/bossHall/protocol";
import { CampType } from "@/pve/campaign/camps";
import { RAISED_REWARDS } from "@/pve/modes/steps/raisedRewards";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { inOrder } from "../core/inOrder";
import { atChapter, privilegeRows } from "../core/privilegeRows";
import { points } from "../guide/daily/prizes";
import { BOSSES as B } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { damagePrizes, damageShare, damageTargets, placePrizes, rollPrize } from "./damageContent";

/**
 * The four bands take the ids 32220 to 32223 in their order.
 */
const FIRST_MAP = 32220;
/**
 * All bands open at this chapter. The chapter inside a band sets strength and prizes, not the
 * opening.
 */
const OPENS_AT = 67;
/** The rebirth grades that each boss is for, their first stage, and the chapter whose boss it matches. */
const BANDS = [
  { grades: [0, 9], stage: 0, chapter: 40, boss: B.giant },
  { grades: [10, 18], stage: 4, chapter: 52, boss: B.trueFox },
  { grades: [19, 27], stage: 7, chapter: 64, boss: B.torchDragon },
  { grades: [28, 72], stage: 10, chapter: 80, boss: B.stoneLion },
] as const;

/**
 * Shared by the configuration and the texts, so both show the same names. The configuration joins
 * them with "|", so a name must not contain that sign.
 */
const LISTS = { players: "跨服个人榜", guilds: "跨服仙盟榜" };

/**
 * sp2 is the band's lowest grade less 10 but not below 0, which gives 0, 0, 9 and 18. sp5 holds
 * both ends of the band, as "10,18". The tiers run from the best down: factors 3, 2 and 1 bring
 * 60, 40 and 20 points.
 */
const camps = bossCamps(
  BANDS.map(({ grades, chapter, boss }, index) => ({
    mapid: FIRST_MAP + index,
    type: CampType.CrossBoss,
    bosses: [boss],
    chapter,
    lifeScale: 14,
    con: ConditionType.Chapter,
    conval: OPENS_AT,
    sp1: index + 1,
    sp2: Math.max(0, grades[0] - 10),
    sp5: grades.join(","),
    sp8: damageShare(chapter, 1),
    tiers: [3, 2, 1].map((factor) => bossPrize(chapter, factor, points(20 * factor))),
  })),
);
const functions = defineFunctions([{ id: BossSwitch.Cross, name: "跨服首领", opens: atChapter(OPENS_AT) }]);

/**
 * The stage in the prefix keeps the bands apart once their records are merged, as in 456_0_1 and
 * 456_4_1. The targets in CROSS_BOSS_DAMAGE_4 and the prizes 456_4_1 to 456_4_5 come from the same
 * list of steps, so each target has its prize.
 */
export default defineContent(camps, functions, {
  tables: {
    privilegetemp: privilegeRows(RAISED_REWARDS.masterType, RAISED_REWARDS.sonType, [
      { condictionType: AURA_CONDITION, condictionValue: 1, reward: 500 },
    ]),
    previewtemp: {
      ...Object.assign({}, ...BANDS.map(({ stage, chapter }) => damagePrizes(`456_${stage}`, chapter))),
      ...Object.assign({}, ...BANDS.map(({ stage, chapter }) => placePrizes(`455_${stage}`, chapter))),
      "458_4": rollPrize(2),
      cross_roll: rollPrize(2),
    },
  },
  config: {
    CROSS_BOSS_OPEN: inOrder({ fromHour: 10, toHour: 22 }),
    CROSS_BOSS_CONFIG: inOrder({ aDay: 3, forSale: 3, price: 40 }),
    CROSS_BOSS_LUCKY: "75,50,25,0",
    CROSS_BOSS_LISTS: `${LISTS.players}|${LISTS.guilds}`,
    ...Object.fromEntries(BANDS.map(({ stage, chapter }) => [`CROSS_BOSS_DAMAGE_${stage}`, damageTargets(chapter)])),
  },
  json: {
    desc: {
      CROSS_BOSS: [
        "跨服首领在开放时间内由各服道友共同讨伐，倒下后不久便会重现。",
        "击败首领时才消耗一次挑战次数，按伤害名次获得奖励。",
        "当日累计伤害达到目标，可领取伤害奖励，离开后也不会失去。",
        "首领的生命每降到一个标记，所有出手的道友都会掷点争夺幸运宝藏。",
        "个人与仙盟按转数分榜，每日零点依排名以邮件发放奖励。",
      ].join("\n"),
    },
  },
  texts: {
    cross_boss_others: "这位首领由其他转数的道友讨伐",
    cross_boss_tab: "跨服首领",
    cross_boss_rank: LISTS.players,
    cross_boss_raised: "光环加持：奖励已提升至<font color='#41ff28'>{}倍</font>",
    campaign140: '激活光环，奖励提升至<font color="#f5c65a">{}倍</font> <a href="event:aura"><u>前往</u></a>',
    cross_boss_guilds: LISTS.guilds,
    boss_buy_challenge: "是否花费{}仙玉购买一次挑战？",
    cboss_1: "{}-{}转",
    cboss_2: "巅峰{}-{}转",
    cboss_3: "今日伤害第一",
    cboss_5: "剩余挑战次数：{}/{}",
    cboss_6: "每日{}点至{}点开放",
    cboss_8: "累计伤害<font color='#41ff28'>{}</font>（{}/{}）",
    cboss_9: "累计伤害<font color='#ff5a4c'>{}</font>（{}/{}）",
    cboss_14: "跨服首领现世，诸位道友速来讨伐！",
  },
});
