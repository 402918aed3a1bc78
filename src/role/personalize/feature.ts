/*
 * Connects titles, heads and head frames to the role frame and to the shared services once
 * register runs. It adds the tabs, whose pages are imported on demand, then the growth owners, the
 * jumps, a helper that opens the frame and the red point checks. The logic of heads and frames
 * stays in the two Portraits objects; the functions handed out here ask them or App.player at each
 * call, so they hold no state.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { DecorationType } from "@/core/player/DecorationType";
import { addRedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { RoleJump, RoleTab } from "@/role/frame/RoleTab";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { headFrames, heads } from "./Portraits";
import { portraitAttrs } from "./rules";
import { TITLE_SWITCH, titleBookSlot } from "./titleBookSlot";

/**
 * Tells only the type checker about the helper. The function itself is supplied by addOpenHelpers
 * in register, and the two must change together.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openHeadFrame(): void;
  }
}

/**
 * These signatures are matched at run time by the object given to addRedPointChecks; a check
 * declared here but left out there would fail when called.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkRoleHeadUpRed(head: UpgradeTemp): boolean;
    checkRoleHeadTogRed(): boolean;
    checkRoleFrameTogRed(): boolean;
  }
}

function addTabs(): void {
  addHubTab(UIConst.ROLE, {
    key: RoleTab.Titles,
    order: RoleTab.Titles,
    name: "appellBtn",
    label: "personalize_titles",
    switchId: TITLE_SWITCH,
    teaser: true,
    // A function and not a value, because the slot may be filled after this tab has been added.
    shown: () => titleBookSlot.get() !== undefined,
    page: lazyPage("PersonalizeView", () => import("./views/PersonalizeView")),
    redDot: {
      // The arrow looks the check up when it runs, so it may be added to RedPointUtils after this
      // tab.
      check: () => RedPointUtils.checkAppellRedPoint(),
      events: ["APPELL_INFO_UPDATE", GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE],
    },
  });
  addHubTab(UIConst.ROLE, {
    key: RoleTab.Heads,
    order: RoleTab.Heads,
    name: "headBtn",
    label: "personalize_heads",
    page: lazyPage("HeadImgView", () => import("./views/HeadImgView")),
    redDot: heads.redDot,
  });
  addHubTab(UIConst.ROLE, {
    key: RoleTab.HeadFrames,
    order: RoleTab.HeadFrames,
    name: "frameBtn",
    label: "personalize_frames",
    page: lazyPage("HeadBoxView", () => import("./views/HeadBoxView")),
    redDot: headFrames.redDot,
  });
}

export default defineFeature({
  register() {
    addTabs();
    // The model of one that moves is no figure.
    addGrowthOwner(DecorationType.Head, {
      star: (sonType) => App.player.getHeadGrade(sonType),
      // The picture of a head depends on the player's sex as well as its son type; that of a frame
      // only on the son type.
      picture: ({ sonType }) => IconManager.getgameIcon(App.playerVo.sex, sonType),
      shownAttrs: portraitAttrs,
    });
    addGrowthOwner(DecorationType.HeadFrame, {
      star: (sonType) => App.player.getHeadFrameGrade(sonType),
      picture: ({ sonType }) => IconManager.getFrameIcon(sonType),
      shownAttrs: portraitAttrs,
    });
    addOpenHelpers({ openHeadFrame: () => SwitchHelps.openRoleFrame(RoleTab.Heads) });
    addJump(RoleJump.Heads, () => SwitchHelps.openRoleFrame(RoleTab.Heads), { page: UIConst.ROLE });
    addJump(RoleJump.HeadFrames, () => SwitchHelps.openRoleFrame(RoleTab.HeadFrames), { page: UIConst.ROLE });
    // The check of a redDot is an arrow function that keeps its own Portraits object, so it can be
    // passed on bare. The method isRed would lose its object that way and is wrapped.
    addRedPointChecks({
      checkRoleHeadUpRed: (head) => heads.isRed(head),
      checkRoleHeadTogRed: heads.redDot.check,
      checkRoleFrameTogRed: headFrames.redDot.check,
    });
  },
});
