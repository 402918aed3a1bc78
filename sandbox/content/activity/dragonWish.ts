/*
 * Sets up the dragon wish activity, in which pearls pay for draws and a growing dragon offers
 * cards to choose from. Two editions take turns and differ in the system and companions they
 * favour, while the tasks, shop, packs, login and ranks around them are shared. Wish cards are
 * computed once per edition and stage by wishCards and appear both in the events and in the
 * previews. The export joins these tables to the configuration, pictures and texts by keys built
 * from edition and stage numbers, both counted from 1.
 */
import { DRAGON_WISH, DRAGON_WISH_JUMP, DragonGoods } from "@/activity/dragonWish/protocol";
import { BALLS, DRAGON_STAGES, wishEventId } from "@/activity/dragonWish/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { TriggerEventTemp } from "@/core/config/rows";
import { activityLink } from "@/core/links/activityLinks";
import { sequence } from "@/core/utils/lists";
import { EventType, eventPicture } from "@/pve/events/protocol";
import { alpha, shades, type Tone } from "../art/color";
import { giftBox } from "../art/festive";
import { glow } from "../art/filters";
import { radial } from "../art/gradients";
import type { Subject } from "../art/icon";
import { glint } from "../art/ornaments";
import { type Picture, picture, resized } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { portrait } from "../art/recipes/portrait";
import { treasure } from "../art/recipes/treasure";
import { circle, ellipse } from "../art/svg";
import { text } from "../art/text";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { defineDraw } from "../draw/shared/defineDraw";
import { foodOf } from "../draw/shared/poolGoods";
import { type DragonLook, dragon } from "../fairy/growth/art/dragon";
import { barButtons } from "../mainui/barButtons";
import { CARDS_PER_STAR } from "../shikigami/legend";
import { COMPANIONS, companionCard } from "../shikigami/roster";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { activitySources } from "./activitySources";
import { calendar } from "./calendar";
import { type ActivityRecipe, activitiesFrom } from "./defineActivity";
import { drawEventActivities, drawEventOdds, drawEventPreviews } from "./defineDrawEvent";

const OPENS_AT = 40;
const { pearl, scale } = DragonGoods;
/** The wishes that the dragon takes from each stage to the next. */
const GROWTH = [3, 5, 8];
/** A card can't bring the companion of a godware. */
const companions = COMPANIONS.filter(({ quality, ofGodware }) => quality >= 7 && !ofGodware);
/** Each edition favours companions of its own. */
const EDITIONS = [
  { system: rideSystem, companions: companions.slice(0, 4) },
  { system: wingSystem, companions: companions.slice(-4) },
] as const;
/**
 * One row per stage, in order of growth. The place in this list gives the name in the wish event,
 * the event picture and the frame number, so there must be as many rows as DRAGON_STAGES; a
 * missing name would leave a blank in the text.
 */
const DRAGONS: readonly [name: string, look: DragonLook, tone: Tone][] = [
  ["幼龙", { coil: "rising", scales: 0x62c98a, mane: 0xffd27a }, "jade"],
  ["蛟龙", { coil: "diving", scales: 0x4aa8e0, mane: 0xe8f6ff }, "cyan"],
  ["应龙", { coil: "circling", scales: 0x9a6ae0, mane: 0xffb0d8 }, "violet"],
  ["真龙", { coil: "rising", scales: 0xf0b030, mane: 0xe8483a }, "gold"],
];
/**
 * Each dragon is drawn once and used twice, in the event portrait and, resized, in the frame
 * sheet.
 */
const figures = DRAGONS.map(([, look, tone]) => dragon(look, tone));

/**
 * Drawing BALLS times at once costs BALLS pearls, the same as drawing singly. The preview name
 * must match the dragon_wish_draw key in previewtemp.
 */
