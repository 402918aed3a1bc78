import { App } from "@/core/App";
import { isFairyRed } from "./frame/fairyPages";

export const findFairyChecks = {
  /** Whether a fairy's pages have something to do; by default those of the fairy that is being sought. */
  checkFFTurnupRed: (fairy?: number): boolean => isFairyRed(fairy || App.ff.getCurDrawSub()),
};
