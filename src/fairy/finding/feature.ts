/*
 * Joins the fairies to the rest of the game. The `declare module` blocks give the types of what is
 * added, and defineFeature supplies the values: the manager behind App.ff, the message proxy, the
 * screens and popups, and the scene of the puppet fights. `register` then enters formulas, red
 * point checks, jumps, conditions, growth owners, chat and profile links and the bar button in
 * their shared registries. Most entries are functions that ask App.ff when they are called, so
 * they follow the state of the moment and not that of registration.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { mirrorEntriesSlot } from "@/battle/buffs/effects/mirrorEffect";
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { SkillSwitch, SkillTab } from "@/cultivation/skills/protocol";
import { drawPages } from "@/draw/shared/drawPages";
import { BoxHalls } from "@/draw/things/protocol";
import { taskReminders } from "@/guide/task/taskSlots";
import { addBarButton } from "@/mainui/addBarButton";
import { RobotKind } from "@/pve/campaign/robots";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { MapMirrorObiter } from "@/pve/modes/mirror/MapMirrorObiter";
import { mirrorOutcomes } from "@/pve/modes/mirror/mirrorOutcomes";
import { chatShows } from "@/social/chat/chatLinks";
import { profileTabs } from "@/social/profile/profileTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { FindFairyManager } from "./FindFairyManager";
import { FindFairyMsgProxy } from "./FindFairyMsgProxy";
import { getFairyName, getGhostCard } from "./fairyArt";
import type { FindFairyPriFrame } from "./frame/views/FindFairyPriFrame";
import { addFairyPages } from "./privileges/addFairyPages";
import {
  CRAFT_JUMP,
  DIRT_REBIRTH_SCENE,
  FAIRY_LUCK,
  FAIRY_STAR_CONDITION,
  FAIRY_STARS_JUMP,
  Fairy,
  FairySwitch,
  FairyTrack,
  FIND_FAIRY_JUMP,
  FindFairyTab,
  fairyJump,
  GENERAL_JUMP,
  PUPPET_JUMP,
  PuppetOp,
} from "./protocol";
import { puppetSkillSource } from "./puppets/puppetSkill";
import type { FFDirtRebirthLoseFrame } from "./puppets/views/FFDirtRebirthLoseFrame";
import { findFairyChecks, findFairyDot, SIGN_EVENTS } from "./redPoints";
import { fairyFormulas, stepOf } from "./rules/curves";
import { fairyAttrs, fairyRow } from "./rules/fairies";
import { puppetFormulas } from "./rules/puppets";
import type { FindFairyFrame } from "./search/views/FindFairyFrame";
import type { FindFairyShow } from "./show/views/FindFairyShow";

type FindFairyChecks = typeof findFairyChecks;
/**
 * Covers the two sets that `register` hands to addFormulas. A further set needs adding in both
 * places, or the Formulas interface will not know its names.
 */
type FairyFormulas = typeof fairyFormulas & typeof puppetFormulas;

/**
 * This adds the type alone; the value comes from `models` below under the same key, so the two
 * must be renamed together.
 */
declare module "@/core/App" {
  interface AppMembers {
    ff: FindFairyManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The fairies, the progress of the draw, the days signed in and the ghost cards. */
    FIND_FAIRY: [];
    FIND_FAIRY_DRAGON: [];
    FIND_FAIRY_TEN_AVATAR: [];
    FIND_FAIRY_GOD_RULE: [];
    FIND_FAIRY_FIVE_RAY: [];
    FIND_FAIRY_MICRO_COSM: [];
    FIND_FAIRY_GOD_WARE: [];
    FIND_FAIRY_STAR_OCEAN: [];
    FIND_FAIRY_TIAN_JIANG: [];
    FIND_FAIRY_DIRT_REBIRTH: [];
    /** A puppet's income can now be taken. */
    FIND_FAIRY_DIRT_REBIRTH_INCOME: [];
    /** It has been taken at this place of the stage. */
    FIND_FAIRY_DIRT_REBIRTH_GET: [x: number, y: number];
  }
}
declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends FairyFormulas {}
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FindFairyChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFindFairy(page?: number, fairy?: number): void;
    /** Whether the harmony fairies can be found. */
    checkHarmonyOpen(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FindFairyFrame: FindFairyFrame;
    FindFairyPriFrame: FindFairyPriFrame;
  }
  interface Popups {
    FindFairyShow: FindFairyShow;
    FFDirtRebirthLoseFrame: FFDirtRebirthLoseFrame;
  }
}

