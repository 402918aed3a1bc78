/*
 * Gathers the content of the sky palace war: its map, towers, skills, item, reward packs, score
 * stages, rank prizes, art and texts. Constants and small builders come first, and the export at
 * the end sorts their results into tables, config, sheets and texts. The parts meet through shared
 * ids: towers find their animations by the name from modelOf, and the skills and several prizes
 * use the same TALISMAN. Several rules are also spelled out in the player texts, so a changed
 * number usually needs its sentence changed too.
 */
import { SkillType } from "@/battle/records/SkillType";
import { SoundIds } from "@/core/sound/SoundIds";
import { HOUR_SECONDS } from "@/core/time/units";
import { SCUFFLE_JUMP } from "@/guild/scuffle/protocol";
import { BattleEffect } from "@/pvp/battleground/battleEffects";
import { WAR_SKILLS } from "@/pvp/battleground/rules";
import { BIRTHS, Camp, FIELD, TOWERS, WAR_MAP } from "@/pvp/skyPalace/war/battlefield";
import { WAR_JUMP, WAR_SCENE, WAR_SWITCH } from "@/pvp/skyPalace/war/protocol";
import { FIGHTER_RANKS, STAGE_PREVIEW, WAR_PACKS, WAR_REWARDS, WarCondition } from "@/pvp/skyPalace/war/rules";
import { alpha, type Tone } from "../../../art/color";
import { aura } from "../../../art/effects/aura";
import { horizontal } from "../../../art/gradients";
import { glint } from "../../../art/ornaments";
import { type Picture, picture, resized } from "../../../art/picture";
import { badge } from "../../../art/recipes/badge";
import { goodsIcon } from "../../../art/recipes/goodsIcon";
import { rect } from "../../../art/svg";
import { BossSkill } from "../../../battle/sampleSkills";
import { type WarSkillRecipe, warSkills } from "../../../battle/warSkills";
import { defineContent, rowsBy } from "../../../build/defineContent";
import { defineFunctions } from "../../../core/defineFunctions";
import { defineGoods } from "../../../core/goods/defineGoods";
import { atChapter } from "../../../core/privilegeRows";
import { onWeekdays } from "../../../guide/daily/modeTimes";
import { evolutionStones, gold, points, prize, spirits, whetstones } from "../../../guide/daily/prizes";
import { definePacks } from "../../../shop/definePacks";
import { defineHowTo } from "../../../widgets/defineHowTo";
import { effectSheets } from "../../../widgets/effects/effectSheets";
import { STANDING_MOTIONS } from "../../../world/creatures/motion";
import { creatureMapSheets, creatureStill } from "../../../world/creatures/recipes";
import { BOSSES } from "../../../world/creatures/roster";
import { mapContent } from "../../../world/maps/mapContent";
import { PALACE_CHAPTER } from "../chapters";
import { coins, keys } from "../prizes";
import { paintField } from "./paintField";
import { TALISMAN } from "./talisman";
import { tower } from "./tower";

/**
 * These two colour the tower creatures. The banners and rings on the ground take theirs from SIDES
 * in paintField, so recolouring a camp means changing both places.
 */
const RED = 0xe0503c;
const BLUE = 0x4f8cf0;
/**
 * The order matters: tower names are looked up as CAMPS[camp - 1], so an entry must stand at its
 * camp's number less one.
 */
const CAMPS = [
  { camp: Camp.Red, name: "赤霄", color: RED, tone: "red" },
  { camp: Camp.Blue, name: "苍溟", color: BLUE, tone: "blue" },
] as const;

const talismans = (count: number) => ({ tid: TALISMAN, count });

/**
 * The share is in thousandths of life: 250 is the 25% that the first description promises, and 150
 * the 15% of the second. The descriptions are plain text, so they must be kept in step by hand.
 * The last skill revives instead of striking and so has neither a share nor a show.
 */
