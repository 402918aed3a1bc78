/*
 * Puts two small buttons over the war map, one opening the list of fighters and the other the list
 * of kills.
 */
import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, skin } from "@/engine";
import { smallButton, spacing } from "@/widgets/theme";
import { FamilyWarBattleInfoPop } from "./FamilyWarBattleInfoPop";
import { FamilyWarBattleResInfoView } from "./FamilyWarBattleResInfoView";

const rightSkin = skin("FamilyWarRightView", () => {
  const infoBtn = smallButton("guild_war_fighters");
  const killsBtn = smallButton("guild_war_kills");
  return {
    root: column({ right: 6, top: 100, gap: spacing.sm, align: "end" }, infoBtn, killsBtn),
    parts: { infoBtn, killsBtn },
  };
});

/** At the right edge of the war: who stands against whom, and who has felled how many. */
export class FamilyWarRightView extends BaseUI<PartsOf<typeof rightSkin>> {
  constructor() {
    super("FamilyWarRightView", rightSkin);
    // Done in the constructor, so creating the view also places it on the overlay; no further call
    // is needed here.
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    // The popups get no data from here. Each one fetches what it shows in its own `initData`.
    this.onTap(this.parts.infoBtn, () => App.ui.popup(null, FamilyWarBattleInfoPop));
    this.onTap(this.parts.killsBtn, () => App.ui.popup(null, FamilyWarBattleResInfoView));
  }
}
