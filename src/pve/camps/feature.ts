/*
 * Ties the campaign frame into the rest of the game: its screen, result popups, camp maps, guide,
 * red point checks, login popup and links. The tables of the definition name what is loaded or
 * built, and register() does the wiring that takes calls. The links, function entries and queue
 * rows of the resource camps come from one loop over RESOURCE_TABS, where an entry's index is its
 * sub tab and its name is the key into CampJump, QUEUE_TYPES and entryChecks.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { QueueType, queueRows } from "@/guide/daily/queueRows";
import { bindSlot } from "@/mainui/bindSlot";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { CampType } from "../campaign/camps";
import { bossScene } from "../modes/boss/bossMaps";
import { offerAtLogin } from "../modes/firstChargeOffers";
import { MapBatchCampObiter, MapExpCampObiter, MapGoldCampObiter } from "../modes/floors/MapExpCampObiter";
import {
  MapInfiniteBatchObiter,
  MapInfiniteExpObiter,
  MapInfiniteGoldObiter,
} from "../modes/floors/MapInfiniteExpObiter";
import { NoviceNodeExpMap } from "./guideNodes";
import { CAMPAIGN_SWITCH, CampJump, CampSwitch, CampTab, RESOURCE_TABS } from "./protocol";
import { CAMP_EVENTS, campChecks, campsDot, entryChecks } from "./redPoints";
import type { CampaignFrame } from "./views/CampaignFrame";
import type { InfiniteBatchWinFrame, InfiniteExpWinFrame, InfiniteGoldWinFrame } from "./views/InfiniteExpWinFrame";

type CampChecks = typeof campChecks;

/**
 * The names of campChecks enter the type through this interface, so a check added there needs no
 * second declaration here.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CampChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openCampaignFrame(tab?: number, sub?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CampaignFrame: CampaignFrame;
  }
  interface Popups {
    InfiniteExpWinFrame: InfiniteExpWinFrame;
    InfiniteGoldWinFrame: InfiniteGoldWinFrame;
    InfiniteBatchWinFrame: InfiniteBatchWinFrame;
  }
}
/**
 * The step number decides which views come with a report. CampaignFrame sends step 1 when its tab
 * changes, and step 2 carries the button that NoviceNodeExpMap wants tapped.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Campaign]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, challengeBtn: DisplayObject];
  }
}

/** The further switches of the frame's pages, also of those that later features add. */
const PAGES = {
  [CampTab.Resources]: { 1: CampSwitch.Gold, 2: CampSwitch.Batch },
  [CampTab.Challenge]: { 0: 286, 1: 296, 2: 463, 3: 464 },
  [CampTab.Towers]: { 0: 187, 1: 189, 2: 190 },
  [CampTab.FallFairy]: 458,
};
const AFTER_PACKS = LoginPopup.ChargePush + 1;
const QUEUE_TYPES = { exp: QueueType.ExpCamp, gold: QueueType.GoldCamp, batch: QueueType.BatchCamp };

export default defineFeature({
  frames: { [UIConst.CAMPAIGN]: () => import("./views/CampaignFrame") },
  popups: {
    InfiniteExpWinFrame: () => import("./views/InfiniteExpWinFrame"),
    InfiniteGoldWinFrame: () => import("./views/InfiniteExpWinFrame"),
    InfiniteBatchWinFrame: () => import("./views/InfiniteExpWinFrame"),
  },
  guides: { [GuideId.ExpCamp]: NoviceNodeExpMap },
  maps: {
    [CampType.Experience]: bossScene(MapExpCampObiter, { quiet: true }),
    [CampType.Gold]: bossScene(MapGoldCampObiter, { quiet: true }),
    [CampType.Batch]: bossScene(MapBatchCampObiter, { quiet: true }),
    [CampType.InfiniteExperience]: bossScene(MapInfiniteExpObiter, { mapName: "low", stand: true }),
    [CampType.InfiniteGold]: bossScene(MapInfiniteGoldObiter, { mapName: "low", stand: true }),
    [CampType.InfiniteBatch]: bossScene(MapInfiniteBatchObiter, { mapName: "low" }),
  },
  register() {
    // Wrapped in a function for two reasons: the helper is added only further down, so it must be
    // looked up at the time of the call, and whatever a caller such as the button passes must not
    // be taken for a tab.
    const open = () => SwitchHelps.openCampaignFrame();
    addRedPointChecks(campChecks);
    addOpenHelpers({
      openCampaignFrame: openHelper({
        screen: UIConst.CAMPAIGN,
        switches: [CAMPAIGN_SWITCH],
        pages: PAGES,
        pageEvent: null,
      }),
    });
    functionEntries.register(CAMPAIGN_SWITCH, open);
    // A camp and its infinite counterpart share one frame, whose rows depend on the fields of the
    // result and not on the camp.
    addResultOpener([CampType.Experience, CampType.InfiniteExperience], byOutcome("InfiniteExpWinFrame"));
    addResultOpener([CampType.Gold, CampType.InfiniteGold], byOutcome("InfiniteGoldWinFrame"));
    addResultOpener([CampType.Batch, CampType.InfiniteBatch], byOutcome("InfiniteBatchWinFrame"));

    addLoginPopup(AFTER_PACKS, offerAtLogin);
    const dot = hubRedDot(UIConst.CAMPAIGN, campsDot);
    bindSlot("challengeBtn", { click: open, dot });
    // The index has to agree with the sub tabs of CampaignView and with the numbers in PAGES.
    // Gold, at index 1, opens tab 0 with sub tab 1, for which PAGES asks CampSwitch.Gold as well.
    for (const [index, { type, name, switchId }] of RESOURCE_TABS.entries()) {
      const go = () => SwitchHelps.openCampaignFrame(CampTab.Resources, index);
      functionEntries.register(switchId, go);
      addJump(CampJump[name], go, { openType: switchId, page: UIConst.CAMPAIGN });
      queueRows.register(QUEUE_TYPES[name], {
        type: QUEUE_TYPES[name],
        switchId,
        // Readiness and tickets are asked separately, because entry may be free. In an open camp
        // with 0 tickets and a run not yet begun, the state is camp_free_run; with 2 tickets but a
        // run at its top floor, entryChecks says no, so the state is public220 and there is no
        // dot.
        status() {
          const tickets = App.goods.getCountByTId(App.campaign.getChallengeEnterTid(type) ?? 0);
          const title = Language.getString("public229", Language.getString(`camp_tab_${name}`), tickets);
          const isReady = entryChecks[name]();
          const readyState = tickets > 0 ? "public219" : "camp_free_run";
          return { title, state: isReady ? readyState : "public220", dot: isReady };
        },
        events: CAMP_EVENTS,
        go,
      });
    }
  },
});
