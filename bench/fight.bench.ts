/*
 * Measures frames of ordinary fights for two players, each in a game of its own. The newcomer's
 * game grows heavier in steps, from a plain fight to one with companions and then a crowd, so the
 * order of its measurements matters. The veteran's is measured once, after his systems have been
 * grown on the server.
 */
import { dismissShows, grow } from "@tests/advance/cardSteps";
import type { Game } from "@tests/driver/Game";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { defineBench, type Figure } from "../tools/bench/defineBench";
import { figuresOf, measure } from "./fightFrames";
import { withGame } from "./withGame";

const HOUR = 3_600_000;
const COMPANION_CARDS = [1, 2, 3, 4];
/** Long enough for the sheets of a lap's monsters and of every skill to load and reach the GPU. */
const ORDINARY = { warmUpMs: 45_000, measuredMs: 30_000, numbers: 0 };
/**
 * The measurement reads the first three fields only; the units go to addCrowd.
 */
const CROWD = { warmUpMs: 5000, measuredMs: 15_000, numbers: 200, units: 50 };
const LIMITS = { scriptMs: 1.5, drawCalls: 20 };
const CROWD_LIMITS = { scriptMs: 4, drawCalls: 25 };

async function newcomer(game: Game): Promise<Figure[]> {
  await game.login("ann", {
    hangup: true,
    seed(player) {
      player.runGmCommand("chapter 8");
      player.runGmCommand("level 15");
    },
  });
  const ordinary = await measure(game, ORDINARY);
  for (const card of COMPANION_CARDS) await game.gm(`shikigami ${card}`);
  const escorted = await measure(game, ORDINARY);
  // Yields milliseconds, reported below as seconds. It runs before the crowd joins, so the hour is
  // played with the four companions alone.
  const hourMs = await game.evaluate(({ fight }, ms) => fight.race(ms), HOUR);
  await game.evaluate(({ fightBench }, units) => fightBench.addCrowd(units), CROWD.units);
  const crowded = await measure(game, CROWD);
  return [
    ...figuresOf("an ordinary fight", ordinary, LIMITS),
    ...figuresOf("with four companions", escorted, LIMITS),
    ...figuresOf("50 units with 200 damage numbers", crowded, CROWD_LIMITS),
    { name: "an hour of play without drawing", value: hourMs / 1000, unit: "s", limit: 20 },
  ];
}

/** The fullest main screen: every button, and a hero with wings, a mount and companions. */
async function veteran(game: Game): Promise<Figure[]> {
  await game.login("veteran", { hangup: true });
  await game.onServer((player) => {
    for (const system of [wingSystem, rideSystem]) grow(player, system);
  });
  // The growth happened on the server, so the client starts again from the new state before
  // anything is measured.
  await game.reload();
  await dismissShows(game);
  return figuresOf("the veteran's fight", await measure(game, ORDINARY), LIMITS);
}

/**
 * The second game starts only when the first has finished, so the two never compete for the
 * processor.
 */
export default defineBench(async () => [...(await withGame(newcomer)), ...(await withGame(veteran))]);