export default defineFeature({
  models: () => ({ ff: FindFairyManager.instance }),
  proxies: [FindFairyMsgProxy],
  frames: {
    // The views load on demand. They are imported above with `import type`, which leaves no import
    // at run time; an ordinary import would load them along with this module.
    [UIConst.FIND_FAIRY]: () => import("./search/views/FindFairyFrame"),
    [UIConst.FIND_FAIRY_PRI]: () => import("./frame/views/FindFairyPriFrame"),
  },
  maps: { [DIRT_REBIRTH_SCENE]: bossScene(MapMirrorObiter, { clientPvP: true }) },
  skillSources: [puppetSkillSource],
  popups: {
    FindFairyShow: () => import("./show/views/FindFairyShow"),
    FFDirtRebirthLoseFrame: () => import("./puppets/views/FFDirtRebirthLoseFrame"),
  },
  register() {
    addFormulas(fairyFormulas);
    addRedPointChecks(findFairyChecks);
    // The text is undefined unless the sign-in check is red, and it is worked out anew at each
    // call.
    taskReminders.register("findFairy", {
      text: () => (findFairyChecks.checkFFSignTogRed() ? Language.getString("ff_reminder") : undefined),
      events: SIGN_EVENTS,
    });
    const openFindFairy = openHelper({ screen: UIConst.FIND_FAIRY, switches: [FairySwitch.Main] });
    // Takes no parameters, so whatever a jump, a draw page or the bar button passes along cannot
    // reach openFindFairy as a page or a fairy.
    const open = () => openFindFairy();
    // The switch is asked first, and App.ff is consulted only if it is open.
    addOpenHelpers({ openFindFairy, checkHarmonyOpen: () => isopen(FairySwitch.Main, false) && App.ff.isHarmonyOpen });
    functionEntries.register(FairySwitch.Main, open);
    drawPages.register(FAIRY_LUCK, open);
    addJump(FIND_FAIRY_JUMP, open, {
      openType: FairySwitch.Main,
      page: UIConst.FIND_FAIRY,
      canGrow: findFairyChecks.checkFindFairyUpgRed,
    });
    const openType = FairySwitch.Main;
    addJump(FAIRY_STARS_JUMP, () => openFindFairy(FindFairyTab.Upgrade), { openType, page: UIConst.FIND_FAIRY });
    // Each fairy gets a jump of her own. Her star grade is read when the jump is followed: at 0 it
    // leads to the search screen, and from 1 up it opens her pages at tab 0.
    for (const fairy of Object.values(Fairy)) {
      // Who has not been found yet is sought first.
      const visit = () => (App.ff.getStarGrade(fairy) > 0 ? App.ui.open(UIConst.FIND_FAIRY_PRI, fairy, 0) : open());
      addJump(fairyJump(fairy), visit, { openType, page: UIConst.FIND_FAIRY_PRI });
    }
    // The tab comes with the jump, as when FFTianJiangNode passes the p4 of a secret art. Without
    // one it is 0.
    addJump(GENERAL_JUMP, (tab) => SwitchHelps.openSealedBook(SkillTab.Secrets, Number(tab ?? 0)), {
      openType: SkillSwitch.Secrets,
    });
    addCondition(FAIRY_STAR_CONDITION, {
      // A condition that names no fairy takes the sonType of its own row.
      progress: (fairy, row) => App.ff.getStarGrade(Number(fairy ?? row?.sonType)),
      // Progress is counted in stars, but the text speaks of steps, hence stepOf. A row without a
      // known fairy leaves the name empty.
      text: (star, row) => Language.getString("ff_11", fairyRow(row?.sonType ?? 0)?.name ?? "", stepOf(star)),
    });
    addGrowthOwner(FairyTrack.Fairies, {
      events: [GEvent.FIND_FAIRY],
      star: (fairy) => App.ff.getStarGrade(fairy),
      starPower: (fairy) => App.ff.getCap(fairy),
      shownAttrs: ({ sonType }, star) => fairyAttrs(sonType, star),
      nameIcon: (_icon, fairy) => getFairyName(fairy),
      starVerdict: ({ sonType }) => App.ff.raiseVerdict(sonType),
    });
    // A ghost card is either held or not, so its star is 1 or 0, and this owner gives no power,
    // attributes or verdict as the fairies' owner does.
    addGrowthOwner(FairyTrack.Ghosts, {
      events: [GEvent.FIND_FAIRY],
      star: (card) => App.ff.getGhostStarGrade(card),
      picture: ({ sonType }) => getGhostCard(sonType),
    });
    addFairyPages();
    addFormulas(puppetFormulas);
    // Filled with a function, so the entries are looked up in App.ff each time they are asked for.
    mirrorEntriesSlot.fill(() => App.ff.dirtRebirthInfo.db);
    mirrorOutcomes.register(RobotKind.Puppet, {
      // A win is sent as 1 and a loss as 0, in the argument that is otherwise the slot.
      report: (won) => FindFairyMsgProxy.puppet(PuppetOp.Report, Number(won)),
      showsBars: true,
    });
    // The popup for a loss is declared among this feature's popups; the one for a win is only
    // named here.
    addResultOpener([DIRT_REBIRTH_SCENE], byOutcome("ShikigamiResultWinFrame", "FFDirtRebirthLoseFrame"));
    // The tab is an index into the pages that presentTabs gives for this fairy, not a key. If
    // their order changes, or a page before it is absent, the same number opens a different page,
    // so the 0 and 1 used below depend on that order.
    const openPuppets = (tab: number) => App.ui.open(UIConst.FIND_FAIRY_PRI, Fairy.DirtRebirth, tab);
    const toPuppets = { openType: FairySwitch.DirtRebirth, page: UIConst.FIND_FAIRY_PRI };
    addJump(PUPPET_JUMP, () => openPuppets(0), toPuppets);
    addJump(CRAFT_JUMP, () => openPuppets(1), toPuppets);
    drawPages.register(BoxHalls.puppets.source, () => openPuppets(1));
    // The chat line is wrapped in an array because showPopupByName takes the popup's parameters as
    // a list.
    chatShows.register(FairyTrack.Fairies, (line) => void App.ui.showPopupByName("FindFairyShow", [line]));
    // The tab appears only for a profile with at least one entry in respect_fairy; a profile
    // without that field counts as having none.
    profileTabs.register("fairies", {
      key: "fairies",
      label: "ff_21",
      order: 52,
      page: lazyPage("ChatFindFairyView", () => import("./show/views/ChatFindFairyView")),
      shown: ({ respect_fairy = {} }) => Object.keys(respect_fairy).length > 0,
    });
    addBarButton("top", {
      type: "find_fairy",
      switches: [FairySwitch.Main],
      click: open,
      dot: findFairyDot,
    });
  },
});
