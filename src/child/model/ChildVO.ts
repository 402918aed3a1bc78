import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { type ChildShown, ChildType } from "./protocol";

const modelOf = (type: number, sonType = 0): string => rowOf(type, sonType)?.modulstr ?? "";

/** One child, the player's own or another's, with the look that its gear gives it. */
export class ChildVO implements ChildShown {
  readonly s: number;
  readonly g: number;
  readonly w: number | undefined;
  readonly wing: number | undefined;

  constructor({ s, g, w, wing }: ChildShown) {
    this.s = s;
    this.g = g;
    this.w = w;
    this.wing = wing;
  }

  get temp(): UpgradeTemp | undefined {
    return rowOf(ChildType.Child, this.s);
  }

  get qua(): number {
    return this.temp?.qua ?? 0;
  }

  get avtar(): string {
    return this.temp?.modulstr ?? "";
  }

  get wAvatar(): string {
    return modelOf(ChildType.Weapon, this.w);
  }

  get wingAvatar(): string {
    return modelOf(ChildType.Wing, this.wing);
  }

  /** Known of the player's own children. */
  get cap(): number {
    return App.child.getStarCap(this.s);
  }
}
