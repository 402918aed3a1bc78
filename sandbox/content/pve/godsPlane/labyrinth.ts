/*
 * Defines the labyrinth as game content: its camp row, map, opening switch, ticket, sweep
 * privilege, texts and pictures. The constants at the top tie these together, since the same map
 * id, name, ticket and jump id recur in several tables. `defineContent` at the end gathers the
 * pieces, with the temple picture coming from `olympusMode` and the page background from
 * `passage`.
 */
import { FavourGift } from "@/pve/athena/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { LABYRINTH_JUMP, LABYRINTH_TICKET } from "@/pve/labyrinth/protocol";
import { SWEEP_PRIVILEGE } from "@/pve/modes/floors/rules";
import { ZodiacGoods } from "@/pve/zodiac/protocol";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { alpha } from "../../art/color";
import { halo, horizontal, vertical } from "../../art/gradients";
import { icon } from "../../art/icon";
import { atResolution, picture } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { circle, path, rect, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../../core/privilegeRows";
import { prize } from "../../guide/daily/prizes";
import { storey } from "../../world/maps/arenas";
import { mapContent } from "../../world/maps/mapContent";
import { paintStairway } from "../../world/maps/paint/stairway";
import { powerOfChapter } from "../floorPowers";
import { guardsOf } from "../landGuards";
import { olympusMode } from "./olympusMode";
import { PLANE_CHAPTER } from "./plane";

/**
 * Serves as the camp's `tid`, as its `mapid` and as the id of the `storey`, so the three stay
 * equal.
 */
const MAP = 32531;
const NAME = "迷宫";
const FLOORS = 100;
/** The guards grow faster up to this floor than after it. */
const THRESHOLD = 10;
/**
 * Factors of growth per floor, below and above `THRESHOLD`.
 */
const GROWTH = { early: 1.08, late: 1.034 };

/**
 * `sp6` packs four numbers into one comma-separated string, so their order counts: starting power,
 * early growth, late growth, and the early growth summed up over nine steps, 1.08 ** 9, or about
 * 2. `THRESHOLD` also goes into the VIP sweep row as `p1`, so changing it alters both the guards
 * and that privilege.
 */
const camp: CampTemp = {
  tid: MAP,
  mapid: MAP,
  type: CampType.Maze,
  name: NAME,
  ticket: LABYRINTH_TICKET,
  sp1: prize(
    { tid: ZodiacGoods.Single, count: 3 },
    { tid: ZodiacGoods.Area, count: 3 },
    { tid: FavourGift.Olive, count: 1 },
  ),
  sp6: [powerOfChapter(PLANE_CHAPTER - 3), GROWTH.early, GROWTH.late, GROWTH.early ** (THRESHOLD - 1)].join(),
  // A bull is the last boss before this land.
  sp4: guardsOf("SnowPass") - 1,
  sp8: FLOORS,
};

const maps = mapContent({
  ...storey(MAP, CampType.Maze, NAME),
  ground: paintStairway({
    air: { deep: 0x2a1840, pale: 0x8a5a9c },
    stone: { light: 0xe8d0b0, base: 0xa8846c, dark: 0x5a4250 },
    rock: 0x4a3054,
    tiles: 0x7a2c34,
  }),
});

/**
 * Opens at the same chapter as the gods plane itself.
 */
const functions = defineFunctions([{ id: PlaneSwitch.Labyrinth, name: NAME, opens: atChapter(PLANE_CHAPTER) }]);
/**
 * The ticket's `tid` must match the camp's `ticket`, and its `fucjumpid` the key under
 * `json.output` below.
 */
const goods = defineGoods([
  {
    tid: LABYRINTH_TICKET,
    name: "线团",
    qua: 4,
    art: goodsIcon("yarn", "gold"),
    desc: "循着红线，方能再入迷宫。从首层闯起时无需消耗。",
    outsrc: "每日发放",
    fucjumpid: LABYRINTH_JUMP,
  },
]);

const [WIDTH, HEIGHT] = [540, 820];
/**
 * The centre of the end wall, which spans 192 by 240 around it; the side walls and the floor meet
 * that rectangle at its corners.
 */
const [END_X, END_Y] = [WIDTH / 2, 250];

/** A torchlit passage that ends at the labyrinth's sign. */
const passage = picture(WIDTH, HEIGHT, () => {
  const joint = { fill: "none", stroke: alpha(0x160c14, 0.55), strokeWidth: 2.5 };
  // Draws one side wall, 1 for the right and -1 for the left. It is a trapezoid from the picture's
  // edge to the end wall, so one function serves both sides by mirroring `near` and `far`.
  const wall = (side: 1 | -1) => {
    const near = side > 0 ? WIDTH : 0;
    const far = END_X + side * 96;
    // Turns a share of the wall's depth into x, 0 at the viewer and 1 at the end wall. On the
    // right, 0.3 gives 540 - 174 * 0.3 = 487.8; on the left, 52.2.
    const at = (share: number) => near + (far - near) * share;
    // The gradient is reversed between the sides so that both walls darken towards the far end.
    return [
      path(`M${near} -60L${far} 130V370L${near} ${HEIGHT - 40}Z`, {
        fill: side > 0 ? horizontal(0x3c2830, 0x7a5648) : horizontal(0x7a5648, 0x3c2830),
      }),
      times(9, (line) => {
        // Each course splits both ends of the wall in the same proportion, 840 units near and 240
        // far, so the lines converge. At a share of 1/3 it runs from y 220 to y 210.
        const share = line / 9;
        return path(`M${near} ${-60 + (HEIGHT + 20) * share}L${far} ${130 + 240 * share}`, joint);
      }),
      [0.18, 0.38, 0.56, 0.72, 0.86].map((share) =>
        path(`M${at(share)} ${-60 + 190 * share}V${HEIGHT - 40 - (HEIGHT - 410) * share}`, joint),
      ),
      [0.3, 0.66].map((share) => {
        // Torches shrink with depth: 46 becomes about 38 at 0.3 and 29 at 0.66.
        const [x, y, size] = [at(share), 250, 46 * (1 - 0.55 * share)];
        return [
          circle(x, y, 4.5 * size, { fill: halo(0xffa04a, 0.6) }),
          path(`M${x - size / 5} ${y + size}L${x} ${y + 2 * size}L${x + size / 5} ${y + size}Z`, { fill: 0x2a1a18 }),
          path(
            `M${x - size / 2} ${y + size}Q${x - size / 2} ${y} ${x} ${y - size}Q${x + size / 2} ${y} ${x + size / 2} ${y + size}Z`,
            {
              fill: vertical(0xfff0b0, 0xff7a2c),
            },
          ),
        ];
      }),
    ];
  };
  // The walls come after the end wall and its sign, and the last rectangle dims the whole scene,
  // torches included.
  return [
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(0x140a12, 0x3a2428) }),
    path(`M0 ${HEIGHT}V${HEIGHT - 40}L${END_X - 96} 370H${END_X + 96}L${WIDTH} ${HEIGHT - 40}V${HEIGHT}Z`, {
      fill: vertical(0x4a3034, 0x241418),
    }),
    rect(END_X - 96, 130, 192, 240, { fill: 0x1c0f16 }),
    circle(END_X, END_Y, 150, { fill: halo(0xe8a04a, 0.5) }),
    icon("maze", END_X, END_Y, 130, alpha(0xffc87a, 0.6)),
    wall(-1),
    wall(1),
    rect(0, 0, WIDTH, HEIGHT, { fill: alpha(0x0c0608, 0.25) }),
  ];
});

/**
 * The image key turns a trailing `_jpg` of the scenery name into `.jpg`.
 */
export default defineContent(maps, functions, goods, {
  tables: {
    privilegetemp: privilegeRows(SWEEP_PRIVILEGE, CampType.Maze, [
      { ...allOf(atVip(1)), p1: THRESHOLD, desc: "VIP1可扫荡已通关的层数" },
    ]),
    camptemp: rowsBy("tid", [camp]),
  },
  images: { [sceneryName("labyrinth").replace(/_jpg$/, ".jpg")]: atResolution(passage, 0.75) },
  files: olympusMode(OlympusMode.Labyrinth, NAME, ["minotaur", "bronze"]),
  json: { output: { [LABYRINTH_JUMP]: NAME } },
  texts: {
    labyrinth: "迷宫",
    labyrinth_reset_ask: "是否消耗一个线团，回到第一层重新闯关？",
  },
});
