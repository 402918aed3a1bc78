/*
 * Builds the star-picking draw event: its odds and prices, the activities around it, its two
 * goods, and the pictures of the tower and the sky. The ladder is the ticket that a draw costs,
 * and the dust is what the event's shop takes. The activities have to be built before the goods,
 * since the places where a ladder can be had are worked out from the activity table. Everything is
 * merged in the export, where the links of those sources are added too.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { SKY_HEIGHT, TOWER_FLOOR } from "@/activity/pickStar/pictures";
import { PICK_STAR, PICK_STAR_JUMP, PICK_STAR_ODDS, StarGoods } from "@/activity/pickStar/protocol";
import { petSystem } from "@/advance/pet/petSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { activityLink } from "@/core/links/activityLinks";
import { alpha, shades, type Tone } from "../art/color";
import { giftBox } from "../art/festive";
import { glow } from "../art/filters";
import { halo, metal, vertical } from "../art/gradients";
import type { Subject } from "../art/icon";
import { glint, glints, luckyCloud } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { treasure } from "../art/recipes/treasure";
import { circle, path, rect, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { defineDraw } from "../draw/shared/defineDraw";
import { foodOf } from "../draw/shared/poolGoods";
import { barButtons } from "../mainui/barButtons";
import { activitySources } from "./activitySources";
import { calendar } from "./calendar";
import { activitiesFrom } from "./defineActivity";
import { drawEventActivities, drawEventOdds, drawEventPreviews } from "./defineDrawEvent";

/**
 * One chapter serves the activities, the function switch and the bar button, so that they open
 * together.
 */
const OPENS_AT = 46;
const { ladder, dust } = StarGoods;

/**
 * Ten draws cost ten ladders, so drawing in bulk saves nothing. The two systems are named again
 * for the surrounding activities below, and both places must be changed together if the event is
 * to give and ask for the same things. The guarantee has an id of its own, 1101, where the secret
 * area uses 1001.
 */
const draw = defineDraw({
  type: PICK_STAR.luckType,
  oddsName: PICK_STAR_ODDS,
  prices: { 1: [ladder, 1], 10: [ladder, 10] },
  ...drawEventOdds({
    systems: [petSystem, talismanSystem],
    greatChance: 8,
    guarantee: { id: 1101, draws: 60 },
    fine: foodOf(petSystem, 15),
    common: [foodOf(talismanSystem, 8)],
  }),
});

/**
 * The event's main activity has no tiers, as its rewards come from the draw. The activities spread
 * after it share its schedule, so that tasks, shop, packs and rankings run alongside the draw.
 * `names` and `art` hold the same seven keys, one for each of those activities.
 */
const activities = activitiesFrom(OPENS_AT, [
  {
    type: ActivityType.PickStar,
    schedule: calendar.pickStar,
    describe: "摘星楼",
    art: ["falling-star", "blue"],
    tiers: [],
  },
  ...drawEventActivities({
    terms: PICK_STAR,
    schedule: calendar.pickStar,
    ticket: ladder,
    systems: [petSystem, talismanSystem],
    verb: "摘星",
    names: {
      tasks: "摘星之路",
      guildTasks: "众星拱月",
      shop: "星宿宝阁",
      packs: "星河礼包",
      login: "观星签到",
      rank: "摘星榜",
      guildRank: "仙盟摘星榜",
    },
    art: {
      tasks: ["star-formation", "blue"],
      guildTasks: ["moon-orbit", "violet"],
      shop: ["star-wheel", "violet"],
      packs: [giftBox, "blue"],
      login: ["compass", "cyan"],
      rank: ["honour-roll", "blue"],
      guildRank: ["honour-roll", "violet"],
    },
  }),
]);

/**
 * Reads the finished activity table, so it must come after `activities`. Its `jumpid` goes to the
 * ladder below, and its `links` have to reach the export as well.
 */
const sources = activitySources(ladder, activities.tables.funnytemp);
/**
 * For both goods `jumpid` leads to where they are obtained and `fucjumpid` to where they are
 * spent. The event page is thus the second for the ladder, which is used there, and the first for
 * the dust, which falls there and is spent in the shop.
 */
const goods = defineGoods([
  {
    tid: ladder,
    name: "登云梯",
    qua: 5,
    desc: "架起一架，便可在摘星楼上再筑一层，摘一次星。",
    jumpid: sources.jumpid,
    fucjumpid: PICK_STAR_JUMP,
    art: goodsIcon("ladder", "gold", { precious: true }),
  },
  {
    tid: dust,
    name: "星砂",
    qua: 5,
    desc: "每次摘星落下的细砂，可在星宿宝阁中换取珍宝。",
    jumpid: String(PICK_STAR_JUMP),
    fucjumpid: activityLink(0, PICK_STAR.types.shop),
    art: goodsIcon("sparkles", "blue", { precious: true }),
  },
]);
const functions = defineFunctions([{ id: PICK_STAR.switchId, name: "摘星楼", opens: atChapter(OPENS_AT) }]);
const button = barButtons("left", {
  PICK_STAR: { art: ["falling-star", "摘星", "blue"], index: 42, chapter: OPENS_AT },
});

/**
 * The size comes from the game's own picture constants, so the drawing and the page agree on it.
 * The roof and the beams follow the width, but the windows, pillars and railing posts stand at
 * fixed steps and would have to be respaced if it changed.
 */
const { width, height } = TOWER_FLOOR;
const MIDDLE = width / 2;

