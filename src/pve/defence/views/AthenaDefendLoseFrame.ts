import { ResultLooks } from "@/battle/results/resultArt";
import { leadOn } from "@/battle/results/resultOpeners";
import { column, type DisplayObject } from "@/engine";
import { ZODIAC_JUMP } from "@/pve/zodiac/protocol";
import { bodyText, smallPrimaryButton, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { AthenaDefendWinFrame2 } from "./AthenaDefendWinFrame2";

/** A defence that was lost. The waves before it have paid; what the saints lack is found in the zodiac. */
export class AthenaDefendLoseFrame extends AthenaDefendWinFrame2 {
  constructor() {
    super("AthenaDefendLoseFrame", ResultLooks.defeat);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    const zodiacBtn = smallPrimaryButton("public275", { name: "zodiacBtn" });
    this.onTap(zodiacBtn, () => {
      this.dispose();
      leadOn(ZODIAC_JUMP);
    });
    const link = column(
      { gap: spacing.xs, align: "center" },
      bodyText("athena_68", { textAlign: "center" }),
      zodiacBtn,
    );
    return [...super.createRows(result), link];
  }
}
