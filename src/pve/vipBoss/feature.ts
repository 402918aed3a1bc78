/*
 * Puts the VIP bosses into the boss hall: registers their red point check, a jump that opens the
 * hall on their tab, and the tab itself. The jump and the tab share one switch id, and the tab's
 * dot uses the very check that is registered. The view is imported only when its loader is called.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BossJump, BossSwitch, BossTab } from "../bossHall/protocol";
import { VIP_BOSS_EVENTS, vipBossChecks } from "./redPoints";

type VipBossChecks = typeof vipBossChecks;

/**
 * Merges the check's signature into the shared registry type, so a renamed check changes that type
 * too.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends VipBossChecks {}
}

export default defineFeature({
  register() {
    addRedPointChecks(vipBossChecks);
    addJump(BossJump.Vip, () => SwitchHelps.openBoss(BossTab.Vip), { openType: BossSwitch.Vip, page: UIConst.BOSS });
    addHubTab(UIConst.BOSS, {
      key: BossTab.Vip,
      order: BossTab.Vip,
      name: "vipBtn",
      label: "vip_boss_tab",
      switchId: BossSwitch.Vip,
      teaser: true,
      shown: () => App.platform.isOpenChange,
      page: lazyPage("VipBossView", () => import("./views/VipBossView")),
      redDot: { check: vipBossChecks.checkVipBosssPoint, events: VIP_BOSS_EVENTS },
    });
  },
});
