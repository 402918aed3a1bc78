/*
 * Ties the phantom god into the rest of the game: its manager, message proxy, screens, skill
 * sources, red dots, buttons and links all go to their registries from here. The exported feature
 * holds the declarative part, and its register step adds what has to be handed to other systems.
 * Its start step then creates the transformation gauge and runs it on every frame. Most callbacks
 * read App.phd.god or SwitchHelps only when they are called, so they see the state of that moment
 * and not that of registration. Screens and tab pages come through dynamic imports, while their
 * types are imported as types alone.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { pageLinks } from "@/advance/shared/pageLinks";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { profileTabs } from "@/social/profile/profileTabs";
import { addHubTab, hubRedDot } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { phantomSkillSources, transformation } from "./battle/phantomSkills";
import { TransformationGauge } from "./battle/TransformationGauge";
import { isBlessingGift } from "./blessing";
import { PhantomGodManager } from "./PhantomGodManager";
import { PhantomGodMsgProxy } from "./PhantomGodMsgProxy";
import { PART_EVENTS, SKILL_EVENTS, UNVEIL_EVENTS } from "./phantomEvents";
import { openBlessing, phantomLinks } from "./phantomLinks";
import { phantomSystem } from "./phantomSystem";
import { ACTIVE_CARDS_CONDITION, PhantomJump, PhantomPage, PhantomSwitch, PhantomType } from "./protocol";
import { phantomChecks, phantomDot } from "./redPoints";
import type { PhantomBlessPop } from "./views/bless/PhantomBlessPop";
import type { PhantomXianFrame } from "./views/PhantomXianFrame";
import type { PhantomGodActFrame } from "./views/unveiling/PhantomGodActFrame";
import type { PhantomGodFrame } from "./views/unveiling/PhantomGodFrame";
import type { PhantomGodsSpaceFrame } from "./views/unveiling/PhantomGodsSpaceFrame";
import type { PhantomXianDemonFrame } from "./views/unveiling/PhantomXianDemonFrame";

/**
 * Gives App.phd its type; the value behind it is the manager that models() returns under the same
 * key.
 */
declare module "@/core/App" {
  interface AppMembers {
    phd: PhantomGodManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    PhantomXianFrame: PhantomXianFrame;
    PhantomXianDemonFrame: PhantomXianDemonFrame;
    PhantomGodsSpaceFrame: PhantomGodsSpaceFrame;
    PhantomGodFrame: PhantomGodFrame;
    PhantomGodActFrame: PhantomGodActFrame;
  }
  interface Popups {
    PhantomBlessPop: PhantomBlessPop;
  }
}

