/*
 * Builds the content of a seasonal boss event: camps, rewards by boss grade, the activities around
 * it, two goods, blessings and texts. EDITIONS drives most of it, and an edition's index gives
 * both its boss map and the ids of its seasons. BLESSED does the same for the damage bonuses,
 * whose ids, attributes and config line are all counted from one index. The activities are made
 * before the export, which reads their descriptions back. Orders within these tables therefore
 * carry meaning, and moving a row renumbers what depends on it.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { ArtifactType } from "@/advance/artifact/protocol";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { BuffClass, BuffEffectType, BuffPeriod, BuffScope } from "@/battle/buffs/buffKinds";
import { SwordType } from "@/collection/newSword/protocol";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { ConditionType } from "@/core/conditions/ConditionType";
import type { BuffTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { sequence } from "@/core/utils/lists";
import { CampType } from "@/pve/campaign/camps";
import { RELIC_JUMP, RELIC_SWITCH, RelicDeed, RelicGoods } from "@/pve/southRelic/protocol";
import { FIGHT_SECONDS } from "@/pve/southRelic/rules";
import { SkgmType } from "@/shikigami/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import { calendar } from "../activity/calendar";
import { type ActivityRecipe, activitiesFrom, type TierRecipe } from "../activity/defineActivity";
import { raceSteps } from "../activity/raceSteps";
import { ribbon } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { evolutionStones, gold as goldOf, points as pointsOf, prize, spirits, whetstones } from "../guide/daily/prizes";
import { barButtons, barIcons } from "../mainui/barButtons";
import { livelyButton } from "../mainui/livelyButton";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { mailTexts } from "../social/mail/mailTexts";
import { effectSheets } from "../widgets/effects/effectSheets";
import { creatureMapSheets, creaturePortrait, creatureScreenSheet } from "../world/creatures/recipes";
import { joinSheets } from "../world/figureSheets";
import { bossCamps } from "./bossCamps";
import { RELIC_CREATURES } from "./relicCreatures";

/**
 * The camps, the feature switch, the activities and the button all take this chapter, so that none
 * of them shows before the others.
 */
const OPENS_AT = 39;
/** As far as an eager player's bosses grow in a season: each is to pay more than the last. */
const GRADES = 30;
/**
 * Levels of the relic shop. Each has six goods and a great reward, which makes 35 tiers in all.
 */
const LEVELS = 5;
/**
 * The edition's index is added, giving maps 32290 and 32291. The camps and the p1 of the season
 * activities both work out this sum and must stay in step, or a season points at a map without its
 * boss.
 */
const FIRST_MAP = 32_290;
/**
 * One number for each row of BLESSED, 322901 to 322908. It serves at once as buff id, as attribute
 * id and as the key of the attribute row.
 */
const FIRST_BLESSING = 322_901;
/**
 * Brings FIGHT_SECONDS, kept in seconds by the rules, to the unit of a buff's periodValue.
 */
const MS_PER_SECOND = 1000;

/**
 * The ids come from the protocol, so the goods defined below and the rewards that pay them can't
 * drift apart.
 */
const { ticket, coin } = RelicGoods;
/**
 * Rewards are written in two forms here. This one makes an amount for prize, which fills the
 * previews, while coinText and tickets make the "id,count" text that activity tiers take.
 */
const coins = (count: number): GoodsAmount => ({ tid: coin, count });
const coinText = (count: number) => `${coin},${count}`;
const tickets = (count: number) => `${ticket},${count}`;

/**
 * These card types do double duty: as a season's theme or a card's track in EDITIONS, and as the
 * theme that BLESSED looks up. A theme used in a season needs a row in BLESSED, or it has no
 * blessing.
 */
const ride = rideSystem.types.card;
const wing = wingSystem.types.card;
const talisman = talismanSystem.types.card;
const fashion = fashionSystem.types.card;
const artifact = ArtifactType.card;

/** What a season's cards add to the coins, in per mille. */
const CARD_RATES = [50, 100, 100, 150];
/**
 * In tenths of a percent: 100 is shown as 10% in the buff's description and written as 100 in its
 * attributes. It also follows the theme in a season's text, before the cards: season(ride, [ride,
 * 2], [ride, 3], …) gives "ride,100|ride,2,50|ride,3,100|…", with the number of ride in place of
 * its name.
 */
const BLESSING = 100;

