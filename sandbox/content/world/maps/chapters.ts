/*
 * Numbers the chapters of all lands in one run and links each to its map.
 */
import type { ChapterTemp } from "@/world/map/rules";
import { defineContent, rowsBy } from "../../build/defineContent";
import { toRow } from "../../build/references";
import { LANDS } from "./lands";

/**
 * Names are separated by single spaces; inserting one shifts all later ids.
 */
const chapters = LANDS.flatMap(({ mapId, chapters }) => chapters.split(" ").map((name) => ({ name, mapId }))).map(
  (chapter, index): ChapterTemp => ({ id: index + 1, ...chapter }),
);

export default defineContent({
  tables: { chaptertemp: rowsBy("id", chapters) },
  references: { chaptertemp: ({ mapId }) => [toRow("maptemp", mapId)] },
});
