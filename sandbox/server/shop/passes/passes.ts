/*
 * Connects the pass book to the client and to the pack shop. The pack that unlocks a pass is
 * bought like any other: its check here asks `isForSale`, and once packs.ts has handed it over,
 * `packReceived` leads to `activate`. Ended passes are settled at login and on each new day.
 */
import { arg, defineServerFeature, ensure, on, when } from "@sandbox/server/runtime";
import { ClaimOp, PassRequest, PassTrackId } from "@/shop/passes/protocol";
import { ACTIVATION_TYPE, PASS_TYPES, passRule } from "@/shop/passes/rules";
import { refuseWithTip } from "../../core/notices";
import { packReceived } from "../packs";
import { activate, claimPass, claimTier, isForSale, periodOf, sendPassChanges, settlePasses } from "./passBook";

/**
 * Passes without a rule or a master type add nothing to the list.
 */
const tierTypes = PASS_TYPES.flatMap((type) => passRule(type)?.mastype ?? []);

export default defineServerFeature({
  requests: [
    on(
      PassRequest.claim,
      [ClaimOp.One, arg.count, arg.oneOf([PassTrackId.Free, PassTrackId.Paid]), arg.count],
      (player, _op, tierId, track, type) => claimTier(player, tierId, track, type),
    ),
    on(PassRequest.claim, [ClaimOp.All, arg.count], (player, _op, type) => claimPass(player, type)),
  ],
  // A pass can be bought again whenever it starts afresh.
  packPeriods: { [ACTIVATION_TYPE]: (player, { p3 = 0 }) => periodOf(player, p3) },
  packChecks: {
    ...Object.fromEntries(tierTypes.map((mastype) => [mastype, () => ensure(false, "earned, not bought")])),
    // Refuses a pack for another step than the present one, or for a step already bought.
    [ACTIVATION_TYPE](player, pack) {
      if (!isForSale(player, pack)) refuseWithTip("pack_locked");
    },
  },
  listeners: [
    when(packReceived, (player, pack) => {
      // The event fires for packs of all types, so others must be passed over.
      if (pack.mastype === ACTIVATION_TYPE) activate(player, pack);
    }),
  ],
  onLogin: settlePasses,
  onNewDay: settlePasses,
  onSecond: sendPassChanges,
});
