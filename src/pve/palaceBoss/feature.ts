/*
 * Plugs the palace boss into the shared registries of the game: its messages, its map scene, the
 * result window, the lucky roll, the ticket sale, the chat link, the jump and the tab in the boss
 * hall. Most entries are keyed by the palace's value in an enum such as CampType or BossTab, and
 * the code that looks them up must use the same value.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { gotoPalaceBoss } from "@/social/chat/campLinks";
import { chatLinks } from "@/social/chat/chatLinks";
import { BuyType, buyTypes } from "@/widgets/buy/buyTypes";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BossJump, BossSwitch, BossTab } from "../bossHall/protocol";
import { CampaignMsgProxy } from "../campaign/CampaignMsgProxy";
import { CampType } from "../campaign/camps";
import { CampCall } from "../campaign/protocol";
import { bossScene } from "../modes/boss/bossMaps";
import { luckyRolls } from "../modes/hud/luckyRolls";
import { PalaceBossMsgProxy } from "./PalaceBossMsgProxy";
import { PalaceBossObiter } from "./PalaceBossObiter";
import { PALACE_TICKET } from "./protocol";
import { checkPalaceBoss } from "./redPoints";

export default defineFeature({
  proxies: [PalaceBossMsgProxy],
  maps: { [CampType.PalaceBoss]: bossScene(PalaceBossObiter, { sharedMoves: true }) },
  register() {
    addResultOpener([CampType.PalaceBoss], byOutcome("ShikigamiResultWinFrame"));
    luckyRolls.register(CampType.PalaceBoss, { prize: () => "palace_roll" });
    buyTypes.register(BuyType.PalaceBoss, {
      send: CampaignMsgProxy.sendPalaceBuy,
      // One purchase yields one ticket, the same item that checkPalaceBoss and the page count.
      gain: () => ({ tid: PALACE_TICKET, count: 1 }),
    });
    // PalaceBossView sends this same CampCall in its map chat message, so both places must change
    // together.
    chatLinks.register(CampCall.Palace, gotoPalaceBoss);
    addJump(BossJump.Palace, () => SwitchHelps.openBoss(BossTab.Palace), {
      openType: BossSwitch.Palace,
      page: UIConst.BOSS,
    });
    // The tab's key also serves as its order. The page is loaded by a dynamic import, while
    // checkPalaceBoss is imported directly, so the dot can be worked out before the page's code is
    // there.
    addHubTab(UIConst.BOSS, {
      key: BossTab.Palace,
      order: BossTab.Palace,
      name: "palaceBtn",
      label: "palace_boss_tab",
      ribbon: "palaceboss_json.pb_time_png",
      switchId: BossSwitch.Palace,
      teaser: true,
      page: lazyPage("PalaceBossView", () => import("./views/PalaceBossView")),
      redDot: { check: checkPalaceBoss, events: ["PALACE_BOSS_INFO", "GOODS_UPDATE", "QV_UPDATE_HOUR1"] },
    });
  },
});
