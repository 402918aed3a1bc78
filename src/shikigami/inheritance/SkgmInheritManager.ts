import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { InheritState } from "./InheritState";
import { inheritChecks } from "./redPoints";

/** `App.skgmInherit`: what the player's companions have inherited. */
export class SkgmInheritManager extends InheritState {
  constructor() {
    super(countHeld, () => App.vip.svipGrade);
  }

  static get instance(): SkgmInheritManager {
    return singleton(SkgmInheritManager);
  }

  /** The tabs with a red dot first, then by their key. */
  readonly sort = (a: number, b: number): number => {
    const isRed = (tab: number) => Number(inheritChecks.checkSkgmCCRpByStype(tab));
    return isRed(b) - isRed(a) || a - b;
  };
}
