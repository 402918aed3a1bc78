import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { announceBoss } from "@/pve/modes/page/announceBoss";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { addShop } from "@/shop/goods/addShop";
import { SellType } from "@/shop/goods/rules";
import { guildTexts, playerAndGuild } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, type RankMode } from "@/social/ranks/rankModes";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { MineManager } from "./MineManager";
import { MineMsgProxy } from "./MineMsgProxy";
import { MINE_TAB, type MineBattleResult, MineJump, MineSwitch } from "./protocol";
import { MINE_EVENTS, mineChecks } from "./redPoints";
import { MINE_GUILD_REWARDS, MINE_SELF_REWARDS } from "./rules";
import type { MineFailPop } from "./views/MineFailPop";
import type { MineFrame } from "./views/MineFrame";
import type { MineListPop } from "./views/MineListPop";
import type { MineOpenTipPop } from "./views/MineOpenTipPop";
import type { MineRankFrame } from "./views/MineRankFrame";
import type { MineReportPop } from "./views/MineReportPop";
import type { MineRevengePop } from "./views/MineRevengePop";
import type { MineRewardPop } from "./views/MineRewardPop";
import type { MineSelectPop } from "./views/MineSelectPop";
import type { MineStagePop } from "./views/MineStagePop";

type MineChecks = typeof mineChecks;

declare module "@/core/App" {
  interface AppMembers {
    mine: MineManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    MINE_INFO_UPDATE: [];
    /** With the floors, or the nodes, that have changed. */
    MINE_AREA_UPDATE: [floors: number[]];
    MINE_NODE_UPDATE: [nodes: number[]];
    MINE_SELF_UPDATE: [];
    MINE_LOGS_UPDATE: [];
    MINE_LIST_UPDATE: [];
    /** Without a node, the search was in vain. */
    MINE_FIND_RESULT: [node?: number];
    MINE_SELECT_AREA: [floor: number];
    MINE_BATTLE_RESU: [result: MineBattleResult];
    /** The fight is no longer on show. */
    MINE_BATTLE_OVER: [];
    MINE_REWARD_INFO: [];
    MINE_SHOP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends MineChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openMine(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    MineFrame: MineFrame;
    MineRankFrame: MineRankFrame;
  }
  interface Popups {
    MineFailPop: MineFailPop;
    MineListPop: MineListPop;
    MineOpenTipPop: MineOpenTipPop;
    MineReportPop: MineReportPop;
    MineRevengePop: MineRevengePop;
    MineRewardPop: MineRewardPop;
    MineSelectPop: MineSelectPop;
    MineStagePop: MineStagePop;
  }
}

function addRanks(): void {
  const shared = {
    score: "crossarena64",
    endSecond: () => App.mine.mineInfo.rtime,
    openStages: () => void App.ui.showPopup("MineStagePop"),
  } satisfies Partial<RankMode>;
  addRankMode(RankType.MINE_SELF, {
    ...shared,
    title: "mine_rank_self",
    rewards: MINE_SELF_REWARDS,
    texts: playerAndGuild,
    redDot: { check: mineChecks.checkMineStageAward, events: MINE_EVENTS },
  });
  addRankMode(RankType.MINE_FAMILY, {
    ...shared,
    title: "mine_rank_guild",
    rewards: MINE_GUILD_REWARDS,
    texts: guildTexts,
    redDot: { check: mineChecks.checkMineStageAward, events: MINE_EVENTS },
  });
}

function addMineShop(): void {
  addShop(SellType.Mine, { event: "MINE_SHOP" });
  addHubTab("ExchangeShopFrame", {
    key: ExchangeTab.Mine,
    order: ExchangeTab.Mine,
    name: "mineBtn",
    label: "mine_shop",
    switchId: MineSwitch.Shop,
    page: lazyPage("MineShopView", () => import("./views/MineShopView")),
  });
  addJump(MineJump.Shop, () => SwitchHelps.openExchangeShop(ExchangeTab.Mine), { openType: MineSwitch.Shop });
}

export default defineFeature({
  models: () => ({ mine: MineManager.instance }),
  proxies: [MineMsgProxy],
  frames: {
    [UIConst.MINE]: () => import("./views/MineFrame"),
    [UIConst.MINE_RANK]: () => import("./views/MineRankFrame"),
  },
  popups: {
    MineFailPop: () => import("./views/MineFailPop"),
    MineListPop: () => import("./views/MineListPop"),
    MineOpenTipPop: () => import("./views/MineOpenTipPop"),
    MineReportPop: () => import("./views/MineReportPop"),
    MineRevengePop: () => import("./views/MineRevengePop"),
    MineRewardPop: () => import("./views/MineRewardPop"),
    MineSelectPop: () => import("./views/MineSelectPop"),
    MineStagePop: () => import("./views/MineStagePop"),
  },
  register() {
    const open = () => SwitchHelps.openMine();
    addRedPointChecks(mineChecks);
    addOpenHelpers({ openMine: openHelper({ screen: UIConst.MINE, switches: [MineSwitch.Mine] }) });
    functionEntries.register(MineSwitch.Mine, open);
    addJump(MineJump.Mine, open, { openType: MineSwitch.Mine, page: UIConst.MINE });
    addHubTab(UIConst.MINE, {
      key: MINE_TAB,
      name: "mineBtn",
      label: "mine_title",
      page: lazyPage("MineView", () => import("./views/MineView")),
      redDot: { check: mineChecks.checkMineRedPoint, events: MINE_EVENTS },
    });
    addRanks();
    addMineShop();
  },
  start: () =>
    announceBoss({
      event: GEvent.MINE_INFO_UPDATE,
      isOut: () => App.mine.mineInfo.open === 1,
      switchId: MineSwitch.Mine,
      popup: "MineOpenTipPop",
      screen: UIConst.MINE,
    }),
});
