import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BossJump } from "../bossHall/protocol";
import { CampType } from "../campaign/camps";
import { bossScene, MapWyjBossObiter } from "../modes/boss/bossMaps";
import { ShuraTab } from "../shura/protocol";
import { DEMON_SWITCH } from "./protocol";
import { checkUltimateDemon, DEMON_EVENTS } from "./redPoints";

export default defineFeature({
  maps: { [CampType.UltimateDemon]: bossScene(MapWyjBossObiter, { sharedMoves: true, bossRewards: "button" }) },
  register() {
    addResultOpener([CampType.UltimateDemon], byOutcome("BossWinFrame"));
    addJump(BossJump.Demon, () => SwitchHelps.openShura(ShuraTab.Demon), {
      openType: DEMON_SWITCH,
      page: UIConst.SHURA,
    });
    addHubTab(UIConst.SHURA, {
      key: ShuraTab.Demon,
      order: ShuraTab.Demon,
      name: "demonBtn",
      label: "ultimate_demon_tab",
      switchId: DEMON_SWITCH,
      background: sceneryName("ultimate_demon"),
      page: lazyPage("UltimateDemonView", () => import("./views/UltimateDemonView")),
      redDot: { check: checkUltimateDemon, events: DEMON_EVENTS },
    });
  },
});
