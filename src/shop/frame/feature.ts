/*
 * Plugs the shop frame into the rest of the game: its screen, red point checks, open helper, links
 * and the button in the top bar. What register declares is in place before the config step adds
 * that button. The button, the links and outside callers all go through openShopFrame, so the one
 * test in hasTabs guards every way in that is declared here. The declare blocks merge the names
 * into the core types, which lets other features use them without importing this one.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { hubTabs } from "@/widgets/kit/hubTabs";
import { presentTabs } from "@/widgets/kit/tabRules";
import { addShop } from "../goods/addShop";
import { SellType } from "../goods/rules";
import { ShopJump, ShopSwitch, ShopTab } from "./protocol";
import { shopDot, shopFrameChecks } from "./redPoints";
import type { ShopFrame } from "./views/ShopFrame";

/**
 * An interface can't extend a typeof expression directly, so the type gets a name first.
 */
type ShopFrameChecks = typeof shopFrameChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    MYSTICALSHOP: [];
    SVIPSHOP_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ShopFrameChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openShopFrame(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ShopFrame: ShopFrame;
  }
}

/** Whether the frame has a page to show. The mystical shop is the first to open. */
const hasTabs = (): boolean => presentTabs(hubTabs(UIConst.Shop)).length > 0 || isopen(ShopSwitch.Mystical);

/**
 * The tab goes to the frame as its one parameter. A call without a tab passes [undefined] and so
 * names no page.
 */
const openShopFrame = openHelper({ screen: UIConst.Shop, allows: hasTabs, params: (tab) => [tab] });

/** Paying alone has a button of its own in the header. */
const hasShop = (): boolean => Object.values(ShopSwitch).some((switchId) => isopen(switchId, false));

function addShopButton(): void {
  // The click is wrapped so that nothing the bar may pass to it is taken for a tab number.
  addBarButton("top", { type: "shop", check: hasShop, click: () => openShopFrame(), dot: shopDot });
}

export default defineFeature({
  frames: { [UIConst.Shop]: () => import("./views/ShopFrame") },
  register() {
    // The event is what ShopMsgProxy dispatches once bought counts of this shop's rows have come
    // in; mysticalDot listens for the same signal.
    addShop(SellType.Mystical, { event: "MYSTICALSHOP" });
    addShop(SellType.Svip, { event: "SVIPSHOP_UPDATE" });
    addRedPointChecks(shopFrameChecks);
    addOpenHelpers({ openShopFrame });
    // Link 2710 opens tab 0 and names switch 214 as its condition. Link, tab and switch have to be
    // changed together.
    addJump(ShopJump.Mystical, () => openShopFrame(ShopTab.Mystical), { openType: ShopSwitch.Mystical });
    addJump(ShopJump.Week, () => openShopFrame(ShopTab.Week), { openType: ShopSwitch.Week });
    addJump(ShopJump.Month, () => openShopFrame(ShopTab.Month), { openType: ShopSwitch.Month });
  },
  // By then every feature has added its tabs.
  steps: { config: addShopButton },
});
