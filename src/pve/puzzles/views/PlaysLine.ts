/*
 * Shows how many plays are left, with a countdown to the next one, and tells its owner the number
 * on request. It keeps the plays as last given by show and works out the present number from the
 * server's clock, so plays come back without a new message.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { Language } from "@/core/text/Language";
import { serverClock } from "@/core/time/ServerClock";
import { Color } from "@/core/utils/Color";
import { Component, group, type PartsOf, row, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, ONE_LINE, plusButton, redDot, spacing } from "@/widgets/theme";
import { hasAllPlays } from "../hasAllPlays";
import { type Plays, type PlayTerms, playsAt, playTerms } from "../plays";

const playsSkin = skin("PlaysLine", () => {
  const countTxt = bodyText(ONE_LINE);
  const dotImg = redDot({ right: -20 });
  const plusBtn = plusButton({ visible: false });
  const timeTxt = countdown("climbstairs_26", ONE_LINE);
  return {
    root: row({ gap: spacing.xl, justify: "center", height: 32 }, group(countTxt, dotImg), plusBtn, timeTxt),
    parts: { countTxt, dotImg, plusBtn, timeTxt },
  };
});

/** How many plays are left, and when the next one comes back. It calls while none can. */
export class PlaysLine extends Component<PartsOf<typeof playsSkin>> {
  private plays: Plays = { left: 0, since: 0 };
  private activity: FunnyVo | undefined;

  constructor() {
    super(playsSkin);
    // When the countdown ends another play is due, so the line is worked out again and the next
    // countdown starts if plays are still lacking.
    this.parts.timeTxt.on("complete", this.redraw, this);
  }

  get count(): number {
    // Worked out at every reading, so that a play that has come back since the last drawing counts
    // at once.
    return playsAt(this.plays, serverClock.serverSecond, this.terms).left;
  }

  private get terms(): PlayTerms {
    // Stands in until show has brought an activity.
    return this.activity ? playTerms(this.activity) : { most: 0, seconds: 1 };
  }

  show(activity: FunnyVo, plays: Plays): void {
    this.activity = activity;
    this.plays = plays;
    this.redraw();
  }

  private redraw(): void {
    const { countTxt, dotImg, timeTxt } = this.parts;
    const { left, since } = playsAt(this.plays, serverClock.serverSecond, this.terms);
    const { most, seconds } = this.terms;
    countTxt.richText = Language.getString("climbstairs_15", left > 0 ? Color.C : Color.D, left, most);
    dotImg.visible = this.activity !== undefined && hasAllPlays(this.activity, this.plays);
    // With since at 1000 and 600 seconds for each play, the countdown ends at 1600. When all plays
    // are there it has no end, and the next line puts a fixed text in its place.
    timeTxt.endSecond = left < most ? since + seconds : undefined;
    if (left >= most) timeTxt.text = Language.getString("climbstairs_17");
  }
}

export const playsLine = builder(PlaysLine);