/** A season blesses the fighters of one growth track, and has cards that add to the coins. */
const season = (theme: number, ...cards: [track: number, card: number][]) => ({
  theme,
  text: [[theme, BLESSING], ...cards.map((card, index) => [...card, CARD_RATES[index]])].join("|"),
});

/** Each edition has a boss and rewards of its own, and its seasons come round in turn. */
const EDITIONS = [
  {
    event: ActivityType.SouthRelic,
    look: { key: "south_relic_1", art: ["taotie", "遗迹", "orange"] },
    scene: CampType.SouthRelic,
    prefix: 344,
    creature: RELIC_CREATURES.totem,
    seasons: [
      season(ride, [ride, 2], [ride, 3], [wing, 3], [talisman, 4]),
      season(SkgmType.Card, [talisman, 2], [artifact, 2], [wing, 3], [ride, 4]),
      season(artifact, [artifact, 2], [artifact, 3], [ride, 3], [fashion, 4]),
      season(SkgmType.Slot, [ride, 2], [fashion, 3], [artifact, 3], [talisman, 4]),
    ],
  },
  {
    event: ActivityType.SouthRelic2,
    look: { key: "south_relic_2", art: ["ding", "遗迹", "violet"] },
    scene: CampType.SouthRelic2,
    prefix: 406,
    creature: RELIC_CREATURES.drake,
    seasons: [
      season(wing, [wing, 2], [wing, 3], [ride, 3], [talisman, 3]),
      season(talisman, [talisman, 2], [talisman, 3], [fashion, 3], [wing, 4]),
      season(fashion, [fashion, 2], [fashion, 3], [talisman, 3], [artifact, 4]),
      season(SwordType.Star, [artifact, 2], [talisman, 3], [ride, 3], [wing, 4]),
    ],
  },
] as const;

/**
 * One camp for each edition, with the same opening chapter and prize; they differ in map, scene
 * type and boss.
 */
const camps = bossCamps(
  EDITIONS.map(({ scene, creature }, index) => ({
    mapid: FIRST_MAP + index,
    type: scene,
    bosses: [creature],
    chapter: OPENS_AT,
    con: ConditionType.Chapter,
    conval: OPENS_AT,
    tiers: [[coins(60), whetstones(10)]],
  })),
);

const functions = defineFunctions([{ id: RELIC_SWITCH, name: "南疆遗迹", opens: atChapter(OPENS_AT) }]);

// The rewards of a boss: for its owner, and for the places by damage

const PLACES = [
  [1, 1],
  [2, 3],
  [4, 10],
  [11, 999],
];
/**
 * One share for each row of PLACES, in the same order. Keep both lists equally long, since a place
 * without a share gets no preview.
 */
const SHARES = [1, 0.75, 0.5, 0.3];

/**
 * Keys read prefix, grade, receiver. Receiver 1 is the one who summoned the boss, and 2 to 5 are
 * the rows of PLACES, as in the texts southrelic35_2 to southrelic35_5. At grade 10 of the first
 * edition, 344_10_1 has 84 coins, 15 points and 3 spirits; 344_10_2 has 80 coins, 20 whetstones,
 * 130000 gold and 3 evolution stones; 344_10_3 takes three quarters of that, so 60, 15 and 97500,
 * without the stones.
 */
const previews = Object.fromEntries(
  EDITIONS.flatMap(({ prefix }) =>
    sequence(GRADES, 1).flatMap((grade) => [
      [`${prefix}_${grade}_1`, prize(coins(24 + 6 * grade), pointsOf(5 + grade), spirits(1 + Math.floor(grade / 4)))],
      ...SHARES.map((share, index) => [
        `${prefix}_${grade}_${index + 2}`,
        prize(
          coins(Math.round((30 + 5 * grade) * share)),
          whetstones(Math.round((10 + grade) * share)),
          goldOf(Math.round(10_000 * (3 + grade) * share)),
          ...(index === 0 ? [evolutionStones(1 + Math.floor(grade / 4))] : []),
        ),
      ]),
    ]),
  ),
);

// The activities that go with the bosses

const { tiers: places, previews: placePreviews } = raceSteps(RankType.SOUTH_RELIC);
/**
 * As with the personal race above, the tiers go to an activity and the previews to previewtemp.
 * The personal tiers are shared by all eight seasons, the guild's belong to the one guild ranking.
 */
