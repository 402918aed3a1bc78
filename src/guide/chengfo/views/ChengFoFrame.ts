/*
 * Shows the reward track as a frame with one tab for each page that the model holds. The pages are
 * read once, when the frame is constructed.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { chengFoTabIcon } from "../tabIcon";
import { ChengFoPage } from "./ChengFoPage";

/**
 * The page number serves as key, picks the texts and icon, and limits the red dot to that page's
 * rewards.
 */
const tabOf = (page: number): Tab => ({
  key: page,
  label: `chengfo_tab_${page}`,
  title: "chengfo_title",
  icon: (selected) => chengFoTabIcon(page, selected),
  background: sceneryName("chengfo"),
  // A function, so describing the tabs doesn't yet build their pages.
  page: () => new ChengFoPage(page),
  redDot: { check: () => RedPointUtils.checkChengFoTogRed(page), events: [GEvent.CHENG_FO] },
});

/** The goal rewards, a tab to a page. */
export class ChengFoFrame extends TabFrame {
  constructor() {
    super("ChengFoFrame", App.chengfo.pages.map(tabOf));
  }
}
