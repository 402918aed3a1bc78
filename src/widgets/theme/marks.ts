import { Language } from "@/core/text/Language";
import { CENTER, Group, type GroupProps, group, type Image, image, type Label, type Props, Rectangle } from "@/engine";
import { ONE_LINE, valueText } from "./texts";
import { qualityArt, type StampTone, type ThemeArtName, themeArt } from "./themeArt";
import { colors, PLAIN_QUALITY } from "./tokens";

/** Where a red dot sits on a rectangular thing. */
export const DOT_CORNER = { right: -5, top: -5 } as const;

const STAMP_COLORS: Record<StampTone, number> = {
  jade: colors.jadeLight,
  red: colors.redLight,
  grey: colors.textMuted,
};
const STAMP = { width: 96, height: 44, tilt: -10 };

export function themeImage(name: ThemeArtName, props?: Props<Image>): Image {
  return image(themeArt(name), props);
}

function mark(name: ThemeArtName, defaults?: Props<Image>) {
  return (props?: Props<Image>): Image => themeImage(name, { ...defaults, ...props });
}

/** In its group's top right corner, hidden until the view makes it `visible`. Buttons bring their own: `icon`. */
export const redDot = mark("red_dot", { ...DOT_CORNER, visible: false });
export const lock = mark("lock");
/** In the corner of a portrait, so that the face stays free. */
export const cornerLock = mark("lock", { right: 4, bottom: 4, width: 26, height: 26 });
export const tick = mark("tick");
export const star = mark("star");
/** Before a time. */
export const clock = mark("clock");
/** From a present value to the next. */
export const arrowRight = mark("arrow_right");
export const arrowUp = mark("arrow_up");
/** Warm light behind a figure or a prize. It falls on the neighbours too, and leaves them their touches. */
export const glow = mark("glow", { width: 380, height: 380, hitArea: new Rectangle() });
export const pedestal = mark("pedestal");
export const emptySlot = mark("slot");
/** Lies over a slot or a quality frame. */
export const slotHighlight = mark("slot_selected");

/** Goes behind an item's picture. Change it with `source = qualityArt(quality)`. */
export function qualityFrame(quality = PLAIN_QUALITY, props?: Props<Image>): Image {
  return image(qualityArt(quality), props);
}

/** A tilted seal in place of a button. */
class Stamp extends Group {
  private readonly words: Label;

  constructor(tone: StampTone) {
    super();
    const { width, height, tilt } = STAMP;
    this.words = valueText({ ...ONE_LINE, ...CENTER, width: width - 16, size: 20, textColor: STAMP_COLORS[tone] });
    const place = { ...CENTER, anchorOffsetX: width / 2, anchorOffsetY: height / 2, rotation: tilt };
    this.set({ width, height: height + 16 });
    this.addChild(group({ width, height, ...place }, themeImage(`stamp_${tone}`), this.words));
  }

  set label(label: string) {
    this.words.text = label;
  }
}

/** Jade stands for done, red for sold out, grey for not yet. */
export const stamp = (key: string, tone: StampTone = "jade", props?: GroupProps): Stamp =>
  new Stamp(tone).set({ label: Language.getString(key), ...props });