const SKILLS: readonly WarSkillRecipe[] = [
  {
    name: "诛仙剑气",
    desc: "只对敌方道友施放，斩去其25%生命",
    icon: "sword-slice",
    tone: "gold",
    price: 3,
    cd: 10,
    share: 250,
    show: { action: "aII", atktype: "shoot", attack: "skill_swords", bruise: "hit_spark", bruiseDelay: 260 },
  },
  {
    name: "天雷破阵",
    desc: "引天雷斩去道友15%生命，亦可重创法塔",
    icon: "lightning-storm",
    tone: "violet",
    price: 2,
    cd: 8,
    share: 150,
    show: {
      action: "aII",
      atktype: "bruise",
      cast: "cast_thunder",
      attack: "skill_thunder",
      bruise: "hit_thunder",
      bruiseDelay: 280,
    },
  },
  {
    name: "焚天烈火",
    desc: "烈火席卷身前，至多灼伤3个目标",
    icon: "fire-wave",
    tone: "orange",
    price: 4,
    cd: 15,
    share: 120,
    targets: 3,
    show: {
      action: "aII",
      atktype: "shoot",
      attack: "skill_flame",
      atkrange: 260,
      bruise: "hit_flame",
      bruiseDelay: 260,
    },
  },
  { name: "还魂复生", desc: "倒下时立即复活，重返战场", icon: "phoenix", tone: "jade", price: 2, cd: 20 },
];
/**
 * One call yields three matching parts, which the export spreads out: rows for skilltemp, shows
 * for SKILL_INFO, and files.
 */
const skills = warSkills(SkillType.SkyPalaceWar, 1, TALISMAN, SKILLS);

/**
 * The map takes its size from FIELD, as the painted ground does, so the two fit. The birth points
 * are listed red first, then blue; a camp without a point is left out of the list.
 */
const maps = mapContent({
  name: "凌霄战场",
  ground: paintField(),
  data: {
    mapId: WAR_MAP,
    type: WAR_SCENE,
    w: FIELD.width,
    h: FIELD.height,
    bgm: SoundIds.BGM_3,
    exit: true,
    role: { birth: [BIRTHS[Camp.Red], BIRTHS[Camp.Blue]].flatMap((point) => point ?? []), nodes: [] },
  },
});
/**
 * Both the tower rows and the animation sheets take their names from here. If the two differed, a
 * tower's row would name a model that has no sheets.
 */
const modelOf = (camp: number, isMain = false) => `war_tower_${camp}${isMain ? "_main" : ""}`;
/**
 * The names rely on TOWERS coming in threes for each camp: main, left, right. Index 4, for
 * example, gives 4 % 3 = 1, the left tower. The model goes by isMain instead, so a reordered list
 * would put the wrong name on a tower that still looks right.
 */
const towers = TOWERS.map(({ id, camp, isMain }, index) => ({
  id,
  chapter: PALACE_CHAPTER,
  skill: BossSkill.thunder,
  head: BOSSES.cauldron.icon,
  model: modelOf(camp, isMain),
  name: `${CAMPS[camp - 1]?.name}${["主塔", "左塔", "右塔"][index % 3]}`,
}));

const functions = defineFunctions([{ id: WAR_SWITCH, name: "凌霄之战", opens: atChapter(PALACE_CHAPTER + 5) }]);
const item = defineGoods([
  {
    tid: TALISMAN,
    name: "凌霄战符",
    qua: 5,
    desc: "在凌霄之战与仙盟混战中施放战场技能所需的灵符。",
    jumpid: [WAR_JUMP, SCUFFLE_JUMP].join(),
    fucjumpid: WAR_JUMP,
    art: goodsIcon("scroll-unfurled", "orange", { precious: true }),
  },
]);
/**
 * The place of a line becomes its sontype and part of its pack ids, so a new line belongs at the
 * end. The braces in the description are replaced by the target.
 */
const LINES: readonly [type: number, desc: string, targets: readonly number[]][] = [
  [WarCondition.Kills, "在凌霄之战中累计击败{}名敌人", [5, 20, 50, 120, 250]],
  [WarCondition.Wars, "累计参加{}次凌霄之战", [1, 3, 6, 12, 24]],
];
/**
 * Builds one pack per target. The second line's third target, 6 wars, gets 1000 * WAR_PACKS + 202,
 * with 10 talismans, 150 points and 30 evolution stones. Ids come from positions, so a target
 * inserted in the middle would shift the ids after it.
 */
const packs = definePacks(
  LINES.flatMap(([type1, desc, targets], line) =>
    targets.map((value1, step) => ({
      tid: 1000 * WAR_PACKS + 100 * (line + 1) + step,
      mastype: WAR_PACKS,
      sontype: line + 1,
      p1: step + 1,
      type1,
      value1,
      desc: desc.replace("{}", String(value1)),
      goods: prize(talismans(4 + 3 * step), points(50 * (step + 1)), evolutionStones(10 * (step + 1))),
    })),
  ),
);
/**
 * The scores at which a stage's prize can be claimed. Their positions also number the previews,
 * with prizes growing by stage: the fifth, at 1100, gives 6 talismans, 500,000 gold and 100
 * whetstones.
 */
