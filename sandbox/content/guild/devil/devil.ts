/*
 * Builds the content of the guild's demon hunt: its battle map, the spells members cast, the
 * devil's own spell, the line of demons, the prizes, the timetable and the texts. The members'
 * spells come from warSkills as one bundle whose rows, ids, effects and icon files are spread over
 * four sections of the export, so a spell added to that list reaches them all. The devil's spell
 * is assembled by hand and tied together by devilFamily. Prizes are built from amounts of goods
 * through prize, and the ranked ones scale with a single number.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillFamily } from "@/battle/records/skillTables";
import type { SkillTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { HOUR_SECONDS } from "@/core/time/units";
import { DEVIL_JUMP, DEVIL_MAP, DEVIL_PRIZE, DEVIL_RANK_REWARDS, DEVIL_SCENE, DEVIL_SKILL } from "@/guild/devil/rules";
import { FIELD_MIDDLE, FORMATION_FIELD } from "@/guild/formation/stands";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { KILL_DEVIL_SWITCH } from "@/guild/war/rules";
import { textBadge } from "../../art/recipes/badge";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { treasure } from "../../art/recipes/treasure";
import { warSkills } from "../../battle/warSkills";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { onWeekdays } from "../../guide/daily/modeTimes";
import { gold, points, prize, spirits, whetstones } from "../../guide/daily/prizes";
import { PALACE_CHAPTER } from "../../pvp/skyPalace/chapters";
import { mailTexts } from "../../social/mail/mailTexts";
import { rankPrizes } from "../../social/ranks/rankPrizes";
import { defineHowTo } from "../../widgets/defineHowTo";
import { BOSSES } from "../../world/creatures/roster";
import { mapContent } from "../../world/maps/mapContent";
import { paintCourt } from "../war/paintCourt";
import { WAR_ORDER, warOrders } from "../war/warOrders";

/**
 * The guild score needed to appear on the ranking, sent out as the second part of
 * SECT_BEAT_DEMON_RANK.
 */
const LEAST_SCORE = 100;
/**
 * Paired with Currency.point in FAMILY_KILL_DEVIL_BUY, so it is counted in that currency.
 */
const START_PRICE = 200;

/**
 * Returns an id with its count as an object, the form prize is given here. The helper of the same
 * name in hunter.ts returns text instead, so the two cannot be exchanged.
 */
const coins = (count: number): GoodsAmount => ({ tid: GUILD_COIN, count });
const honour = (count: number): GoodsAmount => ({ tid: GUILD_HONOUR, count });

/** Beside those of the guild war. */
const skills = warSkills(SkillType.GuildWar, 11, WAR_ORDER, [
  {
    name: "破魔剑诀",
    desc: "一剑斩去魔头4%生命",
    icon: "sword-slice",
    tone: "gold",
    price: 2,
    cd: 12,
    share: 400,
    show: { action: "aII", atktype: "shoot", attack: "skill_swords", bruise: "hit_spark", bruiseDelay: 260 },
  },
  {
    name: "九天雷罚",
    desc: "引雷轰击，斩去魔头7%生命",
    icon: "lightning-storm",
    tone: "violet",
    price: 3,
    cd: 20,
    share: 700,
    show: { action: "aII", atktype: "bruise", attack: "skill_thunder", bruise: "hit_thunder", bruiseDelay: 280 },
  },
  { name: "还魂令", desc: "倒下时立即起身，重返阵中", icon: "phoenix", tone: "jade", price: 2, cd: 30 },
]);

/**
 * Serves as the spell's icon, as the key of its effect in BOSS_SKILL_INFO and as the source of its
 * icon file's path. Deriving it once keeps the three in step.
 */
const devilFamily = skillFamily(DEVIL_SKILL);
/**
 * Unlike the members' spells, this row is written out by hand and joins theirs in skilltemp. The
 * twenty-four seconds are words in the description; no field of this row sets the interval, so
 * changing the text changes nothing in the battle.
 */
const devilSkill: SkillTemp = {
  id: DEVIL_SKILL,
  mtype: SkillType.Boss,
  icon: devilFamily,
  name: "万魔噬心",
  desc: "每隔二十四秒，魔头蓄力施展，<font color=#ff2d2d>阵前所有人</font>同时受创。候补之人不受影响。",
};

