/*
 * Plugs the marriage wall into the rest of the game: its message proxy, screen, popups, open
 * helper, jump link, chat link, red dot and two doors on the couple page. Most of it turns on
 * isSingle, which is read when a door, link or check is used and not at registration, so a
 * marriage during the session takes effect without registering again. The module declarations give
 * the shared registries the types for the names that are filled in below.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, TextInput } from "@/engine";
import { chatLinks } from "@/social/chat/chatLinks";
import { openCpPropose } from "@/social/chat/openCpPropose";
import { coupleArt } from "../coupleArt";
import { coupleDoors } from "../frame/coupleDoors";
import { COUPLE_SWITCH } from "../model/rules";
import { CpWallMsgProxy } from "./CpWallMsgProxy";
import { COUPLE_WALL_JUMP, POST_SHOW } from "./rules";
import type { CpBuyTipPopUI } from "./views/CpBuyTipPopUI";
import type { CpFriendPop } from "./views/CpFriendPop";
import type { CpInvitePop } from "./views/CpInvitePop";
import type { CpProposeFrame } from "./views/CpProposeFrame";
import type { CpReleaseInfoFrame } from "./views/CpReleaseInfoFrame";
import type { NewCpWallFrame } from "./views/NewCpWallFrame";

/**
 * The name must match the key passed to addRedPointChecks in register.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkCpFriendInvite(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param wall A `Wall`. */
    openCpWall(wall?: number): boolean;
  }
}
/**
 * These names are the ones other code opens the views by, and they must agree with the keys in
 * defineFeature. The views are imported as types only, which keeps their code out of this module.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NewCpWallFrame: NewCpWallFrame;
  }
  interface Popups {
    CpBuyTipPopUI: CpBuyTipPopUI;
    CpFriendPop: CpFriendPop;
    CpInvitePop: CpInvitePop;
    CpProposeFrame: CpProposeFrame;
    CpReleaseInfoFrame: CpReleaseInfoFrame;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /**
     * What is handed over depends on the step: CpBuyTipPopUI reports step 1 with its goBtn, while
     * step 2 needs the send button and the text field.
     */
    [GuideView.CoupleWall]: [step: 1, goBtn: DisplayObject] | [step: 2, sendBtn: DisplayObject, text: TextInput];
  }
}

/**
 * Reads App.cp at each call, so the answer must not be stored at startup.
 */
const isSingle = (): boolean => !App.cp.cpInfo.isMarried;

/** Somebody waits for the player's answer. */
const checkCpFriendInvite = (): boolean => isSingle() && Object.keys(App.cp.inviteInfo).length > 0;

export default defineFeature({
  proxies: [CpWallMsgProxy],
  frames: { [UIConst.NEW_CP_WALL]: () => import("./views/NewCpWallFrame") },
  popups: {
    CpBuyTipPopUI: () => import("./views/CpBuyTipPopUI"),
    CpFriendPop: () => import("./views/CpFriendPop"),
    CpInvitePop: () => import("./views/CpInvitePop"),
    CpProposeFrame: () => import("./views/CpProposeFrame"),
    CpReleaseInfoFrame: () => import("./views/CpReleaseInfoFrame"),
  },
  register() {
    addOpenHelpers({ openCpWall: openHelper({ screen: UIConst.NEW_CP_WALL, switches: [COUPLE_SWITCH] }) });
    // A married player who follows the link lands on the couple screen, as the wall is for
    // singles.
    const open = () => (isSingle() ? SwitchHelps.openCpWall() : SwitchHelps.openCp());
    addJump(COUPLE_WALL_JUMP, open, { openType: COUPLE_SWITCH, page: UIConst.NEW_CP_WALL });
    // The switch is tested when a line is used, not here, so the link can be registered while the
    // feature is still closed.
    chatLinks.register(POST_SHOW, (line) => {
      if (isopen(COUPLE_SWITCH)) openCpPropose(line);
    });
    addRedPointChecks({ checkCpFriendInvite });
    coupleDoors.register("wallBtn", {
      label: "cp_wall_post",
      picture: coupleArt("wall"),
      side: "left",
      order: 10,
      shown: isSingle,
      open: () => void App.ui.showPopup("CpBuyTipPopUI"),
    });
    // For a single player with cpNpcInfo.isa set, the door is hidden while inviteInfo is empty and
    // appears with the first entry. The red dot uses the same check and looks again on
    // CP_INVITE_UPDATE.
    coupleDoors.register("inviteBtn", {
      label: "cp_suitors",
      picture: coupleArt("invite"),
      side: "right",
      order: 10,
      // Whom the spirit keeps company need not ask, but must be able to answer.
      shown: () => isSingle() && (!App.cp.cpNpcInfo.isa || checkCpFriendInvite()),
      redDot: { check: checkCpFriendInvite, events: [GEvent.CP_INVITE_UPDATE] },
      open: () => void App.ui.showPopup("CpInvitePop"),
    });
  },
  // A proposal may be accepted while another screen is open.
  start: () => App.ui.returnOnlyWhile(isSingle, new Set([UIConst.NEW_CP_WALL])),
});
