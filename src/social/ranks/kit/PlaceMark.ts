/*
 * Draws a place or a range in a box of fixed size. Setting `place` goes through `area`, which
 * chooses between medal, digits and range text and sets all three each time, so one mark can be
 * reused for other places. The glow is a separate layer that depends on the display quality too.
 */
import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { CENTER, Group, image, row } from "@/engine";
import { builder } from "@/widgets/builder";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { heading, ONE_LINE } from "@/widgets/theme";
import { OPEN_END, type PlaceArea } from "../rankSteps";

const SIZE = { width: 64, height: 48 } as const;
/**
 * The picture's name is built from the place, so each place up to this number needs its own
 * `core_icon_rank` picture.
 */
const MEDALS = 3;
const GLOW = { ...CENTER, scaleX: 0.56, scaleY: 0.56 } as const;

/** A place or a range of places: a medal, digits, "4-10" or "11+". The first place glows. */
export class PlaceMark extends Group {
  private readonly medal = this.addChild(image({ ...CENTER, width: 46, height: 46 }));
  private readonly digits = new NumberView();
  private readonly range = this.addChild(heading({ ...ONE_LINE, ...CENTER, width: SIZE.width }));

  private glow: LoopingEffect | undefined;

  constructor() {
    super();
    this.set(SIZE);
    this.addChild(row(CENTER, this.digits));
  }

  set place(place: number) {
    this.area = [place];
  }

  /**
   * With one number `last` falls back to `first`: [2] gives a medal, [5] digits, [4, 10] the range
   * text and [11, OPEN_END] "11+".
   */
  set area([first = 0, last = first]: PlaceArea) {
    const isOne = first === last;
    const hasMedal = isOne && first >= 1 && first <= MEDALS;
    this.medal.set({ visible: hasMedal, source: hasMedal ? `core_json.core_icon_rank${first}_png` : undefined });
    this.showGlow(isOne && first === 1 && App.gamesetting.isHigher(DisplayQuality.High));
    this.digits.visible = isOne && !hasMedal;
    if (this.digits.visible) App.bitmapNum.getView(NumberFont.Rank, first, 0, this.digits);
    this.range.text = isOne ? "" : last === OPEN_END ? `${first}+` : Language.getString("task64", first, last);
  }

  private showGlow(shown: boolean): void {
    // The effect is made when first needed and then kept, so marks that never show it create none.
    // Index 0 puts it behind the medal and the digits.
    if (shown) this.glow ??= this.addChildAt(new LoopingEffect().set(GLOW), 0);
    if (this.glow) this.glow.key = shown ? EffectData.CK_JINKA : undefined;
  }
}

export const placeMark = builder(PlaceMark);