const draw = defineDraw({
  type: DRAGON_WISH.luckType,
  prices: { 1: [pearl, 1], [BALLS]: [pearl, BALLS] },
  ...drawEventOdds({
    systems: [rideSystem, wingSystem],
    greatChance: 6,
    guarantee: { id: 1201, draws: 70 },
    fine: [SampleGoods.treasureChest, 1],
    common: [foodOf(rideSystem, 10), foodOf(wingSystem, 10)],
  }),
  preview: "dragon_wish_draw",
});

/** The cards of a wish, and what each brings besides. */
const wishCards = (edition: number, stage: number) => {
  // Both numbers start at 1, so one is taken off for the lookup. An edition outside the list falls
  // back to the first.
  const { system, companions } = EDITIONS[edition - 1] ?? EDITIONS[0];
  // Each stage offers the companion at its own place in the edition's list. The lists are the
  // first four and the last four of the filtered companions, so they overlap if fewer than eight
  // pass the filter; where a list runs out, points take the place.
  const companion = companions[stage - 1];
  // Always four entries, as the event text promises four charms. The card level stops at 4: stage
  // 1 gives level 2, and stages 3 and 4 both give level 4. Stage 3 also brings 60 food and
  // chests(6).
  return [
    food(system, 20 * stage),
    chests(2 * stage),
    card(system, Math.min(4, 1 + stage)),
    // A wish is enough to call the companion, even a legend.
    companion ? `${companionCard(companion.id)},${companion.lives ? CARDS_PER_STAR : 1}` : points(100 * stage),
  ];
};

const editions = sequence(EDITIONS.length, 1);
const stages = sequence(DRAGON_STAGES, 1);
/**
 * One event for each edition and stage. The reward holds the cards, parted by "|", and the bonus
 * holds a list of gold that grows with both place and stage: at stage 2 the third place gives
 * 30,000. The icon name must match the files written in the export.
 */
const wishEvents = editions.flatMap((edition) =>
  stages.map(
    (stage): TriggerEventTemp => ({
      id: wishEventId(edition, stage),
      type: EventType.OnceLottery,
      p1: stage,
      name: "龙神赐福",
      icon: `dragon_wish_${stage}`,
      desc: `${DRAGONS[stage - 1]?.[0] ?? ""}应愿而来，衔出四枚龙符。选一枚，便是你的福缘。`,
      reward: wishCards(edition, stage).join("|"),
      bonus: stages.map((place) => gold(5000 * place * stage)).join("|"),
    }),
  ),
);
/**
 * Names a preview, such as dragon_wish_2_3 for stage 3 of edition 2. Step 0 is the general preview
 * of an edition. The preview table and the configuration both build their keys here, which keeps
 * them in step.
 */
const stepKey = (edition: number, step: number) => `dragon_wish_${edition}_${step}`;

const { firstDay, every, ...span } = calendar.dragonWish;
/**
 * The editions alternate: each starts one period after the one before and waits for all the others
 * before it returns. With a firstDay of 10 and a period of 30, edition 1 would start on days 10
 * and 70, and edition 2 on 40 and 100. The shared activities keep the plain schedule and so
 * accompany every edition. The first edition uses the activity type as its id, the second ten
 * times the type plus 2, so the ids stay distinct.
 */
const activities = activitiesFrom(OPENS_AT, [
  ...editions.map(
    (edition): ActivityRecipe => ({
      type: ActivityType.DragonWish,
      id: edition === 1 ? ActivityType.DragonWish : ActivityType.DragonWish * 10 + edition,
      schedule: { ...span, firstDay: firstDay + (edition - 1) * every, every: EDITIONS.length * every },
      describe: "龙神许愿",
      art: edition === 1 ? ["dragon-orb", "jade"] : undefined,
      p1: edition,
      p4: GROWTH.join(),
      tiers: [],
    }),
  ),
  ...drawEventActivities({
    terms: DRAGON_WISH,
    schedule: calendar.dragonWish,
    ticket: pearl,
    systems: [rideSystem, wingSystem],
    verb: "祈龙",
    names: {
      tasks: "祈龙之路",
      guildTasks: "万众祈龙",
      shop: "龙宫宝阁",
      packs: "龙宫礼包",
      login: "龙神签到",
      rank: "祈龙榜",
      guildRank: "仙盟祈龙榜",
    },
    art: {
      tasks: ["scroll-brush", "jade"],
      guildTasks: ["sea-dragon", "cyan"],
      shop: ["temple-gate", "jade"],
      packs: [giftBox, "orange"],
      login: ["calendar", "jade"],
      rank: ["honour-roll", "gold"],
      guildRank: ["honour-roll", "jade"],
    },
  }),
]);

