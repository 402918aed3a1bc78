import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { lightKey } from "../protocol";
import { lightVerdict } from "../rules/lightRules";
import type { Verdict } from "../rules/Verdict";

/** `App.ts`: which cards have been lit up, for the fetters that rest on them. */
export class TurnSuitManager {
  readonly suitInfo: Record<string, number> = {};

  static get instance(): TurnSuitManager {
    return singleton(TurnSuitManager);
  }

  getLightGrade(key: number): number {
    return this.suitInfo[lightKey(key)] ?? 0;
  }

  lightUp(key: number): Verdict {
    return lightVerdict(key, this.getLightGrade(key), (card) => App.tool.getAllStar(card.masType, card.sonType));
  }
}
