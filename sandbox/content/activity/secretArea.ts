/*
 * Builds the treasure hunt, a draw event held in two rounds that differ in what they give. One
 * draw definition carries the price and the first round's odds, and a second set of odds is
 * exported beside it for the other round. The key is the ticket and the shard is what the event's
 * shop takes. Activities are made first, then the key's sources are read from their table, and the
 * goods are defined from those. The rest draws the chests and an endless cave for the page.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { BOX_SIZE, CAVE, PATH_Y } from "@/activity/secretArea/pictures";
import { SECRET_AREA, SECRET_AREA_JUMP, SecretGoods, secretAreaOdds } from "@/activity/secretArea/protocol";
import { BoxKind } from "@/activity/secretArea/rules";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { activityLink } from "@/core/links/activityLinks";
import { alpha, shades, type Tone } from "../art/color";
import { halo, vertical } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { glints, rays } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { treasure } from "../art/recipes/treasure";
import { circle, ellipse, path, rect, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { defineDraw, defineOdds } from "../draw/shared/defineDraw";
import { cardOf, foodOf } from "../draw/shared/poolGoods";
import { barButtons } from "../mainui/barButtons";
import { card, chests, join, points } from "../shop/growthGoods";
import { activitySources } from "./activitySources";
import { calendar } from "./calendar";
import { type ActivityRecipe, activitiesFrom } from "./defineActivity";
import { type DrawEventOdds, drawEventActivities, drawEventOdds, drawEventPreviews } from "./defineDrawEvent";

/**
 * Shared by the activities, the function switch and the button, so that none of them opens ahead
 * of the others.
 */
const OPENS_AT = 35;
const LARGE_EVERY = 5;
/**
 * Feeds both the config value "1,25" and the rules that the player reads, so the wording follows
 * the number.
 */
const GREAT_EVERY = 25;
const { key, shard } = SecretGoods;

/**
 * Holds what both rounds have in common: systems, great chance and guarantee. The parameter type
 * admits just `fine` and `common`, so a round can't change the rest by accident, which would break
 * the single count of draws towards the guarantee.
 */
const oddsWith = (rest: Pick<DrawEventOdds, "fine" | "common">) =>
  drawEventOdds({
    systems: [bladeSystem, artifactSystem],
    greatChance: 8,
    guarantee: { id: 1001, draws: 60 },
    ...rest,
  });
/**
 * The type and the prices are given here once, while the second round adds nothing but its pools
 * under another name. A key buys one draw, and ten draws cost ten keys.
 */
const draw = defineDraw({
  type: SECRET_AREA.luckType,
  oddsName: secretAreaOdds(1),
  prices: { 1: [key, 1], 10: [key, 10] },
  ...oddsWith({
    fine: [SampleGoods.treasureChest, 1],
    common: [foodOf(bladeSystem, 8), foodOf(artifactSystem, 8)],
  }),
});
/** The finest cards are the same in both rounds, as one count of draws leads to them. */
const secondOdds = defineOdds(
  secretAreaOdds(2),
  oddsWith({ fine: cardOf(wingSystem, 2), common: [foodOf(wingSystem, 8), foodOf(rideSystem, 8)] }).pools,
);

/**
 * `p1` numbers the rounds from 1, as `secretAreaOdds` does above, so a further round in the
 * calendar would need odds of its own. Both rounds share a type: the first leaves its id unset,
 * and the second takes the type times 100 plus 1 to stay distinct. Art is given with the first
 * round alone, since spreading `false` adds no property.
 */
const activities = activitiesFrom(OPENS_AT, [
  ...calendar.secretAreaRounds.map(
    (schedule, index): ActivityRecipe => ({
      id: index === 0 ? undefined : ActivityType.SecretArea * 100 + index,
      type: ActivityType.SecretArea,
      schedule,
      describe: "秘境探宝",
      p1: index + 1,
      ...(index === 0 && { art: ["cave-entrance", "jade"] as const }),
      tiers: [{ title: "秘境大宝箱", rewards: join(card(bladeSystem, 2), chests(3), points(60)) }],
    }),
  ),
  ...drawEventActivities({
    terms: SECRET_AREA,
    schedule: calendar.secretArea,
    ticket: key,
    systems: [bladeSystem, artifactSystem],
    verb: "探宝",
    names: {
      tasks: "探宝之路",
      guildTasks: "同盟寻宝",
      shop: "秘境宝阁",
      packs: "秘境礼包",
      login: "秘境签到",
      rank: "探宝榜",
      guildRank: "仙盟探宝榜",
    },
    art: {
      tasks: ["treasure-map", "jade"],
      guildTasks: ["minerals", "cyan"],
      shop: ["crystal-growth", "violet"],
      packs: ["open-treasure-chest", "orange"],
      login: ["asian-lantern", "gold"],
      rank: ["honour-roll", "jade"],
      guildRank: ["honour-roll", "cyan"],
    },
  }),
]);

