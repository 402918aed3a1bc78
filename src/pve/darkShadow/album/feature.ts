/*
 * Adds the harmony tab to the collection hub. The tab is shown once the dark shadow is activated,
 * loads its page on demand, and joins the dots of the suit and the spirit fires into one.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { RoadSwitch } from "@/fairy/road/protocol";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { HARMONY_TAB } from "../protocol";
import { fireDot, suitDot } from "./redPoints";

export default defineFeature({
  register: () =>
    addHubTab(UIConst.COLLECTION, {
      key: HARMONY_TAB,
      name: "harmonyBtn",
      label: "godsuit73_3",
      background: sceneryName("harmony_album"),
      switchId: RoadSwitch.DarkShadow,
      shown: () => App.dsa.activeDsa,
      page: lazyPage("ShadowView", () => import("./views/ShadowView")),
      redDot: {
        // Either dot lights the tab; their event lists are merged without duplicates.
        check: () => suitDot.check() || fireDot.check(),
        events: [...new Set([...suitDot.events, ...fireDot.events])],
      },
    }),
});
