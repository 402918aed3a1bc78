/*
 * Puts together the guild mascot's activities, goods, pictures and wording, and hands them over as
 * one content definition. Small helpers write an item id and a count as text such as `id,5`, and
 * `join` strings several of these into one reward list, so tiers, packs, previews and the config
 * entry share one notation. The activities and goods are built first because the export passes
 * them to `defineContent` ahead of its own object. One group id ties together the links, the bar
 * button and the activities that spread `common`.
 */
import { funnyType } from "@/activity/buttons/activityPages";
import { Deed } from "@/activity/deeds/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { activityLink } from "@/core/links/activityLinks";
import { FOR_MONEY, MASCOT_FOOD, MASCOT_GROUP, MASCOT_PEARL, mascotModel, mascotSpoils } from "@/guild/mascot/rules";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { RankType } from "@/social/ranks/RankType";
import { calendar } from "../activity/calendar";
import { deedTier } from "../activity/deedTiers";
import { activitiesFrom } from "../activity/defineActivity";
import { raceSteps } from "../activity/raceSteps";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { barIcons } from "../mainui/barButtons";
import { chests, gold, join, points } from "../shop/growthGoods";
import { beast } from "../world/creatures/beast";
import { creatureScreenSheet } from "../world/creatures/recipes";
import { crowned, haloed } from "../world/creatures/regalia";

/**
 * Used twice: as the opening value for the whole activity list and as the `chapter` of the bar
 * button. Sharing the constant keeps the button from appearing at another point than the
 * activities it leads to.
 */
const OPENS_AT = 20;
/**
 * Reaches the battle activity as `p1`. The help text at the end of the export spells the daily
 * count out in words, so a change here needs the same change there.
 */
const FIGHTS = 3;

/**
 * Gives an id and a count parted by a comma, so `food(5)` is the fruit's id followed by `,5`. The
 * result can stand alone as a reward or go through `join` with others.
 */
const food = (count: number) => `${MASCOT_FOOD},${count}`;
/**
 * Serves as a cost as well as a reward: the stage tiers put it in `p7`, while the tasks and packs
 * hand it out.
 */
const pearls = (count: number) => `${MASCOT_PEARL},${count}`;
const coins = (count: number) => `${GUILD_COIN},${count}`;
const honour = (count: number) => `${GUILD_HONOUR},${count}`;
/** An activity's link. */
const linkTo = (type: number) => activityLink(MASCOT_GROUP, type);

/** The last grade of each stage, and the pearls that lead beyond it. */
const STAGES: readonly [last: number, pearls: number][] = [
  [4, 1],
  [9, 2],
  [14, 3],
  [20, 5],
  [26, 8],
];
/**
 * Must equal the last grade of the last row in `STAGES`, since both go into the same activity, one
 * as `p1` and the other as the `value` of the final tier. The highest grade asked for by the
 * growth rewards, 24, lies below it.
 */
const TOP_GRADE = 26;

/**
 * Spread first into the four activities that carry the group id in `p5`. The other four set only
 * the schedule, so they have no `p5` at all.
 */
const common = { schedule: calendar.mascot, p5: MASCOT_GROUP };
/**
 * Each call yields the `tiers` for a ranking activity and the `previews` for the reward table.
 * Taking both from one result keeps a tier and its preview in step. The order on the left must
 * follow the calls on the right: persons first, then guilds.
 */
const [people, guilds] = [raceSteps(RankType.FAMILY_MASCOT_PERSON_RANK), raceSteps(RankType.FAMILY_MASCOT_RANK)];

/**
 * The title is written to both `title` and `p7`. The price is spread last and would override a
 * field of the same name, so a price helper must avoid `title`, `p7`, `limit` and `rewards`; the
 * two below do.
 */
const pack = (p7: string, limit: number, rewards: string, price: object) => ({
  title: p7,
  p7,
  limit,
  rewards,
  ...price,
});
/**
 * The two price helpers fill different fields, told apart by `value`: here it is 1 and the amount
 * sits in `p2`.
 */
const forJade = (p2: number) => ({ value: 1, p2 });
/**
 * The argument order doesn't follow the field numbers. `forMoney(30, 68, 5)` gives `p1` 30, `p4`
 * 68 and `p3` 5, so the grade comes last in the call but lands in `p3`.
 */
const forMoney = (p1: number, p4: number, grade: number) => ({ value: FOR_MONEY, p1, p4, p3: grade });

