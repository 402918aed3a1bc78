/*
 * Shows a panel with a countdown and, if the battle sells the reviving skill, a button to buy it.
 * `show` sets the end of the count and puts the panel on its layer; the purchase itself runs
 * through `offerWarSkill`. The end of the count triggers nothing in this class; what it does
 * listen for is the result of the battle, which disposes of it.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, colors, glassPanel, heading, primaryButton, spacing, textSizes } from "@/widgets/theme";
import type { BattleMode } from "../BattleMode";
import { offerWarSkill } from "../warSkills";

const revivalSkin = skin("LXWRevivalView", () => {
  const countTxt = countdown("468", {
    format: DateUtil.formatDateBySec6_1,
    size: textSizes.large,
    textColor: colors.text,
    textAlign: "center",
  });
  const tipTxt = caption("lxw34", { textAlign: "center" });
  const revivalBtn = primaryButton("revivie1", { alignSelf: "center" });
  // Between the foes at the left edge and the buttons at the right one.
  const root = glassPanel(
    { horizontalCenter: 0, bottom: 400, width: 246, padding: [spacing.lg, spacing.sm], gap: spacing.md },
    heading("revival_title", { textAlign: "center" }),
    countTxt,
    tipTxt,
    revivalBtn,
  );
  return { root, parts: { countTxt, tipTxt, revivalBtn } };
});

/** Counts the seconds until the fallen player returns to the battle, and offers the skill that ends the wait. */
export class LXWRevivalView extends BaseUI<PartsOf<typeof revivalSkin>> {
  constructor(private readonly mode: BattleMode) {
    super("LXWRevivalView", revivalSkin);
  }

  /**
   * Turns a duration into a point on the server's clock: at server second 1000 with 15 to wait,
   * the count ends at 1015. Another call simply sets a new end.
   */
  show(seconds: number): void {
    this.parts.countTxt.endSecond = App.clock.serverSecond + seconds;
    App.layer.addToLayer(this, Layer.Bars);
  }

  protected override initData(): void {
    const { tipTxt, revivalBtn } = this.parts;
    const skill = StaticData.LXW_SKILL_ID_4;
    // Tip and button appear together, and only if this mode lists the skill; otherwise just the
    // heading and the count remain.
    tipTxt.visible = revivalBtn.visible = this.mode.skills().includes(skill);
    this.addGevent(GEvent.MAP_RESULT, this.dispose);
    // The view is passed as the asker, so an open question ends with it. A missing skill row is
    // allowed here: `offerWarSkill` answers it with a tip.
    this.onTap(revivalBtn, () => offerWarSkill(this, this.mode, TemplateManager.getRow("skilltemp", skill)));
  }
}