/**
 * Reads the finished activity rows to find where pearls come from, so it has to follow activities.
 * The result serves twice: as the pearl's jump and as links in the export.
 */
const sources = activitySources(pearl, activities.tables.funnytemp);
const goods = defineGoods([
  {
    tid: pearl,
    name: "祈龙珠",
    qua: 5,
    desc: "龙神许愿时，献上一颗便可祈愿一次。",
    jumpid: sources.jumpid,
    fucjumpid: DRAGON_WISH_JUMP,
    art: goodsIcon("dragon-orb", "jade", { precious: true }),
  },
  {
    tid: scale,
    name: "龙鳞",
    qua: 5,
    desc: "每次祈龙所得的鳞片，可在龙宫宝阁中换取珍宝。",
    jumpid: String(DRAGON_WISH_JUMP),
    fucjumpid: activityLink(0, DRAGON_WISH.types.shop),
    art: goodsIcon("dragon-scales", "cyan", { precious: true }),
  },
]);
const functions = defineFunctions([{ id: DRAGON_WISH.switchId, name: "龙神许愿", opens: atChapter(OPENS_AT) }]);
const button = barButtons("left", {
  DRAGONWISH: { art: ["dragon-orb", "龙神", "jade"], index: 41, chapter: OPENS_AT },
});

const BALL = 64;
/**
 * Seven tones for seven balls. The numerals in the export are picked by the same index, so an
 * eighth tone would need an eighth numeral or its ball would stay blank.
 */
const BALL_TONES: readonly Tone[] = ["red", "orange", "gold", "green", "cyan", "blue", "violet"];

/** A pearl with its number on it. */
const ball = (tone: Tone, number: string): Picture => {
  const { light, base, dark } = shades(tone);
  const middle = BALL / 2;
  // Shapes are painted in this order, so the shine and the glint lie over the number. All places
  // are reckoned from the middle, 32, but the radii are fixed and would not follow a change of
  // BALL.
  return picture(BALL, BALL, () => [
    glow(
      alpha(light, 0.8),
      4,
      circle(middle, middle, 24, { fill: radial(0xffffff, [0.25, light], [0.7, base], dark) }),
    ),
    text(number, middle, middle + 1, { size: 22, font: "serif", fill: 0xfffbe8, stroke: dark }),
    ellipse(middle - 8, middle - 12, 8, 4, { fill: alpha(0xffffff, 0.65) }),
    glint(middle + 13, middle - 13, 5, 0xffffff),
  ]);
};
/**
 * Order sets the frame number, from dgw_floor1 up, and the last subject alone is painted gold, so
 * a new floor belongs before the temple gate.
 */
const FLOORS: readonly Subject[] = [
  ...(["twin-shell", "oyster-pearl", "nautilus-shell", "dragon-scales"] as const),
  ...(["crystal-shrine", "dragon-orb", "temple-gate"] as const),
];

/**
 * Configuration values list the editions in order, parted by "|", so DRAGONWISH_STEP2 names the
 * stage 2 preview of edition 1 and then that of edition 2. Both editions show the same cards in
 * their step 0 preview; the later steps show the very cards of the wish. Two text keys contain the
 * card types of the ride and wing systems, and so follow those types if they change.
 */
