/*
 * Ties a card screen and its card page to the guide under two view names: the frame's own, and the
 * one that STAR_PAGES pairs with it. Both report step 1, the frame with its group of tab buttons
 * and the page with its star button, so a guide tells them apart by view name and not by step.
 */
import { App } from "@/core/App";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import type { CardManager } from "../CardManager";
import { STAR_PAGES, type StarFrameView } from "../raiseFirstStar";
import { CardFrame } from "./CardFrame";
import { BaseTrumpView } from "./cards/BaseTrumpView";

type StarPageView = (typeof STAR_PAGES)[StarFrameView];

declare module "@/core/guide/GuideReport" {
  interface GuideReports
    extends Record<StarFrameView, [step: 1, tabs: ToggleButtonGroup]>,
      Record<StarPageView, [step: 1, upStarBtn: DisplayObject]> {}
}

class StarPage extends BaseTrumpView {
  constructor(
    cards: CardManager,
    private readonly guideView: StarPageView,
  ) {
    super(cards);
    reportClosing(this, guideView);
  }

  pageShown(): void {
    App.guide.execute(this.guideView, 1, this.parts.upStarBtn);
  }
}

/** A card system's screen that tells the guide of each change of tab, and its card page of the star button. */
export class StarGuidedFrame extends CardFrame {
  constructor(
    id: string,
    cards: CardManager,
    private readonly guideView: StarFrameView,
  ) {
    // Reads the constructor's parameter and not the field, which is assigned only after super has
    // returned.
    super(id, cards, { cards: () => new StarPage(cards, STAR_PAGES[guideView]) });
  }

  protected override tabChanged(): void {
    App.guide.execute(this.guideView, 1, this.btnGroup);
  }
}
