/*
 * A chest with a title picture that leads to one line of target packs. Its owner gives the line
 * through `preData` and the picture through `setTitleIcon`. The chest's state is worked out when
 * the line arrives and again on point and pack events, and a tap passes the line to the open
 * helper.
 */
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, type PartsOf, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { ClaimState } from "@/widgets/kit/claimState";
import { checkModelTargetRed } from "../targetPacks";

const buttonSkin = skin("ModelTargetBtn", () => {
  const boxBtn = awardBox();
  const titleIcon = image();
  return { root: column({ align: "center" }, boxBtn, titleIcon), parts: { boxBtn, titleIcon } };
});

/** The way to a line of target packs from the screen of what it rewards. The chest shakes while a pack is due. */
export class ModelTargetBtn extends BaseUI<PartsOf<typeof buttonSkin>> {
  /**
   * 0 means that no line has been given yet, and a tap then does nothing.
   */
  private line = 0;

  constructor() {
    super("ModelTargetBtn", buttonSkin);
  }

  preData(line: number): void {
    this.line = line;
    // Drawn at once, since the events may not come for a while after the line is set.
    this.updateState();
  }

  setTitleIcon(source: string): void {
    this.parts.titleIcon.source = source;
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.POINT_CHANGE, GEvent.GOODPACKAGE_UPDATE], this.updateState);
    this.onTap(this.parts.boxBtn, () => {
      if (this.line) SwitchHelps.openModelTarget(this.line);
    });
  }

  protected override initData(): void {
    TweenPlugin.showBtnTween(this.parts.boxBtn);
  }

  private updateState(): void {
    // One pack that can be claimed or bought is enough for the claimable look, so it doesn't
    // promise that something is free.
    this.parts.boxBtn.state = checkModelTargetRed(this.line) ? ClaimState.Claimable : ClaimState.Unreached;
  }
}
