/*
 * Describes the seven-day login gifts: a plain track and one for nobles, each a list of goods by
 * day. trackOf turns a list into three matching forms: the goods under a key, the keys by day, and
 * the adverts by day. The goods go into previewtemp, while the other two become config strings
 * that refer back to them by key or by item. Both lists need the same number of days, since NORMAL
 * alone sets the length and the last day.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { parseGoodsList } from "@/core/goods/goodsList";
import { WEEK_PACK_SWITCH } from "@/shop/week/rules";
import { atResolution } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { card, chests, food, gold, join, points } from "./growthGoods";

const functions = defineFunctions([{ id: WEEK_PACK_SWITCH, name: "七日登录", opens: atChapter(5) }]);
const button = barButtons("top", { week_pack: { art: ["calendar", "七日礼", "jade"], index: 20 } });

/** Between the header and the row of tabs. */
const SCENE_HEIGHT = 780;
/**
 * Written as the second field of an advert.
 */
const Kind = { Goods: 1, Appearance: 2 } as const;

/** A day's goods, of which the first advertises it. */
const NORMAL = [
  join(chests(2), gold(20_000)),
  join(card(rideSystem, 2), food(rideSystem, 20)),
  join(points(100), gold(50_000)),
  join(card(wingSystem, 2), food(wingSystem, 30)),
  join(chests(5), points(50)),
  join(card(petSystem, 3), food(petSystem, 40)),
  join(card(bladeSystem, 3), food(bladeSystem, 60), points(100)),
];
/**
 * Keep the order of goods within a day: on days 2, 4, 6 and 7 a card stands first, in step with
 * isAppearance.
 */
const SVIP = [
  join(points(100), gold(50_000)),
  join(card(rideSystem, 2), chests(3)),
  join(points(150), gold(100_000)),
  join(card(wingSystem, 3), chests(4)),
  join(chests(8), points(100)),
  join(card(petSystem, 4), chests(5)),
  join(card(rideSystem, 4), chests(10), points(200)),
];

/**
 * True for days 2, 4, 6 and 7. The last day is odd and needs its own test.
 */
const isAppearance = (day: number) => day % 2 === 0 || day === NORMAL.length;
/**
 * The track is part of the key because both tracks share one table, where equal keys would
 * overwrite each other.
 */
const keyOf = (track: string, day: number) => `week_${track}_${day}`;

/**
 * For day 2 of the normal track, keys holds "2,week_normal_2" and adverts holds "2,2,2," followed
 * by the item's tid. Days are parted by a bar and fields by a comma, so a track name must contain
 * neither.
 */
function trackOf(track: string, rewards: readonly string[]) {
  const days = rewards.map((goods, index) => ({ goods, day: index + 1 }));
  const kindOf = (day: number) => (isAppearance(day) ? Kind.Appearance : Kind.Goods);
  // The advert takes the tid of the first goods only, so each day needs at least one.
  return {
    previews: Object.fromEntries(days.map(({ goods, day }) => [keyOf(track, day), goods])),
    keys: days.map(({ day }) => `${day},${keyOf(track, day)}`).join("|"),
    adverts: days.map(({ goods, day }) => `${day},${kindOf(day)},${day},${parseGoodsList(goods)[0]?.tid}`).join("|"),
  };
}

const [normal, svip] = [trackOf("normal", NORMAL), trackOf("svip", SVIP)];
/**
 * Only the dusk scene has a pagoda. The seed contains the mood, which gives each scene a seed of
 * its own.
 */
const scene = (mood: Mood) => {
  const landscape = backdrop(mood, { height: SCENE_HEIGHT, pagoda: mood === "dusk", seed: `week ${mood}`, dim: 0.6 });
  return atResolution(landscape, 0.75);
};

export default defineContent(button, functions, {
  tables: { previewtemp: { ...normal.previews, ...svip.previews } },
  staticData: { WEEK_PACK_DAY: NORMAL.length, WEEK_PACK_SVIP: 1 },
  config: {
    WEEKLYPREVIEW_0: normal.keys,
    WEEKLYPREVIEW_1: svip.keys,
    WEEKLYPREVIEW_2: normal.adverts,
    WEEKLYPREVIEW_3: svip.adverts,
  },
  images: { "scenery_week.jpg": scene("dusk"), "scenery_week_svip.jpg": scene("mystic") },
  texts: {
    week_tab: "登录礼",
    week_tab_svip: "贵族礼",
    wp_title: "七日登录",
    wp_title_2: "七日贵族礼",
    week_next: "<font color=#41ff28>{}</font> 后可领取",
    week_svip: "{}可领取全部贵族登录礼",
  },
});
