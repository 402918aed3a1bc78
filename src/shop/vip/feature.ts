/*
 * Wires the VIP feature into the app: its model and message proxy, its windows, red point checks,
 * open helpers, a jump and two buttons. The ways to the VIP window meet in `openVip2`, which tests
 * the switch and reuses a window that is already open. The preview window has a button of its own.
 * Updates of the VIP info refresh both buttons and may set off a celebration.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import { addBarButton } from "@/mainui/addBarButton";
import { bindSlot } from "@/mainui/bindSlot";
import { celebrateGrades } from "./celebrateGrade";
import { hasVipPreview } from "./hasVipPreview";
import { NobleButton } from "./NobleButton";
import { VIP_PREVIEW_SWITCH, VIP_SWITCH, VipJump, VipTab } from "./protocol";
import { vipChecks } from "./redPoints";
import { previewedGrade } from "./rules";
import { VipManager } from "./VipManager";
import { VipMsgProxy } from "./VipMsgProxy";
import type { VipFrame } from "./views/VipFrame";
import type { VippreFrame } from "./views/VippreFrame";
import type { VipUpTipPop } from "./views/VipUpTipPop";

/**
 * Taken from the object itself, so a check added to `vipChecks` is declared under its name without
 * a second list.
 */
type VipChecks = typeof vipChecks;

declare module "@/core/App" {
  interface AppMembers {
    vip: VipManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    VIP_REWARD_UP: [];
    /** The player has seen the celebration of his new VIP grade. */
    VIP_UPGRADE_GIFT_POP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends VipChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openVip(): void;
    /** On the gifts of a grade. */
    openVip2(grade: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    VipFrame: VipFrame;
    VippreFrame: VippreFrame;
  }
  interface Popups {
    VipUpTipPop: VipUpTipPop;
  }
}

/** A crown, until there is a grade to show in its place. */
function nobleFace(): string | undefined {
  const { svipGrade } = App.vip;
  // Grade 0 names no picture, in step with NobleButton, which adds no badge at that grade.
  if (svipGrade === 0) return undefined;
  // The same comparison as in NobleButton, so the picture and the badge change over at the same
  // grade.
  return svipGrade > TOP_VIP_GRADE ? "vipBtn_super" : "vipBtn_noble";
}

/**
 * Opens the gifts of a grade, or does nothing while the VIP switch is closed. The openers that
 * name no grade pass 0.
 */
function openVip2(grade: number): void {
  if (!isopen(VIP_SWITCH)) return;
  DispatcherManager.dispatch(GEvent.CLOSE_EVENT_POP);
  // An open window is told to change tab instead of being opened again. Both branches carry the
  // same tab and grade, so the result should not depend on which one runs.
  if (App.ui.hasUI(UIConst.VIP)) DispatcherManager.dispatch(GEvent.TOG_CHANGE, VipTab.Gifts, grade);
  else App.ui.open(UIConst.VIP, VipTab.Gifts, grade);
}

export default defineFeature({
  // The same instance that `VipMsgProxy` mirrors the server's pushes into, through `App.vip`.
  models: () => ({ vip: VipManager.instance }),
  proxies: [VipMsgProxy],
  frames: { [UIConst.VIP]: () => import("./views/VipFrame"), VippreFrame: () => import("./views/VippreFrame") },
  popups: { VipUpTipPop: () => import("./views/VipUpTipPop") },
  register() {
    addRedPointChecks(vipChecks);
    addOpenHelpers({ openVip: () => openVip2(0), openVip2 });
    addJump(VipJump, () => openVip2(0), { openType: VIP_SWITCH });
    // Taking a reward changes the dot but not the grade, so the dot listens to one event more than
    // the picture does.
    bindSlot("vipBtn", {
      cls: NobleButton,
      switches: [VIP_SWITCH],
      click: () => openVip2(0),
      icon: nobleFace,
      events: [GEvent.VIP_INFO_UPDATE],
      dot: { check: vipChecks.checkVipRedPoint, events: [GEvent.VIP_INFO_UPDATE, GEvent.VIP_REWARD_UP] },
    });
    // The switch alone is not enough: `hasVipPreview` must also find a milestone ahead or a
    // promise that stands.
    addBarButton("top", {
      type: "vip_pre",
      switches: [VIP_PREVIEW_SWITCH],
      check: hasVipPreview,
      click: () => void App.ui.open("VippreFrame"),
      // The grade is part of the picture's name, so the icon has to be worked out again whenever
      // the VIP info changes.
      icon: () => `vip_pre_v${previewedGrade(App.vip.svipGrade)}`,
      events: [GEvent.VIP_INFO_UPDATE],
    });
  },
  // The opener is handed in as a callback, which keeps `celebrateGrade` from importing this module
  // back.
  start: () => celebrateGrades(() => openVip2(0)),
});
