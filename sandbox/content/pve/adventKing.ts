/*
 * Builds four world bosses that come at set times of the day, with their maps, ranked prizes,
 * damage rewards and texts. A king's index gives it a map id and a chapter to match in strength,
 * and bossCamps makes the map, boss and camp rows from these. Rewards for damage and for rebirth
 * stages lie in the preview table under generated keys, and the config strings refer to them by
 * the same keys. Changing the order of the kings therefore moves their map ids and strength as
 * well as their times.
 */
import { BuffEffectType } from "@/battle/buffs/buffKinds";
import { ConditionType } from "@/core/conditions/ConditionType";
import { formatGoodsList } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { ADVENT_SWITCH } from "@/pve/adventKing/protocol";
import { GRADES_PER_PREVIEW } from "@/pve/adventKing/rules";
import { CampType } from "@/pve/campaign/camps";
import { SHURA_TICKET } from "@/pve/shura/protocol";
import { textBadge } from "../art/recipes/badge";
import { pageScenery } from "../art/recipes/pageScenery";
import { SampleBuff } from "../battle/sampleSkills";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { TOP_REBIRTH } from "../cultivation/rebirthCurve";
import { points } from "../guide/daily/prizes";
import { mailTexts } from "../social/mail/mailTexts";
import { BOSSES as B, type CreatureEntry } from "../world/creatures/roster";
import { type BossCampRecipe, bossCamps, bossPrize } from "./bossCamps";
import { SHURA_CHAPTER } from "./shura";
import { THUNDER_LORD, thunderLordTraits } from "./thunderLord";

const FIRST_MAP = 31120;
const CHAPTER = 44;
/**
 * The seconds in one minute, so that all times here come out in seconds: 17.5 * 60 * 60 is 63000,
 * half past five in the afternoon.
 */
const MINUTES = 60;
const LASTS = 30 * MINUTES;

/** Stone neither reels nor turns into anything else. */
const stoneTraits = { withstands: [BuffEffectType.Dizzy, BuffEffectType.AvatarChange] };

/** With the second of the day at which each comes. */
const KINGS: readonly { boss: CreatureEntry; comes: number; traits?: BossCampRecipe["traits"] }[] = [
  { boss: B.stoneLion, comes: 11 * 60 * MINUTES, traits: stoneTraits },
  { boss: B.starWhale, comes: 15 * 60 * MINUTES },
  { boss: THUNDER_LORD, comes: 17.5 * 60 * MINUTES, traits: thunderLordTraits },
  { boss: B.starMother, comes: 22 * 60 * MINUTES, traits: { buffs: [SampleBuff.opening] } },
];

/** The damage for each reward, in per mille of the boss's life. */
const STEPS = [2, 10, 30, 80, 160];
/** What the player's rebirth makes of the prize: it grows fast in the first stages, and slowly up to the last. */
const FIRST_RAISES = [1, 1.3, 1.6, 2, 2.5, 3];
/**
 * Rounded up, so that a last group with fewer rebirths than GRADES_PER_PREVIEW still has its
 * stage. The subtraction takes for granted that there are at least as many stages as first raises.
 */
const LATER_RAISES = Math.ceil(TOP_REBIRTH / GRADES_PER_PREVIEW) - FIRST_RAISES.length;
/**
 * The 3 repeats the last of the first raises, so that the curve goes on without a jump: a count of
 * 1 gives 3.1, a count of 5 gives 3.5.
 */
const RAISES = [...FIRST_RAISES, ...sequence(LATER_RAISES, 1).map((count) => 3 + count / 10)];
/**
 * One chest more for each stage up to the sixth; from the seventh on, only the factor still raises
 * the prize.
 */
const MOST_CHESTS = FIRST_RAISES.length;

/**
 * All four open at chapter 44, but are as strong as the bosses of chapters 44, 48, 52 and 56.
 * Their prizes stay at the level of chapter 44. The factors fall from 3 to 1 because the best tier
 * comes first, which gives 45, 30 and 15 points.
 */
