/*
 * Registers the bag with the rest of the program: its frame, guide, links, smelting tab, task
 * condition and main screen buttons. The declarations add the bag's names to shared interfaces, so
 * that callers elsewhere are type-checked without importing its views. Registration comes first,
 * and the buttons are bound in the later config step, because the bag's dot depends on tabs that
 * other features add. The frame and the smelting page are loaded only when needed.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { oneKeySmeltSlot } from "@/core/goods/smeltSlot";
import { GuideId } from "@/core/guide/GuideId";
import { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { bindSlot } from "@/mainui/bindSlot";
import { addHubTab, hubRedDot } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BagJump, BagTab } from "./BagTab";
import { NoviceNodeSmelting } from "./guideNodes";
import { goodsTabDot, smeltingTabDot } from "./redPoints";
import { SMELTED_CONDITION } from "./rules";
import { getCanSmeltingEquip, goSmelting } from "./smelting";
import type { BagFrame } from "./views/BagFrame";

declare module "@/core/ui/screens/screenTypes" {
  // Ties the frame's name to its class; the import above is of the type only, so it doesn't pull
  // the view into the start-up code.
  interface Frames {
    BagFrame: BagFrame;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A cell of the smelting tab was tapped. */
    OPEN_SMELTINGEQUIP: [];
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openBag(page?: number): void;
    openSmeltingPop(): void;
  }
}

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /**
     * The step is the literal 1, so a report with another step doesn't compile.
     */
    [GuideView.Bag]: [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined];
    [GuideView.Smelting]: [step: 1, smeltBtn: DisplayObject];
  }
}

const openBag = openHelper({ screen: UIConst.BAG });
/** What the furnace leaves in a full bag can only be decomposed. */
const openTidying = () => openBag(getCanSmeltingEquip().length > 0 ? BagTab.Smelting : BagTab.Decompose);

function bindBagButtons(): void {
  // The dot joins the goods tab's own check with those of the tabs in the bag's hub.
  bindSlot("bagBtn", { click: () => openBag(BagTab.Goods), dot: hubRedDot(UIConst.BAG, goodsTabDot) });
  // The button passes true to goSmelting and doesn't wait for its result.
  bindSlot("oneKeySmltingBtn", { click: () => void goSmelting(true) });
}

export default defineFeature({
  frames: { [UIConst.BAG]: () => import("./views/BagFrame") },
  guides: { [GuideId.Smelting]: NoviceNodeSmelting },
  register() {
    // openSmeltingPop picks its tab at the call: with at least one piece to smelt it opens the
    // smelting tab, with none the decompose tab.
    addOpenHelpers({ openBag, openSmeltingPop: openTidying });
    addJump(BagJump.Goods, () => openBag(BagTab.Goods), { page: UIConst.BAG });
    addJump(BagJump.Smelting, () => openBag(BagTab.Smelting), { page: UIConst.BAG });
    // Being a hub tab, smelting brings its own dot and page, and the frame needn't know either.
    // Its key is the same number that openBag receives.
    addHubTab(UIConst.BAG, {
      key: BagTab.Smelting,
      order: 1,
      name: "smeltingBtn",
      label: "bag_smelting",
      page: lazyPage("SmeltingView", () => import("./views/SmeltingView")),
      redDot: smeltingTabDot,
    });
    // The progress is a function, so each check reads the current count of smelted pieces and not
    // the one at registration.
    addCondition(SMELTED_CONDITION, { progress: () => App.goods.smelted, packText: "smelting_pieces" });
    // Lets code outside the bag start smelting through the slot, without importing from this
    // feature.
    oneKeySmeltSlot.fill(goSmelting);
  },
  // The bag's dot follows the tabs of other features, which have all registered by then.
  steps: { config: bindBagButtons },
});
