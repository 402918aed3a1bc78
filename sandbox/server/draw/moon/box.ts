/*
 * Lets a player choose a suit and one of its grand prizes, and draws from the moon box with that
 * choice. The shared draw code calls check, then drawMoonPrize for the prizes, and the handler
 * afterwards pushes the choice with the new luck. Luck grows from a counter of draws without a
 * grand prize, kept in the draw info. The wheel of the moon reads the chosen suit from moonChoice
 * as well.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { MOON_LUCK, MoonOp, MoonPush, MoonRequest, MoonSwitch, PanelOp } from "@/draw/moon/protocol";
import { grandPrizes, luckAfter, oddsOf, SUITS, suitChapter } from "@/draw/moon/rules";
import { CostKind, type DrawTypeInfo } from "@/draw/shared/protocol";
import { giveConfigured } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { chapterChanged, profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { type Drawn, drawPrize, GRAND_LUCK } from "../shared/drawPrizes";
import { draw, drawInfo } from "../shared/draws";
import { refusable } from "../shared/refusable";

/** Counts the draws since the last grand prize. */
const COUNTER = "mbig_301";
/**
 * At this luck a grand prize is reported as certain rather than as a stroke of chance.
 */
const CERTAIN = 100;

/**
 * A suit of 0 means that none is chosen. Grand prizes are kept by suit, so going back to a suit
 * finds its earlier choice again.
 */
export const moonChoice = playerRecord("moonChoice", () => ({
  suit: 0,
  grand: {} as Partial<Record<number, number>>,
}));

const luckOf = (info: DrawTypeInfo) => luckAfter(info[COUNTER] ?? 0);

const unlockedSuits = (player: Player) => SUITS.filter((suit) => profileOf(player).chapter >= suitChapter(suit));

function pushChoice(player: Player): void {
  const { suit, grand } = moonChoice.of(player);
  player.push(MoonPush.box, { suit, grand, p4: unlockedSuits(player), p5: luckOf(drawInfo(player, MOON_LUCK)) });
}

/**
 * Gives undefined as long as the present suit has no choice, which check turns into a refusal
 * before any draw.
 */
const chosenPrize = (player: Player) => {
  const { suit, grand } = moonChoice.of(player);
  return grandPrizes(suit).find(({ index }) => index === grand[suit]);
};

export function chooseSuit(player: Player, suit: number): void {
  ensureOpen(player, MoonSwitch.Draw);
  ensure(unlockedSuits(player).includes(suit), "the suit is locked");
  moonChoice.of(player).suit = suit;
  pushChoice(player);
}

export function chooseGrandPrize(player: Player, index: number): void {
  const { suit, grand } = moonChoice.of(player);
  // The index is held against the suit chosen now: index 3 with suit 1 is stored as grand[1] = 3
  // and leaves other suits alone.
  ensure(
    grandPrizes(suit).some((prize) => prize.index === index),
    "no such grand prize",
  );
  grand[suit] = index;
  pushChoice(player);
}

/** Whenever chance falls on the grand prizes, the chosen one comes. */
function drawMoonPrize(player: Player, info: DrawTypeInfo): Drawn {
  const { suit } = moonChoice.of(player);
  // Read before the counter changes, because both the odds and the certain mark must rest on the
  // luck this draw began with.
  const luck = luckOf(info);
  const drawn = drawPrize(player.world, info, { pools: oddsOf(suit, luck), guarantees: [] });
  // The result decides whether a grand prize of the suit fell, whichever it was. A miss raises the
  // counter; a hit sets it to 0 and is swapped for the chosen prize.
  if (!grandPrizes(suit).some(({ tid }) => tid === drawn.tid)) {
    info[COUNTER] = (info[COUNTER] ?? 0) + 1;
    return drawn;
  }
  const { tid, count } = found(chosenPrize(player), "no grand prize chosen");
  info[COUNTER] = 0;
  return { tid, count, luck: GRAND_LUCK, isCertain: luck === CERTAIN };
}

export default defineServerFeature({
  draws: {
    [MOON_LUCK]: {
      switchId: MoonSwitch.Draw,
      check(player) {
        // The suit comes first, since the chosen prize is looked up within it.
        if (!moonChoice.of(player).suit) refuseWithTip("mb_10");
        if (!chosenPrize(player)) refuseWithTip("mb_11");
      },
      prize: drawMoonPrize,
    },
  },
  requests: [
    on(MoonRequest.box, [MoonOp.Suit, arg.oneOf(SUITS)], (player, _op, suit) => chooseSuit(player, suit)),
    on(MoonRequest.box, [MoonOp.Grand, arg.count], (player, _op, index) => chooseGrandPrize(player, index)),
    on(
      MoonRequest.box,
      [MoonOp.Draw, arg.oneOf(Object.values(CostKind)), arg.count, MOON_LUCK],
      (player, _op, kind, count) =>
        refusable(MOON_LUCK, () => {
          // The push has to follow the draw, or it would carry the luck from before it.
          draw(player, MOON_LUCK, kind, count);
          pushChoice(player);
        }),
    ),
    on(MoonRequest.panel, [arg.oneOf(Object.values(PanelOp))], pushChoice),
  ],
  listeners: [when(chapterChanged, pushChoice)],
  onLogin: pushChoice,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_MOON_GOODS"),
});
