/*
 * Gathers two lines of the new god suit and three step families as tabs of one frame. Two helpers
 * turn either kind into the same tab shape, with its own art, switch and red point. Changing tabs
 * writes the shared App.equip.curPage, which decides the slot of curTypeArr where a chosen part is
 * stored.
 */
import { App } from "@/core/App";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { LINE_SWITCHES, Line } from "../luohou/lines";
import { LuohouSuitView } from "../luohou/views/LuohouSuitView";
import { SuitPage } from "../protocol";
import { LINE_EVENTS, STEP_EVENTS, suitChecks } from "../redPoints";
import type { StepSuit } from "../steps/StepSuit";
import { FAMILY_LOOKS } from "../steps/views/familyLooks";
import { GodSuitView } from "../steps/views/GodSuitView";
import { suitPicture, suitScenery } from "../suitArt";

/**
 * From a tab's key to its page number. The step families bring theirs from FAMILY_LOOKS (1 to 3),
 * so the numbers added here must stay clear of those.
 */
const CUR_PAGES: Readonly<Record<Tab["key"], number>> = {
  ...Object.fromEntries(Object.values(FAMILY_LOOKS).map(({ page, curPage }) => [page, curPage])),
  [SuitPage.Luohou]: 4,
  [SuitPage.Jidu]: 5,
};

function lineTab(line: Line, key: number, name: string, title: string): Tab {
  return {
    key,
    name,
    label: `godsuit73_${line}`,
    title: suitPicture(title),
    background: suitScenery(line),
    switchId: LINE_SWITCHES[line],
    // A function, so the view is made when the page is asked for and not along with the tab list.
    page: () => new LuohouSuitView(line),
    redDot: { check: () => suitChecks.checkNGodSuitRP(line), events: LINE_EVENTS },
  };
}

function familyTab(suit: StepSuit, name: string, check: () => boolean): Tab {
  const { key: family, switchId } = suit.family;
  // The tab is keyed by the page number, while label and background go by the family's own key.
  const { page: key, title } = FAMILY_LOOKS[family];
  return {
    key,
    name,
    label: `godsuit_${family}`,
    title: suitPicture(title),
    background: suitScenery(family),
    switchId,
    page: () => new GodSuitView(suit),
    redDot: { check, events: STEP_EVENTS },
  };
}

/** The first two lines of the new god suit, and the three step families. */
export class GodSuitFrame extends TabFrame {
  constructor(id: string) {
    const { god, qisha, pojun } = App.equip;
    super(id, [
      lineTab(Line.Luohou, SuitPage.Luohou, "togBtn4", "godsuit_title5"),
      lineTab(Line.Jidu, SuitPage.Jidu, "togBtn5", "godsuit_title4"),
      familyTab(god, "godBtn", suitChecks.checkGodSuitRp),
      familyTab(qisha, "togBtn2", suitChecks.checkQishaSuitRp),
      familyTab(pojun, "togBtn3", suitChecks.checkPojunSuitRp),
    ]);
  }

  protected override tabChanged({ key }: Tab): void {
    // choosePart writes to the slot of curPage, but chosenPart reads that of its family. If the
    // two differed, a choice made on this tab would not be found again. A key without an entry
    // counts as page 1.
    App.equip.curPage = CUR_PAGES[key] ?? 1;
  }
}
