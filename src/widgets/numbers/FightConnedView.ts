import { builder } from "../builder";
import { FightView } from "./FightView";
import { NumberFont } from "./glyphNames";
import { fightConnedSkin } from "./PowerView.skin";

/** The power view with its number further in. */
export class FightConnedView extends FightView {
  constructor() {
    super(NumberFont.Power, { skin: fightConnedSkin, x: 110, y: 18, lead: 78 });
  }
}

export const fightConnedView = builder(FightConnedView);
