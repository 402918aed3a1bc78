import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { SHIKIGAMI_TITLE } from "../frame/shikigamiPictures";
import { ShikigamiSwitch } from "../model/protocol";
import { STAR_EVENTS, starChecks } from "./redPoints";

type StarChecks = typeof starChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends StarChecks {}
}

export default defineFeature({
  register() {
    addRedPointChecks(starChecks);
    functionEntries.register(ShikigamiSwitch.Stars, () => SwitchHelps.openShikigamiFrame(ShikigamiPage.Stars));
    addHubTab(UIConst.SHIKIGAMI, {
      key: ShikigamiPage.Stars,
      order: ShikigamiPage.Stars,
      switchId: ShikigamiSwitch.Stars,
      label: "skgm_tab_stars",
      title: SHIKIGAMI_TITLE,
      page: lazyPage("ShikigamiUpstar", () => import("./views/ShikigamiUpstar")),
      redDot: { check: starChecks.checkSKMPageRed2, events: STAR_EVENTS },
    });
  },
});
