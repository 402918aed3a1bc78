import { CENTER, group, skin } from "@/engine";
import { RED_DOT, smallButton, smallPrimaryButton, stamp } from "../theme";

export const claimButtonSkin = skin("ClaimButton", () => {
  const claimBtn = smallPrimaryButton("claim_take", { ...CENTER, icon: RED_DOT });
  const goBtn = smallButton("claim_go", CENTER);
  const unreachedMark = stamp("claim_unreached", "grey", CENTER);
  const claimedMark = stamp("claim_taken", "jade", CENTER);
  return {
    root: group({ width: 104, height: 60 }, claimBtn, goBtn, unreachedMark, claimedMark),
    parts: { claimBtn, goBtn, unreachedMark, claimedMark },
  };
});
