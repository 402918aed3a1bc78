/*
 * Describes the passes as recipes and turns them into content. `tiers` gives every goal a free
 * reward and a better one, `definePasses` makes pack rows, activation rows, conditions and
 * pictures of the recipes, and the same list then supplies the names of the switches. The hall has
 * one button, while the pass of the war band has another and brings its own daily tasks. Guides
 * lead the player to a pass at chosen points of progress. Goals, guide positions and opening
 * chapters are separate numbers that have to be kept in step.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { GuideId } from "@/core/guide/GuideId";
import { sequence } from "@/core/utils/lists";
import { LAST_STAGE } from "@/cultivation/turnup/rules/rebirth";
import { TaskType } from "@/guide/task/protocol";
import { PASS_HALL_SWITCH, PassType, passRule } from "@/shop/passes/rules";
import { immortalJade } from "../../art/emblems";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { firstGradeOf } from "../../cultivation/rebirthCurve";
import { ROAD_CHAPTER } from "../../fairy/road/chapters";
import { guideList } from "../../guide/guideList";
import { barButtons } from "../../mainui/barButtons";
import { mailTexts } from "../../social/mail/mailTexts";
import { BAND_CHAPTER } from "../../warband/chapters";
import { card, chests, food, gold, join, points } from "../growthGoods";
import { definePasses, HALL_BUTTON, type PassRecipe, type PassTier } from "./definePass";
import { passTasks } from "./passTasks";

/**
 * It sets the opening of the hall and when the first two passes show, and the chapter guide is
 * placed one further, at 12. The goals of the first pass also start at 11, but that number is
 * typed separately.
 */
const OPENS = 11;
/**
 * `passTasks` counts up from here, one id for each goal. Seven goals take 728,900 to 728,906,
 * which other tasks must leave free.
 */
const FIRST_TASK = 728_900;
/** The grades that bring the player to the pass that rewards them. By then it has something to give. */
const FIRST_GIFT = { realm: 2, rebirth: 3 };
/**
 * It sets two rhythms at once: how often a card comes, and after how many tiers the bought reward
 * gains another chest.
 */
const CARD_EVERY = 5;
/** The pass of rebirth rewards many steps of the first stages, and the first one of each of these. */
const LATER_STAGES = sequence(LAST_STAGE - 7, 8);
/**
 * Tiers take these in turn. Because three systems don't divide evenly into steps of five, the
 * cards change system too: the fifth tier gives one for the ride, the tenth for the pet and the
 * fifteenth for the wings.
 */
const systems = [petSystem, rideSystem, wingSystem] as const;

/** Goals that pay more and more, and a card at every fifth and the last. */
const tiers = (goals: readonly number[], worth = 1): PassTier[] =>
  goals.map((goal, index) => {
    // The remainder is always a valid index, so the fallback is there for the type checker alone.
    const system = systems[index % systems.length] ?? petSystem;
    // A list of 13 goals has cards at 5, 10 and 13. A list of ten has them at 5 and 10, and one of
    // four only at its end.
    const isGreat = (index + 1) % CARD_EVERY === 0 || index === goals.length - 1;
    // `worth` multiplies the food but not the card, which stays at 3. The fourth tier of a pass
    // worth 2 gives (10 + 6) * 2 = 32 food.
    const best = isGreat ? card(system, 3) : food(system, (10 + 2 * index) * worth);
    // The order must match `PassTier`: goal, free reward, bought reward. Free rewards alternate
    // between gold and a chest, one kind at a time as that type asks. At worth 1 the first tier
    // gives 10,000 gold, and to buyers 20 points, 10 food and one chest; the third gives 30,000
    // gold. Chests ignore `worth` and become two from the sixth tier.
    return [
      goal,
      index % 2 ? chests(1) : gold(10_000 * worth * (index + 1)),
      join(points((20 + 5 * index) * worth), best, chests(1 + Math.floor(index / CARD_EVERY))),
    ];
  });

/** The chapters in which the player must stand. */
const chapters = (first: number, last: number, count: number) =>
  times(count, (index) => Math.round(first + ((last - first) * index) / (count - 1)));

