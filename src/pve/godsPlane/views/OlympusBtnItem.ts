/*
 * Shows one temple of Olympus and handles its taps. A mode is pending until it has been unveiled:
 * its picture is dark, its figure is hidden, and the seal shows whether a tap can break it.
 * updateLockStatus sets that look from the open features and canUnveil, both on events and right
 * after an unveiling. Later taps announce the mode and call the entry's own open.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { FILL, group, type PartsOf, type PointerTouch, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { iconView } from "@/widgets/items/BaseIconView";
import { redDot } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureView } from "@/world/avatar/figures/FigureView";
import type { OlympusEntry, OlympusMode } from "../olympusModes";
import { planeArt, TEMPLE_SIZE } from "../planeArt";
import { canUnveil, templeDot } from "../templeDots";
import { UnveilSeal } from "./UnveilSeal";

/** Its feet stand on the steps, above the name. */
const FIGURE = {
  x: TEMPLE_SIZE / 2,
  y: TEMPLE_SIZE - 32,
  scaleX: 0.46,
  scaleY: 0.46,
  includeInLayout: false,
  visible: false,
} as const;

const btnSkin = skin("OlympusBtnItem", () => {
  const iconImg = iconView(FILL);
  const seal = new UnveilSeal().set(FILL);
  const figure = new FigureView().set(FIGURE);
  const dot = redDot({ right: 10, top: 10, visible: false });
  // The order is the depth: the seal covers the picture and the figure, and the red point lies
  // above the seal.
  const root = group({ width: TEMPLE_SIZE, height: TEMPLE_SIZE, touchThrough: false }, iconImg, figure, seal, dot);
  return { root, parts: { iconImg, figure, seal, dot } };
});

/** The temple of a mode. The first tap unveils it, and the next ones lead inside. */
export class OlympusBtnItem extends BaseUI<PartsOf<typeof btnSkin>> {
  constructor(
    readonly mode: OlympusMode,
    private readonly entry: OlympusEntry,
  ) {
    super("OlympusBtnItem", btnSkin);
    this.name = `temple${mode}`;
  }

  private get isPending(): boolean {
    // True as long as the mode still has to be unveiled.
    return App.openfeatures.getStatus(this.entry.switchId);
  }

  protected override initEvent(): void {
    const { events = [] } = this.entry;
    const mark = templeDot(this.entry);
    this.onTap(this, this.tapped);
    actAsButton(this);
    bindRedPoint(this.parts.dot, mark.check, mark.events);
    // An entry may name further events of its own that bear on its lock; without them the list
    // falls back to an empty one.
    this.refreshOn([GEvent.FUNC_OPEN_CHANGE, GEvent.ATHENAACTINFO, ...GATE_EVENTS, ...events], this.updateLockStatus);
  }

  protected override initData(): void {
    const { iconImg, figure } = this.parts;
    iconImg.source = planeArt.mode(this.mode);
    if (this.entry.figure) figure.updatePart(this.entry.figure, AvatarConsts.PART_BODY);
    this.updateLockStatus();
  }

  private updateLockStatus(): void {
    const { seal, iconImg, figure } = this.parts;
    // Events that arrive during the breaking change nothing here. The callback in tapped makes up
    // for them afterwards.
    if (seal.isBreaking) return;
    figure.visible = this.entry.figure !== undefined && !this.isPending;
    // Unveiled gives "open". A pending mode is "ready" if canUnveil agrees and "locked" if not,
    // and both keep the dark mask.
    seal.state = !this.isPending ? "open" : canUnveil(this.entry) ? "ready" : "locked";
    if (this.isPending) GlobalUtils.setDarkMask(iconImg);
    else GlobalUtils.deleteMask(iconImg);
  }

  private tapped(touch: PointerTouch): void {
    const { seal, iconImg } = this.parts;
    if (seal.isBreaking) return;
    if (canUnveil(this.entry)) {
      seal.break(iconImg, () => {
        App.openfeatures.unveil(this.entry.switchId);
        // The seal has already cleared its breaking flag when it runs this callback, so the update
        // is not turned away and can lift the mask and show the figure.
        this.updateLockStatus();
      });
      return;
    }
    // A locked temple gets here too, as canUnveil fails for it. Whether it may be entered is left
    // to the entry's open.
    DispatcherManager.dispatch(GEvent.OLYMPUS_BTN_CLICK, this.mode);
    if (App.godsplane.stopEvent) touch.stopPropagation();
    this.entry.open();
  }
}
