/*
 * Draws a numbered node of the defence track as a picture, digits and a looping effect. setData
 * joins the node's number with the chapter in App.dd to form a position, and compares that with
 * the position of the last node held. The result is read at the moment of the call, so the owner
 * must call again whenever the defence changes.
 */
import { App } from "@/core/App";
import { CENTER, Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { defencePicture } from "../../demonArt";
import { positionOf } from "../rules";

const SIDE = 54;

const nodeSkin = skin("DemonsDCNodeItem", () => {
  const nodeImg = image({ ...FILL, source: defencePicture("node_gary") });
  const digits = pictureNumber(CENTER);
  const lights = loopingEffect({ x: SIDE / 2, y: SIDE / 2, includeInLayout: false });
  return {
    root: group({ width: SIDE, height: SIDE }, nodeImg, digits, lights),
    parts: { nodeImg, digits, lights },
  };
});

/** A node of the defence. It is lit once it is held, and lights chase round the last of those. */
export class DemonsDCNodeItem extends Component<PartsOf<typeof nodeSkin>> {
  constructor() {
    super(nodeSkin);
  }

  /** @param number Its place within the chapter, from 1. */
  setData(number: number): void {
    const { nodeImg, digits, lights } = this.parts;
    const { curDefendChapter, curDefendRound } = App.dd;
    // Positions put the chapter in the thousands, so plain comparison orders nodes across
    // chapters. In chapter 2 with 2003 held, nodes 1 to 3 are lit and node 4, at 2004, is not.
    const position = positionOf(curDefendChapter, number);
    const isHeld = position <= curDefendRound;
    nodeImg.source = defencePicture(isHeld ? "node_light" : "node_gary");
    digits.set({ font: isHeld ? NumberFont.Power : NumberFont.Rank, text: number });
    // Clearing the key matters because items are reused as the defence advances. When a chapter
    // has just been finished, 1006 is held while chapter 2 is shown, so no node there has the
    // lights.
    lights.key = position === curDefendRound ? EffectData.ITEM_SAOGUANG : undefined;
  }
}
