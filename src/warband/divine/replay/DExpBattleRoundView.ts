/*
 * Shows a round number on two digit drums side by side. The view splits the number into tens and
 * units and hands each to its drum, which rolls there from the digit on show. A drum keeps no
 * number of its own: its position is the only record of what it shows.
 */
import { App } from "@/core/App";
import { Group, Tween } from "@/engine";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";

const DIGIT = { width: 19, height: 40 } as const;
const ROLL_MS = 300;
const DIGITS = "0123456789";

/** A digit on a drum, which rolls to the next. */
class RollingDigit extends Group {
  private readonly drum = this.addChild(new Group());

  constructor() {
    super();
    this.set({ ...DIGIT, scrollRect: { x: 0, y: 0, ...DIGIT } });
    for (const [index, digit] of [...DIGITS, "0"].entries()) {
      const view = new NumberView();
      App.bitmapNum.getView(NumberFont.Power, digit, 0, view);
      this.drum.addChild(view.set({ x: (DIGIT.width - view.width) / 2, y: index * DIGIT.height }));
    }
  }

  initNum(digit: number): void {
    this.drum.y = -digit * DIGIT.height;
  }

  /** After the nine it rolls on to a zero. */
  toNum(digit: number): void {
    // The strip ends in a second zero, so after a roll from nine y is -400 and 400 / 40 % 10 reads
    // as 0. The next roll then starts from the upper zero, which looks the same.
    const shown = Math.round(-this.drum.y / DIGIT.height) % DIGITS.length;
    if (shown === digit) return;
    this.initNum(shown);
    const next = digit < shown ? digit + DIGITS.length : digit;
    Tween.get(this.drum).to({ y: -Math.min(next, DIGITS.length) * DIGIT.height }, ROLL_MS);
  }
}

/** The number of the round. */
export class DExpBattleRoundView extends Group {
  private readonly tens = this.addChild(new RollingDigit().set({ visible: false }));
  private readonly units = this.addChild(new RollingDigit().set({ x: DIGIT.width }));

  constructor() {
    super();
    this.set({ width: 2 * DIGIT.width, height: DIGIT.height });
  }

  show(round: number): void {
    // Round 7 shows the units alone, round 12 shows a 1 and a 2.
    this.tens.visible = round >= DIGITS.length;
    this.tens.toNum(Math.floor(round / DIGITS.length));
    this.units.toNum(round % DIGITS.length);
  }
}
