import { Language } from "@/core/text/Language";
import { Component, type PartsOf } from "@/engine";
import { builder } from "../builder";
import { RED_DOT } from "../theme";
import { CLAIM_TEXT, CLAIMED_TEXT, claimButtonSkin, GO_TEXT } from "./ClaimButton.skin";
import { ClaimState } from "./claimState";
import { TapGuard } from "./TapGuard";

/** A reward that is claimed once something has been reached. */
export interface Claim {
  state: ClaimState;
  claim(): void;
  /** Leads to where it can be reached; without it an unreached reward has only a stamp. */
  go?(): void;
  /** Why it can't be reached or claimed now, such as the chapter that opens the way there. It takes the place of that way. */
  reason?: string;
  /** Text keys in place of the buttons' usual words. */
  claimKey?: string;
  goKey?: string;
  /** The same for the stamp of what has been claimed. */
  claimedKey?: string;
  /** It is for sale, not earned: it calls for no attention, and can be sold out. */
  sold?: boolean;
  /** It is for sale, but the player wants to be told. */
  calls?: boolean;
}

/**
 * The end of a reward's row: a button to claim it, round which lights run, one to go and earn it, or a stamp. A double
 * tap claims once.
 */
export class ClaimButton extends Component<PartsOf<typeof claimButtonSkin>> {
  private readonly guard = new TapGuard();
  private shown: Claim | undefined;

  constructor() {
    super(claimButtonSkin);
    this.parts.claimBtn.on("tap", () => this.guard.accept() && this.shown?.claim());
    this.parts.goBtn.on("tap", () => this.shown?.go?.());
  }

  show(claim: Claim): void {
    const { claimBtn, goBtn, unreachedMark, claimedMark, soldMark, reasonLab } = this.parts;
    const { claimKey = CLAIM_TEXT, goKey = GO_TEXT, claimedKey = CLAIMED_TEXT } = claim;
    const { sold = false, calls = !sold, reason = "" } = claim;
    const isUnreached = claim.state === ClaimState.Unreached;
    const isWithinReach = isUnreached && reason === "";
    this.shown = claim;
    this.guard.release();
    claimBtn.set({
      visible: claim.state === ClaimState.Claimable,
      label: Language.getString(claimKey),
      icon: calls ? RED_DOT : undefined,
      effVisible: calls,
    });
    reasonLab.set({ visible: isUnreached && !isWithinReach, text: reason });
    goBtn.set({ visible: isWithinReach && claim.go !== undefined, label: Language.getString(goKey) });
    unreachedMark.visible = isWithinReach && claim.go === undefined;
    claimedMark.set({ visible: claim.state === ClaimState.Claimed && !sold, label: Language.getString(claimedKey) });
    soldMark.visible = claim.state === ClaimState.Claimed && sold;
  }
}

export const claimButton = builder(ClaimButton);
