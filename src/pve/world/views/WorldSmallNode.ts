/*
 * Shows an animated marker with a chapter text at its lower edge, for use on the road between
 * nodes.
 */
import { App } from "@/core/App";
import { Component, group, type PartsOf, skin } from "@/engine";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import { WorldEffect } from "../worldEffects";

const SIZE = 44;

const worldSmallNodeSkin = skin("WorldSmallNode", () => {
  // Starts 8 above the lower edge, at 36 of 44, so the text overlaps the effect a little.
  const chapterTxt = outlinedText({
    ...ONE_LINE,
    horizontalCenter: 0,
    top: SIZE - 8,
    size: 14,
    textColor: colors.textGold,
  });
  return { root: group({ width: SIZE, height: SIZE, touchThrough: false }, chapterTxt), parts: { chapterTxt } };
});

/** Marks the player's place between two nodes. It is placed by its middle. */
export class WorldSmallNode extends Component<PartsOf<typeof worldSmallNodeSkin>> {
  constructor() {
    super(worldSmallNodeSkin);
    // Moves the origin to 22, 22, so the x and y given to the marker are those of its centre.
    this.set({ anchorOffsetX: SIZE / 2, anchorOffsetY: SIZE / 2 });
    // Added at index 0, behind the text, and scaled to half its size without taking part in the
    // layout.
    this.addChildAt(
      App.uiEffFactory.getUIEffect(WorldEffect.GJ_EFFECT).set({ scaleX: 0.5, scaleY: 0.5, includeInLayout: false }),
      0,
    );
  }

  set chapterStr(text: string) {
    this.parts.chapterTxt.text = text;
  }
}