/**
 * Goals rise within a step, and a second step calls `tiers` anew, so its rewards start again from
 * the first tier with a higher `worth`. `chapters` spreads goals evenly and rounds them: 61 to 80
 * in ten gives 61, 63, 65, 67, 69, 72, 74, 76, 78, 80. It divides by `count - 1` and so needs at
 * least two goals.
 */
const recipes: readonly PassRecipe[] = [
  {
    type: PassType.Chapter2,
    name: "闯关战令",
    subtitle: "一路向前，步步有赏",
    art: ["mountain-road", "jade"],
    from: atChapter(OPENS),
    price: [68, 328],
    steps: [tiers(chapters(11, 35, 13))],
  },
  {
    type: PassType.Login,
    name: "登录战令",
    subtitle: "日日相见，礼不间断",
    art: ["sunrise", "orange"],
    from: atChapter(OPENS),
    price: [30, 198],
    steps: [tiers([1, 3, 5, 7, 10, 13, 16, 19, 22, 25, 28, 30])],
  },
  {
    type: PassType.Power,
    name: "战力战令",
    subtitle: "新秀两周，战力飞升",
    art: ["broadsword", "red"],
    from: atChapter(13),
    price: [18, 98],
    steps: [tiers([20_000, 50_000, 90_000, 140_000, 200_000, 270_000, 350_000, 450_000, 600_000, 800_000])],
  },
  {
    type: PassType.Power2,
    name: "战神战令",
    subtitle: "八周之内，再攀战力高峰",
    art: ["winged-sword", "orange"],
    from: atChapter(80),
    vip: 3,
    price: [68, 328],
    steps: [
      tiers(
        [500_000, 700_000, 1_000_000, 1_300_000, 1_700_000, 2_200_000, 2_800_000, 3_500_000, 4_500_000, 6_000_000],
        3,
      ),
    ],
  },
  {
    type: PassType.Draws,
    name: "寻宝战令",
    subtitle: "每月重开，抽得越多礼越厚",
    art: ["treasure-map", "violet"],
    from: atChapter(25),
    price: [30, 168],
    renews: "month",
    steps: [tiers([10, 30, 60, 100, 150, 210, 280, 360, 450, 550], 2)],
  },
  {
    type: PassType.Activeness,
    name: "活跃战令",
    subtitle: "日日有所为，月月有厚礼",
    art: ["calendar", "green"],
    from: atChapter(15),
    price: [30, 168],
    renews: "month",
    steps: [tiers([100, 300, 600, 900, 1200, 1500, 1800, 2100, 2500, 2900])],
  },
  {
    type: PassType.Guild,
    name: "仙盟战令",
    subtitle: "为盟效力，所得仙盟币皆算功勋",
    art: ["pagoda", "blue"],
    from: atChapter(28),
    price: [30, 168],
    renews: "month",
    steps: [tiers([200, 600, 1200, 2000, 3000, 4500, 6500, 9000, 12_000, 16_000], 2)],
  },
  {
    type: PassType.Jade,
    name: "仙玉战令",
    subtitle: "每花仙玉皆算数，月月有厚礼",
    art: [immortalJade, "jade"],
    from: atChapter(40),
    price: [30, 168],
    renews: "month",
    steps: [tiers([500, 1500, 3000, 5000, 8000, 12_000, 17_000, 24_000, 35_000, 50_000], 2)],
  },
  {
    type: PassType.Boss,
    name: "伏魔战令",
    subtitle: "斩尽群魔，功勋换礼",
    art: ["demon-face", "violet"],
    from: atChapter(17),
    price: [68, 328],
    steps: [tiers([5, 10, 20, 30, 45, 60, 80, 100, 130, 160, 200, 250, 300, 400, 500])],
  },
  {
    type: PassType.Refining,
    name: "炼妖战令",
    subtitle: "每周重开，炉火不熄",
    art: ["cauldron", "gold"],
    from: atChapter(19),
    price: [12, 68],
    renews: "week",
    steps: [tiers([3, 6, 10, 15, 20, 28, 36, 45, 55, 70])],
  },
  {
    type: PassType.Honour,
    name: "荣耀战令",
    subtitle: "每周重开，集仙途通宝换厚礼",
    art: ["crown", "gold"],
    from: atChapter(ROAD_CHAPTER),
    price: [12, 68],
    renews: "week",
    steps: [tiers([30, 60, 100, 160, 240, 340, 460, 600, 750, 900], 2)],
  },
  {
    type: PassType.Rebirth,
    name: "转生战令",
    subtitle: "一世一重天，重重有礼",
    art: ["lotus", "pink"],
    from: atChapter(22),
    price: [68, 328],
    steps: [tiers([1, 2, 3, 4, 6, 8, 10, 12, 15, 18, ...LATER_STAGES.map(firstGradeOf)], 2)],
  },
  {
    type: PassType.Chapter3,
    name: "破境战令",
    subtitle: "千关万壑，所向披靡",
    art: ["mountains", "cyan"],
    from: atChapter(32),
    price: [98, 488],
    steps: [tiers(chapters(36, 60, 13), 2)],
  },
  {
    type: PassType.Chapter,
    name: "登峰战令",
    subtitle: "分两程登顶，每程各需一令",
    art: ["mountaintop", "gold"],
    from: atChapter(57),
    price: [98, 488],
    steps: [tiers(chapters(61, 80, 10), 3), tiers(chapters(82, 100, 10), 4)],
  },
  {
    type: PassType.TurnUp,
    name: "境界战令",
    subtitle: "破境而上，境境有礼",
    art: ["meditation", "violet"],
    from: atChapter(17),
    price: [30, 168],
    steps: [tiers([2, 3, 4, 5], 3)],
  },
  {
    type: PassType.TurnUp2,
    name: "登仙战令",
    subtitle: "仙凡之隔，一令可越",
    art: ["sunrise", "cyan"],
    from: [ConditionType.Realm, 5],
    price: [68, 328],
    steps: [tiers([6, 7, 8, 9, 10], 5)],
  },
  {
    type: PassType.WarBand,
    name: "同袍战令",
    subtitle: "日日历练，每月一轮",
    art: ["rally-the-troops", "red"],
    from: atChapter(BAND_CHAPTER),
    price: [68, 328],
    renews: "month",
    steps: [tiers([50, 100, 200, 300, 450, 600, 800, 1000, 1250, 1500, 1800, 2200], 2)],
  },
];

