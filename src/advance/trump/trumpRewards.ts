/*
 * Links card systems to the packs that reward their progress. A system's card type leads to a
 * reward code, the code to its packs, and from these come the button on the grade page, its red
 * point and the screen it opens. Taking a reward goes through the talisman's own request or the
 * common purchase.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import type { CardManager } from "@/advance/shared/CardManager";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { allCardSystems } from "@/advance/shared/growthOwners";
import type { PageLink } from "@/advance/shared/pageLinks";
import { TailsmanMsgProxy } from "@/advance/talisman/TailsmanMsgProxy";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { isPackBought } from "@/shop/packs/isPackBought";
import { REWARD_CODE_OF_CARDS, REWARD_CODES, REWARD_EFFECT } from "./protocol";

/**
 * Besides bought packs, the gates can change what may be shown, so their events count too.
 */
export const REWARD_EVENTS = [GEvent.GOODPACKAGE_UPDATE, ...GATE_EVENTS];

const packsOf = (code: number) => IndulgenceGiftCate.instance.getMasTypeTempByMas(code);

export const checkTrumpRewardRp = (code: number): boolean => packsOf(code).some((pack) => isGPackCanShowByTemp(pack));

/** The talisman has a request of its own for these. */
export function takeReward({ mastype, tid }: GiftPackTemp): void {
  // The talisman's card type 174 gives code 36, so packs of master type 36 take this way.
  if (mastype === REWARD_CODE_OF_CARDS[talismanSystem.types.card]) TailsmanMsgProxy.getTimeLimReward(tid);
  else DirectBuyMsgProxy.buyGoodsPackage(tid);
}

/**
 * A system without reward packs gets 0, which is not among the reward codes.
 */
const codeOf = ({ system }: CardManager) => REWARD_CODE_OF_CARDS[system.types.card] ?? 0;

/** The system whose progress the packs of a code reward. */
export const rewardedSystem = (code: number): CardSystem | undefined =>
  allCardSystems().find((cards) => codeOf(cards) === code)?.system;

/** The button on a system's grade page, for as long as it has a reward left. */
export const trumpRewardLink: PageLink = {
  page: "grade",
  label: "trump_reward",
  picture: advanceArt("pack"),
  // The talisman brings an effect of its own; a system without one gets the common effect.
  effect: ({ system }) => system.gradeArt?.rewardEffect ?? REWARD_EFFECT,
  // `every` holds for an empty list, so a code without packs shows no button.
  shown: (cards) => !packsOf(codeOf(cards)).every(isPackBought),
  redDot: (cards) => checkTrumpRewardRp(codeOf(cards)),
  // The frame wants the place in `REWARD_CODES`, not the code: 36 opens it with 2. Reordering that
  // list changes what the frame is told.
  open: (cards) => App.ui.open("TrumpRewardFrame", REWARD_CODES.indexOf(codeOf(cards))),
  events: REWARD_EVENTS,
};
