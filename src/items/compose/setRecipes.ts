import { asNumbers } from "@/core/config/configParsers";
import type { ForgeTemp } from "@/core/config/rows";
import type { Table } from "@/core/config/Tables";
import { TemplateManager } from "@/core/config/TemplateManager";
import { appendTo } from "@/core/utils/lists";
import { materialsOf, RecipeKind } from "./rules";

type RecipesByMaterial = Map<number, ForgeTemp[]>;

/** The role button's dot asks for thirty parts at every drop, so the table is searched only once. */
const indexes = new WeakMap<Table<"forgetemp">, RecipesByMaterial>();

function indexOf(table: Table<"forgetemp">): RecipesByMaterial {
  const index: RecipesByMaterial = new Map();
  for (const recipe of Object.values(table).filter(({ mtype }) => mtype === RecipeKind.GodSuit)) {
    for (const { tid } of materialsOf(recipe)) appendTo(index, tid, recipe);
  }
  indexes.set(table, index);
  return index;
}

/** The step-up recipes of the god suits that take this goods. */
export function getGodSuitComposeByMat(tid: number): readonly ForgeTemp[] {
  const table = TemplateManager.getTable("forgetemp");
  return (indexes.get(table) ?? indexOf(table)).get(tid) ?? [];
}

/** Reads a configured list that names, part by part, the first recipe of a set; 0 for a part without one. */
export function firstRecipes(configName: string, parts: readonly number[]): (part: number) => number {
  return (part) => asNumbers(TemplateManager.getConfigText(configName))[parts.indexOf(part)] || 0;
}
