/*
 * Lists the two pages of the guide, cards and fetters, each with a factory for its view and a red
 * dot that is checked on the same guide events.
 */
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import type { Tab } from "@/widgets/kit/Tab";
import { GuidePage } from "../../protocol";
import { GUIDE_EVENTS } from "../../soulEvents";
import { SoulGuideFetterView } from "./SoulGuideFetterView";
import { SoulGuideView } from "./SoulGuideView";

/** Within the soul's screen, whose scenery goes on behind it. */
function nestedFetters(): SoulGuideFetterView {
  const view = new SoulGuideFetterView();
  const { bgImg, content } = view.parts;
  // The view's own background would cover the scenery, so it is switched off before the view is
  // handed over.
  bgImg.visible = false;
  content.set({ top: -10, bottom: -10 }); // The tabs above it take room that the members need.
  return view;
}

export const guideTabs: readonly Tab[] = [
  {
    key: GuidePage.Cards,
    name: "cardsBtn",
    label: "soul_tab_guide",
    // A factory rather than an instance, so no view is built while this list is being loaded.
    page: () => new SoulGuideView(),
    redDot: { check: () => RedPointUtils.checkSoulGuideStarPointByType(), events: GUIDE_EVENTS },
  },
  {
    key: GuidePage.Fetters,
    name: "fettersBtn",
    label: "advance_tab_fetters",
    page: nestedFetters,
    redDot: { check: () => RedPointUtils.checkAllSoulGuideFetterPoint(), events: GUIDE_EVENTS },
  },
];