/** A storey of the tower: upturned eaves over a lit hall with a railing. */
const storey = (tone: Tone, isGreat = false): Picture => {
  const { light, base, dark } = shades(tone);
  // Shapes are painted in order, later ones over earlier ones. The glow of a great storey
  // therefore comes first, behind the hall, and the eaves come after the wall: they reach down to
  // 66 and cover its upper edge at 62.
  return picture(width, height, () => [
    isGreat && circle(MIDDLE, 100, 120, { fill: halo(light, 0.5) }),
    rect(48, 62, width - 96, 100, { fill: vertical(base, dark) }),
    times(5, (index) => {
      // Windows and pillars share a step of 44, which keeps each window between two pillars: the
      // first window spans 62 to 92, and the pillars beside it 50 to 59 and 94 to 103.
      const x = 62 + index * 44;
      return rect(x, 76, 30, 58, { rx: 15, fill: vertical(0xfff2b8, isGreat ? 0xffc03c : 0xe89a4a), stroke: dark });
    }),
    times(6, (index) => rect(50 + index * 44, 62, 9, 100, { fill: metal(isGreat ? "gold" : "bronze") })),
    rect(34, 146, width - 68, 8, { rx: 3, fill: metal("gold") }),
    rect(40, 158, width - 80, 16, { rx: 3, fill: dark }),
    times(16, (index) => rect(42 + index * 15.6, 150, 4, 16, { fill: alpha(light, 0.8) })),
    glow(
      alpha(light, 0.5),
      3,
      path(`M0 52 Q52 50 74 12 H${width - 74} Q${width - 52} 50 ${width} 52 L${width - 30} 66 H30Z`, {
        fill: vertical(light, base, dark),
        stroke: alpha(dark, 0.8),
        strokeWidth: 1.5,
      }),
    ),
    times(9, (index) =>
      path(`M${86 + index * 20} 14 L${66 + index * 25} 62`, { stroke: alpha(dark, 0.4), strokeWidth: 2 }),
    ),
    rect(70, 6, width - 140, 8, { rx: 4, fill: metal("gold") }),
  ]);
};

/** What the first floors stand on. */
const ground = picture(540, 150, () => [
  times(6, (index) =>
    luckyCloud(40 + index * 92, 70 + (index % 2) * 26, 150, vertical(0xe8f2ff, 0x6c8fd0), alpha(0x2c4684, 0.7)),
  ),
]);

/** Its upper edge meets the lower one, so that it can pass without end. */
const sky = picture(540, SKY_HEIGHT, () => [
  rect(0, 0, 540, SKY_HEIGHT, { fill: vertical(0x0a1440, 0x24327c, 0x0a1440) }),
  glints(540, SKY_HEIGHT, 60, 0xdce8ff, "pick star"),
  circle(470, 246, 90, { fill: halo(0xffe9b0, 0.5) }),
  circle(470, 246, 36, { fill: 0xfff4d0 }),
  circle(90, 480, 70, { fill: halo(0x9a7cff, 0.35) }),
]);

/**
 * The order is that of the floors: the first subject becomes `ps_floor1` and the seventh
 * `ps_floor7`. The last one is drawn in gold and the others in blue, so a subject added at the end
 * takes over the gold.
 */
const FLOORS: readonly Subject[] = [
  ...(["comet-spark", "falling-star", "moon", "polar-star"] as const),
  ...(["star-wheel", "magic-portal", "sun"] as const),
];
/**
 * `ps_1` and `ps_2` each occur twice with different meanings: as frames they are the great and the
 * plain storey, as texts the labels for one draw and for ten. The `{}` in a text is a gap for a
 * value, and must stay when the wording changes.
 */
export default defineContent(functions, activities, draw, goods, button, sources.links, {
  tables: {
    previewtemp: drawEventPreviews(PICK_STAR),
  },
  config: { VETERAN_PICK_STAR_GOODS: `${ladder},33` },
  sheets: {
    pickstar: {
      group: "PickStarFrame",
      resolution: 1.5,
      frames: {
        ps_1: storey("gold", true),
        ps_2: storey("blue"),
        ps_ground: ground,
        ps_star: picture(32, 32, () => glint(16, 16, 15, 0xdce8ff)),
        ...Object.fromEntries(
          FLOORS.map((subject, index) => [
            `ps_floor${index + 1}`,
            treasure(subject, index === FLOORS.length - 1 ? "gold" : "blue", { size: 110 }),
          ]),
        ),
      },
    },
  },
  images: { ...pageScenery({ pick_star: ["frost", 0.45] }), "pick_star_sky.jpg": sky },
  json: {
    output: { [PICK_STAR_JUMP]: "摘星楼" },
    desc: {
      PICK_STAR: [
        "每架一架登云梯，便可摘星一次，并为众人共筑的摘星楼添上一层。",
        "摘星必得星砂，可在星宿宝阁换取珍宝；摘星次数越多，开放的楼层越高。",
        "活动期间的摘星次数计入个人与仙盟榜单。",
      ].join("\n"),
    },
  },
  texts: {
    ps_1: "摘星一次",
    ps_2: "摘星十次",
    ps_3: "获取登云梯",
    ps_7: "第{}层",
    ps_11: "VIP6可自动摘星",
    ps_12: "自动摘星",
    ps_own: "我筑",
    pick_star_rank: "摘星榜",
    pick_star_guild_rank: "仙盟摘星榜",
    lottery61_7: "璀璨星辰",
    lottery61_6: "稀世星辰",
    lottery61_5: "珍贵星辰",
    lottery61_4: "明亮星辰",
    lottery61_3: "点点星光",
  },
});
