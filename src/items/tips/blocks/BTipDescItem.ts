import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { textSizes } from "@/widgets/theme";
import { descItemSkin } from "./blocks.skin";

/** Rich text under a title. */
export class BTipDescItem extends BaseUI<PartsOf<typeof descItemSkin>> {
  constructor() {
    super("BTipDescItem", descItemSkin);
  }

  set title(text: string) {
    this.parts.titleTxt.text = text;
  }

  set text(richText: string) {
    this.parts.contentTxt.richText = richText;
  }

  /** Equipment tips are long, so their texts are smaller. */
  set isEquip(isEquip: boolean) {
    this.parts.contentTxt.size = isEquip ? textSizes.caption : textSizes.body;
  }
}
