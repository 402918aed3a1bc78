/*
 * Defines the content for three guild fights: the shared boss, the tower, and the trial bosses
 * that members wake. Plain tables such as KINDS, BLESSINGS, SCORES and the box targets hold the
 * figures, and small builders turn them into reward rows. The config strings that name those rows
 * are joined from the same tables, so rows and references change together. The closing
 * defineContent call gathers camps, switches, rows, art and texts into one default export. The
 * constants are evaluated from top to bottom at import, so a table must stand above the code that
 * maps over it.
 */
import { BuffClass, BuffEffectType, BuffPeriod, BuffScope } from "@/battle/buffs/buffKinds";
import { ConditionType } from "@/core/conditions/ConditionType";
import type { AttributeTemp, BuffTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { sequence } from "@/core/utils/lists";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { TrialsJump, TrialsSwitch } from "@/guild/trials/protocol";
import { CLAIM_ALL, TRIAL_BANNER, TRIAL_KINDS, TRIAL_TOKEN, TrialKind } from "@/guild/trials/trialBosses";
import { ROUND_FONT } from "@/guild/trials/trialsArt";
import { CampType } from "@/pve/campaign/camps";
import { DRAW_TOKEN } from "@/pvp/skyPalace/draw/protocol";
import type { Tone } from "../art/color";
import { ribbon } from "../art/recipes/badge";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { allOf, atChapter, atVip, onServerDay, privilegeRows } from "../core/privilegeRows";
import { allDay } from "../guide/daily/modeTimes";
import { evolutionStones, gold, points, prize, spirits, whetstones } from "../guide/daily/prizes";
import { bossCamps } from "../pve/bossCamps";
import { mailTexts } from "../social/mail/mailTexts";
import { defineHowTo } from "../widgets/defineHowTo";
import { numberFonts } from "../widgets/numbers/numberFonts";
import { creatureMapSheets, creaturePortrait } from "../world/creatures/recipes";
import { joinSheets } from "../world/figureSheets";
import { TRIAL_CREATURES } from "./trialCreatures";

/**
 * The position of a character is the digit it stands for. The round font spreads this string into
 * entries, so 0 maps to 零 and 7 to 七; inserting or moving a character would shift the digits after
 * it.
 */
const NUMERALS = "零一二三四五六七八九";
/**
 * Gates the trial function and, through reached, the camps. The chapter figures in the camps are
 * separate literals and do not follow a change made here.
 */
const OPENS_AT = 25;
/**
 * Sets the length of both the step awards and the tower's damage list, whose targets run from 10
 * at stage 1 to 3200 at stage 50. In awards, step 5 gives points(15), coins(40) and
 * evolutionStones(3), while step 6 gives coins(16) and whetstones(11). The stone count stays whole
 * because only multiples of five reach that division. The help texts state 50 in words of their
 * own.
 */
const STEPS = 50;
/**
 * The shared boss takes this map id, the tower the next one, and a trial boss this plus 1 plus its
 * kind. Kinds must therefore be distinct and above 0, since a kind of 0 would land on the tower's
 * map.
 */
const FIRST_MAP = 31_901;
/**
 * Numbers the blessings. Each uses one number both as its buff id and as the key of its attribute
 * row, so the two ranges run in step.
 */
const FIRST_BUFF = 319_001;

const coins = (count: number): GoodsAmount => ({ tid: GUILD_COIN, count });
const honour = (count: number): GoodsAmount => ({ tid: GUILD_HONOUR, count });
const tokens = (count: number): GoodsAmount => ({ tid: TRIAL_TOKEN, count });

/**
 * The trials are matched to KINDS by position and not by kind, so reordering one list without the
 * other changes which creature a kind shows.
 */
const { colossus, towerSpirit, trials } = TRIAL_CREATURES;
/**
 * Spread into each camp, so that all of them share one chapter condition.
 */
const reached = { con: ConditionType.Chapter, conval: OPENS_AT };

/**
 * One entry drives everything that differs between the trial bosses: the camp, the privilege row,
 * two reward previews and the ribbon. A new entry reaches all of these without further code, but
 * also needs a creature at the same position.
 */
interface KindRecipe {
  kind: number;
  tone: Tone;
  word: string;
  /**
   * Handed on to bossCamps for the trial camps only; the shared boss and the tower set none.
   */
  lifeScale: number;
  /**
   * Goes into the privilege row as its reward. It is counted on the same scale as the thresholds
   * in SCORES, where the lowest, 10, equals the score of a single Token boss.
   */
  score: number;
  /**
   * Used twice, as the tier of the camp and as preview 382 with the kind appended, so the fight
   * and its preview cannot drift apart.
   */
  own: readonly GoodsAmount[];
  /**
   * Shown only through preview 383. By the help text, those who struck the boss share in its
   * rewards and the one who woke it gets a further portion.
   */
  shared: readonly GoodsAmount[];
  /**
   * Comma-separated text that becomes p3 of the privilege row: an item id, then an amount, then
   * for the Jade kind the stock named above KINDS. The Token kind asks for 2 tokens this way,
   * while p4 separately names 1 token for every kind.
   */
  awake: string;
  /**
   * May be left out. Spreading undefined into the privilege row adds nothing, so such a kind
   * simply carries no condition. It is spread first, so the row's own reward and p fields win over
   * equal names.
   */
  condition?: ReturnType<typeof allOf>;
}

/** The trial bosses. The stock of jade from which on the second kind asks for attention is its third figure. */
const KINDS: readonly KindRecipe[] = [
  {
    kind: TrialKind.Token,
    tone: "blue",
    word: "凡",
    lifeScale: 2,
    score: 10,
    own: [coins(40), honour(5), gold(60_000)],
    shared: [coins(20), whetstones(10)],
    awake: `${TRIAL_TOKEN},2`,
  },
  {
    kind: TrialKind.Jade,
    tone: "violet",
    word: "灵",
    lifeScale: 3,
    score: 20,
    own: [coins(80), honour(10), spirits(2), evolutionStones(5)],
    shared: [coins(40), whetstones(20)],
    awake: `${Currency.point},80,800`,
  },
  {
    kind: TrialKind.Vip,
    tone: "gold",
    word: "仙",
    lifeScale: 4,
    score: 30,
    own: [coins(120), honour(15), spirits(3), evolutionStones(8)],
    shared: [coins(60), whetstones(30)],
    awake: "",
    condition: allOf(atVip(4)),
  },
];

/**
 * Two fixed camps, then one for each kind. The map id comes from the kind but the creature from
 * the position in KINDS; if the list of trials is shorter than KINDS, the colossus stands in for
 * the lacking creature. The map ids formed here must equal the p2 values in the privilege rows
 * below, which repeat the same sum.
 */
const camps = bossCamps([
  {
    mapid: FIRST_MAP,
    type: CampType.GuildBoss,
    bosses: [colossus],
    chapter: 25,
    ...reached,
    tiers: [[gold(60_000)]],
  },
  {
    mapid: FIRST_MAP + 1,
    type: CampType.TrialTower,
    bosses: [towerSpirit],
    chapter: 25,
    ...reached,
    tiers: [[coins(20), gold(30_000)]],
  },
  ...KINDS.map(({ kind, lifeScale, own }, index) => ({
    mapid: FIRST_MAP + 1 + kind,
    type: CampType.GuildTrial,
    bosses: [trials[index] ?? colossus],
    chapter: 25,
    lifeScale,
    ...reached,
    tiers: [own],
  })),
]);

/**
 * The three fights open on different grounds: the trials by chapter, the boss and the tower by
 * server day. The boss blessing is listed without a condition of its own.
 */
const functions = defineFunctions([
  { id: TrialsSwitch.Trial, name: "试炼首领", opens: atChapter(OPENS_AT) },
  { id: TrialsSwitch.Boss, name: "仙盟首领", opens: onServerDay(1) },
  { id: TrialsSwitch.BossBuff, name: "首领鼓舞" },
  // Announced from the first day on. The first condition names the day on which the guilds may climb it.
  { id: TrialsSwitch.Tower, name: "试炼塔", opens: { anyOf: [allOf(onServerDay(2)), allOf(onServerDay(1))] } },
]);

/**
 * Attribute figures are in thousandths, so 100 is the 10% of the text beside it and 120 the 12%.
 * Order matters, because the config picks by position: the first three form FAMILY_MONSTER_BUFFS,
 * the fourth is FAMILY_MONSTER_OTHER_BUFF and the fifth is the map blessing of the guild boss. Add
 * new ones at the end, and change words and figures together.
 */
const BLESSINGS: readonly [words: string, attrs: AttributeTemp][] = [
  ["同仇：\n伤害提高10%", { dmgup: 100 }],
  ["同心：\n受到伤害降低10%", { dmgresistup: 100 }],
  ["同舟：\n对首领伤害+12%", { boss_dmg_atk: 120 }],
  ["盟誓：\n伤害提高5%", { dmgup: 50 }],
  ["战鼓：\n本场伤害提高10%", { dmgup: 100 }],
];
/**
 * Only the words are read here. The attributes go to attrtemp in the export under the same
 * FIRST_BUFF + index, which is what attrid points to.
 */
const buffs = BLESSINGS.map(
  ([desc], index): BuffTemp => ({
    id: FIRST_BUFF + index,
    desc,
    type: BuffEffectType.FlatAttrs,
    attrid: FIRST_BUFF + index,
    scopeType: BuffScope.Self,
    pnltype: BuffClass.Helpful,
    periodType: BuffPeriod.Timed,
    periodValue: 50_000,
  }),
);

/** By the number of challenges. */
const BOSS_BOXES = [3, 6, 10, 15, 21];
/**
 * Like the boss boxes, these numbers serve as the suffix of the preview keys and, joined by bars,
 * as the config list. The result here is 2|4|6|9.
 */
const TOWER_BOXES = [2, 4, 6, 9];

/**
 * Prize sizes from the first place down to the fifth, so the largest must stay in front. The
 * announcement preview also takes element 0 as the first place.
 */
const PLACES = [5, 4, 3, 2, 1] as const;
/**
 * The factor weighs one ranking against another and leaves the spirits alone. First place with
 * factor 2 gets points(200), coins(600), honour(100) and spirits(5). With factor 1.5 the products
 * are still whole, since 10 × 1.5 is 15; a finer factor could yield fractions.
 */
const placePrize = (size: number, factor: number): string =>
  prize(points(20 * size * factor), coins(60 * size * factor), honour(10 * size * factor), spirits(size));

/** What the places of a list earn, the first one first. */
const places = (preview: number, factor: number) =>
  PLACES.map((size, index) => [`${preview}_${index + 1}`, placePrize(size, factor)]);

/**
 * Keys carry the target itself, while the amounts grow with its position. For list 374 the third
 * target, 10, becomes 374_10 with coins(60), whetstones(30) and gold(60000). Changing a target
 * therefore renames its row but leaves the prize as it was.
 */
const boxes = (preview: number, targets: readonly number[]) =>
  targets.map((target, index) => [
    `${preview}_${target}`,
    prize(coins(20 * (index + 1)), whetstones(10 * (index + 1)), gold(20_000 * (index + 1))),
  ]);

/** Every fifth step brings more than the others. */
const awards = (preview: number, ...extra: GoodsAmount[]) =>
  sequence(STEPS, 1).map((step) => [
    `${preview}_${step}`,
    step % 5 === 0
      ? prize(...extra, points(10 + step), coins(30 + 2 * step), evolutionStones(2 + step / 5))
      : prize(coins(10 + step), whetstones(5 + step)),
  ]);

/**
 * With the formula below the gold reaches zero at place 31, so this count has to stay under that.
 */
const GOLD_STEPS = 21;
/**
 * Falls by 2000 with each place, from 60000 at the first to 20000 at the twenty-first.
 */
const goldByPlace = sequence(GOLD_STEPS, 1).map((place) => [`229_7_${place}`, prize(gold(62_000 - 2000 * place))]);

/**
 * Ordered by rising score. The position gives the preview key, so the score of 60 belongs to
 * 386_3, and SECT_COLLEGE_TRIAL_AWARD writes that pair as 60,0,386_3. The goods also flow into
 * SPOILS, where a Set keeps each item id once however many prizes hold it.
 */
const SCORES: readonly [score: number, goods: readonly GoodsAmount[]][] = [
  [10, [coins(40), gold(40_000)]],
  [30, [coins(60), whetstones(20)]],
  [60, [coins(80), tokens(2)]],
  [120, [coins(120), honour(20), evolutionStones(5)]],
  [200, [coins(160), points(60)]],
  [300, [coins(240), points(120), evolutionStones(10)]],
];

/** Whatever the trials may bring. */
const SPOILS = new Set(
  [...KINDS.flatMap(({ own, shared }) => [...own, ...shared]), ...SCORES.flatMap(([, prizes]) => prizes)].map(
    ({ tid }) => tid,
  ),
);

/** Slow at first, and then more and more for each stage. */
const stageDamage = (stage: number): number => Math.round(1.1 * stage ** 2 + 9 * stage);

const goods = defineGoods([
  {
    tid: TRIAL_TOKEN,
    name: "试炼令",
    qua: 4,
    desc: "唤醒仙盟的试炼首领，或向盟友唤醒的首领发起挑战。",
    outsrc: "每日获得、功勋商店",
    fucjumpid: TrialsJump.Trial,
    art: goodsIcon("taotie", "violet"),
  },
]);

const howTo = defineHowTo("guild_trial", "试炼之道", "violet", [
  ["taotie", "唤醒", "每人可唤醒一位首领，普通首领只需试炼令。"],
  ["sword-clash", "同战", "盟友可以来助战，伤势会一直保留。"],
  ["present", "领奖", "首领倒下后，出过手的盟友都有奖励。"],
]);

/**
 * Everything that needs art. Map sheets and head portraits are both made from this list, so a
 * creature added to the trials gets them without a change here.
 */
const creatures = [colossus, towerSpirit, ...trials];

/**
 * Merges the parts built above with the tables written here. The privilege rows of all kinds are
 * folded into one object, as are the previews, so keys must not repeat: a later entry silently
 * replaces an earlier one. Box and damage lists are joined from their arrays, but the help texts
 * are written by hand. They repeat the 3 daily tries, the 5 and 3 that can be bought, the 7 and 3
 * days of a round and the 50 stages, so a change to those config values needs the same change in
 * the words.
 */
export default defineContent(camps, functions, goods, howTo, {
  tables: {
    modeltimetemp: allDay(TrialsJump.Trial),
    bufftemp: rowsBy("id", buffs),
    attrtemp: Object.fromEntries(BLESSINGS.map(([, attrs], index) => [FIRST_BUFF + index, attrs])),
    privilegetemp: {
      ...Object.assign(
        {},
        ...KINDS.map(({ kind, awake, score, condition }) =>
          privilegeRows(TRIAL_KINDS, kind, [
            { ...condition, reward: score, p2: FIRST_MAP + 1 + kind, p3: awake, p4: `${TRIAL_TOKEN},1` },
          ]),
        ),
      ),
      ...privilegeRows(CLAIM_ALL.masterType, CLAIM_ALL.sonType, [allOf(atVip(3))]),
    },
    previewtemp: {
      ...Object.fromEntries([
        ...goldByPlace,
        ...boxes(374, BOSS_BOXES),
        ...boxes(516, TOWER_BOXES),
        ...awards(375),
        ...awards(517, { tid: DRAW_TOKEN, count: 2 }),
        ...places(377, 2),
        ...places(429, 1.5),
        ...places(514, 1.5),
        ...places(515, 1),
        ...KINDS.flatMap(({ kind, own, shared }) => [
          [`382_${kind}`, prize(...own)],
          [`383_${kind}`, prize(...shared)],
        ]),
        ...SCORES.map(([, prizes], index) => [`386_${index + 1}`, prize(...prizes)]),
      ]),
      // The fights are announced with what the first of the tower's players earns.
      "430_5": placePrize(PLACES[0], 1),
    },
  },
  staticData: { MAP_BLESSINGS: { [CampType.GuildBoss]: [[FIRST_BUFF + 4, 20]] } },
  config: {
    FAMILY_MONSTER_NUM: inOrder({ most: 3, forSale: 5, price: 30 }),
    FAMILY_MONSTER_DURATION: "7",
    FAMILY_MONSTER_REWARD: BOSS_BOXES.join("|"),
    FAMILY_MONSTER_BUFFS: sequence(3, FIRST_BUFF).join(","),
    FAMILY_MONSTER_OTHER_BUFF: FIRST_BUFF + 3,
    TRIAL_TOWER_NUM: inOrder({ most: 3, forSale: 3, price: 30 }),
    TRIAL_TOWER_DURATION: "3",
    TRIAL_TOWER_REWARD: TOWER_BOXES.join("|"),
    TRIAL_TOWER_DAMAGE: sequence(STEPS, 1)
      .map((stage) => `${stage},${stageDamage(stage)}`)
      .join("|"),
    SECT_COLLEGE_TRIAL_GOODS: prize(...[...SPOILS].map((tid) => ({ tid, count: 1 }))),
    SECT_COLLEGE_TRIAL_AWARD: SCORES.map(([score], index) => `${score},0,386_${index + 1}`).join("|"),
  },
  animations: joinSheets(
    ...creatures.map(({ model, creature, scale, motions }) => creatureMapSheets(model, creature, scale, motions)),
  ),
  images: pageScenery({
    guild_trial: ["inferno", 0.65, "terrace"],
    trial_tower: ["frost", 0.6, "terrace"],
    guild_boss: ["mystic", 0.55, "grotto"],
  }),
  files: {
    ...Object.fromEntries(
      creatures.map(({ icon, creature }) => [IconManager.getBossHeadIconById(icon), creaturePortrait(creature)]),
    ),
    [IconManager.getBannerImg(TRIAL_BANNER)]: banner("试炼扬名", "taotie", "red", {
      subtitle: "积分每进一步，皆有厚礼",
    }),
    [getFucQueueIcon(QueueType.TrialTower)]: medallion("pagoda", "", { size: 72, tone: "cyan" }),
  },
  sheets: {
    familytrail: {
      group: "screens",
      frames: {
        ...Object.fromEntries(KINDS.map(({ kind, word, tone }) => [`ftrail_icon${kind}`, ribbon(word, tone, 24)])),
        ftrail_own: ribbon("我的", "gold", 22),
      },
    },
    familyboss: {
      group: "screens",
      frames: {
        fb_boss_pre: medallion("taotie", "", { tone: "violet", size: 160 }),
        fb_trial_pre: medallion("pagoda", "", { tone: "cyan", size: 160 }),
      },
    },
    ...numberFonts(
      {
        [ROUND_FONT]: {
          size: 32,
          font: "heavySerif",
          symbols: { ...Object.fromEntries([...NUMERALS].entries()), s: "十", d: "第", c: "轮" },
        },
      },
      SECOND_WAVE_GROUP,
    ),
  },
  json: {
    output: { [TrialsJump.Trial]: "仙盟试炼", [TrialsJump.Tower]: "试炼塔", [TrialsJump.Boss]: "仙盟首领" },
    desc: {
      GUILD_TRIAL: [
        "每位盟友可唤醒一位试炼首领，首领停留六个小时，由全盟共同讨伐。",
        "唤醒普通首领与发起挑战都需要试炼令，每日可获得数枚，也可在功勋商店兑换。",
        "首领倒下后，出手的盟友都可领取奖励，唤醒者另得一份。",
        "击败首领可得积分，积分奖励每周一重置，未领取的奖励随信送达。",
      ].join("\n"),
      GUILD_BOSS: [
        "全盟共同讨伐首领，首领的伤势会保留，倒下后更强的首领随即现身，共50轮。",
        "每日有3次挑战机会，每期可另购5次，每次限时45秒；出手即有铜钱，个人伤害名次越高越多。战场上还可擂响战鼓，增强本场伤害。",
        "每过一轮，全盟成员都可领取一份轮次奖励；挑战次数达标另有宝箱。",
        "每7天为一期，首尾各一个小时为结算时间。期末按伤害排名发奖，未领取的奖励随信送达。",
      ].join("\n"),
      TRIAL_TOWER: [
        "塔灵不死不灭，45秒内造成的伤害都会计入仙盟的总伤害。",
        "总伤害每达到一层的目标，全盟成员都可领取该层奖励，共50层。",
        "每日有3次挑战机会，每期可另购3次。打过一次后，可直接以最佳成绩扫荡。",
        "每3天为一期，首尾各一个小时为结算时间。期末按伤害排名发奖，未领取的奖励随信送达。",
      ].join("\n"),
    },
  },
  texts: {
    ...mailTexts({
      guild_boss_awards: ["仙盟首领奖励", "仙盟首领尚有未领取的奖励，特随信奉上。"],
      trial_tower_awards: ["试炼塔奖励", "试炼塔尚有未领取的奖励，特随信奉上。"],
      guild_trial_share: ["试炼首领奖励", "你参与击败的试炼首领尚有奖励未领取，特随信奉上。"],
      guild_trial_awards: ["试炼积分奖励", "上周试炼积分所达的奖励尚未领取，特随信奉上。"],
    }),
    guild_boss: "仙盟首领",
    guild_trial_in_turn: "依次领取",
    guild_fight_made: "本期已战{}次",
    guild_fight_passed: "已通关",
    guild_boss_rounds: "轮次奖励",
    guild_boss_round: "当前轮次：<font color=#f5c65a>{}</font>",
    guild_boss_passed: "{}　{}轮全部通过",
    guild_boss_gold: "名次越高，出手所得越多，第1名可得{}铜钱",
    guild_boss_blessing: "仙盟鼓舞",
    guild_boss_deed: "{}对首领造成{}伤害",
    guild_boss_pre: "全盟同心，讨伐镇岳魔尊。首领一轮强过一轮，奖励也一轮胜过一轮。",
    guild_boss_guilds: "首领仙盟榜",
    guild_boss_people: "首领个人榜",
    guild_boss_limit: "盟友本期迎战仙盟首领，仙盟即可上榜",
    familyboss79: "本期迎战仙盟首领，即可上榜",
    familyboss40: "本期伤害第一",
    familyboss68: '通过第{}轮<font color="{}">（{}/{}）</font>',
    trialtower_1: "试炼塔",
    trialtower_3: "本期挑战试炼塔，即可上榜",
    trialtower_4: "本期伤害第一",
    trialtower_5: '仙盟总伤害达到{}<font color="{}">（{}/{}）</font>',
    trialtower_6: "盟友本期挑战试炼塔，仙盟即可上榜",
    trial_tower_stage: "试炼塔　第{}层",
    trial_tower_passed: "试炼塔　{}层全部通过",
    trial_tower_best: "我的本期最佳",
    trial_tower_sweep: '按最佳伤害<font color="#f5c65a">{}</font>直接结算，消耗1次挑战',
    trial_tower_fight_award: "每次可得",
    trial_tower_pre: "塔灵不死不灭，全盟的每一击都会推动仙盟向上攀登。",
    trial_tower_guilds: "试炼塔仙盟榜",
    trial_tower_people: "试炼塔个人榜",
    daily17_15: "试炼塔",
    vip16: "扫荡",
    martialart52: "加入仙盟后开启",
    public120: "战利品一览",
    guild_trial: "试炼首领",
    guild_trial_slain: "首领已被击败，奖励待你领取",
    guild_trial_help: "求援",
    guild_trial_score: "本周试炼积分",
    guild_trial_owner: "唤醒者奖励",
    southrelic69: "尚未唤醒首领",
    southrelic49: "唤醒一位，邀盟友同战",
    familyboss50: "{}可免费唤醒",
    familyboss54: "今日已用仙玉唤醒过",
    familyboss55: "今日已免费唤醒过",
    familyboss56: "是否花费{}仙玉唤醒首领？",
    familyboss57: '本周积分<font color="{}">{}/{}</font>',
    familyboss62: "<font color='#f5c65a'>{}</font>的首领",
    familyboss66: "参战者奖励",
    familyboss109: "<font color='#41ff28'>已击败，请领取奖励</font>",
    demon31: "普通",
    demon32: "贵族",
    demon33: "仙玉",
  },
});
