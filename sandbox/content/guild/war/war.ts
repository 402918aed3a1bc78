/*
 * Assembles the content of the guild war: its skills and the item that pays for them, the
 * battlefield, the squads, prizes, banners and texts. The larger pieces are built first as
 * constants, and the default export spreads them into the tables, config, files and sheets they
 * belong to. Several lists are numbered by position from 1, so their order is part of the content.
 * The map's ground comes from paintCourt, and the two banners that announce a guardian beast come
 * from championBanner.
 */
import { SkillType } from "@/battle/records/SkillType";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { SoundIds } from "@/core/sound/SoundIds";
import { HOUR_SECONDS } from "@/core/time/units";
import { DEVIL_JUMP } from "@/guild/devil/rules";
import { DUEL_JUMP } from "@/guild/duel/rules";
import { FIELD_MIDDLE, FORMATION_FIELD } from "@/guild/formation/stands";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import {
  GUILD_WAR_JUMP,
  GUILD_WAR_MAP,
  GUILD_WAR_SCENES,
  GUILD_WAR_SWITCH,
  WAR_PRIZE,
  WAR_RANK_REWARDS,
} from "@/guild/war/rules";
import type { Tone } from "../../art/color";
import { badge } from "../../art/recipes/badge";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { pageScenery } from "../../art/recipes/pageScenery";
import { warSkills } from "../../battle/warSkills";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";
import { onWeekdays } from "../../guide/daily/modeTimes";
import { gold, points, prize, spirits, whetstones } from "../../guide/daily/prizes";
import { PALACE_CHAPTER } from "../../pvp/skyPalace/chapters";
import { mailTexts } from "../../social/mail/mailTexts";
import { rankPrizes } from "../../social/ranks/rankPrizes";
import { defineHowTo } from "../../widgets/defineHowTo";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { BOSSES } from "../../world/creatures/roster";
import { mapContent } from "../../world/maps/mapContent";
import { championBanner } from "./championBanner";
import { paintCourt } from "./paintCourt";
import { WAR_ORDER, warOrders } from "./warOrders";

/**
 * Two chapters before the palace. Both the function's condition and the chapter named in the
 * openTip text read it, so they stay in agreement.
 */
const OPENS_AT = PALACE_CHAPTER - 2;

const coins = (count: number): GoodsAmount => ({ tid: GUILD_COIN, count });
const honour = (count: number): GoodsAmount => ({ tid: GUILD_HONOUR, count });

/**
 * Shares are in thousandths of life: 400 is the 40% of the first description and 150 the 15% of
 * the second, whose 6 targets also appear in its words. Keep text and figures together. The last
 * skill has neither share nor show, as it raises the fallen instead of striking. The result is
 * used in four places of the export: rows, ids, shows and files.
 */
const skills = warSkills(SkillType.GuildWar, 1, WAR_ORDER, [
  {
    name: "破军一击",
    desc: "重创一名敌人，斩去其40%生命",
    icon: "sword-slice",
    tone: "gold",
    price: 2,
    cd: 12,
    share: 400,
    show: { action: "aII", atktype: "shoot", attack: "skill_swords", bruise: "hit_spark", bruiseDelay: 260 },
  },
  {
    name: "万箭齐发",
    desc: "箭雨覆盖敌阵，至多6名敌人各失15%生命",
    icon: "arrows-shield",
    tone: "orange",
    price: 3,
    cd: 20,
    share: 150,
    targets: 6,
    show: { action: "aII", atktype: "shoot", attack: "skill_flame", bruise: "hit_flame", bruiseDelay: 260 },
  },
  { name: "还魂令", desc: "倒下时立即起身，重返阵中", icon: "phoenix", tone: "jade", price: 2, cd: 30 },
]);

/**
 * Width and height come from the same FORMATION_FIELD that paintCourt draws by, so the ground
 * fills the map exactly. loneFoe is left out, which gives both sides their full set of rings.
 * Whoever enters is placed at the middle of the field.
 */
