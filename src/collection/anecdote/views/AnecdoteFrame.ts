/*
 * Builds the main screen from four tabs: three pages of card suits, which share AnecdoteView, and
 * the relics with a view of their own. Each tab brings its own red point check.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ANECDOTE_EVENTS } from "../AnecdoteManager";
import { AnecdotePage, AnecdoteTab } from "../protocol";
import { anecdoteChecks } from "../redPoints";
import { AnecdoteQiwuView } from "./AnecdoteQiwuView";
import { AnecdoteView } from "./AnecdoteView";

/**
 * The page number is also the tab key and the ending of the label and scenery names: page 2 gives
 * anecdote_tab_2 and anecdote2. Relics need the separate key 13, because their page number 12 is
 * already the key of Beasts.
 */
const suits = (page: number): Tab => ({
  key: page,
  label: `anecdote_tab_${page}`,
  page: () => new AnecdoteView(),
  params: [page],
  background: sceneryName(`anecdote${page}`),
  redDot: { check: () => anecdoteChecks.checkShanhaiRP(page), events: ANECDOTE_EVENTS },
});

/** The collections of anecdotes, a tab for each page of suits, and the relics of time. */
export class AnecdoteFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      suits(AnecdotePage.Mountains),
      suits(AnecdotePage.Tales),
      suits(AnecdotePage.Beasts),
      {
        key: AnecdoteTab.Relics,
        label: "anecdote_tab_relics",
        page: () => new AnecdoteQiwuView(),
        background: sceneryName("relics"),
        redDot: { check: () => anecdoteChecks.checkTimeHolyRP(AnecdotePage.Relics), events: ANECDOTE_EVENTS },
      },
    ]);
  }
}
