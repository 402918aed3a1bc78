import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { isStillOn } from "./isStillOn";
import { DemonPage, DemonSwitch, SIXTH_EDITION } from "./protocol";

const SIXTH_PAGES: readonly DemonPage[] = [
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

/**
 * @param page A page's number less one. What the hub of the sixth edition lacks leads to the hub itself; what only that
 *   edition has is not open in the others.
 * @param part Of that page, where it has several.
 */
export function openDemonDisplay(page = 0, ...part: unknown[]): void {
  const { ui, dd } = App;
  if (!isopen(DemonSwitch.Main) || !isStillOn()) return;
  if (dd.currCount !== SIXTH_EDITION) {
    if (ONLY_IN_SIXTH.includes(page + 1)) showTip("themeday13");
    else if (ui.hasUI(UIConst.DEMON_DISPLAY_MAIN)) DispatcherManager.dispatch(GEvent.TOG_CHANGE, page, ...part);
    else ui.open(UIConst.DEMON_DISPLAY_MAIN, page, ...part);
    return;
  }
  const wanted = SIXTH_PAGES.find((number) => number === page + 1);
  if (wanted === undefined) {
    if (!ui.hasUI(UIConst.DEMON_DISPLAY_SIXTH_MAIN)) ui.open(UIConst.DEMON_DISPLAY_SIXTH_MAIN);
  } else if (!ui.updateFrame("DemonDispalySixthFrame", [wanted, ...part])) {
    ui.open("DemonDispalySixthFrame", wanted, ...part);
  }
}
