/*
 * Shows the star spirits in a grid of three columns, with those the player has found filled in and
 * the rest left as bare slots. The cells are built from the config rows and the grades in
 * App.turnup, and built again on each TURNUPHOUSE_INFOUPDATE. A button leads on to the list of
 * what the active ones give.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, row, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, hint, insetPanel, secondaryButton, spacing } from "@/widgets/theme";
import { spiritRows } from "../../rules/spirits";
import { StarSpiritAllAttrPop } from "./StarSpiritAllAttrPop";
import { StarSpiritItem } from "./StarSpiritItem";

const COLUMNS = 3;

const starSpiritPopSkin = skin("StarSpiritPop", () => {
  const spiritList = tileList({ renderer: StarSpiritItem, columns: COLUMNS, gap: spacing.md });
  const attrBtn = secondaryButton("turnup068");
  const frameGroup = popGroup(
    "turnup_spirits",
    insetPanel(row({ justify: "center" }, spiritList)),
    hint("turnup_spirit_rule", { textAlign: "center" }),
    footer(attrBtn),
  );
  return { root: frameGroup, parts: { frameGroup, spiritList, attrBtn } };
});

/** The star spirits that the player has found, and room for the others. */
export class StarSpiritPop extends BasePopFrame<PartsOf<typeof starSpiritPopSkin>> {
  constructor() {
    super("StarSpiritPop", starSpiritPopSkin);
  }

  protected override initData(): void {
    // This array belongs to App.goods and outlives the pop-up, so each opening starts it afresh.
    App.goods.playTweenArr = [];
    this.onTap(this.parts.attrBtn, () => App.ui.popup(UIConst.TURNUP, StarSpiritAllAttrPop));
    this.addGevent(GEvent.TURNUPHOUSE_INFOUPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Maps rather than filters, so each spirit keeps its own place in the grid: grades of 2, 0 and
    // 1 give a spirit, null and a spirit.
    this.parts.spiritList.items = spiritRows().map((spirit) =>
      App.turnup.getXingLingGrade(spirit.sonType) > 0 ? spirit : null,
    );
  }
}
