/*
 * Draws one chapter node of the road, choosing its disc and text colour by comparing its chapter
 * with the player's current one.
 */
import { App } from "@/core/App";
import { Component, group, image, type PartsOf, skin } from "@/engine";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import { ROAD, worldPicture } from "../roadLayout";
import type { ChapterNode } from "../WorldManager";

const worldNodeSkin = skin("WorldNodeView", () => {
  const discImg = image({ width: 52, height: 52, horizontalCenter: 0 });
  const chapterTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, top: 14, size: 20 });
  const nameTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, top: 48, size: 15 });
  const root = group({ width: ROAD.nodeSize, height: ROAD.nodeSize }, discImg, chapterTxt, nameTxt);
  return { root, parts: { discImg, chapterTxt, nameTxt } };
});

/** A milestone of the road: passed, reached or still ahead. The last of a screen stands out. */
export class WorldNodeView extends Component<PartsOf<typeof worldNodeSkin>> {
  constructor() {
    super(worldNodeSkin);
  }

  /**
   * Reads the current chapter at the time of the call, so a node has to be updated again after the
   * player advances.
   */
  update({ chapter, name }: ChapterNode, isLast: boolean): void {
    const { discImg, chapterTxt, nameTxt } = this.parts;
    const current = App.world.getCurChapter();
    const reached = chapter === current ? "node_current" : "node_passed";
    const ahead = isLast ? "node_last" : "node_ahead";
    // With the current chapter at 12, node 11 is passed, 12 is current and 13 is ahead. isLast
    // matters just for nodes ahead: once reached, the last one looks like the others.
    discImg.source = worldPicture(chapter > current ? ahead : reached);
    chapterTxt.text = String(chapter);
    nameTxt.set({ text: name, textColor: chapter === current ? colors.textGold : colors.text });
  }
}
