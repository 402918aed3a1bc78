/*
 * Plugs the inheritance into the rest of the program: its state as an App member, its message
 * proxy, its frame and popup, and the ways to reach them. The module declarations give the shared
 * App, red point and screen types the names that are added here. One opener serves the function
 * entry, the jump and the role button, and one red point check tells both of the latter whether
 * something can be done.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { ShikigamiCondition, ShikigamiJump, ShikigamiSwitch } from "../model/protocol";
import { INHERIT_EVENTS, inheritChecks } from "./redPoints";
import { SkgmInheritManager } from "./SkgmInheritManager";
import { SkgmInheritMsgProxy } from "./SkgmInheritMsgProxy";
import type { GoodsAvatarUpQuaPop } from "./views/GoodsAvatarUpQuaPop";
import type { SkgmInheritedFrame } from "./views/SkgmInheritedFrame";

/**
 * An interface can extend a named type but not a typeof expression, hence this alias.
 */
type InheritChecks = typeof inheritChecks;

declare module "@/core/App" {
  interface AppMembers {
    skgmInherit: SkgmInheritManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends InheritChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SkgmInheritedFrame: SkgmInheritedFrame;
  }
  interface Popups {
    GoodsAvatarUpQuaPop: GoodsAvatarUpQuaPop;
  }
}

export default defineFeature({
  // A function, so the singleton is first asked for when the models are built, not when this
  // module loads.
  models: () => ({ skgmInherit: SkgmInheritManager.instance }),
  proxies: [SkgmInheritMsgProxy],
  frames: { [UIConst.SKGM_INHERIT]: () => import("./views/SkgmInheritedFrame") },
  popups: { GoodsAvatarUpQuaPop: () => import("./views/GoodsAvatarUpQuaPop") },
  register() {
    const open = () => void App.ui.open(UIConst.SKGM_INHERIT);
    addRedPointChecks(inheritChecks);
    // Progress is 1 once every part is active and 0 before; partial progress is not reported.
    addCondition(ShikigamiCondition.Inheritance, { progress: () => Number(App.skgmInherit.isComplete()) });
    functionEntries.register(ShikigamiSwitch.Inheritance, open);
    addJump(ShikigamiJump.Inheritance, open, {
      openType: ShikigamiSwitch.Inheritance,
      page: UIConst.SKGM_INHERIT,
      canGrow: inheritChecks.checkSkgmCCRp,
    });
    addRoleEntry("inheritedBtn", {
      switchId: ShikigamiSwitch.Inheritance,
      click: open,
      redDot: { check: inheritChecks.checkSkgmCCRp, events: INHERIT_EVENTS },
    });
  },
});
