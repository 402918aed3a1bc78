/*
 * Plugs the artifacts into the game: the feature declares the model, the message proxy, the frame,
 * the skill source and the star guide, and `register` adds the entrances, the red dot checks and
 * the role button. All these parts work on the one `ArtifactManager.instance`. The opener is made
 * first in `register`, because both the open helper and the role button call it.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { systemDot } from "@/advance/shared/systemDots";
import { trackSkillSource } from "@/advance/shared/trackSkillSource";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { ArtifactManager } from "./ArtifactManager";
import { ArtifactMsgProxy } from "./ArtifactMsgProxy";
import { artifactSystem } from "./artifactSystem";
import { NoviceNodeArtifactStar } from "./guideNodes";
import { ArtifactJump } from "./protocol";
import { artifactChecks } from "./redPoints";
import type { ArtifactFrame } from "./views/ArtifactFrame";

declare module "@/core/App" {
  interface AppMembers {
    artifact: ArtifactManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ArtifactFrame: ArtifactFrame;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openArtifact(page?: number): void;
  }
}

export default defineFeature({
  // `skillSources` below reads the same instance while this module loads, so the manager is asked
  // for before `register` can run.
  models: () => ({ artifact: ArtifactManager.instance }),
  proxies: [ArtifactMsgProxy],
  frames: { [UIConst.ARTIFACT]: () => import("./views/ArtifactFrame") },
  skillSources: [trackSkillSource(ArtifactManager.instance, { sort: 1 })],
  guides: { [GuideId.ArtifactStar]: NoviceNodeArtifactStar },
  register() {
    const openArtifact = addCardEntrances(artifactSystem, ArtifactJump);
    addCardSystem(ArtifactManager.instance);
    addRedPointChecks(artifactChecks);
    addOpenHelpers({ openArtifact });
    addRoleEntry("artifactBtn", {
      switchId: artifactSystem.switchId,
      races: artifactSystem.races,
      // The wrapper drops whatever the button passes, which would otherwise arrive as `page`.
      click: () => openArtifact(),
      redDot: systemDot(ArtifactManager.instance),
    });
  },
});
