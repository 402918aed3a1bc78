import type { Game } from "@tests/driver/Game";
import type { FrameSample } from "@tests/world/fightBench.scope";
import { TICK_MS } from "@/engine/time/ticker";
import { defineBench } from "../tools/bench/defineBench";
import { median } from "./timing";
import { withGame } from "./withGame";

const HOUR = 3_600_000;
const COMPANION_CARDS = [1, 2, 3, 4];
/** Long enough for the sheets of a lap's monsters and of every skill to load and reach the GPU. */
const ORDINARY = { warmUpMs: 45_000, measuredMs: 30_000, numbers: 0 };
const CROWD = { warmUpMs: 5000, measuredMs: 15_000, numbers: 200, units: 50 };
/** How often the server gets to answer. */
const SLICE_MS = 500;

/** Draws every frame, as a player's game does. A stretch left undrawn would hand its uploads to the next one. */
async function play(game: Game, ms: number, numbers: number): Promise<FrameSample[]> {
  const samples: FrameSample[] = [];
  const work = { count: Math.round(SLICE_MS / TICK_MS), numbers };
  for (let played = 0; played < ms; played += SLICE_MS) {
    samples.push(
      ...(await game.evaluate(({ fightBench }, { count, numbers }) => fightBench.frames(count, numbers), work)),
    );
    await game.advanceServer(SLICE_MS);
  }
  return samples;
}

async function measure(game: Game, { warmUpMs, measuredMs, numbers }: typeof ORDINARY) {
  await play(game, warmUpMs, numbers);
  const samples = await play(game, measuredMs, numbers);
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
    const ordinary = await measure(game, ORDINARY);
    for (const card of COMPANION_CARDS) await game.gm(`shikigami ${card}`);
    const escorted = await measure(game, ORDINARY);
    const hourMs = await game.evaluate(({ fight }, ms) => fight.race(ms), HOUR);
    await game.evaluate(({ fightBench }, units) => fightBench.addCrowd(units), CROWD.units);
    const crowded = await measure(game, CROWD);
    const unit = "ms of script a frame, 95th percentile";
    return [
      { name: "an ordinary fight", value: ordinary.scriptMs, unit, limit: 1.5 },
      { name: "an ordinary fight, median", value: ordinary.medianMs, unit: "ms" },
      { name: "an ordinary fight, draw calls", value: ordinary.drawCalls, unit: "at most", limit: 20 },
      { name: "with four companions", value: escorted.scriptMs, unit, limit: 1.5 },
      { name: "with four companions, median", value: escorted.medianMs, unit: "ms" },
      { name: "with four companions, draw calls", value: escorted.drawCalls, unit: "at most", limit: 20 },
      { name: "50 units with 200 damage numbers", value: crowded.scriptMs, unit, limit: 4 },
      { name: "50 units with 200 damage numbers, median", value: crowded.medianMs, unit: "ms" },
      { name: "50 units with 200 damage numbers, draw calls", value: crowded.drawCalls, unit: "at most" },
      { name: "an hour of play without drawing", value: hourMs / 1000, unit: "s", limit: 20 },
    ];
  }),
);
