/*
 * Ties the seats of the sky palace into the shared systems: popups, the battle map, red points,
 * openers, the shop, battle results, rank modes and hub tabs. The seat number is the common key,
 * from which the switch, label, rank list and red point of a seat are found. A seat fight runs on
 * the SEAT_SCENE map, its outcome is reported through LingXiaoMsgProxy, and a win or loss frame
 * shows the result. Pages and popups come by dynamic import.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { RobotKind } from "@/pve/campaign/robots";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { MapMirrorObiter } from "@/pve/modes/mirror/MapMirrorObiter";
import { mirrorOutcomes } from "@/pve/modes/mirror/mirrorOutcomes";
import { contestedSeatSlot } from "@/shop/push/pushPacks";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { addRankMode } from "@/social/ranks/rankModes";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { MapOutcome } from "@/world/map/protocol";
import { LingXiaoMsgProxy } from "../LingXiaoMsgProxy";
import { HallTab, isGuildSeat, Seat, seatSwitch, TeamTab, WarTab } from "../palace";
import { HostedTab } from "./homes";
import { SEAT_SCENE } from "./protocol";
import { SEAT_EVENTS, seatChecks } from "./redPoints";
import { CONTESTED_SEATS, CONTESTS, SEAT_RANKS, seatRewards } from "./rules";
import type { LingXiaoLoginPopUI } from "./views/LingXiaoLoginPopUI";
import type { LingXiaoRewardPopui } from "./views/LingXiaoRewardPopui";
import type { LingXiaoTicketTips } from "./views/LingXiaoTicketTips";
import type { LingxiaoGiftPop } from "./views/LingxiaoGiftPop";

type SeatChecks = typeof seatChecks;

declare module "@/core/redpoint/RedPointUtils" {
  // Takes over whatever seatChecks holds, so a check added there is typed here without a further
  // edit.
  interface RedPointChecks extends SeatChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The emperor's hall. */
    openLingXiaoMain(tab?: number): void;
    openLingXiaoTeam(tab?: number): void;
    /** Who comes next to a seat. */
    openLingXiaoRank(seat: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  // Types the popups by name; each name here has its loader under popups in the feature below.
  interface Popups {
    LingXiaoLoginPopUI: LingXiaoLoginPopUI;
    LingXiaoRewardPopui: LingXiaoRewardPopui;
    LingXiaoTicketTips: LingXiaoTicketTips;
    LingxiaoGiftPop: LingxiaoGiftPop;
  }
}

/**
 * Builds a seat's tab for whichever hub hosts it. The label, name and switch follow the seat,
 * while the key doubles as the order, so choosing a key also places the tab. Seat 3 with key 2
 * gives the label yc_27_3, the name seat_3 and the order 2. The dot joins the seat's fight check
 * with the dot of its rank list.
 */
const seatTab = (seat: Seat, key: number, page: Tab["page"]): Tab => ({
  key,
  page,
  order: key,
  label: `yc_27_${seat}`,
  name: `seat_${seat}`,
  switchId: seatSwitch(seat),
  isGlobal: isGuildSeat(seat),
  redDot: anyDot(
    { check: () => seatChecks.checkMasterFightRP(seat), events: SEAT_EVENTS },
    ranksDot(SEAT_RANKS[seat] ?? ""),
  ),
});

/**
 * Five seat pages share this importer. A module is evaluated once however often it is imported, so
 * opening a second page reuses the first load.
 */
const pages = () => import("./views/seatPages");
const previews = () => import("./views/rewardPreviews");

/**
 * Spreads the seats over six hubs, three of which also get a tab that previews rewards. Seat tabs
 * take their switch from seatTab; the previews set none.
 */
