import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { type DisplayObject, group, row } from "@/engine";
import { caption, colors, figure, hint, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { devilChecks } from "../redPoints";

const NUMBER_SIZE = 40;

const amount = (key: string, count = 0): DisplayObject =>
  row({ gap: spacing.sm }, caption(key), figure({ text: String(count), size: NUMBER_SIZE }));

/** How many demons the guild has felled, and what that scores. What they are worth waits on the guild's page. */
export class FamilyKillDevilWinFrame extends BaseResultFrame {
  constructor() {
    super("FamilyKillDevilWinFrame");
  }

  protected override createRows({ score, ct }: MapResult): DisplayObject[] {
    const hasSpoils = devilChecks.checkFKDBox() || devilChecks.checkFKDKills();
    return [
      row({ gap: spacing.xl, justify: "center" }, amount("fkd_result_kills", score), amount("fkd_result_score", ct)),
      group({ height: spacing.sm }),
      // Whoever has only watched is paid nothing.
      ...(hasSpoils ? [hint("fkd_25", { textColor: colors.gain, textAlign: "center" })] : []),
    ];
  }
}
