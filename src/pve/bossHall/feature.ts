/*
 * Connects the boss hall to the rest of the game. The declarations at the top extend shared
 * interfaces, so that red points, open helpers, frames and guide reports are typed for this
 * feature. The exported definition names the guide, the lazily loaded frame and the maps, and
 * `register` adds the hall's entrances: function entry, links, activity page, main screen button
 * and queue row. These lead to `openBoss`, which picks the page and tests the switch.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { QueueType, queueRows } from "@/guide/daily/queueRows";
import { bindSlot } from "@/mainui/bindSlot";
import { BuyType, buyTypes } from "@/widgets/buy/buyTypes";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { CampaignMsgProxy } from "../campaign/CampaignMsgProxy";
import { CampType } from "../campaign/camps";
import { bossScene, MapManyBossObiter, MapSingleManyBossObiter } from "../modes/boss/bossMaps";
import { fieldQueueStatus } from "./fieldQueueStatus";
import { NoviceNodeMutilBoss } from "./guideNodes";
import { ANY_BOSS_JUMP, BOSS_SWITCH, BossJump, BossSwitch, BossTab, CONTESTED_FIELD } from "./protocol";
import { bossChecks, FIELD_EVENTS } from "./redPoints";
import type { BossFrame } from "./views/BossFrame";
import type { FieldJump } from "./views/ManyBossView";

type BossChecks = typeof bossChecks;

/**
 * Taking the type from `bossChecks` itself means that a check added there is known here without a
 * second list.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends BossChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openBoss(page?: number, jump?: FieldJump): void;
  }
}
/**
 * `BossFrame` is imported as a type only, which leaves no import at run time, so the view still
 * loads on demand through `frames`.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BossFrame: BossFrame;
  }
}
/**
 * Each tuple begins with the step number, which tells the compiler which views must come with the
 * report.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Boss]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, challengeBtn: DisplayObject];
    [GuideView.ManyBoss]: [step: 1, challengeBtn: DisplayObject];
  }
}

/**
 * The field tab has no entry, so it names no switch beyond the hall's own.
 */
const PAGES = {
  [BossTab.Personal]: BossSwitch.Personal,
  [BossTab.Vip]: BossSwitch.Vip,
  [BossTab.Cross]: BossSwitch.Cross,
  [BossTab.Palace]: BossSwitch.Palace,
};

const openPage = openHelper({ screen: UIConst.BOSS, switches: [BOSS_SWITCH], pages: PAGES, pageEvent: "CHANGE_PAGE" });

/**
 * Without a page the field tab opens. A jump must reach the frame as a further argument, so that
 * path opens the screen directly and has to test the hall's switch itself.
 */
function openBoss(page: number = BossTab.Field, jump?: FieldJump): void {
  if (!jump) openPage(page);
  else if (isopen(BOSS_SWITCH, false)) App.ui.open(UIConst.BOSS, page, jump);
}

/**
 * One definition serves three map types below, so a change to these options reaches contested,
 * ordinary and activity bosses alike.
 */
const fieldMap = bossScene(MapManyBossObiter, { sharedMoves: true, bossRewards: "button", hidesRevivalTips: true });

export default defineFeature({
  guides: { [GuideId.FieldBoss]: NoviceNodeMutilBoss },
  frames: { [UIConst.BOSS]: () => import("./views/BossFrame") },
  maps: {
    [CampType.FirstFieldBoss]: bossScene(MapSingleManyBossObiter),
    [CampType.FieldBoss]: fieldMap,
    [CONTESTED_FIELD]: fieldMap,
    [CampType.ActivityBoss]: fieldMap,
  },
  register() {
    // Takes no arguments, so whatever a button or link passes to its handler cannot be mistaken
    // for a page. The helper is looked up at the time of the call, so this may be created before
    // `openBoss` is added.
    const open = () => SwitchHelps.openBoss();
    addRedPointChecks(bossChecks);
    addOpenHelpers({ openBoss });
    functionEntries.register(BOSS_SWITCH, open);
    addJump(BossJump.Field, open, { openType: BOSS_SWITCH, page: UIConst.BOSS });
    // Falls back to the road while the hall is closed, so the link leads somewhere for new players
    // too.
    addJump(ANY_BOSS_JUMP, () => (isopen(BOSS_SWITCH, false) ? open() : App.scene.showRoad()), { page: UIConst.BOSS });
    addActivityPages({ [ActivityType.FieldBosses]: { goTo: BossJump.Field } });
    buyTypes.register(BuyType.ManyBoss, { send: (count) => CampaignMsgProxy.manyBossBuy(CampType.FieldBoss, count) });
    // Uses the stricter check: with a limit of 10 the button calls from 6 challenges on, whereas
    // the tab's own dot needs only one.
    const dot = hubRedDot(UIConst.BOSS, { check: bossChecks.checkFieldBossCall, events: FIELD_EVENTS });
    bindSlot("monsterBtn", { click: open, dot });
    queueRows.register(QueueType.ManyBoss, {
      type: QueueType.ManyBoss,
      switchId: BOSS_SWITCH,
      status: fieldQueueStatus,
      events: FIELD_EVENTS,
      go: open,
    });
  },
});