/**
 * Tier ids are `mastype * 1000 + step * 50 + index + 1`, so a step has room for 50 tiers, and two
 * passes with one `mastype` would share ids. Activation ids use the type with ten places each. A
 * pass whose rule lacks `oneList` gets an activation for its first step only.
 */
const passes = definePasses(recipes);

/**
 * Only the hall is given `opens`; when a single pass shows is settled by its `from`, which
 * `definePasses` writes to the privilege rows. A type without a rule would end up with the id 0.
 */
const functions = defineFunctions([
  { id: PASS_HALL_SWITCH, name: "战令", opens: atChapter(OPENS) },
  // The pass of jade goes by the switch of charging.
  ...recipes
    .filter(({ type }) => type !== PassType.Jade)
    .map(({ type, name }) => ({ id: passRule(type)?.switchId ?? 0, name })),
]);
/**
 * The key must stay `HALL_BUTTON`, because the activation rows name it as their icon.
 */
const button = barButtons("left", { [HALL_BUTTON]: { art: ["command-token", "战令", "gold"], index: 4 } });
const warBandButton = barButtons("top", { war_band_pass: { art: ["rally-the-troops", "同袍", "red"], index: 36 } });
/**
 * A task pays half its pass points as `points` unless its goal brings a reward of its own, which
 * is spread later and wins. The two killing tasks therefore pay 10,000 and 30,000 gold.
 */
const tasks = passTasks(TaskType.WarBandPass, FIRST_TASK);

/**
 * The realm guide stands at 2, the first goal of the `TurnUp` pass, and the rebirth guide at 3,
 * the third goal of the `Rebirth` pass. If those goals move up, `FIRST_GIFT` has to follow, or the
 * player arrives with nothing to claim.
 */
