import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";

const REALM_TRACK = { masType: 51, sonType: 1 };
const PLAIN = { textColor: 0x5efffd, strokeColor: 0x025291 };

export interface RealmStyle {
  textColor: number;
  strokeColor: number;
  /** The realm's name, where it goes before a player's. */
  prefix?: string;
}

/** How the name of a player of this realm is written; nothing in a game without realms. */
export function realmStyle(grade: number): RealmStyle | undefined {
  const rowOf = (step: number) => UpgradeTempCate.getTempByParams(REALM_TRACK.masType, REALM_TRACK.sonType, step);
  const first = rowOf(1);
  if (!first) return undefined;
  const row = rowOf(Math.min(grade, first.maxgrade));
  const [text = "", outline = ""] = String(row?.p10 ?? "").split(",");
  return {
    textColor: Number.parseInt(text, 16) || PLAIN.textColor,
    strokeColor: Number.parseInt(outline, 16) || PLAIN.strokeColor,
    prefix: grade > 0 && row?.p3 ? row.name : undefined,
  };
}