/** Mightier with each one. */
const DEMONS = [
  BOSSES.lantern,
  BOSSES.bull,
  BOSSES.spider,
  BOSSES.yaksha,
  BOSSES.magma,
  BOSSES.nightGuard,
  BOSSES.fireOx,
  BOSSES.nightLord,
  BOSSES.torchDragon,
];

/**
 * The map takes its width and height from the formation field and its birth point from the field's
 * middle, so it follows if the formation rules change. It has no nodes of its own. The ground is
 * painted by the court painter of the guild war, here in violet shades and with loneFoe set, since
 * a single devil faces the squad.
 */
const maps = mapContent({
  name: "伏魔大营",
  ground: paintCourt({
    sides: [0x4c9ad0, 0xb03cc0],
    loneFoe: true,
    bark: 0x2c2434,
    earth: { light: 0xc8a8b8, base: 0x8a6480, dark: 0x4c3450 },
    grass: { light: 0x8a5a7c, base: 0x543a5c, dark: 0x2c2038 },
  }),
  data: {
    mapId: DEVIL_MAP,
    type: DEVIL_SCENE,
    w: FORMATION_FIELD.width,
    h: FORMATION_FIELD.height,
    bgm: SoundIds.BGM_3,
    exit: true,
    role: { birth: [FIELD_MIDDLE], nodes: [] },
  },
});

/**
 * Opens one chapter before the sky palace, and five chapters before the guild duel, which uses
 * PALACE_CHAPTER + 4.
 */
const functions = defineFunctions([{ id: KILL_DEVIL_SWITCH, name: "仙盟伏魔", opens: atChapter(PALACE_CHAPTER - 1) }]);
/**
 * Three steps for the player, in the order in which an event runs: signing up, fighting,
 * collecting prizes.
 */
const guide = defineHowTo("guild_devil", "同盟伏魔，荡尽妖氛", "violet", [
  ["scroll-brush", "报名", "任何盟友都能为仙盟报名，报名后选择一支小队"],
  ["demon-face", "伏魔", "盟主或副盟主择时开战，魔头一个强过一个"],
  ["present", "领赏", "每斩一魔，入队者人人有赏，首胜另得仙盟宝箱"],
]);

/**
 * The days 3 and 0 are Wednesday and Sunday, and 12 * HOUR_SECONDS is noon; the description under
 * GUILD_DEVIL repeats both in words and must be changed with them. The 19:30 deadline and the ten
 * minutes of battle appear here in that description alone. Rank prizes grow with n: for n = 3 they
 * are 300 coins, 45 honour, 6 war orders and 45 whetstones. The rank setting takes the last of
 * DEVIL_RANK_REWARDS.ends, so that list must not be empty, or the word "undefined" would land in
 * the text. CAMP_DEMONS keeps the order of DEMONS, which is what makes each foe mightier than the
 * last, and copies just name and model. In the spell list a share of 400 stands beside 4% in the
 * description and 700 beside 7%, so a share counts ten-thousandths, and both must move together.
 */
