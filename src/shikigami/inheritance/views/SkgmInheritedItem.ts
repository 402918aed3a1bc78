/*
 * Draws one part around the companion as a slot button with a turning ring, dark or lit by its
 * grade. A tap opens the pop-up that describes and activates the part. The part row stays fixed
 * for the item's life; the inheritance events only make it read grade and verdict again.
 */
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { UIConst } from "@/core/ui/UIConst";
import { image, Tween } from "@/engine";
import { inheritArt, inheritIcons } from "../inheritIcons";
import { INHERIT_EVENTS, inheritChecks } from "../redPoints";
import { SkgmInheritedPop } from "./SkgmInheritedPop";

/**
 * Half of this is the ring's anchor, 78 / 2 = 39, so it turns about its own centre.
 */
const SIDE = 78;
/** It turns behind the name. */
const RING = {
  horizontalCenter: 0,
  top: -8,
  width: SIDE,
  height: SIDE,
  anchorOffsetX: SIDE / 2,
  anchorOffsetY: SIDE / 2,
  touchEnabled: false,
};
const TURN_MS = 6000;

/** A part of the inheritance, dark until it is activated. */
export class SkgmInheritedItem extends SlotButton {
  constructor(private readonly part: UpgradeTemp) {
    super();
    this.name = "SkgmInheritedItem";
    // Index 0 puts the ring beneath the children that the slot button already has. A full turn
    // ends where it began, so the loop shows no jump.
    Tween.get(this.addChildAt(image(inheritArt("ring"), RING), 0), { loop: true }).to({ rotation: 360 }, TURN_MS);
    this.on("tap", () => App.ui.popup(UIConst.SKGM_INHERIT, SkgmInheritedPop, null, part));
    listenWhileAlive(this, INHERIT_EVENTS, this.refresh);
    // The events tell only of later changes, so the first state is drawn here.
    this.refresh();
  }

  private refresh(): void {
    const { sonType, icon = 0, name = "" } = this.part;
    this.show(inheritIcons.getSkgmCCSkillIcon(icon), name, App.skgmInherit.getPartGrade(sonType) > 0);
    showRedPoint(this, inheritChecks.checkSkgmCCPartRP(sonType));
  }
}