export default defineContent(functions, activities, draw, goods, button, sources.links, {
  tables: {
    previewtemp: {
      ...drawEventPreviews(DRAGON_WISH),
      dragon_wish_draw: join(
        card(rideSystem, 4),
        card(wingSystem, 4),
        card(rideSystem, 3),
        card(wingSystem, 3),
        chests(2),
        points(50),
        food(rideSystem, 10),
        food(wingSystem, 10),
      ),
      ...Object.fromEntries(
        editions.flatMap((edition) => [
          [stepKey(edition, 0), join(card(rideSystem, 3), card(wingSystem, 3), chests(2), points(50))],
          ...stages.map((stage) => [stepKey(edition, stage), wishCards(edition, stage).join("|")]),
        ]),
      ),
    },
    triggereventtemp: rowsBy("id", wishEvents),
  },
  config: {
    DRAGONWISH_QUICK_VIP: 8,
    DRAGONWISH_PRE: editions.map((edition) => stepKey(edition, 0)).join("|"),
    ...Object.fromEntries(
      stages.map((stage) => [`DRAGONWISH_STEP${stage}`, editions.map((edition) => stepKey(edition, stage)).join("|")]),
    ),
    VETERAN_DRAGON_WISH_GOODS: `${pearl},40`,
  },
  files: Object.fromEntries(
    DRAGONS.map(([, , tone], index) => [
      eventPicture(`dragon_wish_${index + 1}`),
      portrait(figures[index] ?? "", tone),
    ]),
  ),
  sheets: {
    dragonwish: {
      group: "DragonWishFrame",
      resolution: 1.5,
      frames: {
        ...Object.fromEntries(figures.map((figure, index) => [`dgw_dragon${index + 1}`, resized(figure, 300)])),
        ...Object.fromEntries(
          BALL_TONES.map((tone, index) => [`dgw_ball${index + 1}`, ball(tone, "一二三四五六七"[index] ?? "")]),
        ),
        ...Object.fromEntries(
          FLOORS.map((subject, index) => [
            `dgw_floor${index + 1}`,
            treasure(subject, index === FLOORS.length - 1 ? "gold" : "cyan", { size: 110 }),
          ]),
        ),
      },
    },
  },
  images: pageScenery({ dragon_wish: ["forest", 0.4], dragon_wish_grown: ["inferno", 0.45] }),
  json: { output: { [DRAGON_WISH_JUMP]: "龙神许愿" } },
  texts: {
    draw_event_rank_how: "活动期间抽取越多，名次越高",
    draw_event_go: "前往抽取",
    draw_event_locked: "{}，再抽取{}次开启",
    draw_event_score: "抽取次数",
    dragonwish3: "祈龙{}次",
    dragonwish4: "再祈{}次，即可向龙神许下一愿",
    dragonwish5: "获取{}",
    dragonwish6: "<font color=#6fd6ff>{}</font>祈得<font color={}>{}</font>",
    dragonwish6_1: "<font color=#6fd6ff>{}</font>祈得{}<font color={}>{}</font>",
    [`dragonwish_${rideSystem.types.card}`]: "坐骑",
    [`dragonwish_${wingSystem.types.card}`]: "仙翼",
    dragonwish9: "再许{}愿，龙神便可由{}阶长成{}阶",
    dragonwish14_1: "祈龙可得",
    dragonwish14_2: "向幼龙许愿可得",
    dragonwish14_3: "许愿{}次后，向蛟龙许愿可得",
    dragonwish14_4: "再许愿{}次后，向应龙许愿可得",
    dragonwish14_5: "再许愿{}次后，向真龙许愿可得",
    dragonwish15: "连祈",
    dragonwish_more: "再祈{}次，可再添一愿",
    dragonwish_none: "还没有可许的愿望",
    dragonwish_rank: "祈龙榜",
    dragonwish_guild_rank: "仙盟祈龙榜",
    dragonwish_wishes: "可许{}愿",
  },
});
