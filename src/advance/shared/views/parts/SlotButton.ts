/*
 * Builds a small button from a disc, a picture, a ring of light and its texts, and plays a click
 * on each tap. `show` sets the label and the picture, while the light and the legend mark have
 * setters of their own. A button that is reused for another slot needs those set too, since `show`
 * leaves them as they were.
 */
import { App } from "@/core/App";
import { SoundIds } from "@/core/sound/SoundIds";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { Button, group, image, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { type QualityBadge, qualityBadge } from "@/widgets/names/QualityBadge";
import { colors, ONE_LINE, outlinedText, themeImage } from "@/widgets/theme";

const LEGEND_BADGE = { left: -4, top: -4, scaleX: 0.7, scaleY: 0.7, touchEnabled: false } as const;

/**
 * The ring's centre is that of the picture, which starts at 4 and is 54 high: 4 + 27 = 31.
 */
const LIGHT = { horizontalCenter: 0, top: 31, scaleX: 0.76, scaleY: 0.76 } as const;

const slotButtonSkin = skin("SlotButton", () => {
  const picture = iconView({ horizontalCenter: 0, top: 4, width: 54, height: 54 });
  const ring = loopingEffect(LIGHT);
  const labelDisplay = outlinedText({ ...ONE_LINE, left: -2, right: -2, bottom: 0 });
  const iconDisplay = image({ right: 2, top: 0 });
  const countLab = outlinedText({ left: 2, top: 0, wordWrap: false, textColor: colors.gain });
  const disc = themeImage("round", { horizontalCenter: 0 });
  return {
    root: group({ width: 72, height: 74 }, disc, picture, ring, labelDisplay, countLab, iconDisplay),
    parts: { picture, ring, labelDisplay, countLab, iconDisplay },
  };
});

/** A round button for something that may still be locked: a skill, a talent, a kind of pill. */
export class SlotButton extends Button<PartsOf<typeof slotButtonSkin>> {
  private legendBadge: QualityBadge | undefined;

  constructor() {
    super(slotButtonSkin);
    this.on("tap", () => App.sound.playEff(SoundIds.click_3));
  }

  show(picture: string, label: string, unlocked: boolean): void {
    this.label = label;
    // The empty list matters: it takes off the dark filter of an earlier call. A locked button
    // still takes taps.
    this.parts.picture.set({ source: picture, filters: unlocked ? [] : [UIFilter.getDarkFilter()] });
  }

  /** The sheet effect that runs round its picture, if any. */
  set light(key: string | undefined) {
    this.parts.ring.key = key;
  }

  /** The quality of the legend whose skill this is; without one, it bears no mark. */
  set legendQuality(quality: number | undefined) {
    // The badge is made at the first quality given and then kept. Setting 5, then undefined, then
    // 3 makes one badge, hides it, and shows it again. A quality of 0 counts as none.
    if (quality) this.legendBadge ??= this.addChild(qualityBadge(LEGEND_BADGE));
    if (quality) this.legendBadge?.show(quality, true);
    if (this.legendBadge) this.legendBadge.visible = Boolean(quality);
  }
}

export const slotButton = builder(SlotButton);
