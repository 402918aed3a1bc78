/*
 * Serves the talisman by the shared card rules and adds one request of its own, which buys a
 * reward pack.
 */
import { arg, defineServerFeature, ensure, on } from "@sandbox/server/runtime";
import { TAKE_REWARD, TailsmanRequest } from "@/advance/talisman/protocol";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { REWARD_CODE_OF_CARDS } from "@/advance/trump/protocol";
import { buyPack, packById } from "../shop/packs";
import { cardSystemFeature } from "./shared/cardSystemFeature";

const shared = cardSystemFeature(talismanSystem);

const takeReward = on(TailsmanRequest.timeLimitedReward, [TAKE_REWARD, arg.count], (player, _op, rewardId) => {
  const pack = packById(rewardId);
  // The id comes from the request and may name any pack, so the pack's type is checked before the
  // purchase.
  ensure(pack.mastype === REWARD_CODE_OF_CARDS[talismanSystem.types.card], "not a reward of the talisman");
  buyPack(player, pack);
});

/**
 * The shared requests are listed again because the new array replaces the one from the spread.
 */
export default defineServerFeature({ ...shared, requests: [...shared.requests, takeReward] });
