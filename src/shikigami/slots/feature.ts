import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject } from "@/engine";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { SHIKIGAMI_TITLE } from "../frame/shikigamiPictures";
import { NoviceNodeSkgmActive, NoviceNodeSkgmStep, NoviceNodeSkgmUpBattle, NoviceNodeSkgmUpgrade } from "./guideNodes";
import { SLOT_EVENTS, slotChecks } from "./redPoints";

type SlotChecks = typeof slotChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends SlotChecks {}
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Shikigami]:
      | [step: 1, onekeyBtn: DisplayObject, figure: DisplayObject, activeBtn: DisplayObject, upBtn: DisplayObject]
      | [step: 2, stepBtn: DisplayObject, canStepUp: boolean, activeBtn: DisplayObject]
      /** The result of a step has been closed. */
      | [step: 3];
  }
}

export default defineFeature({
  guides: {
    [GuideId.SkgmActive]: NoviceNodeSkgmActive,
    [GuideId.SkgmUpgrade]: NoviceNodeSkgmUpgrade,
    [GuideId.SkgmStep]: NoviceNodeSkgmStep,
    [GuideId.SkgmUpBattle]: NoviceNodeSkgmUpBattle,
  },
  register() {
    addRedPointChecks(slotChecks);
    addHubTab(UIConst.SHIKIGAMI, {
      key: ShikigamiPage.Slots,
      order: ShikigamiPage.Slots,
      label: "shikigami_tab_slots",
      title: SHIKIGAMI_TITLE,
      page: lazyPage("ShikigamiView", () => import("./views/ShikigamiView")),
      redDot: { check: slotChecks.checkSKMPageRed1, events: SLOT_EVENTS },
    });
  },
});
