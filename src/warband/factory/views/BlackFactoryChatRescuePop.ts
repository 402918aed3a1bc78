/*
 * Shows one person, handed in by whoever opens the popup, in the same row that the catch page
 * uses, with the number of rescues left beneath. The row sends the rescue itself; this popup only
 * draws the person and the count, and redraws both on BLACK_FACTORY_UPDATE.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { caption, ONE_LINE, plusButton, spacing } from "@/widgets/theme";
import { buyRescueTimes } from "../buyFights";
import type { HumanRecord } from "../protocol";
import { BlackFactoryHumanItem } from "./BlackFactoryHumanItem";

const popSkin = skin("BlackFactoryChatRescuePop", () => {
  const people = list({ renderer: BlackFactoryHumanItem });
  const countTxt = caption(ONE_LINE);
  const addBtn = plusButton();
  const frameGroup = popGroup("btf_54", people, row({ justify: "center", gap: spacing.sm }, countTxt, addBtn));
  return { root: frameGroup, parts: { frameGroup, people, countTxt, addBtn } };
});

/** Somebody who has called for rescue in the chat. */
export class BlackFactoryChatRescuePop extends BasePopFrame<PartsOf<typeof popSkin>> {
  /**
   * Kept so that later updates can redraw the same person without a new preData.
   */
  private human: HumanRecord | undefined;

  constructor() {
    super("BlackFactoryChatRescuePop", popSkin);
  }

  override preData(human: HumanRecord): void {
    this.human = human;
    // Before initialisation is done the person is only remembered, and initData draws him.
    // Afterwards nothing else would redraw, so it happens here.
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.addBtn, buyRescueTimes);
    this.refreshOn([GEvent.BLACK_FACTORY_UPDATE], this.updateView);
    this.addGevent(GEvent.CLOSE_POP, () => this.dispose());
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { people, countTxt } = this.parts;
    const left = App.blf.getRescueTimes();
    // With nobody handed in the list is empty, while the count is still shown.
    people.items = this.human ? [this.human] : [];
    countTxt.richText = Language.getString(
      "btf_rescues_left",
      left > 0 ? Color.s41ff28 : Color.sff2d2d,
      left,
      App.blf.mostRescues,
    );
  }
}
