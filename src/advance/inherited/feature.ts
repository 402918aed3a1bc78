/*
 * Plugs the inheritance into the app: its manager, message proxy, guide, red point check, jump,
 * page link and tab in ChengFoFrame. The switch entry and the jump share one opener, and the jump
 * and the tab ask the same manager for their dot.
 */
import { addPieceCondition } from "@/advance/sets/addPieceCondition";
import { pageLinks } from "@/advance/shared/pageLinks";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import type { DisplayObject } from "@/engine";
import { chengFoTabIcon } from "@/guide/chengfo/tabIcon";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { NoviceNodeInherited } from "./guideNodes";
import { InheritedManager } from "./InheritedManager";
import { InheritedMsgProxy } from "./InheritedMsgProxy";
import { inheritedLink, openInherited } from "./inheritedLink";
import { INHERITED_JUMP, INHERITED_SWITCH, INHERITED_TAB } from "./protocol";

/**
 * This adds only the type of App.inher; the instance itself is supplied by models below.
 */
declare module "@/core/App" {
  interface AppMembers {
    inher: InheritedManager;
  }
}

/**
 * Each tuple fixes the arguments that go with a step, so the execute calls in InheritedView are
 * checked against it. Step 1 may lack its close button, while step 2 must have the claim button.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Inheritance]:
      | [step: 1, first: undefined, closeBtn: DisplayObject | undefined]
      | [step: 2, claimBtn: DisplayObject];
  }
}

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkInherSkillRedPoint(): boolean;
  }
}

export default defineFeature({
  models: () => ({ inher: InheritedManager.instance }),
  proxies: [InheritedMsgProxy],
  guides: { [GuideId.Inherited]: NoviceNodeInherited },
  register() {
    // These members are used without their manager in front, so they must not depend on how they
    // are called. canClaim meets this by being an arrow function held in a field.
    const { dot, events, canClaim } = InheritedManager.instance;
    addRedPointChecks({ checkInherSkillRedPoint: canClaim });
    addPieceCondition(InheritedManager.instance);
    functionEntries.register(INHERITED_SWITCH, openInherited);
    addJump(INHERITED_JUMP, openInherited, {
      openType: INHERITED_SWITCH,
      page: "ChengFoFrame",
      // The wrapper drops whatever the caller passes, so the question is about the system as a
      // whole.
      canGrow: () => dot(),
    });
    pageLinks.register("inheritedBtn", inheritedLink);
    // The tab key also serves as the page argument in openInherited, so both must use
    // INHERITED_TAB. The view is reached through a dynamic import inside a callback, which keeps
    // it out of this module's static imports.
    addHubTab("ChengFoFrame", {
      key: INHERITED_TAB,
      label: "inherited_tab",
      icon: (selected) => chengFoTabIcon(INHERITED_TAB, selected),
      background: sceneryName("inherited"),
      switchId: INHERITED_SWITCH,
      page: lazyPage("InheritedView", () => import("./views/InheritedView")),
      redDot: { check: () => dot(), events },
    });
  },
});