const { tiers: guildPlaces, previews: guildPreviews } = raceSteps(RankType.SOUTH_RELIC_FM_RANK);
/**
 * The common dates of shop, tasks, packs and rankings. Editions and seasons fall back on them when
 * the calendar has no entry at their index.
 */
const schedule = calendar.southRelic;

/**
 * Amounts and p3 grow in step with the level. The card alternates, ride at odd levels and wings at
 * even ones, and its second argument stops at 3: level 2 gives (wingSystem, 2), level 5 gives
 * (rideSystem, 3).
 */
const shopGoods = (level: number): TierRecipe[] => [
  { title: "", p3: 12 * level, rewards: food(rideSystem, 15 * level) },
  { title: "", p3: 12 * level, rewards: food(wingSystem, 15 * level) },
  { title: "", p3: 12 * level, rewards: food(talismanSystem, 15 * level) },
  { title: "", p3: 16 * level, rewards: chests(2 * level) },
  { title: "", p3: 20 * level, rewards: points(20 * level) },
  { title: "", p3: 28 * level, rewards: card(level % 2 ? rideSystem : wingSystem, Math.min(3, level)) },
];
/** So many purchases of a level earn its great reward. */
const GREAT_AFTER = 4;
/**
 * Takes another track than the level's own card in shopGoods: talisman where that is a ride, ride
 * where that is wings. The second argument runs one ahead and stops at 4, so level 1 gives 2, and
 * levels 3, 4 and 5 all give 4.
 */
const greatReward = (level: number): TierRecipe => ({
  title: "",
  target: GREAT_AFTER,
  p1: 1,
  rewards: card(level % 2 ? talismanSystem : rideSystem, Math.min(4, 1 + level)),
});

/**
 * Turns one goal into a tier. The goal is written twice, as target and as p4, and the deed that
 * counts towards it goes into value.
 */
const task = (deed: number, target: number, title: string, free: string, rewards: string): TierRecipe => {
  // The free reward has to be a single good, because only the first two numbers are kept:
  // coinText(20) leaves the coin's id in p5 and 20 in p6. Other goods joined to it would be lost,
  // so those belong in rewards.
  const [p5 = 0, p6 = 0] = free.split(",").map(Number);
  return { title, target, value: deed, p4: target, p5, p6, rewards };
};
/**
 * Seventeen tiers over four deeds, each with rising goals. The index of a goal sets its rewards:
 * the third summoning goal, 6, has index 2 and gives 25 coins free and 50 coins with a chest
 * besides.
 */
const tasks: TierRecipe[] = [
  ...[1, 3, 6, 10].map((goal, index) =>
    task(
      RelicDeed.Summon,
      goal,
      `召唤${goal}次首领`,
      coinText(15 + 5 * index),
      join(coinText(30 + 10 * index), chests(1)),
    ),
  ),
  ...[2, 8, 16, 30, 45].map((goal, index) =>
    task(RelicDeed.Fight, goal, `挑战${goal}次首领`, tickets(1), join(tickets(1 + index), points(40 + 20 * index))),
  ),
  ...[1, 5, 12, 20, 30].map((goal, index) =>
    task(
      RelicDeed.Victory,
      goal,
      `参与击败${goal}位首领`,
      chests(1 + index),
      join(coinText(40 + 20 * index), food(rideSystem, 20 + 15 * index)),
    ),
  ),
  ...[3, 10, 20].map((goal, index) =>
    task(RelicDeed.Purchase, goal, `在遗迹商店兑换${goal}次`, points(20 + 10 * index), card(wingSystem, 1 + index)),
  ),
];

/**
 * First the two editions, each with a single blank tier, then their eight seasons, then the seven
 * activities that both editions share.
 */
