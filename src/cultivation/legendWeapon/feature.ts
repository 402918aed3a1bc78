/*
 * Plugs the legend weapon into the rest of the game: its model, message proxy, frames, skill
 * source, red dots, growth figures, tips, jumps and bar button. The bar button, the function entry
 * and both jumps end in `openWeapon`, which picks the frame by whether the weapon is active. The
 * types are merged into the shared interfaces here, beside the values that `defineFeature`
 * receives under the same names.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { defineFeature } from "@/core/features/defineFeature";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { legendWeaponSlot } from "@/items/tips/tipSlots";
import { addBarButton } from "@/mainui/addBarButton";
import { chatShows } from "@/social/chat/chatLinks";
import { TipsManager } from "@/widgets/items/TipsManager";
import { describeWeapon } from "./describeWeapon";
import { LegendWeaponManager } from "./LegendWeaponManager";
import { LegendWeaponMsgProxy } from "./LegendWeaponMsgProxy";
import { LEGEND_WEAPON_JUMP, LEGEND_WEAPON_SWITCH, LegendTrack, WEAPON_SOULS_JUMP, WeaponTab } from "./protocol";
import { weaponChecks } from "./redPoints";
import type { LegendWeaponFrame } from "./views/LegendWeaponFrame";
import type { LegendWeaponPreFrame } from "./views/LegendWeaponPreFrame";
import { getWeaponSoulAvatarImg } from "./weaponArt";
import { WEAPON_EVENTS } from "./weaponEvents";
import { weaponSource } from "./weaponSource";

/**
 * The key `lw` must match the one in `models` below, since this merge is what lets other files
 * write `App.lw` with a type.
 */
declare module "@/core/App" {
  interface AppMembers {
    lw: LegendWeaponManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    LegendWeaponFrame: LegendWeaponFrame;
    LegendWeaponPreFrame: LegendWeaponPreFrame;
  }
}

/** Until the weapon is activated, its preview. */
function openWeapon(tab: number = WeaponTab.Weapon): void {
  // With the switch closed nothing opens. A tab asked for before activation is dropped, because
  // the preview frame is opened without one.
  if (!isopen(LEGEND_WEAPON_SWITCH)) return;
  if (App.lw.isActWeapon()) App.ui.open("LegendWeaponFrame", tab);
  else App.ui.open("LegendWeaponPreFrame");
}

/**
 * Hands the shared tip slot its view of this feature, so that tip code can ask for the weapon
 * through the slot instead of importing these files.
 */
function fillTips(): void {
  const model = LegendWeaponManager.instance;
  legendWeaponSlot.fill({
    getWeaponAvatarIndex: () => model.getWeaponAvatarIndex(),
    getWeaponName: () => model.getWeaponName(),
    recordOf: (uid) => model.seen.get(uid),
    describe: describeWeapon,
  });
  // A weapon shown in the chat is stored under its owner before the tip opens, because `recordOf`
  // looks it up by that same uid. Appearances count from 1, so index 2 reads `looks()[1]`; without
  // a record the first appearance is used.
  chatShows.register(LegendTrack.Weapon, ({ uid, item }) => {
    const index = item?.lw?.index ?? 1;
    if (item?.lw) model.seen.set(uid, item.lw);
    TipsManager.instance.show(new GoodsInfo(model.looks()[index - 1]?.tid), false, undefined, uid);
  });
}

export default defineFeature({
  models: () => ({ lw: LegendWeaponManager.instance }),
  proxies: [LegendWeaponMsgProxy],
  frames: {
    // Loaded by dynamic import when needed, which is why the frame classes are imported above as
    // types only.
    LegendWeaponFrame: () => import("./views/LegendWeaponFrame"),
    LegendWeaponPreFrame: () => import("./views/LegendWeaponPreFrame"),
  },
  skillSources: [weaponSource],
  register() {
    addRedPointChecks(weaponChecks);
    // Activation is yes or no, so the star is 1 or 0 here, where the other tracks give their real
    // grade or step.
    addGrowthOwner(LegendTrack.Weapon, {
      star: () => Number(App.lw.isActWeapon()),
      godForce: () => sumAttrs(App.lw.attrs()).god_force ?? 0,
    });
    addGrowthOwner(LegendTrack.Grade, { star: () => App.lw.getCurGrade() });
    addGrowthOwner(LegendTrack.Step, { star: () => App.lw.getCurStep() });
    addGrowthOwner(LegendTrack.Soul, {
      star: (soul) => App.lw.getWeaponSoulGrade(soul),
      picture: ({ sonType }) => getWeaponSoulAvatarImg(sonType),
    });
    fillTips();
    // The wrapper keeps whatever arguments the caller may pass from being taken as the tab.
    functionEntries.register(LEGEND_WEAPON_SWITCH, () => openWeapon());
    addJump(WEAPON_SOULS_JUMP, () => openWeapon(WeaponTab.Souls), { openType: LEGEND_WEAPON_SWITCH });
    addJump(LEGEND_WEAPON_JUMP, () => openWeapon(), {
      openType: LEGEND_WEAPON_SWITCH,
      page: "LegendWeaponFrame",
      canGrow: weaponChecks.checkLegendWeaponPreRP,
    });
    addBarButton("top", {
      type: "legend_weapon",
      switches: [LEGEND_WEAPON_SWITCH],
      click: () => openWeapon(),
      dot: { check: weaponChecks.checkLegendWeaponPreRP, events: WEAPON_EVENTS },
    });
  },
});