/**
 * These are types only. The openers themselves are put in by addWaysIn, so a name added here needs
 * its entry there too.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openPhantomGod(page?: number): void;
    openPhantomDemon(): void;
    openPhdGodFrame(): void;
    openPhantomGodsSpace(): void;
    openPhantomAct(): void;
  }
}

const { God, Parts, Skills, Demon, GodsSpace } = PhantomSwitch;

function addTabs(): void {
  addHubTab(UIConst.PHANTOM_XIAN, {
    key: PhantomPage.Parts,
    label: "phantom_tab_parts",
    title: phantomSystem.texts.name,
    page: lazyPage("PhantomXianPoView", () => import("./views/parts/PhantomXianPoView")),
    switchId: Parts,
    teaser: true,
    redDot: { check: phantomChecks.checkPhdQiRp, events: PART_EVENTS },
  });
  addHubTab(UIConst.PHANTOM_XIAN, {
    key: PhantomPage.Skills,
    label: "phantom_tab_skills",
    title: phantomSystem.texts.name,
    page: lazyPage("PhantomTalentView", () => import("./views/skills/PhantomTalentView")),
    switchId: Skills,
    teaser: true,
    redDot: { check: phantomChecks.checkPhdTalentSkillRp, events: SKILL_EVENTS },
  });
}

function addButtons(): void {
  addBarButton("chat", {
    type: "phantom_god",
    switches: [God],
    // Wrapped in an arrow, so that the opener is looked up at the click and called without the
    // click's arguments; the first parameter of openPhantomGod is a page.
    click: () => SwitchHelps.openPhantomGod(),
    dot: hubRedDot(UIConst.PHANTOM_XIAN, phantomDot),
  });
  addBarButton("top", {
    type: "phantom_demon",
    switches: [God, Demon],
    // Finds the first demon of grade 0 and gives undefined once all are unveiled, so the check
    // fails from then on. The gods space is not among these rows and does not keep the check true.
    check: () => App.phd.god.getNextTemp(),
    recheckOn: UNVEIL_EVENTS,
    click: () => SwitchHelps.openPhantomDemon(),
    dot: { check: phantomChecks.checkPhdDemonRp, events: UNVEIL_EVENTS },
  });
}

function addWaysIn(): void {
  addOpenHelpers({
    openPhantomGod: addCardEntrances(phantomSystem, PhantomJump),
    openPhantomDemon: openHelper({ screen: "PhantomXianDemonFrame", switches: [God, Demon] }),
    openPhdGodFrame: openHelper({ screen: "PhantomGodFrame", switches: [God] }),
    openPhantomGodsSpace: openHelper({ screen: "PhantomGodsSpaceFrame", switches: [GodsSpace] }),
    openPhantomAct: openHelper({ screen: "PhantomGodActFrame", switches: [God] }),
  });
  // This jump and the next two take for canGrow the same check that lights the red dot of their
  // button or tab, so both follow one rule.
  addJump(PhantomJump.demon, () => SwitchHelps.openPhantomDemon(), {
    openType: Demon,
    page: "PhantomXianDemonFrame",
    canGrow: phantomChecks.checkPhdDemonRp,
  });
  addJump(PhantomJump.parts, () => SwitchHelps.openPhantomGod(PhantomPage.Parts), {
    openType: Parts,
    page: UIConst.PHANTOM_XIAN,
    canGrow: phantomChecks.checkPhdQiRp,
  });
  addJump(PhantomJump.skills, () => SwitchHelps.openPhantomGod(PhantomPage.Skills), {
    openType: Skills,
    page: UIConst.PHANTOM_XIAN,
    canGrow: phantomChecks.checkPhdTalentSkillRp,
  });
  addJump(PhantomJump.bless, openBlessing, {
    openType: God,
    page: UIConst.PHANTOM_XIAN,
    // Counts the steps not passed yet and the daily tasks. With 12 steps and an index of 10, the
    // rewards of steps 10 and 11, counted from 0, are still to come; those of steps 0 to 9 are
    // left out.
    gives: (tid) => isBlessingGift(tid, PhantomGodManager.instance.god.getBlessIndex()),
  });
  // Parts and skills are tabs of one frame, so their entries go through the same opener with a
  // page, while the demons and the gods space have frames of their own.
  functionEntries.register(Parts, () => SwitchHelps.openPhantomGod(PhantomPage.Parts));
  functionEntries.register(Skills, () => SwitchHelps.openPhantomGod(PhantomPage.Skills));
  functionEntries.register(Demon, () => SwitchHelps.openPhantomDemon());
  functionEntries.register(GodsSpace, () => SwitchHelps.openPhantomGodsSpace());
}

export default defineFeature({
  models: () => ({ phd: PhantomGodManager.instance }),
  proxies: [PhantomGodMsgProxy],
  frames: {
    [UIConst.PHANTOM_XIAN]: () => import("./views/PhantomXianFrame"),
    PhantomXianDemonFrame: () => import("./views/unveiling/PhantomXianDemonFrame"),
    PhantomGodsSpaceFrame: () => import("./views/unveiling/PhantomGodsSpaceFrame"),
    PhantomGodFrame: () => import("./views/unveiling/PhantomGodFrame"),
    PhantomGodActFrame: () => import("./views/unveiling/PhantomGodActFrame"),
  },
  popups: { PhantomBlessPop: () => import("./views/bless/PhantomBlessPop") },
  skillSources: phantomSkillSources,
  register() {
    addCardSystem(PhantomGodManager.instance);
    // The owner is asked by the id of a part, and one without a record answers 0. Talent skills
    // below do the same with their grade.
    addGrowthOwner(PhantomType.part, { star: (part) => App.phd.god.getPartStar(part) });
    addGrowthOwner(PhantomType.skill, { star: (skill) => App.phd.god.getSkillGradeByType(skill) });
    addRedPointChecks(phantomChecks);
    addTabs();
    addWaysIn();
    addButtons();
    profileTabs.register("phantoms", {
      key: "phantoms",
      label: "upg_310",
      order: 25,
      page: lazyPage("PhdInfoView", () => import("./views/PhdInfoView")),
      // A profile without phantom data counts as an empty list, so the tab stays hidden for it
      // just as for a player who has no phantoms.
      shown: ({ pgsi }) => (pgsi?.pgs ?? []).length > 0,
    });
    // The keys of phantomLinks become the names in the registry, so renaming a key there changes
    // the name that is registered.
    for (const [name, link] of Object.entries(phantomLinks)) pageLinks.register(name, link);
    // Progress is the number of active cards, the same count that opens the talent skill cards,
    // and the text is the one with which skillCard refuses.
    addCondition(ACTIVE_CARDS_CONDITION, { progress: () => App.phd.god.getActCount(), text: "phantom023" });
  },
  start() {
    // The constructor adds a listener that empties the gauge at the player's own transformation,
    // so one gauge is enough. It gets the function and not a skill, because the skill is looked up
    // anew at each update.
    const gauge = new TransformationGauge(transformation);
    // The method is passed unbound, so the gauge goes along as the object to call it on; update
    // reads its own fields through this.
    App.enterFrame.registeEnterFrame(gauge.update, gauge);
  },
});
