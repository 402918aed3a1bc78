import { SuitPage } from "../../protocol";
import type { StepFamily } from "../families";

interface FamilyLook {
  /** Its open parameter, and its place in `curTypeArr`. */
  page: number;
  curPage: number;
  title: string;
  stepFigure: number;
  castFigure: number;
  /** Text keys: the one-key cast, and what it says when every part is at the top. */
  castLabel: string;
  allCastTip?: string;
  /** The lines whose attributes the summary counts. */
  summedLines: readonly number[];
  /** Its line of target packs. */
  packLine?: number;
}

export const FAMILY_LOOKS: Readonly<Record<StepFamily["key"], FamilyLook>> = {
  god: {
    page: SuitPage.God,
    curPage: 1,
    title: "godsuit_title",
    stepFigure: 1,
    castFigure: 2,
    castLabel: "godsuit38",
    summedLines: [2],
    packLine: 5,
  },
  qisha: {
    page: SuitPage.Qisha,
    curPage: 2,
    title: "godsuit_title3",
    stepFigure: 3,
    castFigure: 4,
    castLabel: "godsuit60",
    allCastTip: "godsuit69",
    summedLines: [],
  },
  pojun: {
    page: SuitPage.Pojun,
    curPage: 3,
    title: "godsuit_title2",
    stepFigure: 5,
    castFigure: 6,
    castLabel: "godsuit59",
    allCastTip: "godsuit69",
    summedLines: [],
  },
};