/**
 * Tiers are computed from their index, from 0. The second stage has index 1 and the row `[9, 2]`,
 * giving target 2, value 9, a cost of two pearls, three chests and 80 coins. In the contribution
 * tiers odd indexes pay honour and even ones coins, so honour starts at 10 and `10 * index` is
 * never used at 0. The growth tiers alternate too: index 0 gives 20 points and 5 fruit, index 1
 * gives 40 points and 2 chests. The login task sets its title after the spread, which replaces any
 * title from `deedTier`.
 */
const activities = activitiesFrom(OPENS_AT, [
  {
    ...common,
    type: ActivityType.Mascot,
    sort: 1,
    describe: "仙盟瑞兽",
    art: ["paw", "gold"],
    p1: TOP_GRADE,
    p2: MASCOT_FOOD,
    tiers: STAGES.map(([value, cost], sort) => ({
      title: `瑞兽渡过第${sort + 1}阶`,
      target: sort + 1,
      value,
      sort,
      p7: pearls(cost),
      rewards: join(chests(2 + sort), coins(40 * (sort + 1))),
    })),
  },
  {
    ...common,
    type: ActivityType.MascotTasks,
    sort: 2,
    describe: "瑞兽任务",
    restType: 1,
    art: ["scroll-brush", "jade"],
    tiers: [
      { ...deedTier(Deed.Login, 1, { rewards: join(food(5), pearls(1)) }), title: "今日登录" },
      deedTier(Deed.Task, 3, { rewards: food(5) }),
      deedTier(Deed.Task, 8, { rewards: join(food(8), gold(20_000)) }),
      deedTier(Deed.Boss, 3, { rewards: food(8) }),
      deedTier(Deed.Refine, 2, { rewards: food(6) }),
      deedTier(Deed.Draw, 10, { rewards: join(food(10), pearls(1)) }),
    ],
  },
  {
    ...common,
    type: ActivityType.MascotContribution,
    sort: 3,
    describe: "瑞兽贡献",
    art: ["honour-roll", "red"],
    tiers: [50, 200, 500, 1000, 2000, 4000].map((target, index) => ({
      title: `为瑞兽带来${target}点成长`,
      target,
      rewards: join(index % 2 ? honour(10 * index) : coins(30 * (index + 1)), chests(index + 1)),
    })),
  },
  {
    ...common,
    type: ActivityType.MascotPack,
    sort: 4,
    describe: "瑞兽礼包",
    art: ["present", "orange"],
    p4: "瑞兽今为<font color=#41ff28>{}</font>级，等级越高，可购礼包越多",
    tiers: [
      pack("鲜果小篮", 5, food(10), forJade(60)),
      pack("化形珠匣", 3, pearls(2), forJade(120)),
      pack("瑞兽薄礼", 1, join(food(30), points(60)), forMoney(6, 12, 0)),
      pack("瑞兽厚礼", 1, join(food(120), pearls(5), points(300)), forMoney(30, 68, 5)),
      pack("瑞兽豪礼", 1, join(food(300), pearls(12), points(980), chests(20)), forMoney(98, 198, 12)),
    ],
  },
  {
    schedule: calendar.mascot,
    type: ActivityType.MascotGrades,
    describe: "瑞兽成长",
    tiers: [2, 5, 8, 12, 16, 20, 24].map((target, index) => ({
      title: `瑞兽达到${target}级`,
      target,
      rewards: join(points(20 * (index + 1)), index % 2 ? chests(index + 1) : food(5 + 2 * index)),
    })),
  },
  { schedule: calendar.mascot, type: ActivityType.MascotRank, describe: "瑞兽盟榜", tiers: guilds.tiers },
  { schedule: calendar.mascot, type: ActivityType.MascotPersonRank, describe: "瑞兽饲主榜", tiers: people.tiers },
  {
    schedule: calendar.mascot,
    type: ActivityType.MascotBattle,
    describe: "瑞兽争锋",
    restType: 1,
    p1: FIGHTS,
    tiers: [],
  },
]);

/**
 * `jumpid` holds two links joined by a comma, tasks and packs, and both activities do hand out
 * fruit and pearls. `fucjumpid` holds one link, to the mascot itself, where both goods are spent.
 * If another activity becomes a source, add its link here and its name under `output` below.
 */
const goods = defineGoods([
  {
    tid: MASCOT_FOOD,
    name: "灵果",
    qua: 4,
    desc: "瑞兽最爱的果子，可为其带来成长。",
    jumpid: [linkTo(ActivityType.MascotTasks), linkTo(ActivityType.MascotPack)].join(),
    fucjumpid: linkTo(ActivityType.Mascot),
    art: goodsIcon("peach", "red"),
  },
  {
    tid: MASCOT_PEARL,
    name: "化形珠",
    qua: 5,
    desc: "助瑞兽渡入下一阶。",
    jumpid: [linkTo(ActivityType.MascotTasks), linkTo(ActivityType.MascotPack)].join(),
    fucjumpid: linkTo(ActivityType.Mascot),
    art: goodsIcon("pearl-necklace", "cyan", { precious: true }),
  },
]);

