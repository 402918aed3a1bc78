/*
 * Shows a goods icon beside a number that glides to each new count. Setting the count stores it as
 * the goal and tweens a plain object towards it, and each change of that object redraws the text
 * as a whole number.
 */
import { Component, type PartsOf, row, skin, Tween } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { outlinedText, spacing } from "@/widgets/theme";

const ROLL_MS = 330;

const counterSkin = skin("GoodsCounter", () => {
  const goodsIcon = smallIcon();
  const countTxt = outlinedText({ text: "0" });
  return { root: row({ gap: spacing.xs }, goodsIcon, countTxt), parts: { goodsIcon, countTxt } };
});

/** What a run has yielded of one kind of goods. The figure rolls up to a new count. */
export class GoodsCounter extends Component<PartsOf<typeof counterSkin>> {
  private readonly shown = { count: 0 };
  private goal = 0;

  constructor(readonly tid: number) {
    super(counterSkin);
    this.parts.goodsIcon.goodsTid = tid;
    this.own(() => Tween.removeTweens(this.shown));
  }

  set count(count: number) {
    if (count === this.goal) return;
    this.goal = count;
    // A roll still under way is dropped, so the new one starts from the figure reached so far.
    Tween.removeTweens(this.shown);
    Tween.get(this.shown, { onChange: () => this.draw() }).to({ count }, ROLL_MS);
  }

  private draw(): void {
    this.parts.countTxt.text = String(Math.round(this.shown.count));
  }
}
