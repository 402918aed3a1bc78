import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import type { Tab } from "@/widgets/kit/Tab";
import { GuidePage } from "../../protocol";
import { GUIDE_EVENTS } from "../../soulEvents";
import { SoulGuideFetterView } from "./SoulGuideFetterView";
import { SoulGuideView } from "./SoulGuideView";

export const guideTabs: readonly Tab[] = [
  {
    key: GuidePage.Cards,
    name: "cardsBtn",
    label: "soul_tab_guide",
    page: () => new SoulGuideView(),
    redDot: { check: () => RedPointUtils.checkSoulGuideStarPointByType(), events: GUIDE_EVENTS },
  },
  {
    key: GuidePage.Fetters,
    name: "fettersBtn",
    label: "advance_tab_fetters",
    page: () => new SoulGuideFetterView(),
    redDot: { check: () => RedPointUtils.checkAllSoulGuideFetterPoint(), events: GUIDE_EVENTS },
  },
];
