/*
 * Redeems a typed code by looking for it among the tiers of the player's activities that are in
 * progress. The tier found is claimed through its `ActivityRun`, and the changes are then sent to
 * the player.
 */
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { GIFT_CODE_ACTIVITY, MAX_CODE_LENGTH, parseGiftCode } from "@/guide/codes/rules";
import { TimedActivityRequest } from "@/guide/timed/protocol";
import { ActivityRun, type Tier } from "../activity/ActivityRun";
import { sendActivityChanges } from "../activity/activities";
import { nothing } from "../activity/unclaimed";
import { refuseWithTip } from "../core/notices";
import { ACCOUNT_CODE, ACCOUNT_CODE_KEY } from "./secretCodes";

/**
 * A tier whose `p8` yields no code gives undefined, which equals no typed text.
 */
const codeOf = ({ condition: { p8 } }: Tier) => (p8 === ACCOUNT_CODE_KEY ? ACCOUNT_CODE : parseGiftCode(p8)?.value);

function redeem(player: Player, code: string): void {
  // Upper case is applied to the typed text alone, so players may type small letters.
  const matches = (tier: Tier) => codeOf(tier) === code.toUpperCase();
  const run = ActivityRun.all(player).find(({ isProcessing, tiers }) => isProcessing && tiers.some(matches));
  const tier = run?.tiers.find(matches);
  // What follows relies on `refuseWithTip` not returning: past this point both the run and the
  // tier exist.
  if (!run || !tier) refuseWithTip("code_unknown");
  if (tier.haveGet >= tier.totalGet) refuseWithTip("code_used");
  run.claim(tier);
  sendActivityChanges(player);
}

export default defineServerFeature({
  activityKinds: {
    [GIFT_CODE_ACTIVITY]: {
      // A code asks for nothing else, and nothing is given without one.
      progress: (_run, { totalFinish }) => totalFinish,
      receive: () => refuseWithTip("code_unknown"),
      untaken: nothing,
    },
  },
  requests: [
    on(TimedActivityRequest.takeGift, [null, null, null, arg.text(MAX_CODE_LENGTH)], (player, _a, _b, _c, code) =>
      redeem(player, code),
    ),
  ],
});
