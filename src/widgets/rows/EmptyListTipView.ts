import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf, Props } from "@/engine";
import { splitWorded, type Worded } from "../theme";
import { emptyListSkin } from "./EmptyListTipView.skin";
import { onceAnswered } from "./onceAnswered";

/** Stands in the middle of a list that has no rows, once the rows can have come. It emits the `link` of its text as its own. */
export class EmptyListTipView extends BaseUI<PartsOf<typeof emptyListSkin>> {
  #tipMsg = Language.getString("list_empty");

  constructor() {
    super("EmptyListTipView", emptyListSkin);
  }

  /** Rich text. */
  get tipMsg(): string {
    return this.#tipMsg;
  }

  set tipMsg(text: string) {
    this.#tipMsg = text;
    if (text) this.parts.tipTxt.richText = text;
  }

  /** Puts a picture behind the scroll. */
  setBackIcon(path: string): void {
    this.parts.backIcon.icon = path;
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.tipTxt, "link", (link) => this.emit("link", link));
    onceAnswered(this);
  }
}

export function emptyListTip(...words: Worded<Props<EmptyListTipView>>): EmptyListTipView {
  const [tipMsg, props] = splitWorded(words);
  return Object.assign(new EmptyListTipView(), tipMsg ? { tipMsg } : {}, props);
}
