/*
 * Builds the two events found on a floor, a mine and a chest, and supplies the ore, pictures and
 * mail texts that go with them. A caller passes area, floor and first id to findsOf, which takes
 * firstId and firstId + 1, so the ids of different floors must lie at least two apart. The amounts
 * in both rows grow with the area alone. The floor decides the position and which companions the
 * mine wants: area 2, floor 3 gives p2 5, p5 2 and p6 4. The rows are not part of the default
 * export; whoever calls findsOf has to register them.
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { HOUR_SECONDS } from "@/core/time/units";
import { EventType, eventPicture } from "@/pve/events/protocol";
import { BEAST_EXP } from "@/warband/beast/rules";
import { MINING_EVENT, STAR_IRON } from "@/warband/divine/area/protocol";
import { positionOf } from "@/warband/divine/positions";
import { DIVINE_JUMP } from "@/warband/divine/protocol";
import { BAND_TOKEN } from "@/warband/draw/protocol";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { portrait } from "../../art/recipes/portrait";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { gold, points, prize, whetstones } from "../../guide/daily/prizes";

/**
 * The lines must differ, since area and floor are the same for both finds and nothing else tells
 * their positions apart.
 */
const [MINE_LINE, CHEST_LINE] = [2, 4];
const amount = (tid: number, count: number) => ({ tid, count });

/** How long companions dig in a mine. */
const hoursIn = (area: number): number => 1 + area;

/** Whom a mine wants: any good companions on an area's first floor, and above it two of an element, as each has few. */
const minersFor = (area: number, floor: number): Pick<TriggerEventTemp, "p2" | "p5" | "p6"> =>
  floor === 1 ? { p2: area + 3, p5: area + 1 } : { p2: area === 1 ? 0 : 5, p5: 2, p6: area + floor - 1 };

/** The mine and the chest of a floor. */
export const findsOf = (area: number, floor: number, firstId: number): TriggerEventTemp[] => [
  {
    id: firstId,
    type: MINING_EVENT,
    name: "星铁矿脉",
    icon: "divine_mine",
    desc: `石缝中透出点点星光，派遣式神开采${hoursIn(area)}小时，便可收取。`,
    index: positionOf(area, floor, MINE_LINE),
    ...minersFor(area, floor),
    p3: prize(amount(STAR_IRON, 10 * area)),
    time: hoursIn(area) * HOUR_SECONDS,
    reward: prize(amount(BEAST_EXP, 2 * area), gold(20_000 * area), whetstones(10 * area)),
  },
  {
    id: firstId + 1,
    type: EventType.OnceLottery,
    name: "神域秘匣",
    icon: "divine_chest",
    desc: "守匣的灵光已散，匣中三格各藏一物，取其一便可继续前行。",
    index: positionOf(area, floor, CHEST_LINE),
    reward: prize(amount(STAR_IRON, 15 * area), amount(BAND_TOKEN, 4 * area), points(20 * area)),
  },
];

/**
 * Both finds pay in this ore: the mine through p3, the chest as the first of its three prizes.
 */
const goods = defineGoods([
  {
    tid: STAR_IRON,
    name: "星铁",
    qua: 5,
    desc: "神域特产，可令式神加紧采矿，即刻收取矿脉所得。",
    outsrc: "神域远征产出",
    fucjumpid: DIVINE_JUMP,
    art: goodsIcon("ore", "cyan"),
  },
]);

/**
 * The picture names have to equal the icon values in findsOf, so rename them in both places.
 */
export default defineContent(goods, {
  files: {
    [eventPicture("divine_mine")]: portrait("gold-mine", "cyan"),
    [eventPicture("divine_chest")]: portrait("open-treasure-chest", "gold"),
  },
  texts: {
    mail_divine_mine_title: "神域矿脉所得",
    mail_divine_mine: "赛季已经更替，这是你派出的式神带回的矿藏。",
  },
});
