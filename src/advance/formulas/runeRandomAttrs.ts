import { numberGroupsOf } from "@/advance/shared/rules/upgradeRows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { growthSum } from "./growthSum";

const MILLION = 1_000_000;
const PARAMETERS = 7;
/** Attribute ids whose last five digits lie in this range grow by the first row of parameters. */
const FIRST_ROW_IDS = { from: 1000, to: 8000 };

/** The value of a rune's random attribute at a grade, as text; a base value in percent stays one. */
export function runeRandomAttrs(grade: number, base: number | string, attrId: number): string | undefined {
  const rows = numberGroupsOf(TemplateManager.getConfigValue("RUNE_RANDOM_ATTR_PARS"));
  const tail = attrId % 100_000;
  const row = rows[tail >= FIRST_ROW_IDS.from && tail <= FIRST_ROW_IDS.to ? 0 : 1];
  if (rows.length < 2 || !row || row.length < PARAMETERS) return undefined;

  const [a = 0, b = 0, q = 0, outer = 0, inner = 0, , offset = 0] = row.map((value) => value / MILLION);
  const factor = offset + outer * (growthSum({ a, q, b }, grade) * inner) ** (row[5] ?? 1);
  const text = String(base);
  return `${Math.round(Number.parseFloat(text) * factor)}${text.includes("%") ? "%" : ""}`;
}
