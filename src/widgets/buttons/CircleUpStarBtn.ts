import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { Button, column, Ease, Tween } from "@/engine";
import { builder } from "../builder";
import { EffectData } from "../effects/EffectData";
import { colors, ONE_LINE, outlinedText, textSizes } from "../theme";
import { type StarUpParts, starUpSkin } from "./CircleUpStarBtn.skin";

/** More stars than this are written as a number. */
const DRAWN_STARS = 5;
const GAINS = { name: "starGains", width: 260, includeInLayout: false, touchEnabled: false, touchChildren: false };
/** They start above the god force, which stands right over the button. */
const FLIGHT = { above: 32, rise: 50, riseMs: 1100, fadeMs: 300 } as const;

/** The round button of a card screen: its stars, a ring for the shards collected and, as `label`, their count. */
export class CircleUpStarBtn extends Button<StarUpParts> {
  #star = 0;
  #maxGrade = false;

  constructor() {
    super(starUpSkin);
    this.#draw();
  }

  /** In percent. */
  get progress(): number {
    return this.parts.ring.progress;
  }

  set progress(percent: number) {
    this.parts.ring.progress = percent;
  }

  /** 0 while the card is not activated. */
  get star(): number {
    return this.#star;
  }

  set star(star: number) {
    this.#star = star;
    this.#draw();
  }

  get maxGrade(): boolean {
    return this.#maxGrade;
  }

  set maxGrade(reached: boolean) {
    this.#maxGrade = reached;
    this.#draw();
  }

  /** Flashes over the star that has just been lit. */
  flashStar(): void {
    const { stars } = this.parts;
    const { lastLit } = stars;
    if (!lastLit) return;
    const [x, y] = [lastLit.x + lastLit.width / 2, lastLit.y + lastLit.height / 2];
    stars.addChild(App.uiEffFactory.getBurst(EffectData.SHENGXING2_MC, x, y));
  }

  /** Lets what a new star has added float up from the button, even if that makes way for another at the last star. */
  setUpstarTips(gain: MaybeAttrs): void {
    const lines = AttributeUtil.getAttrArrByTemp(gain).map((richText) =>
      outlinedText({ ...ONE_LINE, richText, size: textSizes.heading, textColor: colors.gain }),
    );
    const gains = column(GAINS, ...lines);
    this.parent?.addChild(gains);
    gains.set({ x: this.x + (this.width - GAINS.width) / 2, y: this.y - gains.height - FLIGHT.above });
    Tween.get(gains)
      .to({ y: gains.y - FLIGHT.rise }, FLIGHT.riseMs, Ease.sineOut)
      .to({ alpha: 0 }, FLIGHT.fadeMs)
      .call(() => gains.dispose());
  }

  #draw(): void {
    const { stars, starCount, verb } = this.parts;
    const counted = this.#star > DRAWN_STARS;
    stars.set({ maximum: counted ? 1 : DRAWN_STARS, value: this.#star });
    starCount.set({ text: `×${this.#star}`, visible: counted });
    const step = this.#star > 0 ? "star_up" : "star_activate";
    verb.text = Language.getString(this.#maxGrade ? "star_full" : step);
    this.currentState = this.#maxGrade ? "max" : "";
  }
}

export const starUpButton = builder(CircleUpStarBtn);
