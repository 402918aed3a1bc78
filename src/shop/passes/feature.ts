/*
 * Joins the passes to the rest of the app: model, message proxy, hall, sale popup, guides, red
 * dots and entrances. The left bar, the road and refining slots, the rebirth button and the action
 * queued after a purchase all reach the hall through openNewFLG. The entrances keep no state of
 * their own; they ask App.flg or the red point checks when needed, and PASS_EVENTS tells them when
 * to ask again. Claiming rewards on a pass page can lead on to the sale popup.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SoundIds } from "@/core/sound/SoundIds";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { rebirthTools } from "@/cultivation/turnup/rebirthTools";
import type { Button, DisplayObject, ToggleButtonGroup } from "@/engine";
import { refiningPassSlot } from "@/items/refining/refiningSlots";
import { addBarButton } from "@/mainui/addBarButton";
import { ROAD_PASS_TYPES, roadPassesSlot } from "@/pve/world/passSlot";
import { addLightRing } from "@/widgets/effects/addLightRing";
import { roundButton } from "@/widgets/theme";
import { FLGManager } from "./FLGManager";
import { FLGMsgProxy } from "./FLGMsgProxy";
import { NoviceNodeCallcard, NoviceNodeChaperLing, NoviceNodeRealmPass } from "./guideNodes";
import { getFuLiGuanTogIcon } from "./passArt";
import { hallTracks, passTracks } from "./passTracks";
import { PASS_EVENTS, passChecks, passHallDot } from "./redPoints";
import { PASS_HALL_SWITCH, PassType } from "./rules";
import { shownPasses } from "./shownPasses";
import type { FLGBuyPopUI } from "./views/FLGBuyPopUI";
import type { FuLiGuanFrame } from "./views/FuLiGuanFrame";

/**
 * An interface can extend a named type but not a typeof expression, so the alias is needed for
 * RedPointChecks below.
 */
type PassChecks = typeof passChecks;

declare module "@/core/App" {
  interface AppMembers {
    flg: FLGManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Something has changed in the passes. */
    FU_LI_GUAN: [];
    FU_LI_GUAN_CLOSED: [];
    /** The rewards of a pass have been claimed from its page. */
    FLG_ACTIVE_POP: [passType: number];
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /**
     * The step tells the two reports apart, and with it which controls follow.
     */
    [GuideView.WelfareHall]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, claimBtn: DisplayObject, canClaim: boolean];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PassChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the hall of the passes with these tabs, or with all; without a type, where something can be claimed. */
    openNewFLG(types?: readonly number[], type?: number): boolean;
    /** Offers a pass for sale. */
    openFLGBuyPop(passType: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FuLiGuanFrame: FuLiGuanFrame;
  }
  interface Popups {
    FLGBuyPopUI: FLGBuyPopUI;
  }
}

/**
 * FlgRewardAction relies on the result: after true it waits for FU_LI_GUAN_CLOSED, after false it
 * ends at once. True without an open hall would leave that action waiting.
 */
function openNewFLG(types: readonly number[] = [], type?: number): boolean {
  if (!isopen(PASS_HALL_SWITCH)) return false;
  const shown = shownPasses(types);
  // A type that the caller names wins, even over a tab with something to claim. With neither,
  // selected stays undefined.
  const selected = type ?? shown.find(passChecks.checkFLGRewardEnterRed);
  if (shown.length === 0) {
    showTip("flg_none");
    return false;
  }
  // A hall that is already open is told to change its tabs instead of being opened again. The
  // event gets 0 when no tab was selected.
  if (App.ui.hasUI(UIConst.FULIGUAN)) {
    DispatcherManager.dispatch(GEvent.TOG_CHANGE, selected ?? 0, types);
    return true;
  }
  // The list of packs leads here too.
  DispatcherManager.dispatch(GEvent.CLOSE_EVENT_POP);
  App.sound.playEff(SoundIds.fs_touzifanli);
  return App.ui.open(UIConst.FULIGUAN, selected, types);
}

/** Whoever claims the free rewards sees what else there is to gain, but not if a guide has led him to them. */
function offerPass(type: number): void {
  // A pass already bought, or one that costs money while charging is closed, is not for sale, so
  // no popup follows the claim.
  if (App.flg.isForSale(type) && !App.guide.hasGuide) SwitchHelps.openFLGBuyPop(type);
}

/** The way to the pass of rebirth, from where the grade is raised. */
function rebirthEntry(): Button | undefined {
  const type = PassType.Rebirth;
  // No button is made when the pass is not running, or when both its tracks are fully claimed and
  // its rule does not let it stay.
  if (!App.flg.checkTogDisplay(type)) return undefined;
  const button = roundButton(getFuLiGuanTogIcon(type), "flg_106");
  addLightRing(button);
  button.on("tap", () => void openNewFLG(undefined, type));
  bindRedPoint(button, () => passChecks.checkFLGRewardEnterRed(type), PASS_EVENTS);
  return button;
}

function fillSlots(): void {
  // The slots get functions rather than values, so the road and refining screens see the passes as
  // they are at the time of asking.
  roadPassesSlot.fill({
    checkTogDisplay: (type) => App.flg.checkTogDisplay(type),
    // Limits the hall to the road tabs and names no type, so the first of them with a reward to
    // claim is selected.
    open: () => void SwitchHelps.openNewFLG(ROAD_PASS_TYPES),
    hasDot: () => ROAD_PASS_TYPES.some(passChecks.checkFLGRewardEnterRed),
    dotEvents: PASS_EVENTS,
  });
  refiningPassSlot.fill({
    isShown: () => App.flg.checkTogDisplay(PassType.Refining),
    // The other way round: the type is fixed, and with no list of types the hall is not limited to
    // certain tabs.
    open: () => void SwitchHelps.openNewFLG(undefined, PassType.Refining),
    hasDot: () => passChecks.checkFLGRewardEnterRed(PassType.Refining),
    events: PASS_EVENTS,
  });
}

export default defineFeature({
  models: () => ({ flg: FLGManager.instance }),
  proxies: [FLGMsgProxy],
  frames: { [UIConst.FULIGUAN]: () => import("./views/FuLiGuanFrame") },
  guides: {
    [GuideId.Callcard]: NoviceNodeCallcard,
    [GuideId.ChaperLing]: NoviceNodeChaperLing,
    [GuideId.RealmPass]: NoviceNodeRealmPass,
  },
  popups: { FLGBuyPopUI: () => import("./views/FLGBuyPopUI") },
  register() {
    // Object.entries gives the keys as strings, while passes are looked up by number.
    for (const [type, track] of Object.entries(hallTracks)) passTracks.register(Number(type), track);
    addRedPointChecks(passChecks);
    addOpenHelpers({
      openNewFLG,
      openFLGBuyPop: (passType) => void App.ui.showPopup("FLGBuyPopUI", passType),
    });
    // The wrapper keeps arguments of the entry from being taken for tab types.
    functionEntries.register(PASS_HALL_SWITCH, () => void openNewFLG());
    fillSlots();
    rebirthTools.register("pass", rebirthEntry);
    DispatcherManager.addListener(GEvent.FLG_ACTIVE_POP, offerPass);
    addBarButton("left", {
      type: "GIVE_TICKET",
      switches: [PASS_HALL_SWITCH],
      // Without a pass to show, the hall would only answer with a tip, so the bar button depends
      // on the same list that openNewFLG uses.
      check: () => shownPasses().length > 0,
      recheckOn: PASS_EVENTS,
      click: () => void openNewFLG(),
      dot: passHallDot,
    });
  },
});
