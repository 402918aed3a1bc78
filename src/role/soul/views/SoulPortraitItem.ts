/*
 * Draws a small portrait cell: a face, a quality frame, a lock, a name and a red dot. A subclass
 * maps its own data to a Portrait in describe, and dataChanged copies that onto the parts of the
 * skin, so the rules for locked entries are kept in one place for all kinds of data.
 */
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { cornerLock, ONE_LINE, outlinedText, redDot, slotHighlight, textSizes } from "@/widgets/theme";
import { soulArt } from "../soulArt";

const FACE = { ...CENTER, width: 86, height: 104 } as const;

const portraitSkin = skin("SoulPortrait", () => {
  const faceImg = iconView(FACE);
  const quaImg = image(FACE);
  const lockImg = cornerLock({ right: 8, bottom: 28 });
  const nameTxt = outlinedText({ ...ONE_LINE, left: 8, right: 8, bottom: 10, size: textSizes.tiny });
  // Left out of the parts because the selected state below is what shows it; it starts hidden.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 0, top: 0 });
  const size = { width: 96, height: 114, touchThrough: false };
  return {
    root: group(size, faceImg, quaImg, lockImg, nameTxt, highlight, redPointImg),
    parts: { faceImg, quaImg, lockImg, nameTxt, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

export interface Portrait {
  face: string;
  name: string;
  quality: number;
  locked: boolean;
  dot: boolean;
}

/** A soul or a body in the row at the foot of its page. */
export abstract class SoulPortraitItem<T> extends BaseItemRenderer<T, PartsOf<typeof portraitSkin>> {
  constructor() {
    super(portraitSkin);
  }

  protected abstract describe(data: T): Portrait;

  protected override dataChanged(data: T): void {
    const { faceImg, quaImg, lockImg, nameTxt, redPointImg } = this.parts;
    const { face, name, quality, locked, dot } = this.describe(data);
    // The empty list matters as much as the filter: a cell that showed a locked entry before would
    // otherwise stay grey.
    faceImg.set({ source: face, filters: locked ? [UIFilter.getGrayFilter()] : [] });
    quaImg.source = soulArt(`qua_${quality}`);
    nameTxt.text = name;
    lockImg.visible = locked;
    // The lock wins over the dot: with dot true and locked true, no dot appears.
    redPointImg.visible = dot && !locked;
  }
}
