import { Component, group, image, type PartsOf, skin } from "@/engine";
import { outlinedText, textSizes } from "@/widgets/theme";

const SIDE = 26;

const smallIconSkin = skin("ChatSmallIcon", () => {
  const plate = image({ width: SIDE, height: SIDE });
  const countTxt = outlinedText({ size: textSizes.tiny, right: 0, bottom: -5 });
  return {
    root: group({ width: SIDE + 6, height: SIDE, touchThrough: false }, plate, countTxt),
    parts: { plate, countTxt },
  };
});

/** A mark beside a sender's name that counts something: the turns of rebirth, or the peaks after them. */
export class ChatSmallIcon extends Component<PartsOf<typeof smallIconSkin>> {
  constructor(kind: "turns" | "peak") {
    super(smallIconSkin);
    this.parts.plate.source = `chat_json.chat_small_${kind}_png`;
  }

  set count(count: number) {
    this.visible = count > 0;
    this.parts.countTxt.text = String(count);
  }
}
