/*
 * Piles two buttons, three stamps and a line of text on the centre of one small group. They
 * overlap, so `ClaimButton.show` has to set the visibility of each part to suit the claim's state.
 */
import { CENTER, group, skin } from "@/engine";
import { smallEffectButton } from "../buttons/SimpleEffectBtn";
import { caption, RED_DOT, smallButton, stamp } from "../theme";

export const CLAIM_TEXT = "claim_take";
export const GO_TEXT = "claim_go";
export const CLAIMED_TEXT = "claim_taken";

const WIDTH = 104;
/** As large as the other buttons. */
const CLAIM_SIZE = { width: 100, height: 40 };

export const claimButtonSkin = skin("ClaimButton", () => {
  const claimBtn = smallEffectButton(CLAIM_TEXT, { ...CENTER, ...CLAIM_SIZE, icon: RED_DOT });
  const goBtn = smallButton(GO_TEXT, CENTER);
  const unreachedMark = stamp("claim_unreached", "grey", CENTER);
  const claimedMark = stamp(CLAIMED_TEXT, "jade", CENTER);
  const soldMark = stamp("claim_sold", "red", CENTER);
  // It has the full width of the group, so a reason is centred over the same spot as the stamps.
  const reasonLab = caption({ ...CENTER, width: WIDTH, textAlign: "center" });
  return {
    root: group({ width: WIDTH, height: 60 }, claimBtn, goBtn, unreachedMark, claimedMark, soldMark, reasonLab),
    parts: { claimBtn, goBtn, unreachedMark, claimedMark, soldMark, reasonLab },
  };
});
