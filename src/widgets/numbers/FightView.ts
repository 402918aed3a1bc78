import { StringUtil } from "@/core/utils/StringUtil";
import type { Props } from "@/engine";
import { builder } from "../builder";
import { NumberFont } from "./glyphNames";
import { PowerAlign, type PowerLook, PowerView } from "./PowerView";
import { fightSkin } from "./PowerView.skin";

const LOOK: PowerLook = { skin: fightSkin, x: 83, y: 18, spacing: -1, lead: 80 };
const BAND_WIDTH = 220;
/** The word before the number. */
const WORD_WIDTH = 68;

/** The mode of `update` that puts a plus before the value. */
export const AS_GAIN = 2;

/** The usual power view. */
export class FightView extends PowerView {
  constructor(numType: number = NumberFont.Power, look = LOOK) {
    super(look, numType);
  }

  /** Where something may stand to the right of a centred number; 0 for any other. */
  get offsetX(): number {
    return this.isCentred ? BAND_WIDTH + Math.abs(this.parts.bgImg.x) : 0;
  }

  /** @param full Spells every digit, however large the value. */
  update(value: number, mode = 0, full = false): void {
    const sign = mode === AS_GAIN ? "a" : "";
    this.show(value, full ? String(value) : sign + StringUtil.formatNumber(value));
  }
}

export const fightView = builder(FightView);

/** A power view whose word and number together lie round the middle of its place, however long the number. */
export function centredPower(props?: Props<FightView>): FightView {
  const view = fightView({ shiftX: WORD_WIDTH / 2, ...props });
  view.setAlign(PowerAlign.Centre);
  return view;
}
