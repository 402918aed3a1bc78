/*
 * Offers the fight of the Beauties stage, with the power it asks for, the player's own power and
 * the attributes to be gained. `initData` wires the button and fills the popup, and `updateView`
 * runs again on each TOTAL_FIGHT_CHANGE, so the comparison stays current while the popup is open.
 * `fight` does not rely on what is displayed: it looks the stage up afresh and tests its condition
 * before entering the map.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { CondHelp } from "@/core/conditions/CondHelp";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { group, image, type PartsOf, row, skin } from "@/engine";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, gainText, insetPanel, panel, primaryButton, spacing } from "@/widgets/theme";
import { BeautyType } from "../../beauties/protocol";
import { coupleArt } from "../../coupleArt";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { NpcStage } from "../protocol";
import { isStageDone } from "../stages";

const SPIRIT = { width: 110, height: 110 } as const;
/** Her picture ends at the waist, on the edge of the panel below. */
const TO_PANEL = -16;

const helpSkin = skin("CpNpcHelpFrame", () => {
  const chatTxt = bodyText("cp151", { flex: 1 });
  const descTxt = bodyText({ textAlign: "center" });
  const attrTxt = gainText({ textAlign: "center" });
  const goBtn = primaryButton("cp152");
  const frameGroup = popGroup(
    "cp_spirit",
    row(
      { gap: spacing.md },
      group(SPIRIT, image({ ...SPIRIT, source: coupleArt("spirit"), bottom: TO_PANEL })),
      panel({ flex: 1 }, chatTxt),
    ),
    insetPanel(descTxt, attrTxt),
    footer(goBtn),
  );
  return { root: frameGroup, parts: { frameGroup, descTxt, attrTxt, goBtn } };
});

/**
 * Markup wants six digits, and `toString(16)` drops leading zeros: 0x00ff00 gives "ff00", which is
 * padded to "#00ff00".
 */
const colored = (color: number): string => `#${color.toString(16).padStart(6, "0")}`;

/** What the spirit spouse asks for: a second fight at her side, for whoever is strong enough. */
export class CpNpcHelpFrame extends BasePopFrame<PartsOf<typeof helpSkin>> {
  constructor() {
    super("CpNpcHelpFrame", helpSkin);
  }

  protected override initData(): void {
    // Ties the popup to the player being single, in step with the door that opens it, which is not
    // shown to the married.
    closeWithMarriage(this);
    this.onTap(this.parts.goBtn, this.fight);
    this.refreshOn([GEvent.TOTAL_FIGHT_CHANGE], this.updateView);
    App.guide.execute(GuideView.Couple, 2, this.parts.goBtn);
    reportClosing(this, GuideView.Couple);
    // Called once by hand, because the refresh above waits for a change of power and the popup
    // would stay empty until then.
    this.updateView();
  }

  private updateView(): void {
    const { descTxt, attrTxt, goBtn } = this.parts;
    const stage = App.cp.getNpcTempByType(NpcStage.Beauties);
    // The reward is looked up in two steps, from the first beauty row to its attribute row. If the
    // first row or its `attrid2` is missing, `attrs` is falsy, no second lookup is made, and the
    // text is emptied and hidden.
    const attrs = UpgradeTempCate.getTempByParams(BeautyType.Beauty, 1, 1)?.attrid2;
    const reward = attrs && TemplateManager.getRow("attrtemp", attrs + 1);
    attrTxt.richText = reward ? AttributeUtil.getAttrArrByTemp(reward).join("　") : "";
    attrTxt.visible = Boolean(reward);
    // Set before the return below, so the button follows the stage result even when there is no
    // stage row to describe.
    goBtn.enabled = !isStageDone(NpcStage.Beauties);
    if (!stage) return;
    const needed = StringUtil.formatNumber_4(stage.conval);
    const { totalCap } = App.player;
    // Reaching the number exactly is enough: for a stage asking 5000, a power of 5000 gets Color.C
    // and 4999 gets Color.D. A missing `conval` counts as 0, which any power from 0 up meets.
    const color = colored(totalCap >= (stage.conval ?? 0) ? Color.C : Color.D);
    descTxt.richText = Language.getString("cp153", needed, color, StringUtil.formatNumber_4(totalCap), needed);
  }

  private fight(): void {
    const stage = App.cp.getNpcTempByType(NpcStage.Beauties);
    // The button stays enabled for a player who is too weak, so that a tap can explain what is
    // lacking.
    if (!CondHelp.isReachByTemp(stage)) CondHelp.showCondTip(stage);
    else if (stage && App.scene.isCanSwitc()) {
      // The popup closes only once the condition is met and the scene can be switched; otherwise
      // it stays open for another try.
      this.dispose();
      enterMap(stage.mapid);
    }
  }
}
