import { FavourGift } from "@/pve/athena/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { LABYRINTH_JUMP, LABYRINTH_TICKET } from "@/pve/labyrinth/protocol";
import { SWEEP_PRIVILEGE } from "@/pve/modes/floors/rules";
import { ZodiacGoods } from "@/pve/zodiac/protocol";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../../core/privilegeRows";
import { prize } from "../../guide/daily/prizes";
import { storey } from "../../world/maps/arenas";
import { mapContent } from "../../world/maps/mapContent";
import { paintStairway } from "../../world/maps/paint/stairway";
import { powerOfChapter } from "../floorPowers";
import { olympusMode } from "./olympusMode";
import { PLANE_CHAPTER } from "./plane";

const MAP = 32531;
const NAME = "迷宫";
const FLOORS = 100;
/** The guards grow faster up to this floor than after it. */
const THRESHOLD = 10;
const GROWTH = { early: 1.08, late: 1.05 };

const camp: CampTemp = {
  ...{ tid: MAP, mapid: MAP, type: CampType.Maze, name: NAME, ticket: LABYRINTH_TICKET },
  sp1: prize(
    { tid: ZodiacGoods.Single, count: 3 },
    { tid: ZodiacGoods.Area, count: 3 },
    { tid: FavourGift.Olive, count: 1 },
  ),
  sp6: [powerOfChapter(PLANE_CHAPTER - 3), GROWTH.early, GROWTH.late, GROWTH.early ** (THRESHOLD - 1)].join(),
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

const functions = defineFunctions([{ id: PlaneSwitch.Labyrinth, name: NAME, opens: atChapter(PLANE_CHAPTER) }]);
const goods = defineGoods([
  {
    ...{ tid: LABYRINTH_TICKET, name: "线团", qua: 4, art: goodsIcon("yarn", "red") },
    desc: "循着红线，方能再入迷宫。每日首次进入无需消耗。",
    ...{ outsrc: "每日发放", fucjumpid: LABYRINTH_JUMP },
  },
]);

export default defineContent({
  ...maps,
  tables: {
    ...maps.tables,
    ...functions.tables,
    privilegetemp: {
      ...functions.tables.privilegetemp,
      ...privilegeRows(SWEEP_PRIVILEGE, CampType.Maze, [
        { ...allOf(atVip(1)), p1: THRESHOLD, desc: "贵族1级可扫荡已通关的层数" },
      ]),
    },
    camptemp: rowsBy("tid", [camp]),
    goodstemp: goods.rows,
  },
  images: pageScenery({ labyrinth: ["inferno", 0.5] }),
  files: {
    ...maps.files,
    ...functions.files,
    ...goods.files,
    ...olympusMode(OlympusMode.Labyrinth, NAME, ["minotaur", "bronze"]),
  },
  json: { output: { [LABYRINTH_JUMP]: NAME } },
  texts: {
    labyrinth: "迷宫",
    labyrinth_reset_ask: "是否消耗一个线团，回到第一层重新闯关？",
  },
});
