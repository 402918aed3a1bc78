/*
 * Makes the costume system known to the rest of the game: its model, message proxy, frame, guide,
 * red points and a button in the role frame. The `declare module` blocks give `App.fashion` and
 * the frame their types, while `defineFeature` receives the values behind them. The frame itself
 * is loaded by a dynamic import, since the import of its type leaves nothing at run time.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { systemDot } from "@/advance/shared/systemDots";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { FashionManager } from "./FashionManager";
import { FashionMsgProxy } from "./FashionMsgProxy";
import { fashionSystem } from "./fashionSystem";
import { NoviceNodeFashion } from "./guideNodes";
import { FashionJump } from "./protocol";
import { fashionChecks } from "./redPoints";
import type { FashionFrame } from "./views/FashionFrame";

declare module "@/core/App" {
  interface AppMembers {
    fashion: FashionManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FashionFrame: FashionFrame;
  }
}

export default defineFeature({
  models: () => ({ fashion: FashionManager.instance }),
  proxies: [FashionMsgProxy],
  frames: { [UIConst.FASHION]: () => import("./views/FashionFrame") },
  guides: { [GuideId.Fashion]: NoviceNodeFashion },
  register() {
    // Comes first because the role button below opens the frame with the function returned here.
    const openFashion = addCardEntrances(fashionSystem, FashionJump);
    addCardSystem(FashionManager.instance);
    addRedPointChecks(fashionChecks);
    addRoleEntry("fashionBtn", {
      switchId: fashionSystem.switchId,
      // The arrow passes no arguments on, so the opener runs with its defaults.
      click: () => openFashion(),
      redDot: systemDot(FashionManager.instance),
    });
  },
});
