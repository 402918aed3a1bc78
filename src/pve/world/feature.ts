/*
 * Wires the world screen into the rest of the game. The declarations extend shared types with its
 * model, events, frames and guide steps; register then adds the matching formulas, rank mode,
 * opener, jump and bar button, and fills slots through which other modules reach the world's
 * figures. Once started, it asks for the deeds of the ranking when they may have changed, and
 * watches battles to present a chapter that has been won.
 */
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { worldChapterSlot } from "@/core/player/PlayerVO";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { taskScreenSlot } from "@/guide/task/taskSlots";
import { worldOutputSlot } from "@/items/tips/tipSlots";
import { addBarButton } from "@/mainui/addBarButton";
import type { RankEntry } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { presentChapter } from "./chapterAdvance";
import { WORLD_JUMP, WORLD_SWITCH, WorldPage } from "./protocol";
import { worldDot } from "./redPoints";
import { outputFormulas } from "./rules";
import type { ResultsPreviewPop } from "./views/ResultsPreviewPop";
import type { WorldFrame } from "./views/WorldFrame";
import { WorldManager } from "./WorldManager";
import { WorldMsgProxy } from "./WorldMsgProxy";

type OutputFormulas = typeof outputFormulas;

declare module "@/core/App" {
  interface AppMembers {
    world: WorldManager;
  }
}
declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends OutputFormulas {}
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    WORLD_CHAPTERBOX: [];
    WORLD_TRAVELLERS: [worldChapter: number, people: readonly RankEntry[]];
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openTaskFrame(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    WorldFrame: WorldFrame;
  }
  interface Popups {
    ResultsPreviewPop: ResultsPreviewPop;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.IdleReward]: [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined];
    [GuideView.Offline]: [step: 1, offlineBtn: DisplayObject];
  }
}

export default defineFeature({
  // A function, so the manager is created when the models are asked for and not on import.
  models: () => ({ world: WorldManager.instance }),
  proxies: [WorldMsgProxy],
  frames: { WorldFrame: () => import("./views/WorldFrame") },
  popups: { ResultsPreviewPop: () => import("./views/ResultsPreviewPop") },
  register() {
    // Looks up openTaskFrame only when called, which is why it can stand before the helper is
    // added below.
    const open = () => SwitchHelps.openTaskFrame(WorldPage.Road);
    addFormulas(outputFormulas);
    addRankMode(RankType.world_road, {
      title: "challengRank_2",
      power: "11",
      score: "world_road",
      // Whoever has come to the end of the road is a chapter ahead of the last one.
      scoreText: (chapter) => String(Math.min(chapter, StaticData.MAX_CHAPTER)),
    });
    addOpenHelpers({ openTaskFrame: openHelper({ screen: "WorldFrame", switches: [WORLD_SWITCH] }) });
    addJump(WORLD_JUMP, open, { openType: WORLD_SWITCH });
    addBarButton("left", {
      type: "world",
      switches: [WORLD_SWITCH],
      click: open,
      dot: worldDot,
    });
    taskScreenSlot.fill(open);
    worldChapterSlot.fill((chapter) => App.world.getWorldChapter(chapter));
    worldOutputSlot.fill({
      ...outputFormulas,
      // The arrows read App.world at each call, so filling the slot does not need the model yet.
      getExpUpRate: () => App.world.getExpUpRate(),
      getExpDanUpRate: () => App.world.getExpDanUpRate(),
      getGoldUpRate: () => App.world.getGoldUpRate(),
    });
  },
  start() {
    // The dot of the road needs to know them, and each chapter may reach one.
    for (const event of [GEvent.SEND_OVER, GEvent.CHAPTER_CHANGE] as const) {
      DispatcherManager.addListener(event, () => {
        // Both events end here, so a chapter change before sendOver is set asks for nothing, and
        // neither does a closed switch.
        if (App.common.sendOver && isopen(WORLD_SWITCH, false)) WorldMsgProxy.askForDeeds();
      });
    }
    // The chapter in which the current fight began, or 0 outside a fight.
    let chapterFought = 0;
    DispatcherManager.addListener(GEvent.BATTLE_UI_CHANGE, (fighting) => {
      const { chapter } = App.playerVo;
      // Presents only a fight that ended with a higher chapter: begun in 41 and ended in 42 it
      // does, ended in 41 it does not.
      if (!fighting && chapterFought > 0 && chapter > chapterFought) presentChapter();
      // Further events during a fight keep the first chapter: begun in 41, it stays 41 even if the
      // player's chapter is 42 by then. The end resets it to 0, so a repeated end event presents
      // nothing. This must follow the test above, which needs the old value.
      chapterFought = fighting ? chapterFought || chapter : 0;
    });
  },
});