const recipes: ActivityRecipe[] = [
  ...EDITIONS.map(
    ({ event }, index): ActivityRecipe => ({
      type: event,
      schedule: calendar.southRelicEditions[index] ?? schedule,
      describe: "南疆遗迹",
      tiers: [{ title: "", rewards: "" }],
    }),
  ),
  ...EDITIONS.flatMap(({ look, seasons }, edition) =>
    seasons.map(({ text }, round): ActivityRecipe => {
      // Interleaves the editions, so that consecutive indexes alternate between them: the first
      // edition has 0, 2, 4 and 6, the second 1, 3, 5 and 7. The calendar's list of seasons must
      // be in this order, not in the order in which flatMap yields them.
      const index = edition + round * EDITIONS.length;
      // The middle entry is the button's label, which the art of an activity leaves out.
      const [subject, , tone] = look.art;
      // All seasons share one activity type, so each needs an id of its own, made from the type
      // and the index. The look's key names the effect sheet that is drawn under animations below.
      return {
        id: ActivityType.SouthOption * 100 + index,
        type: ActivityType.SouthOption,
        schedule: calendar.southRelicSeasons[index] ?? schedule,
        describe: "遗迹首领",
        p1: FIRST_MAP + edition,
        p4: text,
        backicon: look.key,
        backbanner: look.key,
        art: [subject, tone],
        tiers: places,
      };
    }),
  ),
  {
    type: ActivityType.SouthShop,
    schedule,
    describe: "遗迹商店",
    art: ["abacus", "gold"],
    p3: 40,
    tiers: sequence(LEVELS, 1).flatMap((level) =>
      [...shopGoods(level), greatReward(level)].map((tier) => ({ ...tier, value: level })),
    ),
  },
  {
    type: ActivityType.SouthTasks,
    schedule,
    describe: "遗迹探秘",
    art: ["treasure-map", "orange"],
    p1: 30,
    p2: 68,
    tiers: tasks,
  },
  {
    type: ActivityType.SouthPack,
    schedule,
    describe: "远征补给",
    art: ["bundle", "jade"],
    p2: 1,
    tiers: [
      { title: "行前小礼", value: 0, rewards: join(tickets(1), gold(20_000)) },
      { title: "轻装", value: 60, limit: 5, rewards: tickets(2) },
      { title: "满载", value: 280, limit: 3, rewards: join(tickets(8), chests(3)) },
    ],
  },
  {
    type: ActivityType.SouthPack2,
    schedule,
    describe: "南疆秘宝",
    art: ["open-treasure-chest", "red"],
    tiers: [
      { title: "图腾之礼", value: 6, rewards: join(coinText(60), points(60)) },
      { title: "祭坛之礼", value: 30, limit: 2, rewards: join(coinText(200), tickets(5), points(300)) },
      { title: "古城之礼", value: 98, limit: 2, rewards: join(card(talismanSystem, 3), coinText(500), points(980)) },
    ],
  },
  {
    type: ActivityType.SouthCharge,
    schedule,
    describe: "遗迹累充",
    art: ["coins", "orange"],
    tiers: [6, 30, 98, 198, 328].map((target, index) => ({
      title: "",
      target,
      rewards: join(tickets(1 + 2 * index), coinText(30 * (index + 1)), chests(1 + index)),
    })),
  },
  {
    type: ActivityType.SouthGuildTasks,
    schedule,
    describe: "同盟远征",
    art: ["rally-the-troops", "violet"],
    tiers: [500, 2000, 4500, 7500, 11_000].map((target, index) => ({
      title: `仙盟累计积分达到${target}`,
      target,
      rewards: join(coinText(20 * (index + 1)), chests(1 + index)),
    })),
  },
  { type: ActivityType.SouthGuildRank, schedule, describe: "遗迹仙盟榜", tiers: guildPlaces },
];
/**
 * Kept in a constant because the export reads funnytemp again, to name two of these activities in
 * the output texts.
 */
const activities = activitiesFrom(OPENS_AT, recipes);

/**
 * The ticket's jumpid lists the pack and the tasks, both of which pay out tickets in their tiers.
 * The export's output texts name the same two types, so change the lists together.
 */
const goods = defineGoods([
  {
    tid: ticket,
    name: "遗迹令",
    qua: 5,
    desc: "挑战次数用尽时，可抵一次遗迹首领的挑战。",
    jumpid: [ActivityType.SouthPack, ActivityType.SouthTasks].join(),
    fucjumpid: RELIC_JUMP,
    art: goodsIcon("stone-tablet", "bronze"),
  },
  {
    tid: coin,
    name: "南疆古币",
    qua: 5,
    desc: "遗迹首领所藏的古币，可在遗迹商店换取珍宝。",
    jumpid: String(RELIC_JUMP),
    art: goodsIcon("two-coins", "gold", { precious: true }),
  },
]);

