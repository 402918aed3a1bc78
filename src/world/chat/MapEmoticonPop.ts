import { IconManager } from "@/core/resources/IconManager";
import type { PartsOf } from "@/engine";
import { EMOTICON_BUBBLE_SIZE, mapEmoticonSkin } from "./bubbleSkins";
import { MapBubble } from "./MapBubble";

/** The emoticon that a player has sent, over that player's head. */
export class MapEmoticonPop extends MapBubble<PartsOf<typeof mapEmoticonSkin>> {
  constructor() {
    super("MapEmoticonPop", mapEmoticonSkin);
    this.resize(EMOTICON_BUBBLE_SIZE, EMOTICON_BUBBLE_SIZE);
  }

  preData(emoticon: number): void {
    this.parts.iconImg.source = IconManager.getEmotionIcon(emoticon);
  }
}
