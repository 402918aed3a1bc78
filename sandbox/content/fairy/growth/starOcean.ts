/*
 * Declares a campaign of 120 floors: its row, the powers of its floors, its arena, its scenery and
 * the switch that opens it. One number, `MAP`, ties the row, the arena and the attributes
 * together. The separate results meet in the `defineContent` call at the end.
 */
import { FairySwitch } from "@/fairy/finding/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { prize } from "../../guide/daily/prizes";
import { type FloorPace, floorAttrs, floorPowers } from "../../pve/floorPowers";
import { guardsOf } from "../../pve/landGuards";
import { arena } from "../../world/maps/arenas";
import { mapContent } from "../../world/maps/mapContent";
import { crystals } from "../../world/maps/paint/landmarks";
import { starSea } from "../../world/maps/paint/starSea";
import { paintTerrace } from "../../world/maps/paint/terrace";
import { FAIRY_CHAPTER, OCEAN_GOODS } from "./supplies";

const MAP = 31680;
const NAME = "乱星海";
/**
 * Goes both into the row's `sp8` and to `floorPowers`, so that the two agree. `PACE` widens after
 * floor 60, half of this count; a new count needs that number moved too.
 */
const FLOORS = 120;
/** The upper half is for those who have left the road's end behind them. */
const PACE: FloorPace = { from: FAIRY_CHAPTER - 5, step: 1, widens: { after: 60, by: 0.22 } };

/**
 * `attrid` comes from `floorAttrs(MAP)` and the table from `floorPowers(MAP, ...)`, so both must
 * be given the same number. The prize is two of the iron and one of the soul.
 */
const camp: CampTemp = {
  tid: MAP,
  mapid: MAP,
  type: CampType.StarOcean,
  name: NAME,
  attrid: floorAttrs(MAP),
  sp1: prize({ tid: OCEAN_GOODS.iron, count: 2 }, { tid: OCEAN_GOODS.soul, count: 1 }),
  sp4: guardsOf("StarSea"),
  sp8: FLOORS,
};
const ground = paintTerrace({
  theme: starSea,
  stone: { light: 0xdfe8ff, base: 0x8fa2e0, dark: 0x42508e },
  rock: 0x4a5cb0,
  tiles: 0x2a3a86,
  tree: crystals(0x6ae8ff),
});
const maps = mapContent({ ...arena(MAP, CampType.StarOcean, NAME), ground });
/**
 * Opens at chapter 66, five past the 61 from which `PACE` starts.
 */
const functions = defineFunctions([{ id: FairySwitch.StarOcean, name: NAME, opens: atChapter(FAIRY_CHAPTER) }]);

export default defineContent(maps, functions, {
  tables: {
    camptemp: rowsBy("tid", [camp]),
    attrtemp: floorPowers(MAP, FLOORS, PACE),
  },
  images: pageScenery({ fairy_ocean: ["night", 0.35] }),
  texts: {
    ff_tab_ocean: NAME,
    ff_ocean_sweep: "扫荡（{}）",
    ff_ocean_done: "今日登顶",
    ff_ocean_swept: "今日没有可扫荡的层数",
    pboss33: "本次收获",
  },
});