/** By theme, whose damage a season raises. Clothes don't strike by themselves, so their wearer does more. */
const BLESSED: readonly (readonly [theme: number, name: string, attribute: AttrKey])[] = [
  [SkgmType.Card, "式神", "all_shikigamidmgup"],
  [SkgmType.Slot, "式神", "all_shikigamidmgup"],
  [ride, "坐骑", "ride_dmgup"],
  [SwordType.Star, "飞剑", "blade_dmgup"],
  [talisman, "法器", "talisman_dmgup"],
  [artifact, "神兵", "fancyweapon_dmup"],
  [wing, "仙翼", "fancywing_dmup"],
  [fashion, "时装", "dmgup"],
];
/**
 * Row and buff are tied by index alone: wings stand at index 6, so their buff is 322907. The
 * attrtemp rows and SOUTH_RELIC_BUFFS repeat the same sum. Each buff lasts as long as a fight. The
 * two themes called 式神 get a buff each, though name and attribute are equal.
 */
const blessings = BLESSED.map(
  ([, name], index): BuffTemp => ({
    id: FIRST_BLESSING + index,
    desc: `遗迹祝福：${name}伤害提高${BLESSING / 10}%`,
    type: BuffEffectType.FlatAttrs,
    attrid: FIRST_BLESSING + index,
    scopeType: BuffScope.Self,
    pnltype: BuffClass.Helpful,
    periodType: BuffPeriod.Timed,
    periodValue: FIGHT_SECONDS * MS_PER_SECOND,
  }),
);

/**
 * The bar icons are written out by name for two editions. A third would flow into camps, previews
 * and recipes by itself, but not into those icons.
 */
const [first, second] = EDITIONS;
/**
 * One button serves both editions and wears the look of the first.
 */
const button = barButtons("left", { SOUTH_RELIC: { art: first.look.art, index: 43, chapter: OPENS_AT } });
/**
 * Takes the whole roster, not just the creatures named in EDITIONS; each gets map sheets, a screen
 * sheet and a head icon.
 */
const creatures = Object.values(RELIC_CREATURES);

/**
 * Several config lines must agree with the tables above. GRADES is also the number of grades that
 * have previews, and PLACES becomes "1,1|2,3|4,10|11,999", whose order the preview keys follow.
 * The 1800 seconds are the half hour promised in the rules text. In previewtemp a later spread
 * would replace an equal key, so the edition prefixes must stay clear of the keys of both races.
 */
