/*
 * Plugs the demon fight into the game: its map, result screen, treasure roll, jump link and a tab
 * in the Shura hub. The link and the tab lead to the same page and hang on the same switch.
 */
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
import { bossScene } from "../modes/boss/bossMaps";
import { luckyRolls } from "../modes/hud/luckyRolls";
import { ShuraTab } from "../shura/protocol";
import { DEMON_SWITCH, DEMON_TREASURE } from "./protocol";
import { checkUltimateDemon, DEMON_EVENTS } from "./redPoints";
import { UltimateDemonObiter } from "./UltimateDemonObiter";

/**
 * Uses the boss scene with two options of its own, shared moves and boss rewards behind a button.
 */
export default defineFeature({
  maps: { [CampType.UltimateDemon]: bossScene(UltimateDemonObiter, { sharedMoves: true, bossRewards: "button" }) },
  register() {
    addResultOpener([CampType.UltimateDemon], byOutcome("BossWinFrame"));
    // The prize is given as a function, so it is read when a roll needs it. The key names a
    // preview, not a list of goods.
    luckyRolls.register(CampType.UltimateDemon, { prize: () => DEMON_TREASURE });
    addJump(BossJump.Demon, () => SwitchHelps.openShura(ShuraTab.Demon), {
      openType: DEMON_SWITCH,
      page: UIConst.SHURA,
    });
    // The page's code is imported when it is first needed. The dot is looked at again on the
    // events that its check depends on.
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