export default defineContent(maps, functions, guide, {
  tables: {
    modeltimetemp: onWeekdays(DEVIL_JUMP, 12 * HOUR_SECONDS, [3, 0]),
    skilltemp: rowsBy("id", [...skills.rows, devilSkill]),
    previewtemp: {
      [DEVIL_PRIZE.box]: prize(coins(150), honour(25), warOrders(5), spirits(3)),
      [DEVIL_PRIZE.kill]: prize(coins(20), points(15), gold(30_000)),
      ...rankPrizes(DEVIL_RANK_REWARDS, (n) =>
        prize(coins(100 * n), honour(15 * n), warOrders(2 * n), whetstones(15 * n)),
      ),
    },
  },
  config: {
    SECT_BEAT_DEMON_SKILL: skills.ids.join(),
    SECT_BEAT_DEMON_RANK: `${DEVIL_RANK_REWARDS.ends.at(-1)},${LEAST_SCORE}`,
    FAMILY_KILL_DEVIL_BUY: `${Currency.point},${START_PRICE}`,
  },
  staticData: {
    CAMP_DEMONS: DEMONS.map(({ name, model }) => ({ name, model })),
    SKILL_INFO: skills.shows,
    BOSS_SKILL_INFO: {
      [devilFamily]: {
        atktype: "parabola",
        attack: "boss_meteor",
        trail: ["boss_meteor_trail"],
        bruise: "hit_shadow",
        bruiseDelay: 320,
        atkDis: 140,
        atkscale: 1.6,
      },
    },
  },
  images: pageScenery({ guild_devil: ["night", 0.5, "grotto"] }),
  files: {
    ...skills.files,
    [IconManager.getSkillIconByIcon(devilFamily)]: skillIcon("demon-face", "red"),
  },
  sheets: {
    familykilldevilmap: {
      group: "screens",
      frames: {
        fkdm_box: treasure("locked-chest", "gold", { size: 120 }),
        fkdm_box_open: treasure("open-treasure-chest", "gold", { size: 120 }),
        fkdm_s_1: textBadge("战", "red"),
        fkdm_s_2: textBadge("倒", "ink"),
      },
    },
  },
  json: {
    output: { [DEVIL_JUMP]: "仙盟伏魔" },
    desc: {
      GUILD_DEVIL: [
        "每周三、周日伏魔，当日12:00前为报名期，12:00至19:30可随时开战，历时十分钟。",
        "由盟主或副盟主择时开战；逾时未开战的仙盟，19:30自动开战。",
        "每支小队前三人先上阵，其余候补，有人倒下便依次补上。",
        "魔头一个强过一个，且会蓄力重创阵前所有人。战场上可消耗盟战令施法，倒下者可以还魂令起身。",
        "开战时已入队者，每斩一魔得一份奖励，首胜另得仙盟宝箱。未领取的奖励以邮件送达。",
        "一次伏魔只能为一个仙盟出战。各盟按每周总积分排名。",
      ].join("\n"),
    },
  },
  texts: {
    ...mailTexts({ devil_spoils: ["伏魔奖励", "上次伏魔中你尚未领取的奖励，随信送达。"] }),
    public109: "尚有剩余次数，无需购买",
    family337: "仙盟积分达到{}即可上榜",
    fkd_title: "伏魔",
    fkd_rank: "伏魔盟榜",
    fkd_sign: "仙盟报名",
    fkd_missed: "本次未报名",
    fkd_ended: "本次已结束",
    fkd_2: "盟主还没有留言",
    fkd_send: "发布",
    fkd_3: "开战",
    fkd_4: "进入大营",
    fkd_5: "仙盟斩得首个魔头后，每位入队者可领取一次",
    fkd_6: "斩魔<font color=#41ff28>{}</font>只的奖励",
    fkd_7: "仙盟宝箱",
    fkd_8: "每斩一个魔头，入队者可得一份奖励",
    fkd_10: "魔头一个强过一个，斩得越多，奖励越丰厚",
    fkd_11: "开战次数：<font color={}>{}</font>/{}",
    fkd_12_1: "报名截止：{}",
    fkd_12_2: "伏魔截止：{}",
    fkd_12_3: "下次报名：{}",
    fkd_13: "选择小队",
    fkd_16: "暂无斩魔奖励可领",
    fkd_18: "须由盟主或副盟主开战，是否提醒他们？",
    fkd_19: "随小队斩得魔头后，即可领取",
    fkd_25: "斩魔奖励与仙盟宝箱可在伏魔界面领取",
    fkd_32: "候补：有人倒下时补上",
    fkd_kills: "斩魔奖励",
    fkd_skill: "魔头神通",
    fkd_felled: "已斩 {}",
    fkd_fighters: "战况",
    fkd_damage: "伤 {}",
    fkd_power: "力 {}",
    fkd_warning: "魔头正在蓄力！<font color=#ffe24c>{}</font>秒后重创全阵",
    fkd_result_kills: "斩魔",
    fkd_result_score: "积分",
    fkd_over: "现在不能开战",
    fkd_no_start: "本盟的开战次数已用完",
    fkd_joined_late: "战斗已经开始，小队不能再变动",
    fkd_other_guild: "你已为别的仙盟出战，请等候下次伏魔",
    fkd_call: "{}请你带领仙盟开战伏魔！",
    fkd_called: "已提醒盟主与副盟主",
    fkd_nobody: "盟主与副盟主都不在线，逾时将自动开战",
  },
});
