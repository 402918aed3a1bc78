/*
 * Adds to the rows of the boss result screen: the damage this player dealt, and below it what a
 * privilege does to the rewards. The base class supplies the rows before these. The last row may
 * carry a link that leads off the map to the role aura.
 */
import { resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { StringUtil } from "@/core/utils/StringUtil";
import { auraPicture } from "@/cultivation/aura/auraArt";
import { AuraSwitch, AuraTab, AuraType } from "@/cultivation/aura/protocol";
import { type DisplayObject, image, row } from "@/engine";
import { BossWinFrame } from "@/pve/boss/views/BossWinFrame";
import { bodyText, ONE_LINE, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { raiseOf, raisingRow } from "../../modes/steps/raisedRewards";

/** Who fought best, what the player has done to the boss, and what the role aura adds to the rewards. */
export class CrossBossWinFrame extends BossWinFrame {
  constructor() {
    super("CrossBossWinFrame");
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    // A result without damage counts as 0, so the line is there in that case too.
    const damage = StringUtil.formatNumber_4(result.damage ?? 0);
    return [...super.createRows(result), resultLine(Language.getString("rank48", damage)), ...this.privilegeRows()];
  }

  /**
   * Gives at most one row. Without a raising privilege there is none; with the privilege reached,
   * the line states the raise; otherwise the offer with its link appears, provided the aura's
   * switch is open.
   */
  private privilegeRows(): DisplayObject[] {
    const privilege = raisingRow();
    if (!privilege) return [];
    const times = raiseOf(privilege);
    if (PrivilegeHelp.isReachByTemp(privilege)) return [resultLine(Language.getString("cross_boss_raised", times))];
    if (!isopen(AuraSwitch[AuraType.Aura], false)) return [];
    const offerTxt = bodyText({ ...ONE_LINE, richText: Language.getString("campaign140", times) });
    offerTxt.on("link", this.__linkHandler, this);
    const icon = image(auraPicture("enter"), { width: 40, height: 40 });
    return [row({ justify: "center", gap: spacing.sm }, icon, offerTxt)];
  }

  /** The aura's screen opens once the player is off the map. */
  private __linkHandler(): void {
    App.ui.enterMapOpenUI(App.scene.mapId, UIConst.ROLE_AURA, null, false, AuraTab.Aura);
    App.ui.closeAll();
    this.__closeHandler();
  }
}
