/*
 * Plugs exploring into the game. The declarations extend the shared types with its model, events,
 * popup, checks and guide steps, and the definition at the end supplies the values behind them.
 * Registering adds a page to the TenBodies fairy, and the switch entry and the jump both open that
 * page. Starting adds a listener that launches the guide when a first body is seen.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject } from "@/engine";
import { taskReminders } from "@/guide/task/taskSlots";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { addFairyPage } from "../finding/frame/fairyPages";
import { Fairy, FairySwitch } from "../finding/protocol";
import { ExploreManager } from "./ExploreManager";
import { ExploreMsgProxy } from "./ExploreMsgProxy";
import { NoviceNodeExplore } from "./guideNodes";
import { EXPLORE_JUMP } from "./protocol";
import { EXPLORE_EVENTS, exploreChecks } from "./redPoints";
import type { ExploreUpPop } from "./views/ExploreUpPop";

type ExploreChecks = typeof exploreChecks;

declare module "@/core/App" {
  interface AppMembers {
    explore: ExploreManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    EXPLORE_INFO: [];
    EXPLORE_GRADE_INFO: [];
    EXPLORE_UPGRADE: [grade: number];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Built from the type of exploreChecks, so a check added to that object is typed here without
  // another edit. The values themselves arrive through addRedPointChecks in register.
  interface RedPointChecks extends ExploreChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    ExploreUpPop: ExploreUpPop;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /** The button that plans, the one that starts, and the one that hurries. */
    [GuideView.Explore]:
      | [step: 1 | 2 | 4, control: DisplayObject]
      /** The plan has been closed. */
      | [step: 3];
    [GuideView.SingleExplore]: [step: 1, singleBtn: DisplayObject];
  }
}

/** The second page of the fairy who brings the bodies. */
const PAGE = 1;
const open = () => void App.ui.open(UIConst.FIND_FAIRY_PRI, Fairy.TenBodies, PAGE);

/** Hardly anybody has a body yet when exploring opens. All others are guided as they awaken their first. */
function guideFirstBody(): void {
  // Lives in the closure as long as the listener does. Once it is true, isFirst can't be true
  // again, so this listener starts the guide at most once.
  let hasBody = false;
  DispatcherManager.addListener(GEvent.FIND_FAIRY_TEN_AVATAR, () => {
    // Missing grades count as no body. Grades of 0 and 0 leave isFirst false; 0 and 1 make it true
    // the first time.
    const isFirst = !hasBody && Object.values(App.ff.tenBodies.grades ?? {}).some((grade) => grade > 0);
    // Remembered before the tests below, whatever they say. A first body that comes while changes
    // aren't shown or the switch is closed is used up silently, and a second one doesn't set off
    // the guide.
    hasBody ||= isFirst;
    const isNews = isFirst && App.common.showsChanges && isopen(FairySwitch.Explore, false);
    if (isNews) App.guide.do({ gid: GuideId.Explore });
  });
}

export default defineFeature({
  models: () => ({ explore: ExploreManager.instance }),
  proxies: [ExploreMsgProxy],
  popups: { ExploreUpPop: () => import("./views/ExploreUpPop") },
  guides: { [GuideId.Explore]: NoviceNodeExplore },
  register() {
    addRedPointChecks(exploreChecks);
    // The text is worked out anew at each call, and undefined means there is nothing to remind of.
    taskReminders.register("explore", {
      text: () => (exploreChecks.checkExploreGetRP() ? Language.getString("explore_reminder") : undefined),
      events: [GEvent.EXPLORE_INFO],
    });
    functionEntries.register(FairySwitch.Explore, open);
    addJump(EXPLORE_JUMP, open, { openType: FairySwitch.Explore });
    // The dot listens for FIND_FAIRY_TEN_AVATAR on top of the exploring events, so that a change
    // to the bodies also has it checked again.
    addFairyPage(Fairy.TenBodies, {
      key: "explore",
      label: "ff_tab_explore",
      background: sceneryName("fairy_explore"),
      order: 1,
      switchId: FairySwitch.Explore,
      page: lazyPage("ExploreView", () => import("./views/ExploreView")),
      redDot: { check: exploreChecks.checkExploreRP, events: [...EXPLORE_EVENTS, GEvent.FIND_FAIRY_TEN_AVATAR] },
    });
  },
  start: guideFirstBody,
});
