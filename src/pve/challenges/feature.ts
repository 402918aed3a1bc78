/*
 * Plugs the companion and suit camps into the rest of the game. The feature object names the suit
 * camps' map scene and the guide routes, while register adds the red point checks, the result
 * window, the hub tab and the links. The type declarations next to it extend shared interfaces, so
 * that other modules can use these checks and guide reports with full typing.
 */
import { addResultOpener } from "@/battle/results/resultOpeners";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { CampType } from "../campaign/camps";
import { CampTab } from "../camps/protocol";
import { bossScene } from "../modes/boss/bossMaps";
import { floorOpener } from "../modes/floors/MapFloorObiter";
import { MapSuitCampObiter } from "../modes/floors/MapGodCampObiter";
import { CHALLENGE_FAMILIES, COMPANION_CAMPS } from "./families";
import { NoviceNodeFengshen, NoviceNodeSkgmTrial } from "./guideNodes";
import { CHALLENGE_JUMP } from "./protocol";
import { CHALLENGE_EVENTS, challengeChecks } from "./redPoints";

/**
 * An interface can extend a named object type but not a typeof expression, hence this alias.
 */
type ChallengeChecks = typeof challengeChecks;

/**
 * A check added to challengeChecks becomes known to the red point types through this merge, with
 * its parameters.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ChallengeChecks {}
}
/**
 * Both guide screens report step 1 with the object to point at; the guide routes ask for the same
 * step number.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.ShikigamiTrial]: [step: 1, challengeBtn: DisplayObject];
    [GuideView.ShikigamiChallenge]: [step: 1, rewardItem: DisplayObject];
  }
}

export default defineFeature({
  maps: { [CampType.Suit]: bossScene(MapSuitCampObiter) },
  guides: { [GuideId.CompanionCamp]: NoviceNodeSkgmTrial, [GuideId.CampReward]: NoviceNodeFengshen },
  register() {
    addRedPointChecks(challengeChecks);
    addResultOpener([CampType.God, CampType.Suit], floorOpener("FloorWinFrame"));
    // The whole tab hangs on the switch of the companion camps, though it also holds the suit
    // camps. The view's module is imported when the page is first needed.
    addHubTab(UIConst.CAMPAIGN, {
      key: CampTab.Challenge,
      order: CampTab.Challenge,
      label: "challenge_tab",
      name: "challengesBtn",
      background: sceneryName("challenges"),
      switchId: COMPANION_CAMPS.switchId,
      teaser: true,
      page: lazyPage("ChallengeView", () => import("./views/ChallengeView")),
      redDot: { check: challengeChecks.checkChallengeCampRedPoint, events: CHALLENGE_EVENTS },
    });
    // Each family gets one opener, shared by its switch entry and its jump. The kind is the sub
    // tab and the offset of the jump id: kind 2 has switch 463 and jump 32310 + 2 = 32312.
    for (const { kind, switchId } of CHALLENGE_FAMILIES) {
      const go = () => SwitchHelps.openCampaignFrame(CampTab.Challenge, kind);
      functionEntries.register(switchId, go);
      addJump(CHALLENGE_JUMP + kind, go, { openType: switchId, page: UIConst.CAMPAIGN });
    }
  },
});
