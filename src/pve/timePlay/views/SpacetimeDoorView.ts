/*
 * Puts one gate per world on a turning wheel and opens a world when its gate is tapped in front.
 * The wheel reports a scale to each gate through updateview, and from that follow the gate's
 * fading and whether enter does anything. Locks and dark masks come from the world's open state
 * instead, so a closed world still turns with the rest.
 */
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseSunRotate } from "@/widgets/lists/BaseSunRotate";
import { BaseSunRotateItem, type CarouselContent } from "@/widgets/lists/BaseSunRotateItem";
import { caption, lock, ONE_LINE, outlinedText, pill, primaryButton, redDot } from "@/widgets/theme";
import { TIME_WORLDS, type TimeWorld } from "../protocol";
import { isWorldOpen, worldDot } from "../redPoints";
import { PORTAL_SIZE, timeArt } from "../timeArt";

/** As wide as the button of a carousel's item asks for. */
const GATE = { width: 321, height: 430 } as const;
/**
 * Centred in the gate: 100 to the left, 121 of button and 100 to the right make up the 321 of
 * GATE.
 */
const BUTTON = { x: 100, y: 370, width: 121, height: 50 } as const;
/** The gates turn within the page. */
const WHEEL = { horizontalCenter: 0, top: 140, width: 206, height: GATE.height } as const;
/** Those at the sides stay in sight. */
const TURNING = { minScale: 0.72, maxScale: 1, radiansPerPixel: 0.01 };
const SIDE_ALPHA = 0.6;
/** From this scale on the words of a gate fade in, and from the next it stands in front. */
const TOLD_SCALE = 0.9;
/**
 * A little below 1, so that a gate that comes to rest with a tiny rounding error still counts as
 * the front one.
 */
const FRONT_SCALE = 0.99;

const portalSkin = skin("SpacetimePortal", () => {
  const iconImg = iconView({ width: PORTAL_SIZE, height: PORTAL_SIZE, horizontalCenter: 0 });
  const lockImg = lock({ horizontalCenter: 0, top: 120, width: 60, height: 60 });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 28, horizontalCenter: 0, top: 288 });
  const wordsTxt = caption({ ...ONE_LINE, horizontalCenter: 0, top: 332 });
  // The carousel takes its taps.
  const enterBtn = primaryButton("time_door_enter", { ...BUTTON, touchEnabled: false });
  const dot = redDot({ right: 68, top: 54, visible: false });
  // Name, words and button share a group so that one alpha fades them together. Picture, lock and
  // dot stay outside it and remain visible at the sides.
  const details = group(GATE, nameTxt, wordsTxt, enterBtn);
  return {
    root: group({ ...GATE, touchThrough: false }, iconImg, lockImg, details, dot),
    parts: { iconImg, lockImg, nameTxt, wordsTxt, details, dot },
  };
});

/** The gate of one of the worlds. Only the one in front can be entered. */
class SpacetimePortal extends BaseUI<PartsOf<typeof portalSkin>> implements CarouselContent {
  /**
   * False until the first updateview, so a tap before that does nothing.
   */
  private isInFront = false;

  constructor(private readonly world: TimeWorld) {
    super("SpacetimePortal", portalSkin);
    const { nameTxt, wordsTxt } = this.parts;
    nameTxt.text = Language.getString(`time_world_${world}`);
    wordsTxt.text = Language.getString(`time_words_${world}`);
  }

  /**
   * Both alphas are linear in the scale. From 0.72 to 1 the whole gate goes from 0.6 to 1, so
   * 0.86, halfway, gives 0.8. The details are held at 0 up to 0.9 and then rise to 1, so 0.95
   * gives 0.5.
   */
  updateview(scale: number): void {
    this.isInFront = scale > FRONT_SCALE;
    this.alpha = SIDE_ALPHA + ((1 - SIDE_ALPHA) * (scale - TURNING.minScale)) / (1 - TURNING.minScale);
    this.parts.details.alpha = Math.max(0, (scale - TOLD_SCALE) / (1 - TOLD_SCALE));
  }

  checkCanMove(): boolean {
    return true;
  }

  enter(): void {
    // Worlds count from 1 but openPVP is given an index from 0: world 1 is passed as 0.
    if (this.isInFront) SwitchHelps.openPVP(this.world - 1);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.iconImg, this.enter);
    const { check, events } = worldDot(this.world);
    bindRedPoint(this.parts.dot, check, events);
    this.refreshOn([GEvent.CHAPTER_CHANGE, GEvent.FUNC_OPEN_CHANGE], this.updateView);
  }

  protected override initData(): void {
    this.parts.iconImg.source = timeArt.portal(this.world);
    this.updateView();
  }

  private updateView(): void {
    const { iconImg, lockImg } = this.parts;
    const isOpen = isWorldOpen(this.world);
    lockImg.visible = !isOpen;
    // Both branches are needed, since an earlier pass may have left the picture masked when the
    // world opens later.
    if (isOpen) GlobalUtils.deleteMask(iconImg);
    else GlobalUtils.setDarkMask(iconImg);
  }
}

function gateOf(world: TimeWorld): BaseSunRotateItem {
  const portal = new SpacetimePortal(world);
  // The callback for the carousel's button ends in the same enter as a tap on the picture, so both
  // obey the rule of the front gate.
  return new BaseSunRotateItem(portal, () => portal.enter()).set({ name: `world${world}` });
}

const doorSkin = skin("SpacetimeDoorView", () => {
  const wheel = new BaseSunRotate(TURNING).set(WHEEL);
  wheel.addItem(TIME_WORLDS.map(gateOf));
  const note = pill({ horizontalCenter: 0, top: 16 }, caption("time_door_choose", ONE_LINE));
  return { root: group(FILL, wheel, note), parts: {} };
});

/** The worlds behind the open door, whose gates turn about it. */
export class SpacetimeDoorView extends BaseUI<PartsOf<typeof doorSkin>> {
  constructor() {
    super("SpacetimeDoorView", doorSkin);
  }
}
