/*
 * Defines the goods that feed the land god: three offerings, the sand that shortens the wait, and
 * the tiles that pay for further looks. One list of offerings drives the goods, the preview
 * prizes, the output names and the veteran's gift, so they stay in step. The preview key links
 * them: it sits in the goods' p9 and names the prize row with the yields.
 */
import { BagType } from "@/core/goods/BagType";
import {
  LAND_GOD_JUMP,
  LAND_GOD_SPEED_UP,
  LAND_LOOKS_CONDITION,
  LAND_LOOKS_JUMP,
} from "@/fairy/explore/landGod/protocol";
import { EXPLORE_JUMP } from "@/fairy/explore/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { evolutionStones, gold, points, prize, whetstones } from "../../guide/daily/prizes";
import { surplusRecipe } from "../../items/surplus";
import { LAND_SPIRIT_CARDS } from "./landSpirits";

/** What the land god turns into gifts. */
export const Offering = { incense: 300232441, fruit: 300232442, wine: 300232443 } as const;
/** Pays for the land god's further looks. */
export const TEMPLE_TILE = 300232444;
/**
 * The looks priced in tiles cost 10 and 60, so 70 tiles buy them all. The surplus recipe that uses
 * this rate is tied to LAND_LOOKS_CONDITION.
 */
const COINS_PER_TILE = 30;

const SOURCE = { jumpid: String(EXPLORE_JUMP), outsrc: "法身探索产出" };

/**
 * Position matters: it numbers the key and the output text, and picks the spirit card. The first
 * offering gets "landgod_offering_1", "landgod_output_1" and the first card.
 */
const OFFERINGS = [
  {
    tid: Offering.incense,
    name: "清心檀香",
    qua: 4,
    minutes: 20,
    wish: 2,
    art: goodsIcon("incense", "bronze"),
    source: { jumpid: `${EXPLORE_JUMP},${SourceJump.Road}`, outsrc: "法身探索产出，闯关亦可偶得" },
    yields: [gold(10_000), whetstones(8)],
  },
  {
    tid: Offering.fruit,
    name: "长生蟠桃",
    qua: 5,
    minutes: 60,
    wish: 5,
    art: goodsIcon("peach", "pink"),
    yields: [gold(30_000), whetstones(20), points(10)],
  },
  {
    tid: Offering.wine,
    name: "百花仙酿",
    qua: 6,
    minutes: 180,
    wish: 12,
    art: goodsIcon("jade-vase", "violet"),
    yields: [evolutionStones(6), points(30), { tid: TEMPLE_TILE, count: 1 }],
  },
].map((offering, index) => ({ ...offering, key: `landgod_offering_${index + 1}` }));

/** The better the offering, the rarer the spirit that comes to it. */
const spirits = (offering: number) => LAND_SPIRIT_CARDS.slice(offering, offering + 1).map((tid) => ({ tid, count: 1 }));

export const offeringKeys = OFFERINGS.map(({ key }) => key);

/**
 * An offering without its own source falls back to SOURCE; incense brings one because it also
 * drops on the road. Minutes are stored as seconds in p2, so 20, 60 and 180 become 1200, 3600 and
 * 10800.
 */
const goods = defineGoods([
  ...OFFERINGS.map(({ tid, name, qua, art, minutes, wish, key, source = SOURCE }) => ({
    ...source,
    tid,
    name,
    qua,
    art,
    nbtype: BagType.LandGodFurnace,
    fucjumpid: LAND_GOD_JUMP,
    p2: minutes * 60,
    p3: wish,
    p9: key,
    desc: `供奉土地神，${minutes}分钟后可获得：`,
  })),
  {
    ...SOURCE,
    tid: LAND_GOD_SPEED_UP,
    name: "福泽时光",
    qua: 5,
    fucjumpid: LAND_GOD_JUMP,
    art: goodsIcon("hourglass", "jade"),
    desc: "可缩短供奉的等待，以秒计。",
  },
  {
    ...SOURCE,
    tid: TEMPLE_TILE,
    name: "琉璃庙瓦",
    qua: 6,
    art: goodsIcon("brick-pile", "cyan"),
    desc: "修缮庙宇所用，可迎来土地神的新法相。法相集齐之后，余下的可以分解。",
    resolve: 1,
    jumpid: `${EXPLORE_JUMP},${LAND_GOD_JUMP}`,
    fucjumpid: LAND_LOOKS_JUMP,
  },
]);

/**
 * If there are fewer spirit cards than offerings, the slice in spirits is empty and that preview
 * just lacks a card. The speed-up item is counted in seconds, so the veteran's 36,000 are ten
 * hours.
 */
export default defineContent(goods, {
  tables: {
    forgetemp: rowsBy("id", [surplusRecipe(TEMPLE_TILE, COINS_PER_TILE, [LAND_LOOKS_CONDITION, 1], 0)]),
    previewtemp: Object.fromEntries(
      OFFERINGS.map(({ key, yields }, index) => [key, prize(...yields, ...spirits(index))]),
    ),
  },
  config: {
    VETERAN_LAND_GOD_GOODS: prize(
      ...OFFERINGS.map(({ tid }) => ({ tid, count: 5 })),
      { tid: LAND_GOD_SPEED_UP, count: 36_000 },
      { tid: TEMPLE_TILE, count: 10 },
    ),
  },
  texts: Object.fromEntries(OFFERINGS.map(({ name }, index) => [`landgod_output_${index + 1}`, name])),
  json: { output: { [EXPLORE_JUMP]: "法身探索", [LAND_GOD_JUMP]: "供奉土地神" } },
});
