import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import type { CardManager } from "../CardManager";
import { rowsOf } from "../rules/upgradeRows";
import { UpgradeUtils } from "../UpgradeUtils";

const HIGHLIGHTS = /#41ff28|#ffab3d/gi;
const GREY = "#989898";

/** What a talent does, all in grey until it is learnt. */
export function talentText(cards: CardManager, { sonType }: UpgradeTemp, text: string): string {
  return cards.getTalentGrade(sonType) > 0
    ? text
    : Language.getString("advance_dimmed", text.replace(HIGHLIGHTS, GREY));
}

/** A line for each of these cards that has a special effect. */
function specialLines(rows: readonly UpgradeTemp[]): string[] {
  return rows.flatMap((row) => {
    const desc = UpgradeUtils.getSpecialDesc(row);
    return desc ? Language.getString("23", row.name ?? "", desc) : [];
  });
}

/** What works beside a system's skill: its talents, and the special effects of cards, by default of all that are owned. */
export function passiveLines(cards: CardManager, rows = cards.activeCards()): string[] {
  const talents = rowsOf(cards.system.types.talent).map((talent) =>
    talentText(cards, talent, Language.getString("advance_talent_line", talent.name ?? "", talent.desc ?? "")),
  );
  return [...talents, ...specialLines(rows)];
}
