import { Component, group, image, type PartsOf, skin } from "@/engine";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import { worldPicture } from "../roadLayout";

const SIZE = 44;

const worldSmallNodeSkin = skin("WorldSmallNode", () => {
  const flag = image({ source: worldPicture("marker"), width: SIZE, height: SIZE });
  const chapterTxt = outlinedText({
    ...ONE_LINE,
    horizontalCenter: 0,
    top: SIZE - 8,
    size: 14,
    textColor: colors.textGold,
  });
  return { root: group({ width: SIZE, height: SIZE }, flag, chapterTxt), parts: { chapterTxt } };
});

/** Marks the player's place between two nodes. It is placed by its middle. */
export class WorldSmallNode extends Component<PartsOf<typeof worldSmallNodeSkin>> {
  constructor() {
    super(worldSmallNodeSkin);
    this.set({ shiftX: -SIZE / 2, shiftY: -SIZE / 2 });
  }

  set chapterStr(text: string) {
    this.parts.chapterTxt.text = text;
  }
}
