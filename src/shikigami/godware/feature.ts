/*
 * Plugs the god wares into the game: their manager, message proxy, popup, red dots, piece
 * condition and the ways to open them. The menu entry and the link both lead to the `openGodWare`
 * helper, which is where the switch is checked before the popup is shown.
 */
import { addPieceCondition } from "@/advance/sets/addPieceCondition";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiJump } from "../model/protocol";
import { GodWareManager } from "./GodWareManager";
import { GodWareMsgProxy } from "./GodWareMsgProxy";
import { GOD_WARE_SWITCH } from "./protocol";
import { godWareChecks } from "./redPoints";
import type { SkgmGodWarePop } from "./views/SkgmGodWarePop";

type GodWareChecks = typeof godWareChecks;

/**
 * These declarations exist for the type checker alone. They have to agree with what is registered
 * below, since nothing compares the two at run time.
 */
declare module "@/core/App" {
  interface AppMembers {
    godware: GodWareManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends GodWareChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openGodWare(slot?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    SkgmGodWarePop: SkgmGodWarePop;
  }
}

export default defineFeature({
  // The same singleton is given to `addPieceCondition` below, so conditions and `App.godware` read
  // one record.
  models: () => ({ godware: GodWareManager.instance }),
  proxies: [GodWareMsgProxy],
  popups: { SkgmGodWarePop: () => import("./views/SkgmGodWarePop") },
  register() {
    addRedPointChecks(godWareChecks);
    addPieceCondition(GodWareManager.instance);
    addOpenHelpers({
      openGodWare(slot) {
        // While the switch is closed nothing opens. The slot is optional and reaches the popup as
        // undefined when left out.
        if (isopen(GOD_WARE_SWITCH)) void App.ui.showPopupByName("SkgmGodWarePop", [slot], UIConst.SHIKIGAMI);
      },
    });
    // Wrapped so that arguments passed by the menu or a link are not taken for a slot.
    const open = () => SwitchHelps.openGodWare();
    functionEntries.register(GOD_WARE_SWITCH, open);
    addJump(ShikigamiJump.GodWare, open, { openType: GOD_WARE_SWITCH, canGrow: godWareChecks.checkGodWareRed });
  },
});
