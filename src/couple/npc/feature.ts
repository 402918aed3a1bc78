/*
 * Brings the spirit spouse's stages into the game: the map mode for their camp type, the view for
 * her talk, and two ways in. The bar button plays the story and then enters the first stage, while
 * the door on the couple's frame opens the popup for a later one. Both hide or show by the same
 * stage results, read through `isStageDone` and `App.cp`.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { dialogViews } from "@/guide/story/dialogViews";
import { StoryNodeType } from "@/guide/story/StoryNode";
import { addBarButton } from "@/mainui/addBarButton";
import { bossScene, MapSingleBossObiter } from "@/pve/modes/boss/bossMaps";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { coupleArt } from "../coupleArt";
import { coupleDoors } from "../frame/coupleDoors";
import { COUPLE_SWITCH } from "../model/rules";
import { NPC_CAMP, NpcStage } from "./protocol";
import { SpiritTalk } from "./SpiritTalk";
import { isStageDone } from "./stages";

import type { CpNpcHelpFrame } from "./views/CpNpcHelpFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    CpNpcHelpFrame: CpNpcHelpFrame;
  }
}

const STORY = "cpnpc";

/** The button shows on the chapter map, between the fights, until the player has stood by the spirit. */
const isWaiting = (): boolean =>
  App.campaign.isOnTheWay && App.cp.getNpcTempByType(NpcStage.Meeting) !== undefined && !isStageDone(NpcStage.Meeting);

/** The story leads into the first stage. */
function meetSpirit(): void {
  // Asked before the story starts, so that the player does not sit through a talk that cannot lead
  // into the stage.
  if (!App.scene.isCanSwitc(false)) return;
  App.story.play(STORY, () => {
    const [stage] = App.campaign.getCampsByType(NPC_CAMP);
    // Read only when the story calls back, as things may have changed while it played. A stage
    // already won is not entered again, and a camp type without stages leads nowhere.
    if (stage && !App.cp.getCpnpcState(stage.mapid) && App.scene.isCanSwitc()) enterMap(stage.mapid);
  });
}

export default defineFeature({
  maps: { [NPC_CAMP]: bossScene(MapSingleBossObiter) },
  popups: { CpNpcHelpFrame: () => import("./views/CpNpcHelpFrame") },
  register() {
    dialogViews.register(StoryNodeType.Couple, () => new SpiritTalk());
    coupleDoors.register("helpBtn", {
      label: "cp_spirit",
      picture: coupleArt("help"),
      side: "left",
      order: 20,
      // The door goes for good reasons of two kinds: a marriage to another player, or the Beauties
      // stage being won.
      shown: () => !App.cp.cpInfo.isMarried && !isStageDone(NpcStage.Beauties),
      open: () => void App.ui.showPopup("CpNpcHelpFrame"),
    });
    addBarButton("left", {
      type: "cp_npc",
      switches: [COUPLE_SWITCH],
      check: isWaiting,
      recheckOn: [QVEvent.SCENE_SWITCH, GEvent.BATTLE_UI_CHANGE, GEvent.CP_NPC_STATE],
      click: meetSpirit,
      attention: true,
    });
  },
});
