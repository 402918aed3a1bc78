import { ConditionType } from "@/core/conditions/ConditionType";
import { conditionsOf, OPEN_CONDITIONS } from "@/core/conditions/rules";
import type { GiftPackTemp, PrivilegeTemp, SwitchTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { previewIconURL } from "@/core/switches/previewIconURL";
import type { FunctionPreview } from "@/core/switches/rules";
import { FUNCTION_PACK_TYPE } from "@/mainui/preview/protocol";
import type { Picture } from "../art/picture";
import { rowsBy } from "../build/defineContent";
import { allOf, type ConditionRecipe, type PrivilegeRecipe, privilegeRows } from "./privilegeRows";

export interface FunctionRecipe extends SwitchTemp {
  id: number;
  name: string;
  /** What opens it: one condition, or whole rows of which any one will do. Without it, it is open from the start. */
  opens?: ConditionRecipe | { anyOf: readonly PrivilegeRecipe[] };
  /** Announces it ahead of the chapter at which it opens. A chapter has at most one preview. */
  preview?: { desc: string; art: Picture; reward?: string };
}

const FIRST_FUNCTION_PACK = 32_700;
const FUNCTION_PACK_PRICE = 30;
/** The preview key of what every function's pack holds. */
export const FUNCTION_PACK_GOODS = "function_pack";

/** The pack of a function, whose picture the preview buttons show until it opens. */
const functionPack = ({ chapter, switchId, curl }: FunctionPreview): GiftPackTemp => ({
  tid: FIRST_FUNCTION_PACK + chapter,
  mastype: FUNCTION_PACK_TYPE,
  sontype: switchId,
  buytype: Currency.point,
  price: FUNCTION_PACK_PRICE,
  type1: ConditionType.Chapter,
  value1: chapter,
  p2: chapter,
  icon: curl,
  preview: FUNCTION_PACK_GOODS,
});

/**
 * The switches, open conditions, previews and packs of some functions.
 *
 * ```ts
 * const functions = defineFunctions([{ id: PinionSwitch.main, name: "仙翼", opens: atChapter(20) }]);
 * export default defineContent(functions, { texts });
 * ```
 */
export function defineFunctions(recipes: readonly FunctionRecipe[]) {
  const switchtemp: Record<number, SwitchTemp> = {};
  const privilegetemp: Record<number, PrivilegeTemp> = {};
  const previews: FunctionPreview[] = [];
  const files: Record<string, Picture> = {};

  for (const { id, opens = { anyOf: [] }, preview, ...row } of recipes) {
    const rows = privilegeRows(OPEN_CONDITIONS, id, "anyOf" in opens ? opens.anyOf : [allOf(opens)]);
    switchtemp[id] = row;
    Object.assign(privilegetemp, rows);
    if (!preview) continue;

    const { desc, art, reward = "" } = preview;
    const chapter = openingChapter(Object.values(rows), row.name);
    previews.push({ chapter, switchId: id, name: row.name, desc, curl: String(id), rurl: reward });
    files[previewIconURL(id)] = art;
  }
  const tables = {
    switchtemp,
    privilegetemp,
    funcpreviewtemp: rowsBy("chapter", previews),
    indulgencegifttemp: rowsBy("tid", previews.map(functionPack)),
  };
  return { tables, files };
}

function openingChapter(rows: readonly PrivilegeTemp[], name: string): number {
  const condition = rows.flatMap(conditionsOf).find(({ type }) => type === ConditionType.Chapter);
  if (!condition) throw new Error(`${name} has a preview, but does not open at a chapter`);
  return condition.value;
}
