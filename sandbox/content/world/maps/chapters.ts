import type { ChapterTemp } from "@/world/map/rules";
import { defineContent, rowsBy } from "../../build/defineContent";
import { toRow } from "../../build/references";
import { ChapterMap } from "./mapIds";

/** The road leads through each landscape twice. */
const STRETCHES = [
  [ChapterMap.BambooValley, "青竹林 听雨亭 碧溪涧 藏云坳 翠微峰"],
  [ChapterMap.PeachRiver, "桃花渡 落英坡 晚照湾 渔火洲 流霞崖"],
  [ChapterMap.SnowPass, "踏雪岭 寒梅驿 冰魄川 望月台 玉门关"],
  [ChapterMap.BambooValley, "紫竹径 鸣泉谷 采莲塘 隐仙庐 凌霄壁"],
  [ChapterMap.PeachRiver, "武陵源 醉花荫 胭脂河 归雁滩 栖凤山"],
  [ChapterMap.SnowPass, "朔风口 千松原 照影湖 广寒道 昆仑墟"],
] as const;

const chapters = STRETCHES.flatMap(([mapId, names]) => names.split(" ").map((name) => ({ name, mapId }))).map(
  (chapter, index): ChapterTemp => ({ id: index + 1, ...chapter }),
);

export default defineContent({
  tables: { chaptertemp: rowsBy("id", chapters) },
  references: { chaptertemp: ({ mapId }) => [toRow("maptemp", mapId)] },
});
