import { builder } from "../builder";
import { FightView } from "./FightView";
import { fightSkin2 } from "./PowerView.skin";

/** The smaller power view, for tips and cards. */
export class FightView2 extends FightView {
  constructor(numType?: number) {
    super(numType, { skin: fightSkin2, x: 83, y: 23, scale: 0.8, spacing: -1, lead: 52 });
  }
}

export const fightView2 = builder(FightView2);
