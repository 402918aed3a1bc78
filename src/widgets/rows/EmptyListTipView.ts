import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf, Props } from "@/engine";
import { splitWorded, type Worded } from "../theme";
import { emptyListSkin } from "./EmptyListTipView.skin";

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
    this.refreshOn([GEvent.ANSWER_AWAITED], this.update);
    this.update();
  }

  private update(): void {
    this.alpha = App.socket.isFillingView ? 0 : 1;
  }
}

export function emptyListTip(...words: Worded<Props<EmptyListTipView>>): EmptyListTipView {
  const [tipMsg, props] = splitWorded(words);
  return Object.assign(new EmptyListTipView(), tipMsg ? { tipMsg } : {}, props);
}
