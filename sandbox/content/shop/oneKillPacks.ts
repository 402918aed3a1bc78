/*
 * Builds the daily one-kill offer: three single packs and a fourth that holds the goods of all
 * three for less. `SINGLES` is the source for the rows, the box pictures and the title pictures,
 * and its order gives each pack its place. The export joins these with the switch, the button and
 * the texts.
 */
import { rideSystem } from "@/advance/ride/rideSystem";
import { UIConst } from "@/core/ui/UIConst";
import { ONE_KILL_PACKS, ONE_KILL_SWITCH } from "@/shop/oneKill/rules";
import { FOR_MONEY } from "@/shop/packs/rules";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { atResolution } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { lettering } from "../art/recipes/lettering";
import { treasure } from "../art/recipes/treasure";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { definePacks, type PackRecipe } from "./definePacks";
import { chests, food, gold, join, points } from "./growthGoods";

const functions = defineFunctions([{ id: ONE_KILL_SWITCH, name: "秒杀礼包", opens: atChapter(10) }]);
const button = barButtons("top", { one_kill_pack: { art: ["lightning-trio", "秒杀", "orange"], index: 79 } });

/** The price in yuan, the title and the chest of each single pack. */
const SINGLES: readonly [price: number, title: string, chest: readonly [Subject, Tone], goods: readonly string[]][] = [
  [0, "免费领取", ["chest", "jade"], [gold(10_000), points(10)]],
  [6, "限时秒杀", ["locked-chest", "orange"], [points(90), chests(3)]],
  [12, "超值秒杀", ["open-treasure-chest", "gold"], [points(200), chests(6), food(rideSystem, 40)]],
];
/** What the shops ask for all of it, in jade. */
const ALL = { price: 15, saving: 3, worth: 1080 };

/**
 * The place serves as both the end of the `tid` and the `sontype`, so it has to be unique and
 * below 1000.
 */
const pack = (place: number, price: number, goods: string): PackRecipe => ({
  tid: ONE_KILL_PACKS * 1000 + place,
  mastype: ONE_KILL_PACKS,
  sontype: place,
  buytype: FOR_MONEY,
  price,
  renews: "day",
  goods,
});

/**
 * The singles take places 1 to 3 and the whole set place 4. Bought one by one they cost 0 + 6 + 12
 * = 18 yuan, so at 15 the saving is 3. `ALL` is typed by hand and must follow any change to
 * `SINGLES`, whereas the goods follow by themselves.
 */
const packs = definePacks([
  ...SINGLES.map(([price, , , goods], index) => pack(index + 1, price, join(...goods))),
  {
    ...pack(SINGLES.length + 1, ALL.price, join(...SINGLES.flatMap(([, , , goods]) => goods))),
    p1: ALL.worth,
    p2: ALL.saving,
  },
]);

/**
 * Boxes are named by place and gain gems with it: 2, 5 and 8.
 */
const boxes = SINGLES.map(([, , [chest, tone]], index) => [
  `okp_box_${index + 1}`,
  treasure(chest, tone, { size: 184, gems: 2 + 3 * index }),
]);
/**
 * Titles are named by price, not by place: `okp_center_0`, `_6` and `_12`. Two singles at the same
 * price would share a name, and the later picture would win.
 */
const titles = SINGLES.map(([price, title]) => [`okp_center_${price}`, lettering(title, { size: 30 })]);

export default defineContent(button, functions, packs, {
  sheets: {
    onekillpack: { group: UIConst.ONE_KILL_PACK, frames: Object.fromEntries([...boxes, ...titles]) },
  },
  images: {
    "offer_one_kill.jpg": atResolution(
      backdrop("inferno", { height: 780, pagoda: false, seed: "one kill", dim: 0.55 }),
      0.75,
    ),
  },
  texts: {
    oneKill_title: "秒杀礼包",
    oneKill_tab_1: "免费",
    oneKill_tab_2: "秒杀",
    oneKill_tab_3: "超值",
    oneKill_1: "一键购买 {}元",
    oneKill_2: "全部礼包总值 {} 仙玉",
    oneKill_3: "立省{}元",
    oneKill_4: "每日零点更新",
    oneKill_late: "已单独购买过礼包，今日无法一键购买",
  },
});
