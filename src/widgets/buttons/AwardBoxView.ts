import { Button, Tween } from "@/engine";
import { builder } from "../builder";
import { ClaimState } from "../kit/claimState";
import { RED_DOT } from "../theme";
import { type AwardBoxParts, awardBoxSkin } from "./AwardBoxView.skin";

const SKIN_STATES: Record<ClaimState, string> = {
  [ClaimState.Unreached]: "",
  [ClaimState.Claimable]: "claimable",
  [ClaimState.Claimed]: "claimed",
};

const TILT = 9;
const SWING_MS = 70;
const REST_MS = 1100;

/** A reward chest: shut, then shaking under a red dot while it can be claimed, then open. `label` lies on its foot. */
export class AwardBoxView extends Button<AwardBoxParts> {
  #state: ClaimState = ClaimState.Unreached;

  constructor() {
    super(awardBoxSkin);
  }

  get state(): ClaimState {
    return this.#state;
  }

  set state(state: ClaimState) {
    if (state === this.#state) return;
    this.#state = state;
    this.currentState = SKIN_STATES[state];
    this.icon = state === ClaimState.Claimable ? RED_DOT : null;
    const { boxImg } = this.parts;
    Tween.removeTweens(boxImg);
    boxImg.rotation = 0;
    if (state !== ClaimState.Claimable) return;
    const shake = Tween.get(boxImg, { loop: true });
    for (const rotation of [-TILT, TILT, -TILT, TILT, 0]) shake.to({ rotation }, SWING_MS);
    shake.wait(REST_MS);
  }
}

export const awardBox = builder(AwardBoxView);
