import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { dayPackChecks } from "../dayPacks/redPoints";
import { drawPages } from "../shared/drawPages";
import { LampMsgProxy } from "./LampMsgProxy";
import { fireLampTab, weaponSoulTab } from "./lampTabs";
import {
  FIRE_LAMP_JUMP,
  LAMP_PACK_JUMP,
  LAMP_PACK_TAB,
  LampKind,
  LampSwitch,
  lampSource,
  WEAPON_SOUL_JUMP,
} from "./protocol";
import { hasFireLamps, lampChecks } from "./redPoints";
import { isOver } from "./rules";
import type { FireLampLotteryFrame, WeaponSoulLotteryFrame } from "./views/lampFrames";

type LampChecks = typeof lampChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    FIRELAMPLOTTERY_INFO: [];
    WEAPONSOUL_LOTTERYINFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends LampChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFireLamp(page?: number): void;
    openWeaponSoulDraw(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FireLampLotteryFrame: FireLampLotteryFrame;
    WeaponSoulLotteryFrame: WeaponSoulLotteryFrame;
  }
}

const load = () => import("./views/lampFrames");
const fireSwitches = [LampSwitch[LampKind.Fire]];
const soulSwitches = [LampSwitch[LampKind.WeaponSoul]];
const openFire = () => SwitchHelps.openFireLamp();
const openSoul = () => SwitchHelps.openWeaponSoulDraw();
/** Once all have burnt, they give no more souls. */
const hasSoulLamps = () => !isOver(App.lottery.weaponsoulInfo);

function addEntrances(): void {
  functionEntries.register(LampSwitch[LampKind.Fire], openFire);
  functionEntries.register(LampSwitch[LampKind.WeaponSoul], openSoul);
  addJump(FIRE_LAMP_JUMP, openFire, { openType: LampSwitch[LampKind.Fire], page: "FireLampLotteryFrame" });
  addJump(LAMP_PACK_JUMP, () => SwitchHelps.openFireLamp(LAMP_PACK_TAB), { openType: LampSwitch[LampKind.Fire] });
  addJump(WEAPON_SOUL_JUMP, openSoul, {
    openType: LampSwitch[LampKind.WeaponSoul],
    page: "WeaponSoulLotteryFrame",
    isThere: hasSoulLamps,
  });
  drawPages.register(lampSource(LampKind.Fire), openFire);
  drawPages.register(lampSource(LampKind.WeaponSoul), openSoul);
  addBarButton("top", {
    type: "fire_lamp",
    switches: fireSwitches,
    check: hasFireLamps,
    recheckOn: ["FIRELAMPLOTTERY_INFO", "GOODPACKAGE_UPDATE"],
    click: openFire,
    dot: dotOfChecks(
      [lampChecks.checkFireLampLotteryRp, dayPackChecks.checkFireLampLotteryPack],
      ["FIRELAMPLOTTERY_INFO", "GOODS_UPDATE", "GOODPACKAGE_UPDATE"],
    ),
  });
  addBarButton("top", {
    type: "weapon_soul_draw",
    switches: soulSwitches,
    check: hasSoulLamps,
    recheckOn: ["WEAPONSOUL_LOTTERYINFO"],
    click: openSoul,
    dot: { check: lampChecks.CheckWeaponSoulLotteryRp, events: ["WEAPONSOUL_LOTTERYINFO", "GOODS_UPDATE"] },
  });
}

export default defineFeature({
  proxies: [LampMsgProxy],
  frames: {
    FireLampLotteryFrame: load,
    WeaponSoulLotteryFrame: load,
  },
  register() {
    addRedPointChecks(lampChecks);
    addOpenHelpers({
      openFireLamp: openHelper({ screen: "FireLampLotteryFrame", switches: fireSwitches }),
      openWeaponSoulDraw: openHelper({ screen: "WeaponSoulLotteryFrame", switches: soulSwitches }),
    });
    addHubTab(UIConst.ONE_KILL_PACK, fireLampTab);
    addHubTab(UIConst.ONE_KILL_PACK, weaponSoulTab);
    addEntrances();
  },
});
