/*
 * Builds a recurring holiday draw that alternates between two editions, each with its own prizes,
 * god and scenery. A loop at module level turns the editions into configuration strings and lists
 * of goods, collected in two shared records that the export reads at the end. The activities for
 * the draw, its ranking, logins and packs come next, then the token that pays for a draw, whose
 * sources are found from those activities. Code that stores a list must therefore run before the
 * export.
 */
import { CondKind } from "@/activity/model/rules";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { fireSystem } from "@/advance/fire/fireSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { formatGoodsList } from "@/core/goods/goodsList";
import { activityLink } from "@/core/links/activityLinks";
import { DRAW_SHOP_JUMP } from "@/draw/shop/protocol";
import { SKY_GOD_GROUP, SKY_GOD_LUCK, SKY_GOD_TOKEN, SkyGodActivity } from "@/draw/skyGod/protocol";
import { SkgmType } from "@/shikigami/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import { activitySources } from "../activity/activitySources";
import { calendar } from "../activity/calendar";
import { type ActivityRecipe, activitiesFrom } from "../activity/defineActivity";
import { raceSteps } from "../activity/raceSteps";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, type Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { icon } from "../art/icon";
import { cornerKeys, litGround, rays } from "../art/ornaments";
import { atResolution, picture } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { treasure } from "../art/recipes/treasure";
import { rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { companionCard } from "../shikigami/roster";
import { chests, gold, join } from "../shop/growthGoods";

/** Where the tokens come from opens then. */
const OPENS_AT = 22;
/**
 * The condition as a string of kind and value, shared by the draw and by the activities beside it.
 */
const OPENS = `${CondKind.Chapter},${OPENS_AT}`;
/**
 * Number of draws in the guarantee of a big prize, written into the pity of the draw's row.
 */
const CERTAIN_AFTER = 80;
const BIG_REWARD = 1901;
/**
 * Goes to the ranking as its p2.
 */
const LEAST_DRAWS = 10;
const { whetstone, evolutionStone } = ForgingGoods;

/** The chapter that a prize asks for. */
type Choice = readonly [tid: number, chapter?: number];

/**
 * What changes from one edition to the next. The order of the choices matters, since their place,
 * counted from 1, is written into the configuration.
 */
interface Edition {
  choices: readonly Choice[];
  fine: readonly Choice[];
  god: [subject: Subject, tone: Tone];
  mood: Mood;
}

/**
 * The place in this list gives an edition its step, counted from 1, and with it the names of its
 * configuration, its preview, its scenery and its god. Adding one also lengthens the cycle of the
 * schedule.
 */
const EDITIONS: readonly Edition[] = [
  {
    choices: [[itemOf(rideSystem.types.card, 4)], [companionCard(12)], [itemOf(bladeSystem.types.card, 4), 40]],
    fine: [
      [itemOf(petSystem.types.card, 3)],
      [itemOf(wingSystem.types.card, 3)],
      [itemOf(talismanSystem.types.card, 3), 36],
    ],
    god: ["star-lord", "gold"],
    mood: "mystic",
  },
  {
    choices: [[itemOf(wingSystem.types.card, 4)], [itemOf(SkgmType.Card, 13)], [itemOf(fireSystem.types.card, 4), 40]],
    fine: [
      [itemOf(bladeSystem.types.card, 3)],
      [itemOf(rideSystem.types.card, 3)],
      [itemOf(fireSystem.types.card, 3), 36],
    ],
    god: ["moon-orbit", "cyan"],
    mood: "frost",
  },
];

/**
 * The chances are per mille and make 1000 together: 8 + 32 + 160 + 300 + 500. Raise one and
 * another has to fall. The group of the choices must stay first, because the loop below cuts it
 * off by its length.
 */
const pools = (step: number, { fine }: Edition): [quality: number, chance: number, goods: [number, number][]][] => [
  [7, 8, (EDITIONS[step - 1]?.choices ?? []).map(([tid]) => [tid, 1])],
  [6, 32, fine.map(([tid]) => [tid, 1])],
  [
    5,
    160,
    [
      [evolutionStone, 8],
      [itemOf(223), 3],
    ],
  ],
  [
    4,
    300,
    [
      [itemOf(167), 15],
      [itemOf(169), 15],
    ],
  ],
  [
    3,
    500,
    [
      [whetstone, 15],
      [gemId(1, 1), 3],
    ],
  ],
];

const previewtemp: Record<string, string> = {};
const config: Record<string, string> = {};
/**
 * Files a list under a key and gives the key back, so a row can be written and its list stored in
 * one expression.
 */
const store = (key: string, goods: readonly (readonly [number, number])[]) => {
  previewtemp[key] = formatGoodsList(goods.map(([tid, count]) => ({ tid, count })));
  return key;
};
/**
 * Gives two fields in either case, so the columns after it keep their places: chapter 40 becomes
 * the kind and 40, no chapter becomes "0,0".
 */
const conditionOf = (chapter?: number) => (chapter ? `${ConditionType.Chapter},${chapter}` : "0,0");

for (const [index, edition] of EDITIONS.entries()) {
  const step = index + 1;
  const groups = pools(step, edition);
  // The preview without the choices. In the first edition the groups hold 3 + 3 + 2 + 2 + 2 = 12
  // goods, and 9 remain after the cut.
  store(`skygod_show_${step}`, groups.flatMap(([, , goods]) => goods).slice(edition.choices.length));
  // Each entry is item, count, the two fields of the condition and the place. The third choice of
  // an edition asks for chapter 40 and ends in ",40,3".
  config[`skygod_lottery_${step}`] = edition.choices
    .map(([tid, chapter], place) => `${tid},1,${conditionOf(chapter)},${place + 1}`)
    .join("|");
  // Fields run quality, key, chance, so the first entry of step 1 is "7,skygod_1_1,8". In
  // defineOdds the chance comes before the key, so the two formats can't be exchanged.
  config[`skygod_pre_${step}`] = groups
    .map(([quality, chance, goods], place) => [quality, store(`skygod_${step}_${place + 1}`, goods), chance].join(","))
    .join("|");
  // Lists just the prizes that ask for a chapter. In the first edition these are the third choice,
  // at 40, and the third fine prize, at 36.
  config[`skygod_cond_${step}`] = [...edition.choices, ...edition.fine]
    .flatMap(([tid, chapter]) => (chapter ? [`${tid},1,${conditionOf(chapter)}`] : []))
    .join("|");
}
/**
 * Both editions share one row in lucktemp, so the guarantee names a single list with the six
 * choices of the two together.
 */
const great = store(
  "skygod_great",
  EDITIONS.flatMap(({ choices }) => choices.map(([tid]) => [tid, 1] as const)),
);
/**
 * Becomes two entries, one token for one draw and ten for ten. The activities and the row of the
 * draw read the same string, which keeps their prices equal.
 */
const costs = [1, 10].map((draws) => `${draws},${SKY_GOD_TOKEN},${draws}`).join("|");

const FOR_JADE = 1;
/**
 * In the form of item and count that join puts together with other rewards. The login of day 1
 * gives 3 tokens and 20,000 gold, that of day 4 gives 6 and 80,000.
 */
const tokens = (count: number) => `${SKY_GOD_TOKEN},${count}`;
/** The draw is a holiday of its own, with a button for it. */
const besideDraw = {
  p5: SKY_GOD_GROUP,
  schedule: calendar.skyGod,
  sort: SkyGodActivity.Draw + 1,
  openCondition: OPENS,
};

/**
 * Each edition starts one interval after the one before and returns after as many intervals as
 * there are editions. With firstDay 1 and an interval of 10, the first would start on days 1, 21
 * and 41, the second on 11 and 31. The other activities keep the plain schedule and so accompany
 * both.
 */
const { firstDay, every } = calendar.skyGod;
/**
 * Used in two places: the tiers go to the ranking, and the previews into the table at the end. One
 * without the other would leave the tiers without their lists.
 */
const race = raceSteps(RankType.SKYGOD_LOTTERY_RANK);
/**
 * Both editions have the same type, so the second needs an id of its own: ten times the type, plus
 * 2. The first keeps the type as its id.
 */
const activities = activitiesFrom(OPENS_AT, [
  ...EDITIONS.map(
    (_, index): ActivityRecipe => ({
      type: SkyGodActivity.Draw,
      id: index === 0 ? SkyGodActivity.Draw : SkyGodActivity.Draw * 10 + index + 1,
      sort: SkyGodActivity.Draw,
      schedule: { ...calendar.skyGod, firstDay: firstDay + index * every, every: EDITIONS.length * every },
      p5: SKY_GOD_GROUP,
      describe: "星君降福",
      art: index === 0 ? ["star-lord", "violet"] : undefined,
      openCondition: OPENS,
      p1: index + 1,
      p4: costs,
      tiers: [],
    }),
  ),
  {
    type: SkyGodActivity.Rank,
    schedule: calendar.skyGod,
    describe: "星君降福榜",
    p2: LEAST_DRAWS,
    tiers: race.tiers,
  },
  {
    type: SkyGodActivity.Login,
    ...besideDraw,
    describe: "星君贺礼",
    art: ["calendar", "violet"],
    tiers: [1, 2, 3, 4].map((days) => ({
      title: `累计登录${days}天`,
      target: days,
      p2: days,
      rewards: join(tokens(2 + days), gold(20_000 * days)),
    })),
  },
  {
    type: SkyGodActivity.Packs,
    ...besideDraw,
    describe: "星君礼包",
    art: ["present", "violet"],
    p2: FOR_JADE,
    tiers: [
      { title: "星辉", value: 0, rewards: join(tokens(2), gold(20_000)) },
      { title: "星芒", value: 120, limit: 5, rewards: join(tokens(3), chests(1)) },
      { title: "星河", value: 680, limit: 3, rewards: join(tokens(18), chests(3)) },
    ],
  },
]);

/**
 * Reads the finished activity table to find where the token is given, so it has to follow the
 * activities. Its jumps go into the token, and its links into the export.
 */
const sources = activitySources(SKY_GOD_TOKEN, activities.tables.funnytemp);
const goods = defineGoods([
  {
    tid: SKY_GOD_TOKEN,
    name: "星君令",
    qua: 5,
    desc: "星君降福之时，持令可求一次福缘。",
    jumpid: `${sources.jumpid},${DRAW_SHOP_JUMP}`,
    fucjumpid: activityLink(SKY_GOD_GROUP, SkyGodActivity.Draw),
    art: goodsIcon("star-lord", "violet", { precious: true }),
  },
]);

/** The place of a prize that is still to be chosen. */
const emptyCard = picture(112, 152, () => [
  rect(3, 3, 106, 146, { rx: 10, fill: litGround("violet"), stroke: 0xe8ac3c, strokeWidth: 3 }),
  rays(56, 66, 50, 0xd8b8ff, 12),
  cornerKeys(112, 152, 10, alpha(0xffe6a0, 0.8)),
  icon("health-normal", 56, 66, 48, 0xffe6a0),
]);

/**
 * Here the previews name keys stored above, skygod_show_1 and skygod_show_2, one for each edition.
 * The spread copies the stored lists at this moment, so anything stored later would not be in the
 * table.
 */
export default defineContent(activities, goods, sources.links, {
  tables: {
    lucktemp: {
      [SKY_GOD_LUCK]: {
        type: SKY_GOD_LUCK,
        cost1: costs,
        cost2: "",
        preview: EDITIONS.map((_, index) => `skygod_show_${index + 1}`).join(","),
        pity: `${BIG_REWARD},${CERTAIN_AFTER},${great}`,
      },
    },
    previewtemp: { ...previewtemp, ...race.previews },
  },
  config: { ...config, VETERAN_SKY_GOD_GOODS: `${SKY_GOD_TOKEN},33` },
  images: Object.fromEntries(
    EDITIONS.map(({ mood }, index) => [
      `scenery_sky_god_${index + 1}.jpg`,
      atResolution(backdrop(mood, { height: 756, pagoda: true, seed: `sky god ${index}`, dim: 0.35 }), 0.75),
    ]),
  ),
  sheets: {
    skygodlottery: {
      group: "SkyGodLotteryView",
      frames: {
        sg_empty: emptyCard,
        ...Object.fromEntries(
          EDITIONS.map(({ god: [subject, tone] }, index) => [
            `sg_god_${index + 1}`,
            treasure(subject, tone, { size: 300 }),
          ]),
        ),
      },
    },
  },
  texts: {
    skygod_rank: "星君降福榜",
    skygod_choose: "选择大奖",
    skygod_change: "更换大奖",
    skygod05: "降福次数",
    skygod07: "选择大奖",
    skygod08: "抽中大奖时，必得所选之物；长按可查看详情",
  },
});