/**
 * Needs the finished activity table, so it can't be moved above `activities`.
 */
const sources = activitySources(key, activities.tables.funnytemp);
/**
 * The key is found through its sources and spent on the event page. The shard goes the other way:
 * it is found on that page and spent in the shop, hence the event's jump is `fucjumpid` for one
 * and `jumpid` for the other.
 */
const goods = defineGoods([
  {
    tid: key,
    name: "秘境钥匙",
    qua: 5,
    desc: "可在秘境中开启一只宝箱。",
    jumpid: sources.jumpid,
    fucjumpid: SECRET_AREA_JUMP,
    art: goodsIcon("key", "jade", { precious: true }),
  },
  {
    tid: shard,
    name: "秘境晶片",
    qua: 5,
    desc: "宝箱底下的晶片，可在秘境宝阁中换取珍宝。",
    jumpid: String(SECRET_AREA_JUMP),
    fucjumpid: activityLink(0, SECRET_AREA.types.shop),
    art: goodsIcon("crystal-growth", "orange", { precious: true }),
  },
]);
const functions = defineFunctions([{ id: SECRET_AREA.switchId, name: "秘境探宝", opens: atChapter(OPENS_AT) }]);
const button = barButtons("left", {
  SECRET_AREA: { art: ["cave-entrance", "秘境", "jade"], index: 41, chapter: OPENS_AT },
});

const MIDDLE = BOX_SIZE.width / 2;

/** A chest, shut or with its lid thrown back in the light of what it holds. */
function chest(tone: Tone, isOpen: boolean): Picture {
  const { light } = shades(tone);
  const { width, height } = BOX_SIZE;
  // Painted from back to front: rays and halo of an open chest, then the shadow on the ground,
  // then the chest over them all. A shut chest leaves the first two entries `false`.
  return picture(width, height, () => [
    isOpen && rays(MIDDLE, 48, 62, light, 12),
    isOpen && circle(MIDDLE, 54, 50, { fill: halo(light, 0.9) }),
    ellipse(MIDDLE, height - 8, 56, 8, { fill: alpha(0x000000, 0.35) }),
    emblem(isOpen ? "open-treasure-chest" : "chest", MIDDLE, height / 2, 108, tone),
  ]);
}

/**
 * Two crystals in one halo: a large one centred on `x`, from 26 above `y` to 20 below, and a small
 * one 14 to its right that slightly overlaps it. The white top of the gradient makes them look lit
 * from within. With a radius of 70, a lamp needs at least that distance from the side edges, or
 * its halo is cut off where the picture repeats.
 */
const lamp = (x: number, y: number, color: number) => [
  circle(x, y, 70, { fill: halo(color, 0.5) }),
  path(`M${x} ${y - 26} l10 22 l-10 24 l-10 -24Z`, { fill: vertical(0xffffff, color) }),
  path(`M${x + 14} ${y - 8} l6 14 l-6 15 l-6 -15Z`, { fill: vertical(0xe8ffff, color) }),
];

/**
 * The distance from one slab to the next. A slab itself is drawn 8 narrower, which leaves the
 * joint.
 */
const SLAB = 90;
/**
 * Must come out whole, so the cave's width has to be a multiple of 90; otherwise the paving
 * wouldn't meet at the seam. The upper row starts at 4 and ends 4 before the right edge, which
 * makes a full joint of 8 across it. The lower row is shifted by half a slab, 45.
 */
const PAVING = CAVE.width / SLAB;
const slab = (x: number, y: number) => rect(x, y, SLAB - 8, 28, { rx: 8, fill: alpha(0x9fd0c4, 0.16) });