const STAGES = [60, 200, 400, 700, 1100];
const guide = defineHowTo("sky_war", "两军相争，夺塔者胜", "gold", [
  ["crossed-swords", "击败敌人", "与敌方道友交手，每胜一人都有积分"],
  ["pagoda", "攻守法塔", "攻破敌方主塔即获全胜，也可驻守己方法塔"],
  ["scroll-unfurled", "战场技能", "以战符施放剑气、天雷与烈火"],
]);

const crest = (tone: Tone): Picture => badge("crossed-swords", tone);
/**
 * The band and its two gold lines fade to full transparency at both ends, so the ribbon has no
 * hard edge at the sides. Its parts mirror each other about x 176.
 */
const ribbon = picture(352, 61, () => [
  rect(0, 8, 352, 45, {
    fill: horizontal(alpha(0x7a1c14, 0), [0.2, alpha(0xa83020, 0.9)], [0.8, alpha(0xa83020, 0.9)], alpha(0x7a1c14, 0)),
  }),
  [8, 50].map((y) =>
    rect(30, y, 292, 2.5, {
      fill: horizontal(alpha(0xf5c65a, 0), [0.3, 0xf5c65a], [0.7, 0xf5c65a], alpha(0xf5c65a, 0)),
    }),
  ),
  [60, 292].map((x) => glint(x, 30, 9, 0xffe9a6)),
]);
/**
 * Makes one prize for each entry of FIGHTER_RANKS.ends, best rank first; the export numbers the
 * results from 1.
 */
const rankGoods = (base: number) =>
  FIGHTER_RANKS.ends.map((_, index) => {
    // The share falls as 1, 1/2, 1/3 of the base. With base 10 the third entry has 3.33, which
    // rounds to 333 points, 7 talismans, 133 coins and 33 spirits. Talismans have a floor of 1, so
    // that a small share can't round them away.
    const share = base / (index + 1);
    return prize(
      points(Math.round(100 * share)),
      talismans(Math.max(1, Math.round(2 * share))),
      coins(Math.round(40 * share)),
      spirits(Math.round(10 * share)),
    );
  });

/**
 * The start, 20 hours into the day, and the weekdays, where 0 is Sunday, repeat what the
 * LINGXIAO_WAR text tells players, as LXW_COUNT repeats its three wars a week. The shown prize
 * equals the one for victory, and the two must be edited together; defeat gives half the coins,
 * keys, points and talismans, and no evolution stones. Two camps with two sizes of tower make four
 * sets of animation sheets, which can be merged into one object because modelOf gives them
 * different names.
 */
