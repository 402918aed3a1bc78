import { App } from "@/core/App";
import { Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import { defencePicture } from "../../demonArt";
import { positionOf } from "../rules";

const SIDE = 54;

const nodeSkin = skin("DemonsDCNodeItem", () => {
  const nodeImg = image({ ...FILL, source: defencePicture("node_gary") });
  const numberLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, verticalCenter: 0 });
  const lights = loopingEffect({ x: SIDE / 2, y: SIDE / 2, includeInLayout: false });
  return {
    root: group({ width: SIDE, height: SIDE }, nodeImg, numberLab, lights),
    parts: { nodeImg, numberLab, lights },
  };
});

/** A node of the defence. It is lit once it is held, and lights chase round the last of those. */
export class DemonsDCNodeItem extends Component<PartsOf<typeof nodeSkin>> {
  constructor() {
    super(nodeSkin);
  }

  /** @param number Its place within the chapter, from 1. */
  setData(number: number): void {
    const { nodeImg, numberLab, lights } = this.parts;
    const { curDefendChapter, curDefendRound } = App.dd;
    const position = positionOf(curDefendChapter, number);
    const isHeld = position <= curDefendRound;
    nodeImg.source = defencePicture(isHeld ? "node_light" : "node_gary");
    numberLab.set({ text: String(number), textColor: isHeld ? colors.textGold : colors.textSoft });
    lights.key = position === curDefendRound ? EffectData.ITEM_SAOGUANG : undefined;
  }
}
