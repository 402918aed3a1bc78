/*
 * Hooks the shared growth machinery into the program: its models, proxy and pop-up, and in
 * `register` its formulas, red-dot checks, links, slots and conditions. The slots and conditions
 * let other features ask about cards without importing this one. Their callbacks find the model or
 * the owner of a type code when they are called, so a card system that is added later is answered
 * for too.
 */
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { starGradeSlot, UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { cardStarsSlot } from "@/mainui/bars/PieceWatcher";
import { typeMarkRules } from "@/widgets/items/typeMarks";
import { growthFormulas } from "../formulas/growthFormulas";
import { cardMark } from "./cardMark";
import { countHeld } from "./cardTabs";
import { giftPackLink } from "./giftPackLink";
import { ownerOf } from "./growthOwners";
import { TurnSuitManager } from "./light/TurnSuitManager";
import { TurnSuitMsgProxy } from "./light/TurnSuitMsgProxy";
import { pageLinks } from "./pageLinks";
import { CARD_STAR_CONDITION, FULLY_FED_CONDITION, SPENT_CARD_CONDITION, SPENT_SUBSTITUTE_CONDITION } from "./protocol";
import { cardChecks } from "./redPoints";
import { cardFormulas } from "./rules/curves";
import { isFullyFed } from "./rules/fullyFed";
import { starStock } from "./rules/starRules";
import { storyLink } from "./storyLink";
import { ToolManager } from "./ToolManager";
import type { CardAttrPop } from "./views/popups/CardAttrPop";

type Curves = typeof cardFormulas & typeof growthFormulas;

/**
 * Has to name the same two tables that `register` hands to `addFormulas`, or the type checker and
 * the running program would know different formulas.
 */
declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends Curves {}
}

declare module "@/core/App" {
  interface AppMembers {
    tool: ToolManager;
    ts: TurnSuitManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A suit or the light grade of a card has changed. */
    TURN_SUIT: [];
    /** The announcement of a new step has closed: the moment for a growth screen to offer its pack. */
    UPGRADEGIFT_POP: [];
    /** A newly opened system has been unveiled, so its page may bring out the figure that it held back. */
    AVATAR_SHOW: [];
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    CardAttrPop: CardAttrPop;
  }
}

export default defineFeature({
  models: () => ({ tool: ToolManager.instance, ts: TurnSuitManager.instance }),
  proxies: [TurnSuitMsgProxy],
  popups: { CardAttrPop: () => import("./views/popups/CardAttrPop") },
  register() {
    addFormulas({ ...cardFormulas, ...growthFormulas });
    addRedPointChecks(cardChecks);
    pageLinks.register("giftBtn", giftPackLink());
    pageLinks.register("storyBtn", storyLink);
    typeMarkRules.register("card", cardMark);
    // `App.tool` is read inside the callback, at each question, and not while the slot is being
    // filled.
    starGradeSlot.fill((type, sonType) => App.tool.getUpStarGrade(type, sonType));
    cardStarsSlot.fill({
      getGoodsUpStarGrade: (tid) => App.tool.getGoodsUpStarGrade(tid),
      copiesNeeded: (card, star) => starStock(card, star, countHeld).need,
      canRaise: (card) => cardChecks.checkUpStarTempRP(card),
      // A type code without a card system counts as not wearable.
      isWearable: ({ masType, sonType }) => ownerOf(masType).cards?.rules.wear(sonType).ok ?? false,
    });
    // Progress is the card's star count. An id that belongs to no card counts as zero stars.
    addCondition(CARD_STAR_CONDITION, {
      progress(tid) {
        const card = UpgradeTempCate.getGradeTempByTId(Number(tid));
        return card ? App.tool.getUpStarGrade(card.masType, card.sonType) : 0;
      },
      text: "advance_star_condition",
    });
    // Progress is 1 once the card is spent and 0 before. It is also 0 for an unknown id and for a
    // card whose type has no card system.
    addCondition(SPENT_CARD_CONDITION, {
      progress(tid) {
        const card = UpgradeTempCate.getGradeTempByTId(Number(tid));
        return Number((card && ownerOf(card.masType).cards?.isSpent(card)) ?? false);
      },
    });
    // Takes a type code where the other conditions here take an item id, and asks about all cards
    // of that type together.
    addCondition(SPENT_SUBSTITUTE_CONDITION, {
      progress: (cardType) => Number(ownerOf(Number(cardType)).cards?.hasAllStars() ?? false),
    });
    // `isFullyFed` gets the star lookup handed in, so the rule itself does not depend on the
    // running app.
    addCondition(FULLY_FED_CONDITION, {
      progress: (tid) =>
        Number(isFullyFed(Number(tid), ({ masType, sonType }) => App.tool.getUpStarGrade(masType, sonType))),
    });
  },
});
