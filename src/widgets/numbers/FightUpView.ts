/*
 * Shows a power value in the skin and font for increases. Unlike the usual power view it spells
 * every digit unless `shorten` is set, and it hands on the raw value along with its text.
 */
import { StringUtil } from "@/core/utils/StringUtil";
import { builder } from "../builder";
import { NumberFont } from "./glyphNames";
import { PowerView } from "./PowerView";
import { fightUpSkin } from "./PowerView.skin";

/** The power that something would bring, in green. */
export class FightUpView extends PowerView {
  constructor(numType: number = NumberFont.PowerUp) {
    super({ skin: fightUpSkin, x: 132, y: 30, lead: 70 }, numType);
  }

  update(value: number, shorten = false): void {
    this.show(value, shorten ? StringUtil.formatNumber(value) : String(value));
  }
}

export const fightUpView = builder(FightUpView);
