/*
 * Shows one camp as a tappable picture with its title, floor progress, lock and red dot. The camp
 * and the one before it are fixed at construction, while lock state and floor are read afresh from
 * App.gsm. The first fill comes from initData and later ones from the GODS_SPACE_EXPEDITION event,
 * both through updateView.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { column, FILL, group, type PartsOf, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { iconView } from "@/widgets/items/BaseIconView";
import { lock, ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import type { CampTemp } from "../../campaign/camps";
import { CampState, floorsOf } from "../../outputCamps/rules";
import { EXPEDITION_EVENTS, spaceChecks } from "../redPoints";

import { CAMP_SIZE, spaceArt } from "../spaceArt";

const itemSkin = skin("GodsSpaceExpeditionCampItem", () => {
  const iconImg = iconView(FILL);
  const lockImg = lock({ horizontalCenter: 0, top: 40, width: 40, height: 40 });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 19 });
  const floorTxt = outlinedText({ ...ONE_LINE, size: 15 });
  const dot = redDot({ right: 16, top: 10, visible: false });
  const words = column({ left: 0, right: 0, bottom: 0, align: "center" }, nameTxt, floorTxt);
  const root = group({ width: CAMP_SIZE, height: CAMP_SIZE, touchThrough: false }, iconImg, lockImg, words, dot);
  return { root, parts: { iconImg, lockImg, nameTxt, floorTxt, dot } };
});

/** A camp on the map of its area. */
export class GodsSpaceExpeditionCampItem extends BaseUI<PartsOf<typeof itemSkin>> {
  constructor(
    private readonly camp: CampTemp,
    private readonly before: CampTemp | undefined,
  ) {
    super("GodsSpaceExpeditionCampItem", itemSkin);
    this.name = `camp${camp.chapter}`;
  }

  /**
   * Worked out at each read, so that no stored flag can go stale. The first camp of an area has no
   * camp before it and passes undefined.
   */
  private get isLocked(): boolean {
    return App.gsm.getCampFinishState(this.camp, this.before) === CampState.Locked;
  }

  protected override initEvent(): void {
    const { camp } = this;
    this.onTap(this, this.open);
    actAsButton(this);
    bindRedPoint(this.parts.dot, () => spaceChecks.checkGodsSpaceExpeditionRed(camp), EXPEDITION_EVENTS);
    this.refreshOn([GEvent.GODS_SPACE_EXPEDITION], this.updateView);
  }

  protected override initData(): void {
    // A camp without a chapter takes the picture of chapter 1.
    this.parts.iconImg.source = spaceArt.camp(this.camp.chapter ?? 1);
    this.parts.nameTxt.text = this.camp.title ?? "";
    this.updateView();
  }

  private updateView(): void {
    const { iconImg, lockImg, floorTxt } = this.parts;
    const { camp, isLocked } = this;
    const top = floorsOf(camp);
    lockImg.visible = isLocked;
    // The floor is capped at the top one: a stored floor of 11 in a camp of 10 is shown as 10 of
    // 10.
    floorTxt.text = isLocked ? "" : Language.getString("public022", Math.min(App.gsm.getCampFloor(camp), top), top);
    // The mask has to be taken off as well as set, since the same item stays on the map when its
    // camp unlocks.
    if (isLocked) GlobalUtils.setDarkMask(iconImg);
    else GlobalUtils.deleteMask(iconImg);
  }

  /**
   * Asks for the lock state again at the tap. A locked camp answers with a tip that names the camp
   * before it.
   */
  private open(): void {
    if (this.isLocked) showTip("dsa_9", this.before?.title ?? "");
    else App.ui.open("GodsSpaceExpeditionPlayFrame", this.camp.tid);
  }
}
