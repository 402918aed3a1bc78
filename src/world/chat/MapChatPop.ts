import type { PartsOf } from "@/engine";
import { EMOTICON_BUBBLE_SIZE, mapChatSkin } from "./bubbleSkins";
import { CHAT_BUBBLE, getBossEmoticonIcon } from "./chatArt";
import { MapBubble } from "./MapBubble";

const PADDING = 20;
const MAX_TEXT_WIDTH = 200;
/** A single line that is longer is broken in two, as a wide bubble would cover whoever stands beside the speaker. */
const MAX_LINE_WIDTH = 112;
/** So that the first of the two is the longer one. */
const FIRST_LINE_MORE = 24;
const MIN_WIDTH = 100;
const MIN_HEIGHT = 44;
/** This back image has a tail of its own, which hangs below the text's box. */
const TAILED_BUBBLE = { source: "game_json.game_pop_bg7_png", tail: 10 };

/** The whole message, as in "icon,3". Players write these lines too, so the id may hold nothing that forms a path. */
const EMOTICON_REFERENCE = /^[^,]*icon[^,]*,(\w+)$/;

/** A speech bubble with a line of text, or with a boss's emoticon. */
export class MapChatPop extends MapBubble<PartsOf<typeof mapChatSkin>> {
  constructor(skin = mapChatSkin) {
    super("MapChatPop", skin);
  }

  preData(message: string, backImage = CHAT_BUBBLE): void {
    const { bgImg, msgTxt, iconImg, tail } = this.parts;
    const emoticon = EMOTICON_REFERENCE.exec(message)?.[1];
    iconImg.source = emoticon ? getBossEmoticonIcon(emoticon) : "";
    msgTxt.text = emoticon ? "" : message;
    msgTxt.width = MAX_TEXT_WIDTH;
    const { textWidth, numLines } = msgTxt;
    const breaks = numLines === 1 && textWidth > MAX_LINE_WIDTH;
    msgTxt.width = breaks ? textWidth / 2 + FIRST_LINE_MORE : textWidth;
    // Its lines may have come out shorter, and are to stand in the middle.
    msgTxt.width = Math.ceil(msgTxt.textWidth);
    bgImg.source = backImage;
    tail.visible = backImage !== TAILED_BUBBLE.source;
    bgImg.bottom = tail.visible ? 0 : -TAILED_BUBBLE.tail;
    if (emoticon) this.resize(EMOTICON_BUBBLE_SIZE, EMOTICON_BUBBLE_SIZE);
    else
      this.resize(Math.max(msgTxt.textWidth + PADDING, MIN_WIDTH), Math.max(msgTxt.textHeight + PADDING, MIN_HEIGHT));
  }
}
