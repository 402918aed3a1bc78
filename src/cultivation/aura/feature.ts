/*
 * Registers the aura with the rest of the app: its model, messages, screen, popup, red dots,
 * condition, jump and buttons. The declare module blocks tell the type checker about the members
 * that are added at run time. The function entry, the jump and the bar button share one open
 * function, which leads to the aura's tab. The views are reached through import(), so only their
 * types are imported here.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { drawPages } from "@/draw/shared/drawPages";
import { findFairyDot } from "@/fairy/finding/redPoints";
import { addBarButton } from "@/mainui/addBarButton";
import { CardSwitch } from "@/shop/cards/protocol";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab, hubRedDot } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { rebirthTools } from "../turnup/rebirthTools";
import { auraEntry } from "./auraEntry";
import { AURA_CONDITION, AURA_JUMP, AuraSwitch, AuraTab, AuraType, EGGS, HatchLuck } from "./protocol";
import { RoleAuraManager } from "./RoleAuraManager";
import { RoleAuraMsgProxy } from "./RoleAuraMsgProxy";
import { auraChecks, auraDot } from "./redPoints";
import type { RoleAuraFrame } from "./views/RoleAuraFrame";
import type { RoleAuraHatchView } from "./views/RoleAuraHatchView";

type AuraChecks = typeof auraChecks;

declare module "@/core/App" {
  interface AppMembers {
    ra: RoleAuraManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    ROLE_AURA: [];
    ROLE_AURA_HATCH: [];
  }
}
/**
 * Takes its members from auraChecks, so a check added there is typed on RedPointUtils without a
 * change here.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends AuraChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRoleAura(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RoleAuraFrame: RoleAuraFrame;
  }
  interface Popups {
    RoleAuraHatchView: RoleAuraHatchView;
  }
}

const MAIN = AuraSwitch[AuraType.Aura];

export default defineFeature({
  models: () => ({ ra: RoleAuraManager.instance }),
  proxies: [RoleAuraMsgProxy],
  frames: { [UIConst.ROLE_AURA]: () => import("./views/RoleAuraFrame") },
  popups: { RoleAuraHatchView: () => import("./views/RoleAuraHatchView") },
  register() {
    // Page 1 is AuraTab.Cards, which has a switch of its own besides the main one.
    const openRoleAura = openHelper({ screen: UIConst.ROLE_AURA, switches: [MAIN], pages: { 1: CardSwitch.All } });
    const open = () => openRoleAura(AuraTab.Aura);
    addRedPointChecks(auraChecks);
    addOpenHelpers({ openRoleAura });
    // Number turns the boolean into a progress of 0 or 1, so the condition has no step between
    // inactive and active.
    addCondition(AURA_CONDITION, { progress: () => Number(App.ra.checkAct()), text: "ra_condition" });
    functionEntries.register(MAIN, open);
    addJump(AURA_JUMP, open, { openType: MAIN, page: UIConst.ROLE_AURA });
    // Each egg has its own draw, and the number of the draw leads to the hatching popup of the
    // matching egg: 17 opens it for egg 2, 18 for egg 3.
    for (const egg of EGGS) {
      drawPages.register(
        HatchLuck[egg],
        () => void App.ui.showPopupByName("RoleAuraHatchView", [egg], UIConst.ROLE_AURA),
      );
    }
    // Its dot also covers the search for fairies, which the aura's page leads to, as
    // checkRoleAuraRedByType does.
    addHubTab(UIConst.ROLE_AURA, {
      key: AuraTab.Aura,
      name: "auraTab",
      label: "ra_tab",
      background: sceneryName("role_aura"),
      page: lazyPage("RoleAuraView", () => import("./views/RoleAuraView")),
      redDot: anyDot(auraDot, findFairyDot),
    });
    addHubTab(UIConst.ROLE_AURA, {
      key: AuraTab.Cards,
      order: AuraTab.Cards,
      name: "cardTab",
      label: "pc_tab",
      background: sceneryName("privilege_cards"),
      switchId: CardSwitch.All,
      shown: isChargingOpen,
      page: lazyPage("PrivilegeCardView", () => import("@/shop/cards/views/PrivilegeCardView")),
      redDot: {
        // The arrow looks the check up when the dot is evaluated. This feature doesn't register
        // that check, so it may not be there yet while register runs.
        check: () => RedPointUtils.checkPrivilegeEnterRed(),
        events: [GEvent.PRIVILEGE_CARD_UPDATE, GEvent.GOODS_UPDATE],
      },
    });
    // The switch is tested when the tool is asked for, not at registration; while it is closed
    // there is no entry.
    rebirthTools.register("aura", () =>
      isopen(MAIN, false) ? auraEntry(undefined, { direction: "right" }) : undefined,
    );
    addBarButton("top", {
      type: "ROLE_AURA",
      switches: [MAIN],
      click: open,
      dot: hubRedDot(UIConst.ROLE_AURA),
      attention: true,
    });
  },
});
