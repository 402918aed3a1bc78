import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { Ease, group, type PartsOf, skin, timeline, track } from "@/engine";
import { goldPill, hint, textStyles } from "@/widgets/theme";
import type { BarEntry } from "../addBarButton";
import { BarType } from "../BarType";
import { BUTTON, barMetrics } from "../barMetrics";
import { boundSlots, SLOTS } from "../bindSlot";
import { ButtonBar } from "./ButtonBar";
import { placeButtons } from "./placeButtons";

const { margin, rightBarBottom, welfareBottom } = barMetrics;
const ROOM = { width: 2 * BUTTON.width, height: welfareBottom - rightBarBottom };

const TIP_MS = 8000;
/** The first-visit flag that ends the PvP tips. */
const PVP_VISITED = 16;

const rightToolsBarSkin = skin("RightToolsBar", () => {
  const btnGroup = group();
  const ppLab = hint({ textColor: textStyles.body.textColor, wordWrap: false });
  // Above the lines of loot, and what the companions say.
  const pvpGroup = goldPill({ right: ROOM.width, top: -54, visible: false }, ppLab);
  // It comes out from behind the buttons, nods, and leaves the stage to the fight.
  const show_mc = timeline(
    track(pvpGroup, (tween) =>
      tween
        .set({ shiftX: 60, alpha: 0 })
        .to({ shiftX: 0, alpha: 1 }, 350, Ease.backOut)
        .to({ shiftX: -8 }, 220, Ease.sineInOut)
        .to({ shiftX: 0 }, 220, Ease.sineInOut)
        .to({ shiftX: -8 }, 220, Ease.sineInOut)
        .to({ shiftX: 0 }, 220, Ease.sineInOut)
        .wait(TIP_MS)
        .to({ shiftX: 60, alpha: 0 }, 350, Ease.sineIn),
    ),
  );
  const root = group({ ...ROOM, right: margin, bottom: rightBarBottom }, btnGroup, pvpGroup);
  return { root, parts: { btnGroup, pvpGroup, ppLab, show_mc } };
});

/** The big play modes, and the function preview or, in its place, the daily tasks. */
export class RightToolsBar extends ButtonBar<PartsOf<typeof rightToolsBarSkin>> {
  /** Rich texts that wait for `updatePvpGrp`. */
  readonly pvpTips: string[] = [];
  protected override _barType = BarType.Right;

  constructor() {
    super("RightToolsBar", rightToolsBarSkin);
  }

  static get instance(): RightToolsBar {
    return singleton(RightToolsBar);
  }

  /** Shows the next tip beside the buttons, or hides the last one. */
  updatePvpGrp(): void {
    const { pvpGroup, ppLab, show_mc } = this.parts;
    const tip = this.pvpTips.shift();
    pvpGroup.visible = tip !== undefined && !App.funny.checkHasClick(PVP_VISITED);
    ppLab.richText = tip ?? "";
    if (pvpGroup.visible) show_mc.play();
  }

  protected override initEvent(): void {
    super.initEvent();
    this.parts.show_mc.on("complete", this.updatePvpGrp, this);
  }

  protected entries(): readonly BarEntry[] {
    return boundSlots(SLOTS.right);
  }

  protected override isWanted(entry: BarEntry): boolean {
    if (entry.type === "dailyBtn" && this.getBtnByType("fucPreviewBtn")) return false;
    return super.isWanted(entry);
  }

  protected resetSort(): void {
    placeButtons(this.parts.btnGroup, [this.buttons], { ...ROOM, from: "bottom right", flow: "columns" });
  }
}
