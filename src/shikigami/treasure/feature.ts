import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { areSummonsOpen } from "../frame/openSlots";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { SHIKIGAMI_TITLE } from "../frame/shikigamiPictures";
import { LineUpTab } from "../lineup/LineUpTab";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "../model/protocol";
import { TREASURE_EVENTS, treasureChecks } from "./redPoints";
import { treasureSkillText } from "./treasureSkillText";

type TreasureChecks = typeof treasureChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TreasureChecks {}
}

export default defineFeature({
  /** The rows of the treasures come with this wave, after the login has told which of them fight. */
  start: () => DispatcherManager.dispatch(GEvent.SKG_TREASURE_USE),
  register() {
    const open = () => SwitchHelps.openShikigamiFrame(ShikigamiPage.Treasures);
    const { checkSkgTPageRed, checkSkgmFightTog2Rp } = treasureChecks;
    addRedPointChecks(treasureChecks);
    addGrowthOwner(SkgmType.Treasure, { skillText: (treasure) => treasureSkillText(treasure) });
    functionEntries.register(ShikigamiSwitch.Treasures, open);
    addJump(ShikigamiJump.Treasures, open, {
      openType: ShikigamiSwitch.Treasures,
      page: UIConst.SHIKIGAMI,
      canGrow: checkSkgTPageRed,
    });
    addHubTab(UIConst.SHIKIGAMI, {
      key: ShikigamiPage.Treasures,
      order: ShikigamiPage.Treasures,
      switchId: ShikigamiSwitch.Treasures,
      label: "shikigami_tab_treasures",
      title: SHIKIGAMI_TITLE,
      page: lazyPage("SkgTreasureView", () => import("./views/SkgTreasureView")),
      redDot: { check: checkSkgTPageRed, events: TREASURE_EVENTS },
    });
    addHubTab("SkgmBattlePop", {
      key: LineUpTab.Treasures,
      order: LineUpTab.Treasures,
      switchId: ShikigamiSwitch.Treasures,
      shown: areSummonsOpen,
      label: "shikigami162",
      page: lazyPage("SkgTreasureLineUpView", () => import("./views/SkgTreasureLineUpView")),
      redDot: { check: checkSkgmFightTog2Rp, events: TREASURE_EVENTS },
    });
  },
});
