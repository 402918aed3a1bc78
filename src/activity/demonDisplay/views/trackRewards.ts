/*
 * Turns the gift rows of one type into steps of a reward track, each with the tasks it needs and a
 * function that claims it. `isClaimed` is read once per call, so the list must be built again to
 * show a new claim.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import type { TrackReward } from "@/widgets/kit/RewardTrack";
import { DemonDisplayMsgProxy } from "../DemonDisplayMsgProxy";
import { giftRows, tasksNeeded } from "../rules";

/** What finished tasks earn. */
export const trackRewards = (mastype: number): TrackReward[] =>
  giftRows(mastype).map((gift) => ({
    need: tasksNeeded(gift),
    goods: previewGoods(gift.preview),
    isClaimed: App.dd.isGetReward(gift.tid),
    claim: () => DemonDisplayMsgProxy.claimReward(gift.tid),
  }));
