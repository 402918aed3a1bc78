import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { SHIKIGAMI_TITLE } from "../frame/shikigamiPictures";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "../model/protocol";
import { ARTIFACT_EVENTS, artifactChecks } from "./redPoints";
import type { SkgmArtifactGoodsTips } from "./views/SkgmArtifactGoodsTips";

type ArtifactChecks = typeof artifactChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ArtifactChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    SkgmArtifactGoodsTips: SkgmArtifactGoodsTips;
  }
}

export default defineFeature({
  popups: { SkgmArtifactGoodsTips: () => import("./views/SkgmArtifactGoodsTips") },
  register() {
    const open = () => SwitchHelps.openShikigamiFrame(ShikigamiPage.Artifacts);
    const check = artifactChecks.checkSKMPageRed3;
    addRedPointChecks(artifactChecks);
    functionEntries.register(ShikigamiSwitch.Artifacts, open);
    addJump(ShikigamiJump.Artifacts, open, {
      openType: ShikigamiSwitch.Artifacts,
      page: UIConst.SHIKIGAMI,
      canGrow: check,
    });
    addHubTab(UIConst.SHIKIGAMI, {
      key: ShikigamiPage.Artifacts,
      order: ShikigamiPage.Artifacts,
      switchId: ShikigamiSwitch.Artifacts,
      label: "shikigami_tab_artifacts",
      title: SHIKIGAMI_TITLE,
      page: lazyPage("ShikigamiTreasureView", () => import("./views/ShikigamiTreasureView")),
      redDot: { check, events: [...ARTIFACT_EVENTS, "GODWARE_INFOUPDATE"] },
    });
    tipRoutes.register("SkgmArtifactGoodsTips", {
      serves: ({ templateInfo }) => templateInfo?.masttype === SkgmType.Artifact,
    });
  },
});
