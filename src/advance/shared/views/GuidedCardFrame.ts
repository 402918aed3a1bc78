import { App } from "@/core/App";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import type { CardManager } from "../CardManager";
import type { CardFrameView } from "../feedTrack";
import { CardFrame, type CardPages } from "./CardFrame";

/** The frame reports the first step, and its pages the second. */
type CardFrameReport =
  [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined] | [step: 2, upgradeBtn: DisplayObject];

declare module "@/core/guide/GuideReport" {
  interface GuideReports extends Record<CardFrameView, CardFrameReport> {}
}

/** A card system's screen that tells the guide of each change of tab, and of its closing. */
export class GuidedCardFrame extends CardFrame {
  constructor(
    id: string,
    cards: CardManager,
    private readonly guideView: CardFrameView,
    pages: CardPages,
  ) {
    super(id, cards, pages);
    reportClosing(this, guideView);
  }

  protected override tabChanged(): void {
    App.guide.execute(this.guideView, 1, this.btnGroup, this.closeButton);
  }
}
