import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject } from "@/engine";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { SHIKIGAMI_TITLE } from "../frame/shikigamiPictures";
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
    const open = () => SwitchHelps.openShikigamiFrame(ShikigamiPage.RoyalSoul);
    const { checkSkgmRSPoint } = royalSoulChecks;
    addRedPointChecks(royalSoulChecks);
    functionEntries.register(ShikigamiSwitch.RoyalSoul, open);
    addJump(ShikigamiJump.RoyalSoul, open, {
      openType: ShikigamiSwitch.RoyalSoul,
      page: UIConst.SHIKIGAMI,
      canGrow: checkSkgmRSPoint,
    });
    addHubTab(UIConst.SHIKIGAMI, {
      key: ShikigamiPage.RoyalSoul,
      order: ShikigamiPage.RoyalSoul,
      switchId: ShikigamiSwitch.RoyalSoul,
      label: "shikigami_tab_soul",
      title: SHIKIGAMI_TITLE,
      page: lazyPage("SkgmRoyalSoulView", () => import("./views/SkgmRoyalSoulView")),
      redDot: { check: checkSkgmRSPoint, events: ROYAL_SOUL_EVENTS },
    });
    tipRoutes.register("SkgmRoyalGoodsTips", {
      serves: ({ templateInfo }) => templateInfo?.masttype === SkgmType.RoyalPart,
    });
  },
});