export default defineContent(button, warBandButton, passes, functions, {
  tables: {
    tasktemp: rowsBy("tid", tasks),
    chapter_guide: guideList({ [OPENS + 1]: { gid: GuideId.ChaperLing } }),
    turnup_guide: guideList({ [FIRST_GIFT.realm]: { gid: GuideId.RealmPass } }),
    relife_guide: guideList({ [FIRST_GIFT.rebirth]: { gid: GuideId.Callcard } }),
  },
  json: {
    desc: {
      PASSES: [
        "达成目标即可领取普通奖励；激活战令后，另可领取战令奖励，此前已达成的目标一并补领。",
        "按周或按月重置的战令，到期后进度与激活状态一并清空，重新开始。",
        "战令重置或结束时尚未领取的奖励，将通过邮件发放。",
      ].join("\n"),
    },
  },
  texts: {
    novice33: "领取战令中的奖励",
    flg_hall: "仙途战令",
    flg_none: "暂无进行中的战令",
    flg_active: "已激活",
    flg_reborn: "前往转生",
    flg_reset: "{}后重置",
    flg_1: "目标",
    flg_3: "战令奖励",
    flg_9: "激活{}",
    flg_11: "前往突破",
    flg_12: "前往挑战",
    flg_16: "{}只",
    flg_17: "{}天",
    flg_19: "请先在成就中开启境界",
    flg_20: "突破境界，共可获得以下奖励",
    flg_21: "激活后立即可得",
    flg_26: "伏魔奖励",
    flg_27: "登录奖励",
    flg_31: "{}关",
    flg_33: "激活伏魔战令",
    flg_34: "激活登录战令",
    flg_36: "斩杀首领，共可获得以下奖励",
    flg_37: "每日登录，共可获得以下奖励",
    flg_38: "通关章节，共可获得以下奖励",
    flg_40: "闯关奖励",
    flg_56: "战令奖励",
    flg_59: "{}次",
    flg_62: "行走仙路，共可获得以下奖励",
    flg_63: "炼化妖魄，共可获得以下奖励",
    flg_66: "奖励已全部领取",
    flg_72: "请先开启转生功能",
    flg_73: "激活转生战令",
    flg_74: "转生进阶，共可获得以下奖励",
    flg_76: "激活{}",
    flg_77: "提升战力，共可获得以下奖励",
    flg_96: "达到{}可得",
    flg_97: "当前进度：{}",
    flg_98: "激活战令",
    flg_106: "战令",
    flg_109: "激活同袍战令",
    flg_110: "每日历练，共可获得以下奖励",
    flg_coins: "{}枚",
    flg_points: "{}分",
    flg_task_points: "{}　<font color=#f5c65a>+{}分</font>",
    flg_war_band: "同袍战令",
    flg_tab_war_band: "同袍",
    flg_tab_boss: "伏魔",
    flg_tab_login: "登录",
    flg_tab_chapter1: "登峰",
    flg_tab_chapter2: "闯关",
    flg_tab_chapter3: "破境",
    flg_tab_realm: "境界",
    flg_tab_realm2: "登仙",
    flg_tab_rebirth: "转生",
    flg_tab_power: "战力",
    flg_tab_power2: "战神",
    flg_tab_draws: "寻宝",
    flg_draws: "前往召灵",
    flg_89: "激活寻宝战令",
    flg_81: "每月寻宝，共可获得以下奖励",
    flg_tab_activeness: "活跃",
    flg_tab_guild: "仙盟",
    flg_tab_jade: "仙玉",
    flg_activeness: "前往日常",
    flg_guild: "前往仙盟",
    flg_shop: "前往商店",
    flg_82: "每日活跃，共可获得以下奖励",
    flg_100: "激活仙盟战令",
    flg_102: "效力仙盟，共可获得以下奖励",
    flg_115_1: "激活{}",
    flg_115_2: "花费仙玉，共可获得以下奖励",
    flg_tab_honour: "荣耀",
    flg_tab_refining: "炼妖",
    ...mailTexts({ pass_over: ["{}奖励补发", "本期{}已结束，道友尚未领取的奖励随信奉上。"] }),
  },
});
