import { rebirthRow, shownRebirth, topRebirth } from "@/core/player/rebirth";

const PLAIN = { textColor: 0x5efffd, strokeColor: 0x025291 };

export interface RebirthStyle {
  textColor: number;
  strokeColor: number;
  /** The grade's name, where it goes before a player's. */
  prefix?: string;
}

/** How the name of a player of this rebirth grade is written; nothing in a game without rebirth. */
export function rebirthStyle(grade: number): RebirthStyle | undefined {
  if (!topRebirth()) return undefined;
  const row = rebirthRow(shownRebirth(grade));
  const [text = "", outline = ""] = String(row?.p10 ?? "").split(",");
  return {
    textColor: Number.parseInt(text, 16) || PLAIN.textColor,
    strokeColor: Number.parseInt(outline, 16) || PLAIN.strokeColor,
    prefix: grade > 0 && row?.p3 ? row.name : undefined,
  };
}