function addPages(): void {
  const hall = lazyPage("LingXiaoHallView", () => import("./views/LingXiaoHallView"));
  addHubTab(UIConst.LINGXIAO, seatTab(Seat.Emperor, HallTab.Hall, hall));
  addHubTab(UIConst.LINGXIAO_WAR, seatTab(Seat.War, WarTab.Seat, lazyPage("WarSeatView", pages)));
  addHubTab(UIConst.MINE, seatTab(Seat.Mine, HostedTab.Mine, lazyPage("MineSeatView", pages)));
  addHubTab(UIConst.FAMILY_WAR, seatTab(Seat.GuildWar, HostedTab.GuildWar, lazyPage("GuildWarSeatView", pages)));
  addHubTab("FamilyBossFrame", seatTab(Seat.GuildBoss, HostedTab.GuildBoss, lazyPage("GuildBossSeatView", pages)));
  addHubTab("LingXiaoTeamFrame", seatTab(Seat.Team, TeamTab.Seat, lazyPage("TeamSeatView", pages)));
  // The fields shared by the reward tabs. It is spread first in each of them, so fields written
  // after it win: the team tab replaces order 1 with TeamTab.Preview.
  const preview = { label: "public107", order: 1 };
  addHubTab(UIConst.MINE, { ...preview, key: "preview", page: lazyPage("LxMinePreView", previews) });
  const bossRewards = lazyPage("LxFamilyBossPreView", previews);
  addHubTab("FamilyBossFrame", { ...preview, key: "preview", isGlobal: true, page: bossRewards });
  addHubTab("LingXiaoTeamFrame", {
    ...preview,
    key: TeamTab.Preview,
    order: TeamTab.Preview,
    page: lazyPage("LingXiaoTeamView", previews),
  });
}

export default defineFeature({
  popups: {
    LingXiaoLoginPopUI: () => import("./views/LingXiaoLoginPopUI"),
    LingXiaoRewardPopui: () => import("./views/LingXiaoRewardPopui"),
    LingXiaoTicketTips: () => import("./views/LingXiaoTicketTips"),
    LingxiaoGiftPop: () => import("./views/LingxiaoGiftPop"),
  },
  maps: { [SEAT_SCENE]: bossScene(MapMirrorObiter, { clientPvP: true }) },
  register() {
    // The seat tabs call seatChecks directly; this makes the same checks available by name through
    // the shared registry.
    addRedPointChecks(seatChecks);
    addOpenHelpers({
      openLingXiaoMain: openHelper({ screen: UIConst.LINGXIAO, switches: [seatSwitch(Seat.Emperor)] }),
      openLingXiaoTeam: openHelper({ screen: "LingXiaoTeamFrame", switches: [seatSwitch(Seat.Team)] }),
      openLingXiaoRank(seat) {
        // A seat without a rank list opens nothing.
        const list = SEAT_RANKS[seat];
        if (list) SwitchHelps.openWorldRank([list]);
      },
    });
    // Hands over a function rather than a value, so the state is read when the slot is used and
    // not during registration.
    contestedSeatSlot.fill((seat) => App.lx.masterOpenedByType(seat));
    // Applies to mirror fights against robots of the PalaceSeat kind. The report turns the boolean
    // into the outcome the message expects: true is sent as Win, false as Loss.
    mirrorOutcomes.register(RobotKind.PalaceSeat, {
      report: (won) => LingXiaoMsgProxy.sendChallengeRes(won ? MapOutcome.Win : MapOutcome.Loss),
      serverResult: true,
      showsBars: true,
    });
    // Bound to the scene, so the frames for winning and losing belong to fights on the seat map.
    addResultOpener([SEAT_SCENE], byOutcome("PvPWinFrame", "PvPLoseFrame"));
    // Each contested seat gets its own rank mode under its key in CONTESTS. The title uses the
    // same text key as the seat's tab, so seat 3 reads yc_27_3 in both places.
    for (const seat of CONTESTED_SEATS) {
      addRankMode(CONTESTS[seat], {
        title: `yc_27_${seat}`,
        score: "lx_score",
        rewards: seatRewards(seat),
      });
    }
    addPages();
  },
});