const camps = bossCamps(
  KINGS.map(({ boss, traits }, index) => ({
    mapid: FIRST_MAP + index,
    type: CampType.WorldBoss,
    bosses: [boss],
    chapter: CHAPTER + 4 * index,
    lifeScale: 60,
    traits,
    con: ConditionType.Chapter,
    conval: CHAPTER,
    tiers: [3, 2, 1].map((factor) => bossPrize(CHAPTER, factor, points(15 * factor))),
  })),
);
/** The way to it leads through the shura realm. */
const functions = defineFunctions([{ id: ADVENT_SWITCH, name: "世界首领", opens: atChapter(SHURA_CHAPTER) }]);

/**
 * Steps and stages count from 0 in the lists and from 1 in the keys. Table and config both take
 * their keys from these two functions; a key spelled by hand in one of them could point to no row.
 */
const stepKey = (step: number) => `advent_step_${step + 1}`;
const stageKey = (stage: number) => `advent_stage_${stage + 1}`;

/**
 * The damage steps give a growing share of the chapter's prize: the first has the factor 0.2 and
 * 2000 * 44 * 0.2 = 17600 gold, the fifth the full 88000, with a shura ticket instead of points.
 * In the config a comma parts the fields of an entry and a bar the entries, so the first king's
 * time reads 39600,1800.
 */
export default defineContent(camps, functions, {
  tables: {
    previewtemp: {
      ...Object.fromEntries(
        STEPS.map((_, step) => [
          stepKey(step),
          formatGoodsList(
            bossPrize(
              CHAPTER,
              0.2 * (step + 1),
              ...(step === STEPS.length - 1 ? [{ tid: SHURA_TICKET, count: 1 }] : [points(5 * (step + 1))]),
            ),
          ),
        ]),
      ),
      ...Object.fromEntries(
        RAISES.map((factor, stage) => [
          stageKey(stage),
          formatGoodsList(
            bossPrize(CHAPTER, factor, { tid: SampleGoods.travelChest, count: Math.min(MOST_CHESTS, stage + 1) }),
          ),
        ]),
      ),
    },
  },
  config: {
    world_boss_time: KINGS.map(({ comes }) => `${comes},${LASTS}`).join("|"),
    world_boss_award: STEPS.map((rate, step) => `${rate},${stepKey(step)}`).join("|"),
    AKBOSS_PRE: RAISES.map((_, stage) => stageKey(stage)).join("|"),
    WORLD_BOSS_LOTS: `${SampleGoods.treasureChest},3,30`,
  },
  // Which of the day's kings has come, on his head in the side tip.
  sheets: {
    bar: {
      group: SECOND_WAVE_GROUP,
      frames: Object.fromEntries(
        ["一", "二", "三", "四"].map((count, index) => [
          `bar_bossIcon${index + 1}`,
          textBadge(count, "red", { shape: "seal", size: 28 }),
        ]),
      ),
    },
  },
  images: pageScenery({ world_boss: ["dusk", 0.7, "terrace"] }),
  json: {
    desc: {
      WORLD_BOSS: [
        "世界首领每日降临四次，每次半个小时，全服道友共同消耗它的生命。",
        "对当前首领的伤害达到目标，可领取伤害奖励；下一位首领降临时，未领取的奖励以邮件发放。",
        "首领倒下时，所有出手的道友按伤害名次获得奖励，出力最多者所在的仙盟可竞拍它的珍藏。",
        "雷部云君每受八击便凝雷成甲，防御大增，转瞬即散。",
        "紫微星母身形飘忽，但每次闪避都会露出破绽，五秒内受到的伤害提高四分之一。",
        "离开战场后，三十秒内不能再次进入。",
      ].join("\n"),
    },
  },
  texts: {
    ...mailTexts({ world_boss_steps: ["世界首领伤害奖励", "上一位世界首领已离去，道友尚未领取的伤害奖励随信奉上。"] }),
    adventking_tab: "世界首领",
    adventking_here: "<font color='#41ff28'>已降临</font>",
    adventking_over: "已结束",
    adventking_leaves: "首领离去",
    adventking01: "首领倒下时出手者皆得，转数越高越丰厚",
    adventking04: "{}后降临",
    adventking07: "本场排行",
    gwing07: "首领尚未降临",
    rank83: "未上榜",
    revivie8: "历史伤害榜",
  },
});
