/*
 * Registers everything by which the rest of the game reaches the camps of the rare monsters: maps,
 * screens, the message proxy, red dots, the reward track, a jump and a tab in the monster hub.
 * Views and the map class are imported on demand, and their types alone are imported at the top.
 * The module declarations add the new names to shared interfaces, and the calls in register supply
 * what stands behind them, so the two must change together.
 */
import { feedbackTracks } from "@/activity/feedback/feedbackTracks";
import { CARD_STAR_CONDITION } from "@/advance/shared/protocol";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { TaskHelp } from "@/core/links/TaskHelp";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BossJump } from "../bossHall/protocol";
import { CampType } from "../campaign/camps";
import { lazyBossScene } from "../modes/boss/bossMaps";
import { MonsterTab } from "../monsterCamp/protocol";
import { FEEDBACK_BANNER, FEEDBACK_SWITCH, UNREAL_FEEDBACK, UNREAL_PACKS, UNREAL_SWITCH } from "./protocol";
import { FEEDBACK_EVENTS, unrealChecks, unrealDot } from "./redPoints";
import { cardOf, starOf } from "./rules";
import { UnrealMonsterMsgProxy } from "./UnrealMonsterMsgProxy";
import type { AchieveFeedbackFrame } from "./views/AchieveFeedbackFrame";
import type { UnrealMonsterBossOpenPop } from "./views/UnrealMonsterBossOpenPop";

/**
 * An interface can't extend a typeof query directly, so the type needs a name first.
 */
type UnrealChecks = typeof unrealChecks;

/**
 * The keys of unrealChecks become known check names here, so a check added to that object needs no
 * second declaration.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends UnrealChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The rewards for the stars of the soul's bodies. */
    openUnrealMonsterReward(): void;
  }
}
/**
 * A name used with showPopup or as a helper's screen needs its type here and its loader under
 * frames or popups below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    AchieveFeedbackFrame: AchieveFeedbackFrame;
  }
  interface Popups {
    UnrealMonsterBossOpenPop: UnrealMonsterBossOpenPop;
  }
}

/**
 * Both camp types share this loader and its class, which looks at the scene type itself where the
 * two differ.
 */
const loadMap = async () => (await import("./MapUnrealMonsterObiter")).MapUnrealMonsterObiter;

export default defineFeature({
  proxies: [UnrealMonsterMsgProxy],
  frames: { AchieveFeedbackFrame: () => import("./views/AchieveFeedbackFrame") },
  popups: { UnrealMonsterBossOpenPop: () => import("./views/UnrealMonsterBossOpenPop") },
  maps: {
    [CampType.UnrealMonster]: lazyBossScene(loadMap, { sharedMoves: true }),
    // The rare monster's owner stands where side tips would.
    [CampType.GuildUnrealMonster]: lazyBossScene(loadMap, { sharedMoves: true, sides: "guild", hidesSideTips: true }),
  },
  register() {
    addRedPointChecks(unrealChecks);
    // The implementation of the method declared on OpenHelpers above; the camp page calls it
    // through SwitchHelps.
    addOpenHelpers({
      openUnrealMonsterReward: openHelper({ screen: "AchieveFeedbackFrame", switches: [FEEDBACK_SWITCH] }),
    });
    feedbackTracks.register(UNREAL_FEEDBACK, {
      // The packs of this track are the rows of one master type, UNREAL_PACKS, while the track
      // itself is registered under UNREAL_FEEDBACK. The two numbers are not interchangeable.
      packs: () => IndulgenceGiftCate.instance.getMasTypeTempByMas(UNREAL_PACKS),
      banner: () => FEEDBACK_BANNER,
      events: FEEDBACK_EVENTS,
      target: starOf,
      // Progress and target must speak of the same card. A pack with p4 "5" and value1 3 asks how
      // far card 5 has come and compares that with 3 stars.
      progress: (pack) => PrivilegeHelp.getCondProValue(CARD_STAR_CONDITION, cardOf(pack)),
      claim: ({ tid }) => UnrealMonsterMsgProxy.requestGetReward(tid),
      jump: () => void TaskHelp.skip(BossJump.Unreal),
    });
    // The track's jump above leads to this same key, so the entry has to stay registered under
    // BossJump.Unreal.
    addJump(BossJump.Unreal, () => SwitchHelps.openMonster(MonsterTab.Unreal), {
      openType: UNREAL_SWITCH,
      page: UIConst.MONSTER_CAM,
    });
    addHubTab(UIConst.MONSTER_CAM, {
      key: MonsterTab.Unreal,
      order: MonsterTab.Unreal,
      name: "unrealBtn",
      label: "unreal_tab",
      switchId: UNREAL_SWITCH,
      background: sceneryName("unreal_camps"),
      page: lazyPage("UnrealMonsterCampView", () => import("./views/UnrealMonsterCampView")),
      redDot: unrealDot,
    });
  },
});
