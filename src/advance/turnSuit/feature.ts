import { pageLinks } from "@/advance/shared/pageLinks";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { addFetterTab, FetterPlace } from "../fetters/fetterPlaces";
import { TURN_SUIT_SWITCH } from "./protocol";
import { turnSuitChecks } from "./redPoints";
import { SuitManager } from "./SuitManager";
import { turnSuitLink } from "./turnSuitLink";

declare module "@/core/App" {
  interface AppMembers {
    turnSuits: SuitManager;
  }
}

export default defineFeature({
  models: () => ({ turnSuits: SuitManager.instance }),
  register() {
    addRedPointChecks(turnSuitChecks);
    pageLinks.register("turnSuitBtn", turnSuitLink);
    addFetterTab(FetterPlace.TurnSuit, () => ({
      label: "turnsuit_title",
      background: sceneryName("turn_suit"),
      switchId: TURN_SUIT_SWITCH,
      page: lazyPage("TurnSuitPopUI", () => import("./views/TurnSuitPopUI")),
      redDot: { check: turnSuitChecks.getTurnSuitEnterRed, events: SuitManager.instance.events },
    }));
  },
});
