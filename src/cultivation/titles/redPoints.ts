import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { TITLE_SWITCH } from "@/role/personalize/titleBookSlot";
import { TitleType } from "./protocol";

export const TITLE_PAGES: readonly number[] = Object.values(TitleType);

/** Whether a title of the page at this position, from 1 on, is to be had or can be raised. */
const checkAppellTogRedPoint = whileOpen(TITLE_SWITCH, (position: number): boolean =>
  App.appell
    .getAllAppellTempByType(TITLE_PAGES[position - 1] ?? 0)
    .some((title) => App.appell.checkIsShow(title) && (App.appell.isDue(title) || App.appell.canUpgrade(title))),
);

export const titleChecks = {
  checkAppellTogRedPoint,
  checkAppellRedPoint: (): boolean => TITLE_PAGES.some((_type, index) => checkAppellTogRedPoint(index + 1)),
};
