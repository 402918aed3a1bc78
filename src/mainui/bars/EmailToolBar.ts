import { QVEvent } from "@/core/events/QVEvent";
import { singleton } from "@/core/utils/singleton";
import { traitsHere } from "@/world/scene/sceneTypes";
import type { BarEntry } from "../addBarButton";
import { BarType } from "../BarType";
import { barMetrics } from "../barMetrics";
import { SLOTS } from "../bindSlot";
import { SlotRow } from "./SlotRow";

/** All six fit between the left bar and the right one. */
const NOTICE_SCALE = 0.64;

/** The notices that a map can hide one by one. */
const BAR_TYPES: Record<string, number> = {
  inviteBtn: BarType.Invite,
  redBagBtn: BarType.RedBag,
  retrieveBtn: BarType.Retrieve,
  flowerBtn: BarType.Flower,
};

/** Small buttons for what waits for the player: mail, red bags, invitations, flowers. */
export class EmailToolBar extends SlotRow {
  protected override _barType = BarType.Notices;

  constructor() {
    super("EmailToolBar", SLOTS.notices, { horizontalCenter: 0, bottom: barMetrics.leftBarBottom }, NOTICE_SCALE);
  }

  static get instance(): EmailToolBar {
    return singleton(EmailToolBar);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(QVEvent.SCENE_SWITCH, this.updateView);
  }

  protected override isWanted(entry: BarEntry): boolean {
    const { hiddenBars = 0 } = traitsHere();
    return !(hiddenBars & (BAR_TYPES[entry.type] ?? 0)) && super.isWanted(entry);
  }
}
