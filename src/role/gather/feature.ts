/*
 * Joins the suit gather to the rest of the game. It declares its types to the shared registries,
 * then registers the model, proxy, frame, guide and config step. One opening function serves the
 * switch, the jump, the role entry and the bar button, and one dot lights both buttons. The frame
 * is imported here as a type and loaded on demand when it is needed.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import type { DisplayObject } from "@/engine";
import { addBarButton } from "@/mainui/addBarButton";
import { addRoleEntry } from "../frame/roleEntries";
import { gatherTab } from "./gatherTab";
import { NoviceNodeEquipSuit } from "./guideNodes";
import { GATHER_JUMP, GATHER_SWITCH } from "./protocol";
import { gatherChecks, gatherDot, gatherHint } from "./redPoints";
import { SuitManager } from "./SuitManager";
import { SuitMsgProxy } from "./SuitMsgProxy";
import { SuitTempCate } from "./SuitTempCate";
import type { GatherFrame } from "./views/GatherFrame";

/**
 * An interface cannot extend a typeof expression directly, so the alias gives it a name.
 */
type GatherChecks = typeof gatherChecks;

declare module "@/core/App" {
  interface AppMembers {
    suit: SuitManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The collected pieces or the claimed stages of a suit have changed. */
    SUITINFO: [];
    /**
     * The piece masks of the shikigami's suits have arrived.
     */
    SKGM_SUIT_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends GatherChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    GatherFrame: GatherFrame;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /**
     * The guide's claim step looks up this control by step 1, so the number must match the one in
     * guideNodes.
     */
    [GuideView.Gather]: [step: 1, claimBtn: DisplayObject];
  }
}

const openSuitGather = openHelper({
  screen: "GatherFrame",
  switches: [GATHER_SWITCH],
  pageEvent: null,
  // Names the tab to open by its key, so a change of the key in gatherTab carries over.
  params: () => [gatherTab.key],
});

export default defineFeature({
  models: () => ({ suit: SuitManager.instance }),
  proxies: [SuitMsgProxy],
  frames: { GatherFrame: () => import("./views/GatherFrame") },
  guides: { [GuideId.EquipSuit]: NoviceNodeEquipSuit },
  register() {
    // The wrapper drops whatever arguments a caller passes, so that they do not end up as
    // arguments of the opener.
    const open = () => openSuitGather();
    addRedPointChecks(gatherChecks);
    functionEntries.register(GATHER_SWITCH, open);
    // The jump counts as a way to grow while the current suit has a stage to claim, by the same
    // check as the dot.
    addJump(GATHER_JUMP, open, { openType: GATHER_SWITCH, canGrow: gatherChecks.checkSuitRed });
    // The hint adds a bubble to the dot, but not for the first suit, whose index is 0.
    addRoleEntry("suitBtn", { switchId: GATHER_SWITCH, click: open, redDot: gatherDot, hint: gatherHint });
    addBarButton("top", {
      type: "equipCollect",
      switches: [GATHER_SWITCH],
      click: () => openSuitGather(),
      dot: gatherDot,
    });
  },
  steps: { config: () => SuitTempCate.instance.setup(TemplateManager.getTable("suittemp")) },
});
