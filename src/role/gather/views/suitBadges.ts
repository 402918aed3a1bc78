/*
 * Draws the suit badges of two lists, the gather strip and the album, with one layout. The base
 * class owns the skin, asks for a refresh on SUITINFO and offers draw; each subclass takes its own
 * kind of data, decides what counts as locked and passes that on. The look of the selected badge
 * comes from the skin's state alone.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { alter, CENTER, column, group, image, type PartsOf, skin, Tween } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, glow, lock, ONE_LINE, redDot, tick } from "@/widgets/theme";
import { gatherChecks } from "../redPoints";
import type { GatherEntry } from "../SuitManager";
import type { SuitTemp } from "../SuitTempCate";
import { getsuitIcon } from "./suitArt";

/**
 * The gather view also reckons its scroll position with this width, so a badge must really be this
 * wide.
 */
export const BADGE_WIDTH = 106;
const DIMMED = 0x707070;
const UNTINTED = 0xffffff;
const SLIDE = { firstFew: 5, from: -50, alpha: 1 / 3, ms: 300 };

const badgeSkin = skin("SuitBadge", () => {
  const light = glow({ ...CENTER, width: 130, height: 130, visible: false });
  const icon = image(CENTER);
  const lockImg = lock(CENTER);
  const isCollect = tick({ right: -4, bottom: 0 });
  const redPoint = redDot({ right: 0, top: 2 });
  const nameTxt = caption({ ...ONE_LINE, width: BADGE_WIDTH });
  const face = group({ width: 72, height: 72 }, light, icon, lockImg, isCollect, redPoint);
  const body = column({ width: BADGE_WIDTH, align: "center", touchThrough: false }, face, nameTxt);
  return {
    root: group({ height: 96 }, body),
    parts: { body, icon, lockImg, isCollect, redPoint, nameTxt },
    states: { selected: [alter(light, { visible: true }), alter(nameTxt, { textColor: colors.textGold, bold: true })] },
  };
});

/** A suit's picture and name, with a lock or a tick. */
abstract class SuitBadge<T> extends BaseItemRenderer<T, PartsOf<typeof badgeSkin>> {
  constructor() {
    super(badgeSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.SUITINFO]);
  }

  protected draw({ tid, name, p1 }: SuitTemp, locked: boolean): void {
    const { icon, lockImg, isCollect, nameTxt } = this.parts;
    // The tint is set in both cases, because a badge drawn as locked may be redrawn once it is
    // open. White leaves the picture's own colours.
    icon.set({ source: getsuitIcon(p1), tint: locked ? DIMMED : UNTINTED });
    lockImg.visible = locked;
    isCollect.visible = App.suit.checkCollectByTid(tid);
    nameTxt.text = name;
  }
}

/** In the gather's strip: locked beyond the suit that is being collected. */
export class GatherSuitBtnItem extends SuitBadge<GatherEntry> {
  /**
   * Keeps the slide to the first data this item gets, so that later refreshes do not repeat it.
   */
  private hasShown = false;

  protected override dataChanged({ index, temp }: GatherEntry): void {
    const { body, redPoint } = this.parts;
    this.draw(temp, index > App.suit.getCurrentGatherSuitIndex());
    redPoint.visible = gatherChecks.checkGatherPointByIndex(index);
    // Positions 0 to 4 slide in, from a shift of -50 and a third of the opacity, within 300 ms.
    // Items further on are marked as shown too, and do not slide if they are reused nearer the
    // start.
    if (!this.hasShown && this.itemIndex < SLIDE.firstFew) {
      Tween.get(body.set({ shiftY: SLIDE.from, alpha: SLIDE.alpha })).to({ shiftY: 0, alpha: 1 }, SLIDE.ms);
    }
    this.hasShown = true;
  }
}

/** In the album: locked until the suit is complete. */
export class SuitPopEquipItem extends SuitBadge<SuitTemp> {
  /**
   * Here a badge has either the lock or the tick. In the strip an open suit that is still
   * incomplete has neither.
   */
  protected override dataChanged(suit: SuitTemp): void {
    this.draw(suit, !App.suit.checkCollectByTid(suit.tid));
  }
}
