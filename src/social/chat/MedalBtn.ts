import { showTip } from "@/core/common/notices";
import { Component, group, image, type PartsOf, skin } from "@/engine";
import { outlinedText, textSizes } from "@/widgets/theme";
import { medalPicture } from "./chatArt";

const SIZE = { width: 32, height: 28 } as const;

const medalSkin = skin("MedalBtn", () => {
  const medalImg = image({ width: SIZE.height, height: SIZE.height });
  const countTxt = outlinedText({ size: textSizes.tiny, right: 0, bottom: -5 });
  return { root: group({ ...SIZE, touchThrough: false }, medalImg, countTxt), parts: { medalImg, countTxt } };
});

/** A medal of honour, with how often it was earned. A tap says for what. */
export class MedalBtn extends Component<PartsOf<typeof medalSkin>> {
  private type = 0;
  private count = 0;

  constructor() {
    super(medalSkin);
    this.on("tap", () => showTip(`honour_medal_${this.type}`, this.count));
  }

  /** A medal that was never earned does not show. */
  setData(type = 0, count = 0): void {
    const { medalImg, countTxt } = this.parts;
    Object.assign(this, { type, count });
    this.visible = type > 0 && count > 0;
    if (!this.visible) return;
    medalImg.source = medalPicture(type);
    countTxt.text = String(count);
  }
}
