/*
 * Wires the treasury into the game: its model, its message proxy, its frame, which is imported on
 * demand, and the entry points that open it. The function entry, the jump, the draw page of its
 * source and the top bar button share one opener, which goes through SwitchHelps to the helper
 * added here. The module declarations merge the model, event, helper and frame into the core's
 * types, so a renamed key has to change there too.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { drawPages } from "../shared/drawPages";
import { TREASURY_JUMP, TREASURY_SOURCE, TREASURY_SWITCH } from "./protocol";
import { TreasuryManager } from "./TreasuryManager";
import { TreasuryMsgProxy } from "./TreasuryMsgProxy";
import type { TreasuryFrame } from "./views/TreasuryFrame";

declare module "@/core/App" {
  interface AppMembers {
    treasury: TreasuryManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The treasury's pool has changed. */
    CS_DRAW: [];
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openTreasury(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    TreasuryFrame: TreasuryFrame;
  }
}

export default defineFeature({
  models: () => ({ treasury: TreasuryManager.instance }),
  proxies: [TreasuryMsgProxy],
  frames: { [UIConst.Treasury]: () => import("./views/TreasuryFrame") },
  register() {
    // Looks openTreasury up when it is called, not when it is defined, so it may stand before
    // addOpenHelpers.
    const open = () => SwitchHelps.openTreasury();
    addOpenHelpers({ openTreasury: openHelper({ screen: UIConst.Treasury, switches: [TREASURY_SWITCH] }) });
    functionEntries.register(TREASURY_SWITCH, open);
    addJump(TREASURY_JUMP, open, { openType: TREASURY_SWITCH, page: UIConst.Treasury });
    drawPages.register(TREASURY_SOURCE, open);
    addBarButton("top", { type: "treasury", switches: [TREASURY_SWITCH], click: open });
  },
});
