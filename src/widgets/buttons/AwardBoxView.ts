import { Button } from "@/engine";
import { builder } from "../builder";
import { shakeBox } from "../effects/shakeBox";
import { ClaimState } from "../kit/claimState";
import { RED_DOT } from "../theme";
import { type AwardBoxParts, awardBoxSkin } from "./AwardBoxView.skin";

const SKIN_STATES: Record<ClaimState, string> = {
  [ClaimState.Unreached]: "",
  [ClaimState.Claimable]: "claimable",
  [ClaimState.Claimed]: "claimed",
};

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
    shakeBox(this.parts.boxImg, state === ClaimState.Claimable);
  }
}

export const awardBox = builder(AwardBoxView);
