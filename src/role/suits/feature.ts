/*
 * Ties the suits into the rest of the game: model, proxy, screens, red dots, formulas, conditions,
 * links and tip blocks. The `declare module` blocks widen shared types and add nothing at run
 * time; `register` and the other entries of the feature supply the values. Conditions and tips
 * hold callbacks that read `App.equip` when they are asked, so they follow the player's current
 * suits. `addWaysIn` runs last in `register` and builds the links from the page tables, with the
 * harmony line added by hand.
 */
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { HELD_NEW_GOD_SUIT_BAGS } from "@/core/goods/BagType";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { worthWearing } from "@/items/compose/decomposable";
import { colorEquipWearSlot, equipTipSections } from "@/items/tips/tipSlots";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { EquipManager } from "./EquipManager";
import { EquipMsgProxy } from "./EquipMsgProxy";
import { LINE_WEAR, LINES, Line } from "./luohou/lines";
import {
  GOD_SUIT_STEPS_CONDITION,
  innerSuitJump,
  LineTab,
  lineUpgradesCondition,
  PART_GRADE_CONDITION,
  SUIT_GRADE_CONDITION,
  SuitJump,
  SuitPage,
  SuitSwitch,
  SuitTab,
} from "./protocol";
import { LINE_EVENTS, STEP_EVENTS, suitChecks } from "./redPoints";
import { godCastAttr, godCastCost, godQuenChingAttr } from "./steps/formulas";
import { lowerLineGrade, lowestPartGrade, totalSteps } from "./steps/lowerLineGrade";
import type { GodSuitFrame } from "./views/GodSuitFrame";
import type { HarmonyEquipFrame } from "./views/HarmonyEquipFrame";

const formulas = { godCastAttr, godCastCost, godQuenChingAttr };

/**
 * Both types are derived from the objects themselves, so a formula or check added there reaches
 * the shared interfaces without a second list to keep in step.
 */
type SuitFormulas = typeof formulas;
type SuitChecks = typeof suitChecks;

declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends SuitFormulas {}
}
declare module "@/core/App" {
  interface AppMembers {
    equip: EquipManager;
  }
}
declare module "@/core/events/GEvent" {
  // The tuple is what a listener receives; an empty one means that the event carries nothing and
  // the listener has to read the new state itself.
  interface GameEvents {
    GOD_UP_STEP: [];
    GOD_QUEN_CHING: [];
    GOD_SUIT_CAST: [];
    QISHA_INFO_UPDATE: [];
    POJUN_INFO_UPDATE: [];
    NEW_GODSUIT_INFO: [];
    /** A part has been chosen for quenching. */
    GOD_SUIT_ITEM_SEL: [part: number];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends SuitChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The page is a `SuitPage`. */
    openGodSuit(page?: number): void;
    openHarmonyEquip(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    GodSuitFrame: GodSuitFrame;
    HarmonyEquipFrame: HarmonyEquipFrame;
  }
}

/**
 * `addWaysIn` uses each name as a key of `SuitPage`, `SuitSwitch` and `SuitJump` and of the two
 * tables below, so a new page needs an entry in all five. Harmony is absent because it opens a
 * screen of its own.
 */
const PAGES = ["Luohou", "Jidu", "God", "Qisha", "Pojun"] as const;

/**
 * The two lines share one check that needs to know the line, hence the wrappers; the other three
 * checks take no argument and are passed as they are.
 */
const pageChecks: Record<(typeof PAGES)[number], () => boolean> = {
  Luohou: () => suitChecks.checkNGodSuitRP(Line.Luohou),
  Jidu: () => suitChecks.checkNGodSuitRP(Line.Jidu),
  God: suitChecks.checkGodSuitRp,
  Qisha: suitChecks.checkQishaSuitRp,
  Pojun: suitChecks.checkPojunSuitRp,
};

/** Those that take a material of their own, and so have a link. */
const INNER_TABS: Record<(typeof PAGES)[number], readonly number[]> = {
  Luohou: [LineTab.Upgrade],
  Jidu: [LineTab.Upgrade],
  God: [SuitTab.Quench, SuitTab.Cast],
  Qisha: [SuitTab.Quench, SuitTab.Cast],
  Pojun: [SuitTab.Quench, SuitTab.Cast],
};

/**
 * The computed `pages` object goes from page number to the switch of that page, so a page has its
 * own switch beside the one given for the screen.
 */
const openGodSuit = openHelper({
  screen: UIConst.GOD_SUIT,
  switches: [SuitSwitch.Luohou],
  pages: Object.fromEntries(PAGES.map((page) => [SuitPage[page], SuitSwitch[page]])),
});
const openHarmonyEquip = openHelper({ screen: UIConst.HARMONYEQUIP, switches: [SuitSwitch.Harmony] });

/**
 * The loop adds 13 links, five for the pages and eight for their inner tabs, and harmony adds two
 * more. Only the links to a whole page or screen carry `canGrow`; those to an inner tab leave it
 * out.
 */
function addWaysIn(): void {
  addOpenHelpers({ openGodSuit, openHarmonyEquip });
  for (const page of PAGES) {
    const open = () => openGodSuit(SuitPage[page]);
    addJump(SuitJump[page], open, { openType: SuitSwitch[page], page: UIConst.GOD_SUIT, canGrow: pageChecks[page] });
    functionEntries.register(SuitSwitch[page], open);
    for (const tab of INNER_TABS[page]) {
      const openTab = () => openGodSuit(SuitPage[page], tab);
      addJump(innerSuitJump(SuitJump[page], tab), openTab, { openType: SuitSwitch[page], page: UIConst.GOD_SUIT });
    }
  }
  addJump(SuitJump.Harmony, () => openHarmonyEquip(), {
    openType: SuitSwitch.Harmony,
    page: UIConst.HARMONYEQUIP,
    canGrow: () => suitChecks.checkNGodSuitRP(Line.Harmony),
  });
  // The tab is the second argument, so a page must come before it; this screen is set up without
  // pages, and 0 merely fills the place.
  addJump(innerSuitJump(SuitJump.Harmony, LineTab.Upgrade), () => openHarmonyEquip(0, LineTab.Upgrade), {
    openType: SuitSwitch.Harmony,
    page: UIConst.HARMONYEQUIP,
  });
  functionEntries.register(SuitSwitch.Harmony, () => openHarmonyEquip());
  // The two event lists pass through a Set, so an event named in both is listed once for the red
  // dot.
  addRoleEntry("runeBtn", {
    switchId: SuitSwitch.Luohou,
    click: () => openGodSuit(),
    redDot: { check: suitChecks.checkGodSuit, events: [...new Set([...STEP_EVENTS, ...LINE_EVENTS])] },
  });
}

/** Of another player's suit nothing is known here. */
function addTipSection(): void {
  equipTipSections.register("suit", async (piece, uid) => {
    const suit = App.equip.stepSuits.find(({ family }) => family.parts.includes(piece.sonType));
    const line = LINES.find((each) => LINE_WEAR[each].sonTypes.includes(piece.sonType));
    if (uid || !(suit || line)) return undefined;
    const { stepSuitBlock, suitLineBlock } = await import("./views/suitTipBlocks");
    // The early return has made sure that one of the two was found, so `line &&` is there to
    // narrow the type.
    return suit ? stepSuitBlock(suit, piece) : line && suitLineBlock(App.equip.line(line));
  });
}

export default defineFeature({
  models: () => ({ equip: EquipManager.instance }),
  proxies: [EquipMsgProxy],
  frames: {
    // The frames are imported above as types only, so their code is loaded when these functions
    // are first called.
    [UIConst.GOD_SUIT]: () => import("./views/GodSuitFrame"),
    [UIConst.HARMONYEQUIP]: () => import("./views/HarmonyEquipFrame"),
  },
  register() {
    addRedPointChecks(suitChecks);
    addFormulas(formulas);
    addCondition(SUIT_GRADE_CONDITION, { progress: (lines) => lowerLineGrade(App.equip.stepSuits, lines) });
    addCondition(PART_GRADE_CONDITION, { progress: (masType) => lowestPartGrade(App.equip.stepSuits, masType) });
    addCondition(GOD_SUIT_STEPS_CONDITION, {
      progress: () => totalSteps(App.equip.god),
      packText: "godsuit_total_steps",
    });
    for (const line of LINES) {
      const progress = () => App.equip.line(line).totalUpgrades;
      addCondition(lineUpgradesCondition(line), { progress, packText: "godsuit_total_upgrades" });
    }
    colorEquipWearSlot.fill(EquipMsgProxy);
    addTipSection();
    // Bags and lines are paired by position: index 0 goes with Luohou, 1 with Jidu, 2 with
    // Harmony. A bag beyond the third would fall back to Luohou.
    for (const [index, bag] of HELD_NEW_GOD_SUIT_BAGS.entries()) {
      const line = LINES[index] ?? Line.Luohou;
      // Compared by identity: only the very object that `betterPiece` picks counts, so a second
      // spare of the same grade does not.
      worthWearing.register(bag, (piece) => App.equip.line(line).betterPiece(piece.sonType) === piece);
    }
    addWaysIn();
  },
});
