/*
 * Ties the fairy cards into the game: their model, their message proxy, a tab in the collection
 * hub and the ways that lead to it. The function entry and the jump share one opener, which passes
 * the tab's key to the hub screen. The red dot asks the model whether a card can grow, so it
 * agrees with the dots on the cards themselves.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { FairyCardManager } from "./FairyCardManager";
import { FairyCardMsgProxy } from "./FairyCardMsgProxy";
import { FAIRY_CARD, FAIRY_CARD_JUMP, FAIRY_CARD_SWITCH, FAIRY_CARD_TAB } from "./protocol";

declare module "@/core/App" {
  interface AppMembers {
    fairycard: FairyCardManager;
  }
}

/**
 * Goods count as well as the record, since an item gained or spent changes whether a star or a
 * grade can be paid for.
 */
const EVENTS: readonly EventName[] = [GEvent.FAIRYCARD_INFO, GEvent.GOODS_UPDATE];

const openFairyCards = openHelper({
  screen: UIConst.COLLECTION,
  switches: [FAIRY_CARD_SWITCH],
  pageEvent: null,
  params: () => [FAIRY_CARD_TAB],
});

export default defineFeature({
  models: () => ({ fairycard: FairyCardManager.instance }),
  proxies: [FairyCardMsgProxy],
  register() {
    // One card that can take a star or a grade is enough, and `some` stops at the first.
    const check = whileOpen(FAIRY_CARD_SWITCH, () =>
      rowsOf(FAIRY_CARD).some(({ sonType }) => App.fairycard.canGrow(sonType)),
    );
    addHubTab(UIConst.COLLECTION, {
      key: FAIRY_CARD_TAB,
      label: "fairycard_tab",
      background: sceneryName("fairyCard"),
      switchId: FAIRY_CARD_SWITCH,
      page: lazyPage("FairyCardView", () => import("./views/FairyCardView")),
      redDot: { check, events: EVENTS },
    });
    // The star is looked up through `App` at call time, so the answer follows the current record.
    addGrowthOwner(FAIRY_CARD, { events: EVENTS, star: (card) => App.fairycard.getCardStar(card) });
    functionEntries.register(FAIRY_CARD_SWITCH, () => openFairyCards());
    addJump(FAIRY_CARD_JUMP, () => openFairyCards(), { openType: FAIRY_CARD_SWITCH, page: UIConst.COLLECTION });
  },
});
