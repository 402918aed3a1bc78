/*
 * Fills the result frame for a defeat: first how the fight was lost, then a heading and up to four
 * ways to grow stronger. The advice comes from `adviceSlot`, and each entry becomes an icon with a
 * button that closes the frame and follows its link. Subclasses replace only the account of the
 * defeat through `describeDefeat`.
 */
import { Language } from "@/core/text/Language";
import { column, type DisplayObject, image, row } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { caption, sectionHeading, smallButton, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { ResultLooks, resultArt } from "../resultArt";
import { leadOn } from "../resultOpeners";
import { adviceSlot, type GrowthAdvice } from "../resultSlots";
import { BaseResultFrame } from "./BaseResultFrame";
import { lifeLine, resultLine } from "./resultRows";

const MOST_ADVICE = 4;
const ICON_SIDE = 72;

/** For a player who has raised all that there is to raise. */
function hunting(): DisplayObject {
  return column(
    { gap: spacing.xs, align: "center" },
    image(resultArt("advice_level"), { width: ICON_SIDE, height: ICON_SIDE }),
    caption("result_advice_level", { textAlign: "center" }),
  );
}

/** A defeat: how it came about, and what would make the player stronger at once. */
export class ResultLoseFrame extends BaseResultFrame {
  constructor(id = "ResultLoseFrame") {
    super(id, ResultLooks.defeat);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    // An empty slot and an empty list both end in `hunting()`; of six entries, the first four are
    // shown.
    const ways = (adviceSlot.get()?.() ?? []).slice(0, MOST_ADVICE).map((advice) => this.createWay(advice));
    const rows = ways.length > 0 ? row({ justify: "center", gap: spacing.md }, ...ways) : hunting();
    return [...this.describeDefeat(result), sectionHeading("result_advice"), rows];
  }

  protected describeDefeat(result: MapResult): DisplayObject[] {
    // Without a full life there is no share to work out, so neither line is shown.
    if (!result.mhp) return [];
    return [resultLine(Language.getString(result.timeout ? "result_timeout" : "result_fallen")), lifeLine(result)];
  }

  private createWay({ icon, link }: GrowthAdvice): DisplayObject {
    const wayBtn = smallButton("103", { name: "wayBtn" });
    const way = column(
      { gap: spacing.xs, align: "center" },
      iconView({ source: icon, width: ICON_SIDE, height: ICON_SIDE }),
      wayBtn,
    );
    this.onTap(way, () => {
      // Closing comes first, because it runs `leave` when the frame has finished opening, and the
      // link is followed only after that.
      this.dispose();
      leadOn(link);
    });
    return way;
  }
}
