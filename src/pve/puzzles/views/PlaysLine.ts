import { Language } from "@/core/text/Language";
import { serverClock } from "@/core/time/ServerClock";
import { Color } from "@/core/utils/Color";
import { Component, type PartsOf, row, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, ONE_LINE, plusButton, spacing } from "@/widgets/theme";
import { type Plays, type PlayTerms, playsAt } from "../plays";

const playsSkin = skin("PlaysLine", () => {
  const countTxt = bodyText(ONE_LINE);
  const plusBtn = plusButton({ visible: false });
  const timeTxt = countdown("climbstairs_26", ONE_LINE);
  return {
    root: row({ gap: spacing.sm, justify: "center", height: 32 }, countTxt, plusBtn, timeTxt),
    parts: { countTxt, plusBtn, timeTxt },
  };
});

/** How many plays are left, and when the next one comes back. */
export class PlaysLine extends Component<PartsOf<typeof playsSkin>> {
  private plays: Plays = { left: 0, since: 0 };
  private terms: PlayTerms = { most: 0, seconds: 1 };

  constructor() {
    super(playsSkin);
    this.parts.timeTxt.on("complete", this.redraw, this);
  }

  get count(): number {
    return playsAt(this.plays, serverClock.serverSecond, this.terms).left;
  }

  show(plays: Plays, terms: PlayTerms): void {
    this.plays = plays;
    this.terms = terms;
    this.redraw();
  }

  private redraw(): void {
    const { countTxt, timeTxt } = this.parts;
    const { left, since } = playsAt(this.plays, serverClock.serverSecond, this.terms);
    const { most, seconds } = this.terms;
    countTxt.richText = Language.getString("climbstairs_15", left > 0 ? Color.C : Color.D, left, most);
    timeTxt.visible = left < most;
    timeTxt.endSecond = left < most ? since + seconds : undefined;
  }
}

export const playsLine = builder(PlaysLine);
