import { SuitPage } from "../../protocol";
import { SuitFigure } from "../../suitArt";
import type { StepFamily } from "../families";

interface FamilyLook {
  /** Its open parameter, and its place in `curTypeArr`. */
  page: number;
  curPage: number;
  title: string;
  stepFigure: string;
  castFigure: string;
  /** Text keys: the one-key cast, and what it says when every part is at the top. */
  castLabel: string;
  allCastTip?: string;
  /** The lines whose attributes the summary counts. */
  summedLines: readonly number[];
}

export const FAMILY_LOOKS: Readonly<Record<StepFamily["key"], FamilyLook>> = {
  god: {
    page: SuitPage.God,
    curPage: 1,
    title: "godsuit_title",
    stepFigure: SuitFigure.SHENZHUANG_FIGURE1,
    castFigure: SuitFigure.SHENZHUANG_FIGURE2,
    castLabel: "godsuit38",
    summedLines: [2],
  },
  qisha: {
    page: SuitPage.Qisha,
    curPage: 2,
    title: "godsuit_title3",
    stepFigure: SuitFigure.SHENZHUANG_FIGURE3,
    castFigure: SuitFigure.SHENZHUANG_FIGURE4,
    castLabel: "godsuit60",
    allCastTip: "godsuit69",
    summedLines: [],
  },
  pojun: {
    page: SuitPage.Pojun,
    curPage: 3,
    title: "godsuit_title2",
    stepFigure: SuitFigure.SHENZHUANG_FIGURE5,
    castFigure: SuitFigure.SHENZHUANG_FIGURE6,
    castLabel: "godsuit59",
    allCastTip: "godsuit69",
    summedLines: [],
  },
};
