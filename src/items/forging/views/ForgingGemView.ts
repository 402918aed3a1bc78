/*
 * Shows the gem holes of the selected part and offers merging and inlaying for all parts.
 * ForgingView passes the position to `updateView`, which forwards it to each hole. Both buttons
 * ask the same check that lights their dot before they send anything, so a button without a dot
 * leads to a message or to the gem sources instead.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { goldPanel, hint, spacing } from "@/widgets/theme";
import { ForgingMsgProxy } from "../ForgingMsgProxy";
import { HOLES } from "../gemRules";
import { ALL_GEM_KINDS, ANY_GEM } from "../protocol";
import type { ForgingSubPage } from "./ForgingSubPage";
import { GemHole } from "./GemHole";

const forgingGemViewSkin = skin("ForgingGemView", () => {
  const holes = HOLES.map((hole) => new GemHole(hole));
  const root = goldPanel(
    { padding: spacing.sm, gap: spacing.xs, justify: "center" },
    row({ justify: "evenly" }, ...holes),
    hint("store_gem_rule", { textAlign: "center" }),
  );
  return { root, parts: { holes } };
});

/** The five holes of a part. Its buttons work on all parts at once. */
export class ForgingGemView extends BaseUI<PartsOf<typeof forgingGemViewSkin>> implements ForgingSubPage {
  readonly labels = ["store013", "store010_1"] as const;
  /**
   * Fixed, where ForgingStView picks the weakest part. The requests here name no position, so the
   * selection only decides what is shown.
   */
  readonly defaultPart = 1;

  constructor() {
    super("ForgingGemView", forgingGemViewSkin);
  }

  /**
   * The order must follow `labels`: merging belongs to the first button, inlaying to the second.
   */
  get dots(): [boolean, boolean] {
    return [RedPointUtils.checkGemMergeRedPoint(), RedPointUtils.checkOneGemRedPoint()];
  }

  get power(): number {
    return App.forg.gemCap;
  }

  updateView(position: number): void {
    for (const hole of this.parts.holes) hole.updateView(position);
  }

  __oneHandler(): void {
    if (!RedPointUtils.checkGemMergeRedPoint()) {
      showTip("store_no_merge");
      return;
    }
    // Plays as the request goes out, without waiting for the answer, which is why the check above
    // has to come first.
    SuccessTips.playEffect(SuccessTips.hecheng);
    ForgingMsgProxy.__sendGemoneKeyMerge(ALL_GEM_KINDS);
  }

  __oneKeyHandler(): void {
    if (RedPointUtils.checkOneGemRedPoint()) ForgingMsgProxy.__sendGemOneKey();
    else OutputAlert.show(ANY_GEM);
  }
}
