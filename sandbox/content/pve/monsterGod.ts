/*
 * Sets up two boss camps, one for each daily round of the visiting god, with prizes for rank and
 * for the treasure rolls. Its chapters are reckoned from the opening chapter of the monster dens,
 * so moving the dens moves the god as well.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { BossJump } from "@/pve/bossHall/protocol";
import { CampType } from "@/pve/campaign/camps";
import { GOD_TREASURE } from "@/pve/monsterGod/protocol";
import { defineContent } from "../build/defineContent";
import { points } from "../guide/daily/prizes";
import { BOSSES as B } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { placePrizes, rollPrize } from "./damageContent";
import { MONSTER_CHAPTER } from "./monsterCamp";

/**
 * Comes to 36. The rounds are set at chapters 36 and 40, yet both take their prizes from 36, and
 * both already admit players at 32, the chapter of the dens.
 */
const CHAPTER = MONSTER_CHAPTER + 4;

/** One for each round of the day. */
const camps = bossCamps(
  [B.mushroom, B.trueTiger].map((boss, round) => ({
    mapid: 32260 + round,
    type: CampType.MonsterGod,
    bosses: [boss],
    chapter: CHAPTER + 4 * round,
    lifeScale: 20,
    con: ConditionType.Chapter,
    conval: MONSTER_CHAPTER,
    tiers: [4, 2.5, 1.5].map((factor) => bossPrize(CHAPTER, factor, points(20 * factor))),
  })),
);

/**
 * The life marks are 80, 60, 40, 20 and 0, and the description says that a treasure is rolled for
 * at each. Both treasure keys hold the same kind of prize, `rollPrize(2)`. The two calls for help
 * share one jump, but the guild message writes its link in square brackets.
 */
export default defineContent(camps, {
  tables: {
    previewtemp: {
      ...placePrizes("god_self", CHAPTER),
      ...placePrizes("god_guild", CHAPTER),
      [GOD_TREASURE]: rollPrize(2),
      "458_3": rollPrize(2),
    },
  },
  config: { DEMON_GODS_HP: "80,60,40,20,0" },
  json: {
    desc: {
      MONSTER_GOD: [
        "魔神每日现世两轮，每轮半个小时，各有一位魔神。",
        "魔神的生命每降到一个标记，所有出手的道友都会掷点争夺幸运宝藏。",
        "个人与仙盟按当日总伤害排名，次日可领取奖励。",
      ].join("\n"),
    },
  },
  texts: {
    monster_god_tab: "魔神",
    monster_god_rank: "魔神个人榜",
    monster_god_guilds: "魔神仙盟榜",
    monster_god_leader: "领先仙盟",
    monster_god_comes: "每日两轮，正午与入夜现世",
    // Members send it to their guild, in the form in which links pass as plain text.
    campaign64: `[font%color=#f5c65a]魔神现世[/font]，诸位道友[a%href=event:sk=${BossJump.God}][u]速来助战[/u][/a]！`,
    campaign124: `{}正在迎战魔神，<a href="event:sk=${BossJump.God}"><u>速来助战</u></a>！`,
    campaign100: "魔神现世，速来与盟友共讨！",
    cboss_11: "幸运宝藏",
  },
});