export default defineContent(maps, functions, item, guide, packs, {
  tables: {
    bosstemp: rowsBy("id", towers),
    skilltemp: rowsBy("id", skills.rows),
    modeltimetemp: onWeekdays(WAR_JUMP, 20 * HOUR_SECONDS, [2, 3, 4, 6, 0]),
    previewtemp: {
      [WAR_REWARDS.shown]: prize(coins(120), keys(2), points(200), talismans(6), evolutionStones(30)),
      [WAR_REWARDS.victory]: prize(coins(120), keys(2), points(200), talismans(6), evolutionStones(30)),
      [WAR_REWARDS.defeat]: prize(coins(60), keys(1), points(100), talismans(3)),
      ...Object.fromEntries(
        STAGES.map((_, index) => [
          `${STAGE_PREVIEW}_${index + 1}`,
          prize(talismans(2 + index), gold(100_000 * (index + 1)), whetstones(20 * (index + 1))),
        ]),
      ),
      ...Object.fromEntries(rankGoods(10).map((goods, index) => [`447_${index + 1}`, goods])),
      ...Object.fromEntries(rankGoods(6).map((goods, index) => [`448_${index + 1}`, goods])),
    },
  },
  config: {
    LXW_COUNT: 3,
    LXW_STAGE_AWARD: STAGES.join(),
    LXW_SKILLS: WAR_SKILLS.join(),
    VETERAN_WAR_GOODS: `${TALISMAN},30`,
  },
  staticData: {
    LXW_SKILL_ID_1: WAR_SKILLS[0],
    LXW_SKILL_ID_4: WAR_SKILLS[3],
    SKILL_INFO: skills.shows,
  },
  animations: Object.assign(
    effectSheets({ [BattleEffect.REVENGE]: aura("red") }),
    ...CAMPS.flatMap(({ camp, color }) =>
      [false, true].map((isMain) =>
        creatureMapSheets(modelOf(camp, isMain), tower(color, isMain), isMain ? 1.9 : 1.7, STANDING_MOTIONS),
      ),
    ),
  ),
  files: skills.files,
  sheets: {
    lingxiaowar: {
      group: "screens",
      frames: {
        lxw_skill_bg: ribbon,
        ...Object.fromEntries(
          CAMPS.flatMap(({ camp, color, tone }) => [
            [`lxw_crest_${camp}`, crest(tone)],
            [`lxw_tower_${camp}`, resized(creatureStill(tower(color)), 72)],
          ]),
        ),
      },
    },
  },
  json: {
    output: { [WAR_JUMP]: "凌霄之战" },
    desc: {
      LINGXIAO_WAR: [
        "每周二、三、四、六、日20:00开战，历时三十分钟，当日19:45前可以报名。",
        "每周可参战三次，每场首次入场时消耗一次；未报名者开战后亦可直接入场。",
        "双方各有三座法塔。攻破对方主塔即获全胜，否则时限到时以积分定胜负。",
        "攻打法塔强弱皆同：每人每秒至多破其2点生命，战场技能另计。",
        "击败敌人、攻打法塔均可获得积分，在己方法塔旁击退敌人另有守塔积分。",
        "积分达标可领取奖励，未领取的奖励会在战后以邮件送达。",
        "战场技能以凌霄战符施放，施放时才会消耗战符。",
      ].join("\n"),
    },
  },
  texts: {
    lxw_tab: "凌霄之战",
    lxw2: "本场战斗中达到积分即可领取",
    lxw14: "残血目标",
    lxw15: "进入战场",
    lxw16: "立即报名",
    lxw17: "本周剩余次数：<font color={}>{}</font>/{}",
    lxw18: "你已报名，请静候开战",
    lxw19: "报名成功，开战时莫要迟到",
    lxw20: "参加凌霄之战即可上榜",
    lxw22: "本盟道友参战即可上榜",
    lxw23: "报名已经截止，请等候开战",
    lxw24: "距离下次报名：{}",
    lxw25: "报名截止：{}",
    lxw26: "距离开战：{}",
    lxw27: "战斗进行中：{}",
    lxw28: "{}后开始报名",
    lxw29: "本周的参战次数已经用完",
    lxw37: "守住法塔！|敌人来了，列阵！|凌霄在上，寸步不退！|援军何在？",
    lxw41: "对方退回了营地，暂且放他一马",
    lxw44: "前去攻打敌方法塔",
    lxw49: "凌霄之战已经开始，诸位道友速来夺塔！",
    lxw_help: "规则",
    lxw_ranks: "排行榜",
    lxw_packs: "战功奖励",
    lxw_signed: "已报名",
    lxw_ended: "已结束",
    lxw_wait: "开战后请前往战场，同盟道友正等着你",
    lxw_versus: "对",
    lxw_rank_ends: "本周排行结算：{}",
    lxw_self_rank: "个人榜",
    lxw_guild_rank: "仙盟榜",
    lxw_kills_needed: "凌霄之战击败{}人",
    lxw_wars_needed: "参加{}次凌霄之战",
    lxw_buy: "购买",
    lxw_waits: "待施放",
    lxw_cools: "冷却中",
    lxw_items: "可用战符",
    lxw_mvp: "首功",
    lxw_holder: "守塔",
    lxw_fighter: "道友",
    lxw_kills: "击败",
    lxw_holds: "守塔",
    lxw_stats: "战绩",
    lxw_felled: "{} 击败了 {}",
    lxw_attacks: "全力进攻",
    lxw_defends: "驻守法塔",
    lxw_attack: "进攻",
    lxw_defend: "防守",
    lxw_camp_1: "你为赤霄营而战",
    lxw_camp_2: "你为苍溟营而战",
    lxw_begins: "即将开战",
    lxw_fight: "开战！",
    lxw_own_score: "我的积分 {}",
    lxw_scores: "<font color=#ff6a58>赤霄营 {}</font>　<font color=#48deff>苍溟营 {}</font>",
    lxw_own_result: "你位列第{}名：击败{}人，守塔{}次，积分{}",
    mail_sky_war_title: "凌霄之战",
    mail_sky_war: "你在凌霄之战中获得{}积分，这是你应得的奖励。",
    mail_sky_war_stages_title: "战场积分奖励",
    mail_sky_war_stages: "凌霄之战已经结束，尚未领取的积分奖励随信送达。",
  },
});