/** Crystals light a cave wall over a paved path. Its right edge meets the left one, so that it can pass without end. */
const cave = picture(CAVE.width, CAVE.height, () => [
  rect(0, 0, CAVE.width, CAVE.height, { fill: vertical(0x0b1f2c, 0x17434a, 0x0c2228) }),
  glints(CAVE.width, PATH_Y - 80, 40, 0xa8fff0, "secret area"),
  times(6, (index) => {
    // Six peaks of 120 span 720, as do the eight mounds at steps of 90 below, so another width
    // would need other counts. Each rock begins and ends at height 0, which lets the edges meet.
    const x = index * 120;
    // Uneven but fixed lengths between 90 and 199, the same each time the picture is drawn: the
    // first three rocks hang down 90, 157 and 114.
    const drop = 90 + ((index * 67) % 110);
    return path(`M${x} 0 L${x + 60} ${drop} L${x + 120} 0Z`, { fill: vertical(0x061219, 0x1d4a52) });
  }),
  lamp(110, 330, 0x5cf0d8),
  lamp(360, 260, 0x7ab8ff),
  lamp(600, 350, 0xc29aff),
  times(8, (index) =>
    ellipse(index * 90 + 45, PATH_Y - 34, 62, 34 + ((index * 13) % 22), { fill: vertical(0x215058, 0x0e2a30) }),
  ),
  rect(0, PATH_Y - 34, CAVE.width, CAVE.height - PATH_Y + 34, { fill: vertical(0x3c5a58, 0x152628) }),
  times(PAVING, (index) => slab(4 + index * SLAB, PATH_Y - 24)),
  // The first and the last of these are the two halves of one.
  times(PAVING + 1, (index) => slab(49 + (index - 1) * SLAB, PATH_Y + 10)),
]);

/**
 * Listed from the first floor to the seventh, as the place in the list gives the frame its number.
 * The last is gold, the others jade.
 */
const FLOORS: readonly Subject[] = [
  ...(["minerals", "gold-mine", "crystal-growth", "crystal-cluster"] as const),
  ...(["gem-pendant", "two-coins", "gems"] as const),
];
/**
 * Frame names are built from the value of the kind, so changing the values of `BoxKind` renames
 * the frames. Each kind needs both the shut and the `_open` picture.
 */
const box = (kind: BoxKind, tone: Tone) => ({
  [`se_box${kind}`]: chest(tone, false),
  [`se_box${kind}_open`]: chest(tone, true),
});

/**
 * `secondOdds` is passed as a part of its own, since `draw` holds the first round's odds alone.
 * `LARGE_EVERY` and `GREAT_EVERY` reach the game through the config as text.
 */
export default defineContent(functions, activities, draw, secondOdds, goods, button, sources.links, {
  tables: {
    previewtemp: drawEventPreviews(SECRET_AREA),
  },
  config: {
    SECRET_AREA_PROB: String(LARGE_EVERY),
    MYSTERY_TREASURE_STAGE_AWARD: `1,${GREAT_EVERY}`,
    VETERAN_SECRET_AREA_GOODS: `${key},33`,
  },
  sheets: {
    secretarea: {
      group: "SecretAreaFrame",
      resolution: 1.5,
      frames: {
        ...box(BoxKind.Large, "jade"),
        ...box(BoxKind.Small, "gold"),
        se_bag: medallion("swap-bag", "", { size: 72, tone: "gold" }),
        ...Object.fromEntries(
          FLOORS.map((subject, index) => [
            `se_floor${index + 1}`,
            treasure(subject, index === FLOORS.length - 1 ? "gold" : "jade", { size: 110 }),
          ]),
        ),
      },
    },
  },
  images: { ...pageScenery({ secret_area: ["mystic", 0.45, "grotto"] }), "secret_area_cave.jpg": cave },
  json: {
    output: { [SECRET_AREA_JUMP]: "秘境探宝" },
    desc: {
      SECRET_AREA: [
        "每把秘境钥匙可开启路上的一只宝箱，箱中之物归你所有。",
        `每开启${GREAT_EVERY}只宝箱，可领取一只秘境大宝箱。`,
        "每只宝箱必得秘境晶片，可在秘境宝阁换取珍宝；开箱越多，开放的楼层越高。",
        "活动期间的探宝次数计入个人与仙盟榜单。",
      ].join("\n"),
    },
  },
  texts: {
    secretarea_1: "探宝一次",
    secretarea_10: "探宝十次",
    secretarea_4: "已获宝物",
    secretarea_9: "再开{}箱\n得大宝箱",
    secretarea_15: "自动探宝",
    secretarea_source: "获取秘境钥匙",
    secretarea_empty: "本次登录后还未开启宝箱",
    secret_area_rank: "探宝榜",
    secret_area_guild_rank: "仙盟探宝榜",
    lottery60_7: "绝世秘宝",
    lottery60_6: "稀世秘宝",
    lottery60_5: "珍贵宝物",
    lottery60_4: "常见宝物",
    lottery60_3: "寻常之物",
  },
});
