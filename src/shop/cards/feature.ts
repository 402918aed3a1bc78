/*
 * Connects the privilege cards to the game: their models on App, their message proxies, a screen
 * loaded on demand, and what register adds, such as red points, a condition, a jump and a bar
 * button. The opener, the jump and the button all go through openPriCard2, which tests the switch
 * before it opens the screen. The module declarations add types only and have to match what is
 * registered at run time.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { AuraSwitch, AuraType } from "@/cultivation/aura/protocol";
import { addBarButton } from "@/mainui/addBarButton";
import { jumpConditions } from "@/widgets/items/jumpChoice";
import { PrivilegeCardManager } from "./PrivilegeCardManager";
import { PrivilegeCardMsgProxy } from "./PrivilegeCardMsgProxy";
import { CARD_TYPES, CardJump, CardSwitch, LUCKY_CARD, LUCKY_CARD_CONDITION } from "./protocol";
import { areCardsOffered, cardChecks } from "./redPoints";
import { SupremeManager } from "./SupremeManager";
import { SupremeMsgProxy } from "./SupremeMsgProxy";
import type { PrivilegeCardFrame } from "./views/PrivilegeCardFrame";

/**
 * Derived from the object itself, so that a check added to cardChecks is typed without a change
 * here.
 */
type CardChecks = typeof cardChecks;

declare module "@/core/App" {
  // These names have to be the keys that models returns below.
  interface AppMembers {
    pc: PrivilegeCardManager;
    supreme: SupremeManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    PRIVILEGE_CARD_UPDATE: [];
    /** How often luck may help against bosses has changed. */
    BOSS_LUCKY_COUNT: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CardChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param position That of the card to show, from 0 on. */
    openPriCard2(position?: number): void;
  }
}
declare module "@/social/profile/OtherPlayerVo" {
  interface OtherPlayerInfo {
    /** The types of the active cards. */
    privileges?: number[];
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    PrivilegeCardFrame: PrivilegeCardFrame;
  }
}

/** Without a position the screen itself chooses the card that matters now. */
const openPriCard2 = (position?: number): boolean =>
  isopen(CardSwitch.All) && App.ui.$open(UIConst.PRIVILEGE_CARD, position === undefined ? [] : [position]);

/**
 * Goods count as well, because a card token in the bag can change the next step of a card.
 */
const EVENTS = [GEvent.PRIVILEGE_CARD_UPDATE, GEvent.GOODS_UPDATE];

export default defineFeature({
  models: () => ({ pc: PrivilegeCardManager.instance, supreme: SupremeManager.instance }),
  proxies: [PrivilegeCardMsgProxy, SupremeMsgProxy],
  frames: { [UIConst.PRIVILEGE_CARD]: () => import("./views/PrivilegeCardFrame") },
  register() {
    addRedPointChecks(cardChecks);
    addCondition(LUCKY_CARD_CONDITION, {
      // The flag becomes 0 or 1, so the progress is 1 exactly while the lucky card is active.
      progress: () => Number(App.pc.getActvieStatus(LUCKY_CARD)),
      text: "lucky_card_condition",
    });
    addOpenHelpers({ openPriCard2 });
    // Wrapped in a function without parameters, so that nothing the caller passes can be taken for
    // a card position.
    addJump(CardJump, () => openPriCard2(), { openType: CardSwitch.All, isThere: areCardsOffered });
    // Each card has a switch of its own, under which its jump condition is kept. Type 3, for
    // example, registers under 265 and holds while card 3 is active.
    for (const type of CARD_TYPES) jumpConditions.register(CardSwitch[type], () => App.pc.getActvieStatus(type));
    addBarButton("left", {
      type: "privilege_card",
      switches: [CardSwitch.All],
      check: areCardsOffered,
      recheckOn: EVENTS,
      // Called without a position, which leaves the choice of the card to the screen.
      click: () => openPriCard2(),
      // The aura has a page of the cards too, and calls for them once it is open.
      dot: {
        // The card check runs only while the aura is closed, so the two entrances do not both show
        // a dot for the cards.
        check: () => !isopen(AuraSwitch[AuraType.Aura], false) && cardChecks.checkPrivilegeEnterRed(),
        events: EVENTS,
      },
    });
  },
});
