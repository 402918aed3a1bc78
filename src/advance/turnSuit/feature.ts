/*
 * Connects the turn suits to the rest of the app: the model becomes `App.turnSuits`, and
 * `register` adds the red point checks, the ways in and a tab among the fetters. The switch entry
 * and the jump both run `openTurnSuits`, as does the page link, and so all lead to that tab.
 */
import { pageLinks } from "@/advance/shared/pageLinks";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { addFetterTab, FetterPlace } from "../fetters/fetterPlaces";
import { TURN_SUIT_JUMP, TURN_SUIT_SWITCH } from "./protocol";
import { turnSuitChecks } from "./redPoints";
import { SuitManager } from "./SuitManager";
import { openTurnSuits, turnSuitLink } from "./turnSuitLink";

/**
 * Declares the type only; the value comes from `models` below.
 */
declare module "@/core/App" {
  interface AppMembers {
    turnSuits: SuitManager;
  }
}

export default defineFeature({
  models: () => ({ turnSuits: SuitManager.instance }),
  register() {
    addRedPointChecks(turnSuitChecks);
    functionEntries.register(TURN_SUIT_SWITCH, openTurnSuits);
    addJump(TURN_SUIT_JUMP, openTurnSuits, {
      openType: TURN_SUIT_SWITCH,
      page: "FettersFrame",
      canGrow: turnSuitChecks.getTurnSuitEnterRed,
    });
    pageLinks.register("turnSuitBtn", turnSuitLink);
    // The tab is described in a function, which puts off reading `SuitManager.events`. That list
    // is built from the card systems, and is complete only once all features have registered.
    addFetterTab(FetterPlace.TurnSuit, () => ({
      label: "turnsuit_title",
      background: sceneryName("turn_suit"),
      switchId: TURN_SUIT_SWITCH,
      page: lazyPage("TurnSuitPopUI", () => import("./views/TurnSuitPopUI")),
      redDot: { check: turnSuitChecks.getTurnSuitEnterRed, events: SuitManager.instance.events },
    }));
  },
});
