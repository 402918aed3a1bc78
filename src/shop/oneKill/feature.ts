/*
 * Plugs the one-kill packs into the app: their model, their frame, the red dot checks, the
 * activity page, the function entry and a button in the top bar. Two conditions feed the dots. A
 * free pack that waits marks the page and the tab, while the bar button also lights until it has
 * been clicked for the first time. All of it hangs on ONE_KILL_SWITCH.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";
import { OneKPManager } from "./OneKPManager";
import { AllBuyStatus, ONE_KILL_SWITCH, singlePacks } from "./rules";
import type { OneKillPackFrame } from "./views/OneKillPackFrame";

/**
 * These declarations only add types. The values behind them come from defineFeature and
 * addRedPointChecks below, so a name has to be changed in both places.
 */
declare module "@/core/App" {
  interface AppMembers {
    okp: OneKPManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A screen that draws attention once after each start has been looked at. */
    DAY_LOGINRP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether the free pack waits, or the player has not looked yet. */
    checkOneKillPackRp(): boolean;
    checkOneKillFunnyRp(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    OneKillPackFrame: OneKillPackFrame;
  }
}

/**
 * The switch is tested first, so no pack is looked at while the feature is off. isPackDue leaves
 * out packs for a currency and unclaimed ones for money, which keeps the dot to what costs nothing
 * now.
 */
const hasFreePack = () => isopen(ONE_KILL_SWITCH, false) && singlePacks().some((pack) => App.directBuy.isPackDue(pack));
const checkOneKillPackRp = () => hasFreePack() || (isopen(ONE_KILL_SWITCH, false) && App.okp.isFirstLogin);
const openOneKillPack = openHelper({ screen: UIConst.ONE_KILL_PACK, switches: [ONE_KILL_SWITCH] });

class TopOneKillPackBtn extends TopToolsBaseBtn {
  protected override readonly description = {
    dot: {
      // The two lottery checks share this dot, so it can stay lit after a click although nothing
      // waits here.
      check: () =>
        checkOneKillPackRp() || RedPointUtils.checkFireLampLotteryRp() || RedPointUtils.CheckWeaponSoulLotteryRp(),
      events: [GEvent.GOODPACKAGE_UPDATE, GEvent.GOODS_UPDATE, GEvent.DAY_LOGINRP],
    },
  };

  protected override click(): void {
    super.click();
    // The flag has to fall before the event goes out: DAY_LOGINRP makes the dot run its check
    // again, and that check reads the flag.
    App.okp.isFirstLogin = false;
    DispatcherManager.dispatch(GEvent.DAY_LOGINRP);
  }
}

export default defineFeature({
  models: () => ({ okp: OneKPManager.instance }),
  frames: { [UIConst.ONE_KILL_PACK]: () => import("./views/OneKillPackFrame") },
  register() {
    // The second check leaves out the first look, so the tab inside the frame shows a dot for a
    // free pack only.
    addRedPointChecks({ checkOneKillPackRp, checkOneKillFunnyRp: hasFreePack });
    addActivityPages({ [ActivityType.OneKillPack]: { redDot: hasFreePack } });
    functionEntries.register(ONE_KILL_SWITCH, () => openOneKillPack());
    addBarButton("top", {
      type: "one_kill_pack",
      cls: TopOneKillPackBtn,
      switches: [ONE_KILL_SWITCH],
      // The button goes once all single packs are bought. In the TooLate state it stays, since at
      // least one of them is still left.
      check: () => App.okp.getAllBuyStatus() !== AllBuyStatus.AllBought,
      recheckOn: [GEvent.GOODPACKAGE_UPDATE],
      click: () => openOneKillPack(),
    });
  },
});
