/*
 * Shows the lowest unclaimed floor reward of a tower as a chest, to be claimed or previewed. The
 * owner sets the tower, which draws the box; after that the tower events redraw it, so a claim
 * moves it on to the next reward once the records change. Drawing and tapping both compare the
 * reward's floor with the next floor to be fought.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { claimStateOf } from "@/widgets/kit/claimState";
import { caption, glassPanel, ONE_LINE, spacing } from "@/widgets/theme";
import { ChallengeMsgProxy } from "../../campaign/ChallengeMsgProxy";
import type { Tower } from "../protocol";
import { nextAward, nextFloorOf, TOWER_EVENTS } from "../redPoints";
import { awardKey } from "../rules";

const awardBoxSkin = skin("TowerLimitAwardBox", () => {
  const boxBtn = awardBox();
  const floorTxt = caption(ONE_LINE);
  const root = glassPanel({ padding: spacing.sm }, column({ align: "center", gap: spacing.xs }, boxBtn, floorTxt));
  return { root, parts: { boxBtn, floorTxt } };
});

/** What every tenth floor of a tower earns besides its own reward, one chest after another. */
export class TowerLimitAwardBox extends BaseUI<PartsOf<typeof awardBoxSkin>> {
  #tower: Tower | undefined;

  constructor() {
    super("TowerLimitAwardBox", awardBoxSkin);
  }

  /**
   * May be set again to show another tower, since nothing drawn is kept from the last one.
   */
  set tower(tower: Tower) {
    this.#tower = tower;
    this.updateView();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.boxBtn, this.__boxHandler);
    this.refreshOn(TOWER_EVENTS, this.updateView);
  }

  private updateView(): void {
    const floor = this.#tower && nextAward(this.#tower);
    // Hidden before a tower is set and once its rewards are all claimed.
    this.visible = floor !== undefined;
    if (!this.#tower || floor === undefined) return;
    // The second argument stays false because nextAward skips claimed floors. With the reward at
    // floor 10, a next floor of 10 leaves the chest closed to claims and 11 opens it.
    this.parts.boxBtn.state = claimStateOf(floor < nextFloorOf(this.#tower), false);
    this.parts.floorTxt.text = Language.getString("tower_award", floor);
  }

  /**
   * Looks the reward up afresh instead of trusting what was drawn. A cleared floor sends the
   * claim; one still ahead opens a preview of its goods.
   */
  private __boxHandler(): void {
    const tower = this.#tower;
    const floor = tower && nextAward(tower);
    if (!tower || floor === undefined) return;
    if (floor < nextFloorOf(tower)) ChallengeMsgProxy.getAward(tower.type, floor);
    else void App.ui.showPopup("PreviewFrame", previewGoods(awardKey(tower.type, floor)));
  }
}

export const towerLimitAwardBox = builder(TowerLimitAwardBox);
