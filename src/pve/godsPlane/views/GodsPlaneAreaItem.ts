/*
 * Draws one isle of the map and decides what a tap on it does: break its seal or lead on to the
 * area's screen. The look and the canActive flag are both worked out in updateLockStatus, which
 * runs from initData and again on GODSPLANE_ACT_INFO, and tapped relies on the flag it left.
 * Breaking the seal ends in a request to the server, and the dark picture clears at the next such
 * event.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { redDot } from "@/widgets/theme";
import { GodsPlaneMsgProxy } from "../GodsPlaneMsgProxy";
import { planeArt } from "../planeArt";
import { PlaneEffect } from "../planeEffects";
import { AREA_SWITCHES, OpenOp, PlaneArea } from "../protocol";
import { planeChecks, planeEvents } from "../redPoints";
import { ISLE_SIZE } from "./planeLayout";
import { UnveilSeal } from "./UnveilSeal";

const areaSkin = skin("GodsPlaneAreaItem", () => {
  const aura = loopingEffect(CENTER);
  const mapImg = iconView(FILL);
  const seal = new UnveilSeal().set(FILL);
  const dot = redDot({ right: 44, top: 40, visible: false });
  const root = group({ width: ISLE_SIZE, height: ISLE_SIZE, touchThrough: false }, aura, mapImg, seal, dot);
  return { root, parts: { aura, mapImg, seal, dot } };
});

/** An area on the plane's map. */
export class GodsPlaneAreaItem extends BaseUI<PartsOf<typeof areaSkin>> {
  private canActive = false;

  constructor(readonly area: number) {
    super("GodsPlaneAreaItem", areaSkin);
    this.name = `area${area}`;
  }

  private get switchId(): number {
    return AREA_SWITCHES[this.area] ?? 0;
  }

  protected override initEvent(): void {
    this.onTap(this, this.tapped);
    actAsButton(this);
    this.refreshOn([GEvent.GODSPLANE_ACT_INFO], this.updateLockStatus);
    // The other areas bind no check, so their dot keeps the hidden state it gets in the skin.
    if (this.area === PlaneArea.Olympus) bindRedPoint(this.parts.dot, planeChecks.checkOlympusRp, planeEvents());
  }

  protected override initData(): void {
    this.parts.mapImg.source = planeArt.area(this.area);
    this.updateLockStatus();
  }

  private updateLockStatus(): void {
    const { seal, mapImg, aura } = this.parts;
    const isActive = App.godsplane.checkActByType(this.switchId);
    // The gates of the further areas are still shut to everybody.
    const isShut = this.area !== PlaneArea.Olympus;
    aura.key = isActive ? PlaneEffect.aura : undefined;
    // Stored for the next tap. It is worked out before the early return below, so it stays current
    // even while the seal breaks.
    this.canActive = !isActive && !isShut && isopen(this.switchId, false);
    // The seal plays its own animation now. Setting its state or the mask here would cut across
    // it.
    if (seal.isBreaking) return;
    const isLocked = isShut || !isActive;
    // An Olympus not yet activated whose switch is open gets "ready", yet isLocked is true as
    // well, so its picture stays dark under the light. Once activated it turns "open" and bright.
    // Area 3 is "locked" and dark whatever its switch says.
    seal.state = this.canActive ? "ready" : isLocked ? "locked" : "open";
    if (isLocked) GlobalUtils.setDarkMask(mapImg);
    else GlobalUtils.deleteMask(mapImg);
  }

  private tapped(): void {
    const { seal, mapImg } = this.parts;
    if (seal.isBreaking) return;
    if (this.canActive) {
      // The request leaves when the breaking ends, 800 ms after the tap.
      seal.break(mapImg, () => GodsPlaneMsgProxy.sendOpenInfo(OpenOp.Area, this.switchId));
      return;
    }
    // An active area is first noted as the default index, and then the screen is opened.
    if (App.godsplane.checkActByType(this.switchId)) App.godsplane.setOpenDefaultIndex(this.area);
    SwitchHelps.openGodsPlaneByType(this.area);
  }
}
