/*
 * Explains one god force value in a popup and sets the player's own total below it.
 * GodForceAttrView opens it with the value it shows, and the button leads on to the list by
 * system.
 */
import { getGodCap } from "@/advance/shared/rules/curves";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, footer, insetPanel, secondaryButton } from "@/widgets/theme";
import { godForceAttrLab } from "./GodForceAttrLab";

const attrPopSkin = skin("GodForceAttrPopUI", () => {
  const worthLab = bodyText({ textAlign: "center" });
  const totalLab = godForceAttrLab();
  const detailBtn = secondaryButton("godforce_1");
  const frameGroup = popGroup(
    "godforce_title",
    insetPanel(worthLab),
    caption("godforce_about"),
    row({ justify: "center" }, bodyText("godforce_mine", { wordWrap: false }), totalLab),
    footer(detailBtn),
  );
  return { root: frameGroup, parts: { frameGroup, worthLab, totalLab, detailBtn } };
});

/** What some god force is worth, and the way to the player's own by system. */
export class GodForceAttrPopUI extends BasePopFrame<PartsOf<typeof attrPopSkin>> {
  constructor() {
    super("GodForceAttrPopUI", attrPopSkin);
  }

  /**
   * Fills two independent figures: the argument with its worth from getGodCap, and the total read
   * from the player at this moment. The total is rounded here because its label prints what it is
   * given.
   */
  override preData(godForce: number): void {
    this.parts.worthLab.richText = Language.getString("godforce_2", godForce, getGodCap(godForce));
    this.parts.totalLab.godForce = Math.round(App.player.playerAttrsInfo.god_force);
  }

  protected override initEvent(): void {
    // `void` drops the returned value, since nothing here waits for the popup.
    this.onTap(this.parts.detailBtn, () => void App.ui.showPopup("GodForceDetialPop"));
  }
}