export default defineContent(camps, functions, activities, goods, button, {
  tables: {
    bufftemp: rowsBy("id", blessings),
    attrtemp: Object.fromEntries(
      BLESSED.map(([, , attribute], index) => [FIRST_BLESSING + index, { [attribute]: BLESSING }]),
    ),
    previewtemp: { ...previews, ...placePreviews, ...guildPreviews },
  },
  config: {
    SOUTH_RELIC_COMMON_NUM: String(GRADES),
    SOUTH_RELIC_AWARD_RANK: PLACES.join("|"),
    SOUTH_RELIC_COUNTS: inOrder({ most: 5, secondsEach: 1800, aDay: 20, forSale: 5, price: 40 }),
    SOUTH_RELIC_SUMMON: `${Currency.gold},50000`,
    SOUTH_RELIC_BUFFS: BLESSED.map(([theme], index) => [theme, FIRST_BLESSING + index]).join("|"),
  },
  staticData: { SOUTH_RELIC_CD: 60 },
  animations: joinSheets(
    ...creatures.map(({ model, creature, scale, motions }) => creatureMapSheets(model, creature, scale, motions)),
    ...creatures.map(({ model, creature, scale }) => creatureScreenSheet(model, creature, scale)),
    ...EDITIONS.map(({ look }) => effectSheets({ [look.key]: livelyButton(look.art) })),
  ),
  images: pageScenery({ south_relic: ["inferno", 0.55] }),
  files: Object.fromEntries(
    creatures.map(({ icon, creature }) => [IconManager.getBossHeadIconById(icon), creaturePortrait(creature)]),
  ),
  sheets: {
    ...barIcons({ SOUTH_RELIC: first.look.art, SOUTH_RELIC_2: second.look.art }),
    core: { frames: { core_sr_tog: ribbon("首领", "red") } },
    southrelic: {
      group: "SouthRelicFrame",
      frames: {
        sr_op_1: medallion("phoenix", "", { size: 60, tone: "gold" }),
        sr_op_2: medallion("horse-head", "", { size: 60, tone: "orange" }),
        sr_op_3: medallion("sword-array", "", { size: 60, tone: "blue" }),
        sr_op_4: medallion("crystal-ball", "", { size: 60, tone: "violet" }),
        sr_op_5: medallion("sword-clash", "", { size: 60, tone: "red" }),
        sr_op_6: medallion("feathered-wing", "", { size: 60, tone: "cyan" }),
        sr_op_7: medallion("hanfu", "", { size: 60, tone: "jade" }),
      },
    },
  },
  json: {
    output: {
      [RELIC_JUMP]: "南疆遗迹",
      ...Object.fromEntries(
        [ActivityType.SouthPack, ActivityType.SouthTasks].map((type) => [
          type,
          activities.tables.funnytemp[type]?.describe ?? "",
        ]),
      ),
    },
    desc: {
      SOUTH_RELIC: [
        "花费铜钱可召唤自己的遗迹首领，首领停留一个小时；击败后，下一位首领更强，奖励也更好。",
        "也可挑战其他道友召唤的首领。挑战次数每半小时恢复一次，用尽后可使用遗迹令。",
        "打过一次后，可按最佳伤害直接扫荡同一位道友的首领。",
        "首领倒下后，按伤害名次发放奖励，召唤者另得一份；未领取的奖励在活动结束后随信送达。",
        "每期各有一种伤害在遗迹中提高；拥有本期的加成卡牌，可额外获得南疆古币。",
      ].join("\n"),
    },
  },
  texts: {
    ...mailTexts({ south_relic_share: ["遗迹首领奖励", "南疆遗迹已关闭，道友尚有首领奖励未领取，特随信奉上。"] }),
    south_relic_score: "遗迹积分",
    south_relic_rank: "遗迹个人榜",
    south_relic_guild_rank: "遗迹仙盟榜",
    southrelic_none: "暂无其他道友的首领",
    southrelic_unhurt: "还没有人出手",
    southrelic_owner: "召唤者奖励",
    southrelic_grade: "首领等级：<font color=#f5c65a>{}</font>",
    southrelic_purchases: "已兑换 {}/{}",
    southrelic_full: "挑战次数已满",
    southrelic_enough: "余下的次数已够今日之用",
    southrelic_fought: "有道友正在挑战，请稍后再试",
    southrelic_sweep: '按最佳伤害<font color="#f5c65a">{}</font>直接结算，消耗1次挑战',
    southrelic55: `我发现了{}级首领，<a href="event:sk=${RELIC_JUMP}"><u>快来助我一臂之力</u></a>！`,
    southrelic3: "{}级",
    southrelic4: "是否请盟友前来助战？",
    southrelic6: "遗迹商店{}级",
    southrelic8: "兑换次数不足",
    southrelic11: "<font color=#41ff28>{}</font>后离开",
    southrelic12: "已击败，请领取奖励",
    southrelic15: "今日挑战次数已达上限",
    southrelic21: "求援",
    southrelic22: '挑战次数：<font color="{}">{}</font>/{}',
    southrelic27: "<font color=#ff2d2d>首领已离开</font>",
    southrelic29: "{}后恢复",
    southrelic33: "{}秒后可再次求援",
    southrelic35_2: "伤害第1名",
    southrelic35_3: "第2-3名",
    southrelic35_4: "第4-10名",
    southrelic35_5: "其他参战者",
    southrelic37: "本级已兑换完，可解锁下一级",
    southrelic38: "本级已兑换完，可重新上货",
    southrelic39: "解锁",
    southrelic40: "重置",
    southrelic41: "解锁成功",
    southrelic46: "{}<font color=#41ff28>+{}</font>",
    southrelic47: "伤害排行",
    southrelic50: "当前没有需要助战的首领",
    southrelic54: "{}<font color=#41ff28>+{}%</font>",
    southrelic56: "今日可挑战：{}/{}",
    southrelic57: "离开后本次挑战结束，是否离开？",
    southrelic60: "首领即将离开，是否仍要挑战？",
    southrelic65: "可得全部奖励",
    southrelic66: "现在即可领取",
    relic_theme_1: "式神伤害",
    relic_theme_2: "坐骑伤害",
    relic_theme_3: "飞剑伤害",
    relic_theme_4: "法器伤害",
    relic_theme_5: "神兵伤害",
    relic_theme_6: "仙翼伤害",
    relic_theme_7: "时装伤害",
    raid7: "扫荡",
  },
});
