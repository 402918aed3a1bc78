/*
 * Plugs the making of equipment into the program: message proxy, result pop-up, guide, bag tab,
 * red dot, jump and function entry. One switch id ties the tab, the dot check, the jump and the
 * entry together, and the last two share openMaking as their way in. Pop-up and page are given as
 * dynamic imports, so their code loads when first asked for.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { BagType } from "@/core/goods/BagType";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GuideId } from "@/core/guide/GuideId";
import { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject } from "@/engine";
import { BagJump, BagTab } from "@/items/bag/BagTab";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { NoviceNodeMakeEquip } from "./guideNodes";
import { MakeMsgProxy } from "./MakeMsgProxy";
import { MAKE_SWITCH } from "./protocol";
import { makeRowFor } from "./rules";
import type { MakeEquipResultPop } from "./views/MakeEquipResultPop";

/**
 * This block and the next two merge into interfaces of other modules. They add types alone, so the
 * pop-up, the check and the guide still have to be registered below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    MakeEquipResultPop: MakeEquipResultPop;
  }
}

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkMakeEquipRedPoint(): boolean;
  }
}

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.MakeEquip]: [step: 1, makeBtn: DisplayObject];
  }
}

const checkMakeEquipRedPoint = whileOpen(MAKE_SWITCH, () => {
  // A full equipment bag keeps the dot off even if the cost is covered.
  if (App.player.isBagFull(BagType.Equipment)) return false;
  const cost = parseGoodsList(makeRowFor(App.playerVo.grade, App.player.revolveLifeInfo.grade)?.cost);
  // The length test is needed because every returns true for an empty list, which would light the
  // dot with no cost at all. With two materials, enough of just one is not enough.
  return cost.length > 0 && cost.every(({ tid, count }) => App.goods.checkCostEnough(tid, count));
});

const openMaking = () => SwitchHelps.openBag(BagTab.Make);

export default defineFeature({
  proxies: [MakeMsgProxy],
  popups: { MakeEquipResultPop: () => import("./views/MakeEquipResultPop") },
  guides: { [GuideId.MakeEquip]: NoviceNodeMakeEquip },
  register() {
    // The check is registered by name for outside callers, such as the guide, and also passed
    // directly to the tab's dot.
    addRedPointChecks({ checkMakeEquipRedPoint });
    addHubTab(UIConst.BAG, {
      key: BagTab.Make,
      order: 2,
      name: "makeEquipBtn",
      label: "bag_make",
      switchId: MAKE_SWITCH,
      page: lazyPage("MakeEquipView", () => import("./views/MakeEquipView")),
      redDot: { check: checkMakeEquipRedPoint, events: [GEvent.GOODS_UPDATE] },
    });
    addJump(BagJump.Make, openMaking, { openType: MAKE_SWITCH, page: UIConst.BAG });
    functionEntries.register(MAKE_SWITCH, openMaking);
  },
});
