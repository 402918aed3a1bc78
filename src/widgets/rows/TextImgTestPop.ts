/*
 * Turns a marked-up string into pieces and hands them to a `TextImgPlugin` inside a popup, which
 * lays them out 400 wide.
 */
import { IconManager } from "@/core/resources/IconManager";
import { PopUI } from "@/core/ui/views/PopUI";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "../frame/PopGroup";
import { TextImgPlugin, type TextOrPicture } from "./TextImgPlugin";

const textImgTestSkin = skin("TextImgTestPop", () => {
  const textImg = new TextImgPlugin(400, 200, 0);
  return { root: popGroup("text_img_test", textImg), parts: { textImg } };
});

/** Reads "a|#3|&12" as the text a, emoticon 3 and food 12. */
export function parseTextAndPictures(text: string): TextOrPicture[] {
  // An empty piece, as between two bars in a row, stays in the result as an empty string.
  return text.split("|").map((piece) => {
    if (piece.startsWith("#")) return { picture: IconManager.getEmotionIcon(piece.slice(1)) };
    // This lookup gets a number, so "&12" passes 12, while "#3" passes the string "3" to the
    // other.
    if (piece.startsWith("&")) return { picture: IconManager.getDevourFoodIcon(Number(piece.slice(1))) };
    return piece;
  });
}

/** Lets a developer try out text mixed with pictures. */
export class TextImgTestPop extends PopUI<PartsOf<typeof textImgTestSkin>> {
  constructor() {
    super("TextImgTestPop", textImgTestSkin);
  }

  override preData(text?: string): void {
    // Without a text the popup opens with nothing laid out.
    if (text) this.parts.textImg.setData(parseTextAndPictures(text));
  }
}
