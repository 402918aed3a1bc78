/*
 * Plugs the royal soul into the shared registries. The exported definition names the popup and the
 * guide, and register() adds the red point checks, the tab of the page and the route by which its
 * items find their tip. The view of the page and the tip are imported on demand, whereas the
 * checks come with this module, as the tab's red dot needs them before the page is opened. The
 * `declare module` blocks add types alone and do nothing at run time.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import type { DisplayObject } from "@/engine";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { lazyPage } from "@/widgets/kit/Tab";
import { addShikigamiPage } from "../frame/addShikigamiPage";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "../model/protocol";
import { NoviceNodeSkgmRoyalSoul } from "./guideNodes";
import { ROYAL_SOUL_EVENTS, royalSoulChecks } from "./redPoints";
import type { SkgmRoyalGoodsTips } from "./views/SkgmRoyalGoodsTips";

type RoyalSoulChecks = typeof royalSoulChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RoyalSoulChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    SkgmRoyalGoodsTips: SkgmRoyalGoodsTips;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.RoyalSoul]: [step: 1, oneKeyBtn: DisplayObject];
  }
}

export default defineFeature({
  popups: { SkgmRoyalGoodsTips: () => import("./views/SkgmRoyalGoodsTips") },
  guides: { [GuideId.SkgmRoyalSoul]: NoviceNodeSkgmRoyalSoul },
  register() {
    addRedPointChecks(royalSoulChecks);
    addShikigamiPage({
      key: ShikigamiPage.RoyalSoul,
      switchId: ShikigamiSwitch.RoyalSoul,
      jump: ShikigamiJump.RoyalSoul,
      label: "shikigami_tab_soul",
      page: lazyPage("SkgmRoyalSoulView", () => import("./views/SkgmRoyalSoulView")),
      redDot: { check: royalSoulChecks.checkSkgmRSPoint, events: ROYAL_SOUL_EVENTS },
    });
    tipRoutes.register("SkgmRoyalGoodsTips", {
      // Goods without template info give undefined here, which does not match, so they are left to
      // other tips.
      serves: ({ templateInfo }) => templateInfo?.masttype === SkgmType.RoyalPart,
    });
  },
});
