/*
 * Ties the children, their weapons and their wings into the rest of the game. The definition hands
 * over the model, the message proxies and views that load on demand, while `register` fills shared
 * registries with openers, jumps, red dots, a tab, the cast show and a chat link. The module
 * declarations extend types alone, so each needs its counterpart at run time, such as `models` for
 * `App.child`. `ChildManager.instance` is a singleton, so `register` and `App.child` work on the
 * same manager.
 */
import { addFetterTab, FetterPlace } from "@/advance/fetters/fetterPlaces";
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import type { CardManager } from "@/advance/shared/CardManager";
import { SkillType } from "@/battle/records/SkillType";
import { castShows } from "@/battle/visuals/castShows";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { chatShows } from "@/social/chat/chatLinks";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { lazyPage } from "@/widgets/kit/Tab";
import { ChildSkillEffControl } from "./map/ChildSkillEffControl";
import { ChildManager } from "./model/ChildManager";
import { ChildMsgProxy, ChildWeaponMsgProxy, ChildWingMsgProxy } from "./model/ChildMsgProxy";
import { ChildPage } from "./model/ChildPage";
import { childSystem } from "./model/childSystems";
import { ChildJump, ChildSwitch, ChildType } from "./model/protocol";
import { ChildRp } from "./model/redPoints";
import { childSkillSource } from "./skillSource";
import type { ChildFrame } from "./views/ChildFrame";
import type { ChildItemShow } from "./views/cards/ChildItemShow";
import type { ChildBirthPop } from "./views/family/ChildBirthPop";

type ChildChecks = typeof ChildRp;

declare module "@/core/App" {
  interface AppMembers {
    child: ChildManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Takes its members from `ChildRp` itself, so a check added there is typed here and registered
  // by `addRedPointChecks` without further change.
  interface RedPointChecks extends ChildChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ChildFrame: ChildFrame;
  }
  // The keys must match those under `popups` below and the names given to `showPopup`.
  interface Popups {
    ChildBirthPop: ChildBirthPop;
    ChildItemShow: ChildItemShow;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /**
     * Without a page the caller leaves the choice to the frame's entrance.
     */
    openChild(page?: number): void;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The red dots of the children may have changed. */
    CHILD_RP: [];
  }
}

/**
 * Weapons and wings differ just in their manager, page and jump, so both go through here. The
 * opener serves the function entry and the jump alike, and finds `openChild` when it is called
 * rather than now.
 */
function addGear(cards: CardManager, page: number, jump: number): void {
  const open = () => SwitchHelps.openChild(page);
  const { switchId, screen } = cards.system;
  addCardSystem(cards);
  functionEntries.register(switchId, open);
  addJump(jump, open, { openType: switchId, page: screen, canGrow: () => cards.dots.anyCardGrows() });
}

export default defineFeature({
  models: () => ({ child: ChildManager.instance }),
  proxies: [ChildMsgProxy, ChildWeaponMsgProxy, ChildWingMsgProxy],
  frames: { [UIConst.CHILD]: () => import("./views/ChildFrame") },
  popups: {
    ChildBirthPop: () => import("./views/family/ChildBirthPop"),
    ChildItemShow: () => import("./views/cards/ChildItemShow"),
  },
  skillSources: [childSkillSource],
  register() {
    // `events` belongs to the children's manager and covers gear changes too, through
    // `CHILD_BIRTH`.
    const { events, weapons, wings } = ChildManager.instance;
    addCardSystem(ChildManager.instance);
    addOpenHelpers({ openChild: addCardEntrances(childSystem, { grade: ChildJump.family, cards: ChildJump.cards }) });
    addGear(weapons, ChildPage.Weapons, ChildJump.weapons);
    addGear(wings, ChildPage.Wings, ChildJump.wings);
    addRedPointChecks(ChildRp);
    // Gathers the manager's events into one, so that a red dot needs to listen to `CHILD_RP`
    // alone. `CHILD_RP` must stay out of `events`, or it would set itself off without end.
    for (const event of events) DispatcherManager.addListener(event, () => DispatcherManager.dispatch(GEvent.CHILD_RP));
    addFetterTab(FetterPlace.Child, () => ({
      label: "child_name",
      switchId: ChildSwitch.Main,
      shown: isChargingOpen,
      page: lazyPage("ChildFetterPop", () => import("./views/cards/ChildFetterPop")),
      redDot: { check: ChildRp.checkFetterRp, events },
    }));
    // The control has the `dispose` that a cast show must return, which also calls off children
    // that have not arrived yet.
    castShows.register(SkillType.Child, (caster, foe) => new ChildSkillEffControl(caster, foe));
    // The popup takes its arguments as a list, hence the brackets round the one line.
    chatShows.register(ChildType.Child, (line) => void App.ui.showPopupByName("ChildItemShow", [line]));
  },
});
