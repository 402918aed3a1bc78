import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { isStillOn } from "./isStillOn";
import { DemonPage, DemonSwitch, SIXTH_EDITION } from "./protocol";

const SIXTH_PAGES: readonly number[] = [
  DemonPage.Monkeys,
  DemonPage.Magic,
  DemonPage.SixthFeedback,
  DemonPage.Charge,
  DemonPage.Packs,
  DemonPage.Pass,
  DemonPage.Feedback,
  DemonPage.Draw,
];

const ONLY_IN_SIXTH: readonly number[] = [DemonPage.SixthFeedback, DemonPage.Monkeys, DemonPage.Magic];

const isSixth = (): boolean => App.dd.currCount === SIXTH_EDITION;

/** Whether the present edition has a page. */
export const hasDemonPage = (page: number): boolean =>
  isSixth() ? SIXTH_PAGES.includes(page) : !ONLY_IN_SIXTH.includes(page);

/**
 * @param page A page's number less one. The sixth edition has a hub in place of the first page.
 * @param part Of that page, where it has several.
 */
export function openDemonDisplay(page = 0, ...part: unknown[]): void {
  const { ui } = App;
  const wanted = page + 1;
  if (!isopen(DemonSwitch.Main) || !isStillOn()) return;
  if (isSixth() && page === 0) {
    if (!ui.hasUI(UIConst.DEMON_DISPLAY_SIXTH_MAIN)) ui.open(UIConst.DEMON_DISPLAY_SIXTH_MAIN);
  } else if (!hasDemonPage(wanted)) {
    showTip("themeday13");
  } else if (isSixth()) {
    if (!ui.updateFrame("DemonDispalySixthFrame", [wanted, ...part]))
      ui.open("DemonDispalySixthFrame", wanted, ...part);
  } else if (ui.hasUI(UIConst.DEMON_DISPLAY_MAIN)) {
    DispatcherManager.dispatch(GEvent.TOG_CHANGE, page, ...part);
  } else {
    ui.open(UIConst.DEMON_DISPLAY_MAIN, page, ...part);
  }
}
