import { QVEvent } from "@/core/events/QVEvent";
import { singleton } from "@/core/utils/singleton";
import { group, type PartsOf, skin } from "@/engine";
import { traitsHere } from "@/world/scene/sceneTypes";
import type { BarEntry } from "../addBarButton";
import { BarType } from "../BarType";
import { BUTTON, barMetrics } from "../barMetrics";
import { boundSlots, SLOTS } from "../bindSlot";
import { BarButton } from "../buttons/BarButton";
import { ButtonBar } from "./ButtonBar";
import { holdOnly } from "./placeButtons";

const { bottom, scale } = barMetrics.notices;
const SIZE = { width: BUTTON.width * scale, height: BUTTON.height * scale };

const emailToolSkin = skin("EmailToolBar", () => {
  const btnGroup = group({ ...SIZE, width: SLOTS.notices.length * SIZE.width, horizontalCenter: 0, bottom });
  return { root: btnGroup, parts: { btnGroup } };
});

/** The notices that a map can hide one by one. */
const BAR_TYPES: Record<string, number> = {
  inviteBtn: BarType.Invite,
  redBagBtn: BarType.RedBag,
  retrieveBtn: BarType.Retrieve,
  flowerBtn: BarType.Flower,
};

/** Somebody waits, and whoever joins him must not go unnoticed. */
class NoticeButton extends BarButton {
  protected override get remembersVisits(): boolean {
    return false;
  }
}

/** Small buttons for what waits for the player: mail, red bags, invitations, flowers. */
export class EmailToolBar extends ButtonBar<PartsOf<typeof emailToolSkin>> {
  protected override _barType = BarType.Notices;
  protected override readonly plainButton = NoticeButton;

  constructor() {
    super("EmailToolBar", emailToolSkin);
  }

  static get instance(): EmailToolBar {
    return singleton(EmailToolBar);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(QVEvent.SCENE_SWITCH, this.updateView);
  }

  protected entries(): readonly BarEntry[] {
    return boundSlots(SLOTS.notices);
  }

  protected override isWanted(entry: BarEntry): boolean {
    const { hiddenBars = 0 } = traitsHere();
    return !(hiddenBars & (BAR_TYPES[entry.type] ?? 0)) && super.isWanted(entry);
  }

  /** Each has a place of its own, so that none moves away from under a finger when another comes or goes. */
  protected resetSort(): void {
    const places: readonly string[] = SLOTS.notices;
    for (const button of this.buttons) {
      button.set({ x: places.indexOf(button.btnType) * SIZE.width, scaleX: scale, scaleY: scale });
    }
    holdOnly(this.parts.btnGroup, this.buttons);
  }
}
