import { barIconFrame, barIconSheet } from "@/core/resources/barIcons";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { type BarRecord, type OpenBar, ROW_TABLES } from "@/mainui/barTables";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { medallion } from "../art/recipes/medallion";
import type { Content } from "../build/defineContent";

/** The emblem, the name (four characters at most), the colour of the face and the size of the name. */
export type ButtonArt = readonly [subject: Subject, name: string, tone?: Tone, labelSize?: number];

export interface ButtonRecipe extends Partial<BarRecord> {
  art: ButtonArt;
}

/** Every player downloads all buttons at the start, so they are only as sharp as the figures on the map. */
export const BUTTON_RESOLUTION = 1.5;

/** Pictures for bar buttons by key, as `sheets` of a content module. They share a few sheets. */
export function barIcons(icons: Record<string, ButtonArt>): NonNullable<Content["sheets"]> {
  const sheets: NonNullable<Content["sheets"]> = {};
  for (const [key, [subject, name, tone, labelSize]] of Object.entries(icons)) {
    const frames = {
      ...sheets[barIconSheet(key)]?.frames,
      [barIconFrame(key)]: medallion(subject, name, { tone, labelSize }),
    };
    sheets[barIconSheet(key)] = { group: SECOND_WAVE_GROUP, resolution: BUTTON_RESOLUTION, frames };
  }
  return sheets;
}

/**
 * The pictures and table rows of some buttons by type: the `sheets` and `staticData` of a content module.
 *
 * ```ts
 * export default defineContent({ ...barButtons("top", { refining: { art: ["anvil", "炼化"], index: 30 } }) });
 * ```
 */
export function barButtons(bar: OpenBar, recipes: Record<string, ButtonRecipe>) {
  const entries = Object.entries(recipes);
  return {
    sheets: barIcons(Object.fromEntries(entries.map(([type, { art }]) => [type, art]))),
    staticData: { [ROW_TABLES[bar]]: Object.fromEntries(entries.map(([type, { art, ...row }]) => [type, row])) },
  } satisfies Content;
}
