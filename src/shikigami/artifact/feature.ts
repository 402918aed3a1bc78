/*
 * Hooks the artifacts into the shikigami screens: a page with its switch, jump and red point, and
 * a tip pop-up for artifact goods. The checks and the page are added when register runs, while
 * both views sit behind dynamic imports and load on demand.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { lazyPage } from "@/widgets/kit/Tab";
import { addShikigamiPage } from "../frame/addShikigamiPage";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "../model/protocol";
import { ARTIFACT_EVENTS, artifactChecks } from "./redPoints";
import type { SkgmArtifactGoodsTips } from "./views/SkgmArtifactGoodsTips";

type ArtifactChecks = typeof artifactChecks;

/**
 * Merges the checks into the shared interface, for the compiler only; addRedPointChecks below must
 * add the same object at run time.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ArtifactChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    /**
     * The view is imported as a type alone, which is erased, so this entry does not undo the lazy
     * loading.
     */
    SkgmArtifactGoodsTips: SkgmArtifactGoodsTips;
  }
}

export default defineFeature({
  popups: { SkgmArtifactGoodsTips: () => import("./views/SkgmArtifactGoodsTips") },
  register() {
    addRedPointChecks(artifactChecks);
    addShikigamiPage({
      key: ShikigamiPage.Artifacts,
      switchId: ShikigamiSwitch.Artifacts,
      jump: ShikigamiJump.Artifacts,
      label: "shikigami_tab_artifacts",
      page: lazyPage("ShikigamiTreasureView", () => import("./views/ShikigamiTreasureView")),
      redDot: { check: artifactChecks.checkSKMPageRed3, events: [...ARTIFACT_EVENTS, "GODWARE_INFOUPDATE"] },
    });
    tipRoutes.register("SkgmArtifactGoodsTips", {
      // Goods without templateInfo compare as undefined and are not claimed by this tip.
      serves: ({ templateInfo }) => templateInfo?.masttype === SkgmType.Artifact,
    });
  },
});