const maps = mapContent({
  name: "盟战校场",
  ground: paintCourt({
    sides: [0x3fa88c, 0xc8483c],
    earth: { light: 0xf2dcb0, base: 0xd8b27c, dark: 0x9a6c44 },
    grass: { light: 0xb8cc6a, base: 0x6f9a4c, dark: 0x3c6440 },
    bark: 0x6a4832,
  }),
  data: {
    mapId: GUILD_WAR_MAP,
    type: GUILD_WAR_SCENES[0],
    w: FORMATION_FIELD.width,
    h: FORMATION_FIELD.height,
    bgm: SoundIds.BGM_3,
    exit: true,
    role: { birth: [FIELD_MIDDLE], nodes: [] },
  },
});

const functions = defineFunctions([{ id: GUILD_WAR_SWITCH, name: "盟战", opens: atChapter(OPENS_AT) }]);
/**
 * The item leads to three battles, the war, the devil and the duel; join without an argument puts
 * commas between their ids. The short jump goes to the war alone.
 */
const item = defineGoods([
  {
    tid: WAR_ORDER,
    name: "盟战令",
    qua: 5,
    desc: "在仙盟的战场上施放战技所需的令牌。",
    jumpid: [GUILD_WAR_JUMP, DEVIL_JUMP, DUEL_JUMP].join(),
    fucjumpid: GUILD_WAR_JUMP,
    art: goodsIcon("tied-scroll", "jade", { precious: true, mark: "盟" }),
  },
]);
const guide = defineHowTo("guild_war", "两盟对阵，同心者胜", "jade", [
  ["scroll-brush", "报名", "任何盟友都能为仙盟报名，开战前截止"],
  ["three-friends", "入队", "选择一支小队。前三人先上阵，其余候补"],
  ["crossed-swords", "开战", "击倒敌阵，再破其镇盟神兽，即告全胜"],
]);

/**
 * The position numbers both the badge and the name: the first squad is fw_team_1 and
 * guild_squad_1. Reordering would give an existing squad number another name and emblem.
 */
const SQUADS: readonly [name: string, art: string, tone: Tone][] = [
  ["青龙队", "dragon-head", "jade"],
  ["白虎队", "tiger-head", "blue"],
  ["朱雀队", "phoenix", "red"],
  ["玄武队", "turtle", "violet"],
];
/**
 * Position plus one is the number in the frame name, matching the wins the words speak of: 双杀 is
 * fwm_kill_2 and 三连胜 is fwm_kill_3.
 */
const STREAKS = ["首胜", "双杀", "三连胜", "四连胜", "五连胜", "无人可挡"];
/**
 * Existing bosses lent to the war as guardian beasts. Only their name and model are passed on, in
 * this order.
 */
const CHAMPIONS = [BOSSES.stoneLion, BOSSES.goldenGuard, BOSSES.pearlTurtle, BOSSES.crane, BOSSES.panda];

/**
 * Victory pays twice the coins, honour and war orders of defeat, and adds spirits. Rank prizes
 * grow evenly with n: for n = 3 that is points(180), warOrders(6), honour(60), whetstones(60) and
 * gold(240000). The war begins at 21 hours on weekdays 2, 4 and 6, and the help text repeats this
 * as Tuesday, Thursday and Saturday at 21:00, so the two must be changed together. The squad names
 * are spread into the texts from SQUADS and should not be written there by hand.
 */