/**
 * Traits shared by the three looks. Each look spreads this first and its own traits after, so
 * `brushes: 3` or `brushes: 5` replaces the 1 given here.
 */
const cub = { mane: 0xffb347, pale: 0xfff6e0, eyes: 0x3aa06a, brushes: 1 };
/**
 * Ordered from youngest to grandest, and the position decides the model: indexes 0, 1 and 2 become
 * `mascotModel(0)`, `mascotModel(2)` and `mascotModel(4)`. Inserting a look in the middle moves
 * the later ones to other models.
 */
const looks = [
  beast(0xf6e3b4, { ...cub, ears: "round", collar: 0xe8583c }),
  crowned(beast(0xf6cf7a, { ...cub, brushes: 3, mark: 0xe8583c }), 0x3aa0e0),
  haloed(beast(0xffc14a, { ...cub, brushes: 5, ruff: 0xe8583c, mark: 0xe8583c }), 0xffe08a),
];

/**
 * The previews of both rankings and the two battle spoils share one table, so their keys must
 * differ or the later entry wins. The sheets of the looks are merged into a fresh object in the
 * same way. `funnyType(MASCOT_GROUP)` keys both the button's opening chapter and its icon, which
 * must agree for the two to describe one button.
 */
export default defineContent(activities, goods, {
  tables: {
    previewtemp: {
      ...people.previews,
      ...guilds.previews,
      [mascotSpoils(true)]: join(food(5), pearls(1), honour(5)),
      [mascotSpoils(false)]: food(3),
    },
  },
  config: { VETERAN_MASCOT_GOODS: join(food(200), pearls(30)) },
  animations: Object.assign({}, ...looks.map((look, index) => creatureScreenSheet(mascotModel(2 * index), look))),
  images: pageScenery({ mascot: ["forest", 0.35], mascot_battle: ["dawn", 0.35, "terrace"] }),
  staticData: { TOPTOOL_BAR_CONF: { [funnyType(MASCOT_GROUP)]: { chapter: OPENS_AT } } },
  sheets: {
    ...barIcons({ [funnyType(MASCOT_GROUP)]: ["paw", "瑞兽", "gold"] }),
    guild: {
      group: "screens",
      frames: {
        mascot_rank: medallion("honour-roll", "", { tone: "violet" }),
        mascot_rewards: medallion("present", "", { tone: "orange" }),
        mascot_battle: medallion("crossed-swords", "", { tone: "red" }),
      },
    },
  },
  texts: {
    fm_name: "祥云瑞兽",
    fm_grade: "{}级",
    fm_attrs: "生命 {}　攻击 {}",
    fm_feed: "喂养",
    fm_feed_hint: "长按可连续喂养",
    fm_rewards: "成长礼",
    fm_rewards_hint: "瑞兽每有成长，全盟成员皆可领取",
    fm_battle: "争锋",
    fm_battle_hint: "瑞兽与别盟的瑞兽较量，胜负皆有所得",
    fm_fight: "出战",
    fm_matching: "寻找对手……",
    fm_changed: "瑞兽已有变化，请再看看",
    fm_no_fights: "今日的争锋次数已用完",
    fm_no_rival: "眼下没有别的仙盟可以较量",
    fm_pack_grade: "瑞兽{}级可购",
    fm_guild_rank: "瑞兽盟榜",
    fm_person_rank: "饲主榜",
    fm_7: "去看瑞兽",
    fm_12: "瑞兽成长",
    fm_fed: "喂养成长",
    funny64: "<s>原价{}元</s>",
    fm_say_1: "今天有灵果吃吗？",
    fm_say_2: "再喂一颗，就一颗！",
    fm_say_3: "隔壁那只，我打得过！",
    fm_say_4: "大家都来看我啦！",
    fm_say_5: "等我长大，守护仙盟。",
  },
  json: {
    output: { [linkTo(ActivityType.MascotTasks)]: "瑞兽任务", [linkTo(ActivityType.MascotPack)]: "瑞兽礼包" },
    desc: {
      FAMILY_MASCOT: [
        "活动期间，全盟共同喂养一只瑞兽。",
        "喂养有几率带来数倍成长。",
        "每阶圆满后，以化形珠助其渡入下一阶。",
        "瑞兽每日可与别盟瑞兽较量三次。",
        "活动结束后瑞兽归山，未领的成长礼随信送达。",
      ].join("\n"),
    },
  },
});
