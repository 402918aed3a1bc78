/*
 * Plugs the black factory into the app: its manager, message proxy, lazily loaded screens, red
 * points, shop tab, purchases and chat link. The `declare module` blocks type what is registered
 * further down, so the two have to change together. A followed call for rescue crosses several
 * parts: the chat link notes the channel and asks about the caller, the proxy raises
 * `BLACK_FACTORY_OTHER_INFO` with the answer, and the listener added in `start` hands it to the
 * manager, which picks a tip or a popup.
 */
import type { BaseSweepGodForceView } from "@/advance/shared/views/popups/BaseSweepGodForceView";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { LIT } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { bindSlot } from "@/mainui/bindSlot";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { addShop } from "@/shop/goods/addShop";
import { SellType } from "@/shop/goods/rules";
import { chatLinks } from "@/social/chat/chatLinks";
import { BuyType, buyTypes } from "@/widgets/buy/buyTypes";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { bandScreens, isInBand } from "../model/bandScreens";
import { BandSwitch } from "../model/rules";
import { BlackFactoryManager } from "./BlackFactoryManager";
import { BlackFactoryMsgProxy } from "./BlackFactoryMsgProxy";
import { CALL_FOR_RESCUE, FACTORY_JUMP, FACTORY_VISITED, type HumanRecord } from "./protocol";
import { factoryChecks } from "./redPoints";
import type { BlackFactoryChatRescuePop } from "./views/BlackFactoryChatRescuePop";
import type { BlackFactoryFrame } from "./views/BlackFactoryFrame";
import type { BlackFactoryLogPop } from "./views/BlackFactoryLogPop";
import type { BlackFactoryRescuePop } from "./views/BlackFactoryRescuePop";
import type { BlackFactoryLoseFrame, BlackFactoryWinFrame } from "./views/BlackFactoryResults";
import type { CatchLogPop } from "./views/CatchLogPop";

/**
 * An interface can extend a named type but not a `typeof` expression, so the merge into
 * `RedPointChecks` needs this alias.
 */
type FactoryChecks = typeof factoryChecks;

declare module "@/core/App" {
  interface AppMembers {
    blf: BlackFactoryManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    BLACK_FACTORY_UPDATE: [];
    /** What the player has asked of somebody. */
    BLACK_FACTORY_OTHER_INFO: [human: HumanRecord];
    CATCH_LOG_UPDATE: [];
    FACTORY_SHOP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FactoryChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openBlackFactoryCatch(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BlackFactoryFrame: BlackFactoryFrame;
  }
  interface Popups {
    BaseSweepGodForceView: BaseSweepGodForceView;
    BlackFactoryChatRescuePop: BlackFactoryChatRescuePop;
    BlackFactoryLogPop: BlackFactoryLogPop;
    BlackFactoryLoseFrame: BlackFactoryLoseFrame;
    BlackFactoryRescuePop: BlackFactoryRescuePop;
    BlackFactoryWinFrame: BlackFactoryWinFrame;
    CatchLogPop: CatchLogPop;
  }
}

/**
 * Serves as the `allows` test of the open helper, but has a side effect: the visited flag is set
 * before the band is checked, so it is set even when the answer is no.
 */
function visit(): boolean {
  App.funny.setClickFlag(FACTORY_VISITED);
  return isInBand();
}

/** Only on the way: elsewhere it would lie over a fight. */
const showsLog = (): boolean => App.campaign.isOnTheWay && App.blf.getCatchLogNum() > 0;

/**
 * The event name has to be one of the keys declared in `GameEvents` above. The tab's key also
 * serves as its order.
 */
function addFactoryShop(): void {
  addShop(SellType.Factory, { event: "FACTORY_SHOP" });
  addHubTab("ExchangeShopFrame", {
    key: ExchangeTab.Factory,
    order: ExchangeTab.Factory,
    name: "factoryBtn",
    label: "btf_shop",
    switchId: BandSwitch.BlackFactory,
    page: lazyPage("FactoryShopView", () => import("./views/FactoryShopView")),
  });
}

export default defineFeature({
  // Behind an arrow, so that importing this module does not yet create the manager.
  models: () => ({ blf: BlackFactoryManager.instance }),
  proxies: [BlackFactoryMsgProxy],
  frames: { BlackFactoryFrame: () => import("./views/BlackFactoryFrame") },
  popups: {
    BaseSweepGodForceView: () => import("@/advance/shared/views/popups/BaseSweepGodForceView"),
    BlackFactoryChatRescuePop: () => import("./views/BlackFactoryChatRescuePop"),
    BlackFactoryLogPop: () => import("./views/BlackFactoryLogPop"),
    // The popups for a lost and a won fight share one module; `sweepEnd` in the manager chooses
    // between them by the result.
    BlackFactoryLoseFrame: () => import("./views/BlackFactoryResults"),
    BlackFactoryRescuePop: () => import("./views/BlackFactoryRescuePop"),
    BlackFactoryWinFrame: () => import("./views/BlackFactoryResults"),
    CatchLogPop: () => import("./views/CatchLogPop"),
  },
  register() {
    bandScreens.add("BlackFactoryFrame");
    // Looks the helper up only when called, since `addOpenHelpers` installs it after this line.
    // The function entry and the jump both use it.
    const open = () => SwitchHelps.openBlackFactoryCatch();
    addRedPointChecks(factoryChecks);
    addOpenHelpers({
      openBlackFactoryCatch: openHelper({
        screen: "BlackFactoryFrame",
        switches: [BandSwitch.BlackFactory],
        allows: visit,
      }),
    });
    functionEntries.register(BandSwitch.BlackFactory, open);
    addJump(FACTORY_JUMP, open, { openType: BandSwitch.BlackFactory });
    addFactoryShop();
    // The sender adds the kind to the count: 3 more catches go out as operation 2 with 3 and 1, 3
    // more rescues as operation 2 with 3 and 2.
    buyTypes.register(BuyType.FactoryCatch, { send: BlackFactoryMsgProxy.sendAddCatchTimes });
    buyTypes.register(BuyType.FactoryRescue, { send: BlackFactoryMsgProxy.sendAddRescuTimes });
    chatLinks.register(CALL_FOR_RESCUE, ({ uid, op }) => {
      // The guild and the spouse of a captive may not have come that far.
      if (!isopen(BandSwitch.BlackFactory)) return;
      // Has to be noted before the answer arrives: `showCaller` ignores a record unless this holds
      // one of the rescue channels, and clears it once it has reacted. Records asked for in other
      // ways therefore open no popup.
      App.blf.reqChatType = op;
      BlackFactoryMsgProxy.reqOtherPlayerSlaveInfo(uid);
    });
    // `showsLog` depends on both the log and where the player is, so a change of scene has to
    // trigger the check as well as a new log.
    bindSlot("catchLogBtn", {
      click: () => void App.ui.showPopup("CatchLogPop"),
      check: showsLog,
      recheckOn: [GEvent.CATCH_LOG_UPDATE, QVEvent.SCENE_SWITCH, GEvent.BATTLE_UI_CHANGE],
      dot: LIT,
    });
  },
  // `showCaller` uses `this`, so the manager goes along as the context. `App.blf` is read only
  // when `start` runs, not while the module loads.
  start: () => DispatcherManager.addListener(GEvent.BLACK_FACTORY_OTHER_INFO, App.blf.showCaller, App.blf),
});