export default defineContent(maps, functions, item, guide, {
  tables: {
    modeltimetemp: onWeekdays(GUILD_WAR_JUMP, 21 * HOUR_SECONDS, [2, 4, 6]),
    skilltemp: rowsBy("id", skills.rows),
    previewtemp: {
      [WAR_PRIZE.victory]: prize(coins(200), honour(30), warOrders(6), points(150), spirits(4)),
      [WAR_PRIZE.defeat]: prize(coins(100), honour(15), warOrders(3), points(60)),
      ...rankPrizes(WAR_RANK_REWARDS, (n) =>
        prize(points(60 * n), warOrders(2 * n), honour(20 * n), whetstones(20 * n), gold(80_000 * n)),
      ),
    },
  },
  config: {
    SECT_ARMY_SKILLIDS: skills.ids.join(),
    VETERAN_GUILD_WAR_GOODS: `${WAR_ORDER},30`,
  },
  staticData: {
    GUILD_CHAMPIONS: CHAMPIONS.map(({ name, model }) => ({ name, model })),
    SKILL_INFO: skills.shows,
  },
  animations: effectSheets({
    guild_war_own: championBanner("我方神兽降临", "jade"),
    guild_war_foe: championBanner("敌方神兽降临", "red"),
  }),
  images: pageScenery({ guild_war: ["dusk", 0.5, "bridge"] }),
  files: skills.files,
  sheets: {
    familywar: {
      group: "screens",
      frames: Object.fromEntries(SQUADS.map(([, art, tone], index) => [`fw_team_${index + 1}`, badge(art, tone)])),
    },
    familywarmap: {
      group: "screens",
      frames: Object.fromEntries(
        STREAKS.map((name, index) => [`fwm_kill_${index + 1}`, lettering(name, { size: 34 })]),
      ),
    },
  },
  json: {
    output: { [GUILD_WAR_JUMP]: "盟战" },
    desc: {
      GUILD_WAR: [
        "每周二、四、六21:00开战，历时三十分钟，当日20:45前为报名期，之后公布对手，仍可报名入队。",
        "每支小队前三人先上阵，其余候补，有人倒下便依次补上。",
        "双方逐一交锋，击倒对位之敌后支援友队，最后合力攻击敌方神兽。神兽倒下即分胜负。",
        "连胜者愈战愈勇，每胜一人，伤害提高10%。",
        "战场上可消耗盟战令施放战技，倒下者可以还魂令起身。",
        "未到场观战者，奖励以邮件送达。每周按战绩排名，榜首登临天宫的万宗盟主之位。",
      ].join("\n"),
    },
  },
  texts: {
    ...Object.fromEntries(SQUADS.map(([name], index) => [`guild_squad_${index + 1}`, name])),
    guild_squad_look: "查看",
    guild_squad_own: "我的小队",
    guild_squad_power: "战力：{}",
    guild_squad_count: "{}人",
    guild_squad_waits: "候补",
    guild_squad_swap: "换位",
    guild_squad_chosen: "已选",
    guild_squad_watches: "你没有加入小队，只能观战",
    guild_squad_empty: "还没有人入队",
    guild_war: "盟战",
    guild_war_own: "我方",
    guild_war_foe: "敌方",
    guild_war_rank: "盟战榜",
    [`openTip${GUILD_WAR_SWITCH}`]: `加入仙盟，到达第${OPENS_AT}关，便可与盟友并肩出战`,
    guild_war_fighters: "对阵",
    guild_war_kills: "战绩",
    guild_war_felled: "击倒{}人",
    guild_war_won: "胜",
    guild_war_lost: "负",
    guild_war_no_records: "还没有参加过盟战",
    guild_war_time_1: "报名截止：{}",
    guild_war_time_2: "距离开战：{}",
    guild_war_time_3: "战斗进行中：{}",
    guild_war_time_4: "下次报名：{}",
    guild_war_missed: "本盟没有报名本次盟战",
    guild_war_time_5: "战场关闭：{}",
    map_chat: "喊话",
    map_chat_emoticons: "表情",
    familybattle_fallen: "已倒下",
    familybattle06: "仙盟报名",
    familybattle07: "进入战场",
    familybattle08: "虚位以待",
    familybattle09: "本场最佳",
    familybattle20: "本次盟战已经结束",
    familybattle26: "战技说明",
    familybattle28: "消耗",
    familybattle29: "冷却",
    familybattle32: "{}连胜，伤害+{}%",
    familybattle34: "你尚未倒下，无需复活",
    familywar33: "最多八个表情",
    familywar36: "盟战已经打响，同道正在阵前等你！",
    familywar37: "你的仙盟没有参加本次盟战",
    familywar38: "对手已经确定！",
    ...mailTexts({
      guild_war_won: ["盟战大捷", "我盟在盟战中击败了{}，这是你的一份。"],
      guild_war_lost: ["盟战惜败", "我盟在盟战中不敌{}，且收下慰劳，来日再战。"],
    }),
  },
});
