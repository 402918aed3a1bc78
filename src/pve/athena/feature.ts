/*
 * Joins Athena to the rest of the game: her screen, skill source, red dots, links, rank list, chat
 * links, profile tab and place among the Olympus modes. Her screen is made of tabs from a shared
 * registry; three are added here, and other features can add theirs by `addAthenaTab`. Links and
 * the Olympus mode go through `openAthenaFrame`, so its switch and its `allows` test hold for them
 * alike.
 */
import { starSignStepSlot } from "@/advance/shared/slots";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { chatShows } from "@/social/chat/chatLinks";
import { profileTabs } from "@/social/profile/profileTabs";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { ensureOlympus } from "../godsPlane/ensureOlympus";
import { OlympusMode, olympusModes } from "../godsPlane/olympusModes";
import { ATHENA, GODDESS_GRADE, PlaneSwitch, PlaneTrack } from "../godsPlane/protocol";
import { goddessModel } from "./athenaArt";
import { ATHENA_RANK, athenaRankMode } from "./athenaRank";
import { addAthenaTab, athenaDot } from "./athenaTabs";
import { favourSkillSource } from "./favourSkillSource";
import { ATHENA_JUMP, type AthenaShown, AthenaTab, athenaJump } from "./protocol";
import { ATHENA_ACT_EVENTS, athenaChecks, favourDots, STAR_SIGN_EVENTS } from "./redPoints";
import type { AthenaFrame } from "./views/AthenaFrame";
import type { AthenaShowPop } from "./views/AthenaShowPop";

/**
 * An interface can't extend a bare `typeof`, hence the alias. A check added to `athenaChecks` is
 * then typed without a change here.
 */
type AthenaChecks = typeof athenaChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends AthenaChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens Athena's screen at an `AthenaTab`. */
    openAthenaFrame(tab?: number): void;
  }
}
declare module "@/social/profile/OtherPlayerVo" {
  // Optional, because the profile tab below takes its absence to mean that there is nothing to
  // show.
  interface OtherPlayerInfo {
    /** For whoever has won her. */
    athena?: AthenaShown;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    AthenaFrame: AthenaFrame;
  }
  interface Popups {
    AthenaShowPop: AthenaShowPop;
  }
}

export default defineFeature({
  skillSources: [favourSkillSource],
  frames: { [UIConst.ATHENA]: () => import("./views/AthenaFrame") },
  popups: { AthenaShowPop: () => import("./views/AthenaShowPop") },
  register() {
    addRedPointChecks(athenaChecks);
    // This must supply the helper declared above, since the links below call it through
    // `SwitchHelps`.
    addOpenHelpers({
      openAthenaFrame: openHelper({
        screen: UIConst.ATHENA,
        switches: [PlaneSwitch.Athena],
        allows: ensureOlympus,
      }),
    });
    // This entry leads to the plane, while the links below open her own screen.
    functionEntries.register(PlaneSwitch.Athena, () => SwitchHelps.openGodsPlaneByType());
    const place = { openType: PlaneSwitch.Athena, page: UIConst.ATHENA };
    addJump(ATHENA_JUMP, () => SwitchHelps.openAthenaFrame(), place);
    // Gives a link to each tab key, even to those whose tabs are not added here, such as the
    // weapon's and the clothes'.
    for (const tab of Object.values(AthenaTab)) {
      addJump(athenaJump(tab), () => SwitchHelps.openAthenaFrame(tab), place);
    }
    addAthenaTab({
      key: AthenaTab.Favour,
      label: "athena_tab_favour",
      page: lazyPage("AthenaFavorView", () => import("./views/AthenaFavorView")),
      redDot: anyDot(...Object.values(favourDots)),
    });
    // The tab's key also sets its order, because `addAthenaTab` overwrites `order` with it.
    addAthenaTab({
      key: AthenaTab.StarSigns,
      label: "athena_tab_signs",
      page: lazyPage("StarSignView", () => import("./views/StarSignView")),
      redDot: { check: athenaChecks.checkStarSignRp, events: STAR_SIGN_EVENTS },
    });
    // A function is handed over and not a number, so the step is read at the time of asking.
    starSignStepSlot.fill(() => App.godsplane.getStarSignSkillStep());
    // Without a red dot, this tab adds no events to `athenaDot`.
    addAthenaTab({
      key: AthenaTab.Rank,
      label: "athena_tab_rank",
      page: lazyPage("AthenaRankView", () => import("./views/AthenaRankView")),
    });
    addRankMode(ATHENA_RANK, athenaRankMode);
    addCondition(GODDESS_GRADE, {
      // The condition's argument arrives as text: "2" asks for goddess 2, while a missing or empty
      // one means Athena.
      progress: (goddess) => App.godsplane.getAthenaGrade(goddess ? Number(goddess) : ATHENA),
      text: "athena_59",
    });
    // The line from the chat is passed on whole, as what the pop-up is to show.
    chatShows.register(PlaneTrack.Favour, (line) => void App.ui.showPopup("AthenaShowPop", line));
    profileTabs.register("athena", {
      key: "athena",
      label: "athena_0",
      order: 55,
      page: lazyPage("AthenaInfoView", () => import("./views/AthenaInfoView")),
      // Tested against `undefined`, so the tab appears for any profile that brings the field.
      shown: ({ athena }) => athena !== undefined,
    });
    olympusModes.register(OlympusMode.Athena, {
      switchId: PlaneSwitch.Athena,
      open: () => SwitchHelps.openAthenaFrame(),
      closed: () => false,
      figure: goddessModel(ATHENA),
      redDot: {
        // `athenaDot` stays dark until `checkGoddessAct` holds for Athena, so `checkAthenaActRp`
        // has to be asked apart from it.
        check: () => athenaChecks.checkAthenaActRp() || athenaDot().check(),
        // A getter, because the events come from the tabs registered so far. A plain array would
        // be fixed now and would lack those of tabs that are added later.
        get events() {
          return [...ATHENA_ACT_EVENTS, ...athenaDot().events];
        },
      },
    });
  },
});
