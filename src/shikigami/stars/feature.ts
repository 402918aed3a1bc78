import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addShikigamiPage } from "../frame/addShikigamiPage";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { ShikigamiJump, ShikigamiSwitch } from "../model/protocol";
import { STAR_EVENTS, starChecks } from "./redPoints";

type StarChecks = typeof starChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends StarChecks {}
}

export default defineFeature({
  register() {
    addRedPointChecks(starChecks);
    addShikigamiPage({
      key: ShikigamiPage.Stars,
      switchId: ShikigamiSwitch.Stars,
      jump: ShikigamiJump.Stars,
      label: "skgm_tab_stars",
      page: lazyPage("ShikigamiUpstar", () => import("./views/ShikigamiUpstar")),
      redDot: { check: starChecks.checkSKMPageRed2, events: STAR_EVENTS },
    });
  },
});
