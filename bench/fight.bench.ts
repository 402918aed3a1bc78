import type { Game } from "@tests/driver/Game";
import type { FrameSample } from "@tests/world/fightBench.scope";
import { TICK_MS } from "@/engine/time/ticker";
import { defineBench } from "../tools/bench/defineBench";
import { median } from "./timing";
import { withGame } from "./withGame";

const HOUR = 3_600_000;
/** 45 s: long enough for the sheets of a lap's monsters and of every skill to load. */
const WARM_UP_ROUNDS = 18;
const CROWD = { units: 50, numbers: 200 };
const ROUNDS = 6;
const FRAMES_PER_ROUND = 150;
const BETWEEN_ROUNDS_MS = 2300;

/** Drawn, as a player's game is: sheets reach the GPU only with a draw, so an undrawn fight would load nothing there. */
async function warmUp(game: Game): Promise<void> {
  for (let round = 0; round < WARM_UP_ROUNDS; round++) {
    await game.evaluate(({ fightBench }, count) => void fightBench.frames(count), FRAMES_PER_ROUND);
    await game.advance(TICK_MS);
  }
}

/** Samples several stretches of the fight. The first round only warms up the renderer. */
async function measure(game: Game, numbers: number): Promise<FrameSample & { medianMs: number }> {
  const samples: FrameSample[] = [];
  for (let round = 0; round <= ROUNDS; round++) {
    const work = { count: FRAMES_PER_ROUND, numbers };
    const frames = await game.evaluate(({ fightBench }, { count, numbers }) => fightBench.frames(count, numbers), work);
    if (round > 0) samples.push(...frames);
    if (numbers === 0) await game.advance(BETWEEN_ROUNDS_MS);
  }
  const times = samples.map(({ scriptMs }) => scriptMs).sort((a, b) => a - b);
  return {
    scriptMs: times[Math.floor(times.length * 0.95)] ?? Number.NaN,
    medianMs: median(times),
    drawCalls: Math.max(...samples.map(({ drawCalls }) => drawCalls)),
  };
}

export default defineBench(() =>
  withGame(async (game) => {
    await game.login("ann", {
      hangup: true,
      seed(player) {
        player.runGmCommand("chapter 8");
        player.runGmCommand("level 15");
      },
    });
    await warmUp(game);
    const ordinary = await measure(game, 0);
    const hourMs = await game.evaluate(({ fight }, ms) => fight.race(ms), HOUR);
    await game.evaluate(({ fightBench }, units) => fightBench.addCrowd(units), CROWD.units);
    await game.advance(BETWEEN_ROUNDS_MS);
    const crowded = await measure(game, CROWD.numbers);
    const unit = "ms of script a frame, 95th percentile";
    return [
      { name: "an ordinary fight", value: ordinary.scriptMs, unit, limit: 1.5 },
      { name: "an ordinary fight, median", value: ordinary.medianMs, unit: "ms" },
      { name: "an ordinary fight, draw calls", value: ordinary.drawCalls, unit: "at most", limit: 20 },
      { name: "50 units with 200 damage numbers", value: crowded.scriptMs, unit, limit: 4 },
      { name: "50 units with 200 damage numbers, median", value: crowded.medianMs, unit: "ms" },
      { name: "50 units with 200 damage numbers, draw calls", value: crowded.drawCalls, unit: "at most" },
      { name: "an hour of play without drawing", value: hourMs / 1000, unit: "s", limit: 20 },
    ];
  }),
);
