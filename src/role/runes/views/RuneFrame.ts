/*
 * Assembles the rune window from five tabs. Each tab gets a function that creates its page, and a
 * red dot that runs the matching entry of tabChecks whenever one of RUNE_EVENTS fires.
 */
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RuneTab } from "../protocol";
import { RUNE_EVENTS, tabChecks } from "../redPoints";
import { RunesBagFrame } from "./bag/RunesBagFrame";
import { RuneComView } from "./compose/RuneComView";
import { RuneView } from "./inlay/RuneView";
import { RuneRefineView } from "./refine/RuneRefineView";
import { RuneResolveView } from "./resolve/RuneResolveView";

/**
 * The topic picks both the red dot check and the label, so "bag" gives tabChecks.bag and
 * "rune_tab_bag". Its type is taken from the keys of tabChecks, so a topic without a check does
 * not compile.
 */
function tab(key: number, name: string, topic: keyof typeof tabChecks, page: Tab["page"]): Tab {
  const redDot = { check: tabChecks[topic], events: RUNE_EVENTS };
  return { key, name, label: `rune_tab_${topic}`, title: "rune_title", background: sceneryName("rune"), page, redDot };
}

export class RuneFrame extends TabFrame {
  constructor() {
    super(UIConst.RUNE, [
      tab(RuneTab.Inlay, "runeBtn", "inlay", () => new RuneView()),
      tab(RuneTab.Refine, "refineBtn", "refine", () => new RuneRefineView()),
      tab(RuneTab.Resolve, "resolveBtn", "resolve", () => new RuneResolveView()),
      tab(RuneTab.Compose, "comBtn", "compose", () => new RuneComView()),
      tab(RuneTab.Bag, "bagBtn", "bag", () => new RunesBagFrame()),
    ]);
  }
}
