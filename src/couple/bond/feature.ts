/*
 * Plugs the couple's bond into the game: it loads three popups on demand, adds the bond's
 * attributes to the shared couple registry and registers doors for the couple's frame. Marriage,
 * grade and power are looked up through functions at the moment someone asks, so no copy of them
 * is kept here.
 */
import { systemDot } from "@/advance/shared/systemDots";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isPrivateChatOpen, openPrivateChat } from "@/social/friends/openPrivateChat";
import { spouse } from "@/social/friends/order";
import { coupleArt } from "../coupleArt";
import { type CoupleDoor, coupleDoors } from "../frame/coupleDoors";
import { CpRingManager } from "../ring/CpRingManager";
import { COUPLE_TALK_JUMP } from "../tasks/protocol";
import { couplePower, coupleShares } from "./coupleShares";
import { repairAttrs } from "./rules";
import type { CpAttrPop } from "./views/CpAttrPop";
import type { CpDivorceFrame } from "./views/CpDivorceFrame";
import type { CpTokenPop } from "./views/CpTokenPop";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    CpAttrPop: CpAttrPop;
    CpDivorceFrame: CpDivorceFrame;
    CpTokenPop: CpTokenPop;
  }
}

const isMarried = () => App.cp.cpInfo.isMarried;
/** Rings and beauties stay with whoever is single. */
const hasShares = () => couplePower() > 0;

/**
 * Without a partner to write to, or while private chat is closed, the general chat opens instead.
 * Both the jump and the chat door lead here.
 */
function talk(): void {
  const partner = spouse();
  if (partner && isPrivateChatOpen()) openPrivateChat(partner);
  else SwitchHelps.openChat();
}

export default defineFeature({
  popups: {
    CpAttrPop: () => import("./views/CpAttrPop"),
    CpDivorceFrame: () => import("./views/CpDivorceFrame"),
    CpTokenPop: () => import("./views/CpTokenPop"),
  },
  register() {
    coupleShares.register("bond", () => {
      // Inside this function `isMarried` is the plain value from the couple's info and hides the
      // function of the same name above. A single player gets an empty list, whatever grade is
      // still stored.
      const { isMarried, doubleRepairGrade } = App.cp.cpInfo;
      return isMarried ? [repairAttrs(doubleRepairGrade)] : [];
    });
    const door = (
      name: string,
      order: number,
      art: Parameters<typeof coupleArt>[0],
      open: () => void,
      more?: Pick<CoupleDoor, "shown" | "redDot">,
    ) => {
      const look = { label: `cp_${art}`, picture: coupleArt(art), side: "right", order } as const;
      // `more` is spread last so that a door can replace the default `shown`, as the attributes
      // door does to stay visible for singles who still have shares.
      coupleDoors.register(name, { ...look, shown: isMarried, open, ...more });
    };
    addJump(COUPLE_TALK_JUMP, talk);
    door("chatBtn", 10, "chat", talk);
    const ringDot = systemDot(CpRingManager.instance);
    door("tokenBtn", 20, "token", () => void App.ui.showPopup("CpTokenPop"), { redDot: ringDot });
    door("attrBtn", 30, "attributes", () => void App.ui.showPopup("CpAttrPop"), { shown: hasShares });
    door("divorceBtn", 90, "divorce", () => void App.ui.showPopup("CpDivorceFrame"));
  },
});
