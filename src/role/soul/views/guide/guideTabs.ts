import { App } from "@/core/App";
import type { Tab } from "@/widgets/kit/Tab";
import { GUIDE_EVENTS } from "../../soulEvents";
import { SoulGuideFetterView } from "./SoulGuideFetterView";
import { SoulGuideView } from "./SoulGuideView";

export const guideTabs: readonly Tab[] = [
  {
    key: 0,
    name: "cardsBtn",
    label: "soul_tab_guide",
    page: () => new SoulGuideView(),
    redDot: { check: () => App.soul.guide.dots.cards(), events: GUIDE_EVENTS },
  },
  {
    key: 1,
    name: "fettersBtn",
    label: "advance_tab_fetters",
    page: () => new SoulGuideFetterView(),
    redDot: { check: () => App.soul.guide.dots.fetters(), events: GUIDE_EVENTS },
  },
];
