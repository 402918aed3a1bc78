/*
 * Plugs the treasures into the shikigami frame and adds their tab to the line-up popup.
 * Registering adds the red point checks, the skill text for treasure rows, the page and the tab,
 * with both views imported lazily. The two dots share TREASURE_EVENTS but not their check: the
 * page's covers everything to do with treasures, the tab's just the fight places.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { addShikigamiPage } from "../frame/addShikigamiPage";
import { areSummonsOpen } from "../frame/openSlots";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { LineUpTab } from "../lineup/LineUpTab";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "../model/protocol";
import { TREASURE_EVENTS, treasureChecks } from "./redPoints";
import { treasureSkillText } from "./treasureSkillText";

type TreasureChecks = typeof treasureChecks;

/**
 * Adds the treasure checks to the shared interface by their inferred type, so treasureChecks
 * remains the one place to declare them.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TreasureChecks {}
}

export default defineFeature({
  /** The rows of the treasures come with this wave, after the login has told which of them fight. */
  start: () => DispatcherManager.dispatch(GEvent.SKG_TREASURE_USE),
  register() {
    addRedPointChecks(treasureChecks);
    addGrowthOwner(SkgmType.Treasure, { skillText: treasureSkillText });
    addShikigamiPage({
      key: ShikigamiPage.Treasures,
      switchId: ShikigamiSwitch.Treasures,
      jump: ShikigamiJump.Treasures,
      label: "shikigami_tab_treasures",
      page: lazyPage("SkgTreasureView", () => import("./views/SkgTreasureView")),
      redDot: { check: treasureChecks.checkSkgTPageRed, events: TREASURE_EVENTS },
    });
    // The tab's number serves as both key and order, so changing LineUpTab.Treasures also moves
    // the tab. Besides the switch, it needs areSummonsOpen to hold.
    addHubTab("SkgmBattlePop", {
      key: LineUpTab.Treasures,
      order: LineUpTab.Treasures,
      switchId: ShikigamiSwitch.Treasures,
      shown: areSummonsOpen,
      label: "shikigami162",
      page: lazyPage("SkgTreasureLineUpView", () => import("./views/SkgTreasureLineUpView")),
      redDot: { check: treasureChecks.checkSkgmFightTog2Rp, events: TREASURE_EVENTS },
    });
  },
});
