/*
 * Answers whether a suit, or a whole page of suits, has something to raise, for the dots on tabs,
 * buttons and the main screen. Cards and relics need separate checks because the pages Beasts and
 * Relics are both 12: only the manager that is asked tells them apart.
 */
import { App } from "@/core/App";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ANECDOTE_EVENTS } from "./AnecdoteManager";
import { ANECDOTE_SWITCH, AnecdotePage } from "./protocol";

const checkShanhaiSuitRP = whileOpen(ANECDOTE_SWITCH, (suit: number, cardMaster: number) =>
  App.anecdote.canSuitGrow(suit, cardMaster),
);
const checkTimeHolySuitRP = whileOpen(ANECDOTE_SWITCH, (suit: number, cardMaster: number) =>
  App.timeHoly.canSuitGrow(suit, cardMaster),
);
/**
 * The page goes in as the second argument, with no type given, and the search stops at the first
 * suit that can grow.
 */
const checkShanhaiRP = whileOpen(ANECDOTE_SWITCH, (page: number) =>
  App.anecdote.getSuitTempArrByType(undefined, page).some(({ sonType }) => App.anecdote.canSuitGrow(sonType)),
);
const checkTimeHolyRP = whileOpen(ANECDOTE_SWITCH, (page: number) =>
  App.timeHoly.getSuitTempArrByType(undefined, page).some(({ sonType }) => App.timeHoly.canSuitGrow(sonType)),
);

export const anecdoteChecks = {
  checkShanhaiSuitRP,
  checkTimeHolySuitRP,
  /** Whether one tap would raise anything in a suit of relics. */
  checkTimeHolyAutoRed: checkTimeHolySuitRP,
  checkShanhaiRP,
  checkTimeHolyRP,
};

type AnecdoteChecks = typeof anecdoteChecks;

/**
 * Gives RedPointUtils the types of these checks; the functions themselves are added by
 * addRedPointChecks in the feature's register.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends AnecdoteChecks {}
}

/** What the button on the main screen tells of. */
export const anecdotesDot = dotOfChecks(
  [
    () => checkShanhaiRP(AnecdotePage.Mountains),
    () => checkShanhaiRP(AnecdotePage.Tales),
    () => checkShanhaiRP(AnecdotePage.Beasts),
    () => checkTimeHolyRP(AnecdotePage.Relics),
  ],
  ANECDOTE_EVENTS,
);
