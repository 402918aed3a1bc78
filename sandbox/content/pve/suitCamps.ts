import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { defineContent, rowsBy } from "../build/defineContent";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";

const FIRST_MAP = 30920;
const FLOORS = 20;

/** By suit kind and chapter. Their floors open the parts of the god, Qisha and Pojun suits. */
const NAMES = [
  ["神墟外殿", "神墟内殿"],
  ["七杀古阵", "七杀星宫"],
  ["破军战场", "破军星宫"],
];

const camps = NAMES.flatMap((chapters, kindIndex) =>
  chapters.map((name, index): CampTemp => {
    const mapid = FIRST_MAP + kindIndex * chapters.length + index;
    return { tid: mapid, mapid, type: CampType.Suit, name, chapter: index + 1, sp2: FLOORS, sp3: kindIndex + 1 };
  }),
);

const maps = mapContent(...camps.map(({ mapid, name }) => arena(mapid, CampType.Suit, name, ArenaMap.Boss)));

export default defineContent({ ...maps, tables: { ...maps.tables, camptemp: rowsBy("tid", camps) } });
