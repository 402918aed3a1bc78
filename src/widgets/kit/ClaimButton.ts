import { Component, type PartsOf } from "@/engine";
import { builder } from "../builder";
import { claimButtonSkin } from "./ClaimButton.skin";
import { ClaimState } from "./claimState";

/** A reward that is claimed once something has been reached. */
export interface Claim {
  state: ClaimState;
  claim(): void;
  /** Leads to where it can be reached; without it an unreached reward has only a stamp. */
  go?(): void;
}

/** The end of a reward's row: a button to claim it, one to go and earn it, or a stamp. */
export class ClaimButton extends Component<PartsOf<typeof claimButtonSkin>> {
  private shown: Claim | undefined;

  constructor() {
    super(claimButtonSkin);
    this.parts.claimBtn.on("tap", () => this.shown?.claim());
    this.parts.goBtn.on("tap", () => this.shown?.go?.());
  }

  show(claim: Claim): void {
    const { claimBtn, goBtn, unreachedMark, claimedMark } = this.parts;
    const unreached = claim.state === ClaimState.Unreached;
    this.shown = claim;
    claimBtn.visible = claim.state === ClaimState.Claimable;
    goBtn.visible = unreached && claim.go !== undefined;
    unreachedMark.visible = unreached && claim.go === undefined;
    claimedMark.visible = claim.state === ClaimState.Claimed;
  }
}

export const claimButton = builder(ClaimButton);
