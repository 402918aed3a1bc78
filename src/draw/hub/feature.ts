import { groupDot } from "@/activity/frame/activityRedPoint";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { addBarButton } from "@/mainui/addBarButton";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { RANK_EVENTS, rankChecks } from "@/social/ranks/redPoints";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { drawPages } from "../shared/drawPages";
import { LuckType } from "../shared/protocol";
import { NoviceNodeLotterySkgm } from "./guideNodes";
import { DRAW_GROUP, DRAW_JUMP, DRAW_SWITCH, DrawPage } from "./protocol";
import { DRAW_EVENTS, drawChecks, goldRed } from "./redPoints";
import type { LotterySkgmFrame } from "./views/LotterySkgmFrame";

type DrawChecks = typeof drawChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends DrawChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openLotterySkgm(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    LotterySkgmFrame: LotterySkgmFrame;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /** The second step is the button for ten draws. */
    [GuideView.Lottery]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, tenBtn: DisplayObject];
  }
}

const open = () => SwitchHelps.openLotterySkgm();

function addEntrance(): void {
  const dot = hubRedDot(UIConst.LOTTERY_SKGM, { check: goldRed, events: DRAW_EVENTS }, groupDot(DRAW_GROUP));
  addBarButton("top", { type: "LOTTERY_SKGM", switches: [DRAW_SWITCH], click: open, dot });
}

export default defineFeature({
  frames: { [UIConst.LOTTERY_SKGM]: () => import("./views/LotterySkgmFrame") },
  guides: { [GuideId.LotterySkgm]: NoviceNodeLotterySkgm },
  register() {
    addRedPointChecks(drawChecks);
    addOpenHelpers({
      openLotterySkgm: openHelper({
        screen: UIConst.LOTTERY_SKGM,
        switches: [DRAW_SWITCH],
        pageEvent: "CHANGE_PAGE",
        allows(page) {
          const isThere = page !== DrawPage.MoonTreasure || App.funny.getMoonTreasureFunny().length > 0;
          if (!isThere) showTip("themeday13");
          return isThere;
        },
      }),
    });
    functionEntries.register(DRAW_SWITCH, open);
    addJump(DRAW_JUMP, open, { openType: DRAW_SWITCH, page: UIConst.LOTTERY_SKGM });
    drawPages.register(LuckType.Gold, open);
    addRankMode(RankType.LSKGM_RANK, {
      title: "lottery_rank",
      score: "lottery_rank_score",
      redDot: { check: () => rankChecks.checkGloriousRPByType(RankType.LSKGM_RANK), events: RANK_EVENTS },
    });
  },
  // By then every feature has added its tabs.
  steps: { config: addEntrance },
});
