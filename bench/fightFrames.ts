import type { Game } from "@tests/driver/Game";
import type { FrameSample } from "@tests/world/fightBench.scope";
import { TICK_MS } from "@/engine/time/ticker";
import type { Figure } from "../tools/bench/defineBench";
import { median } from "./timing";

/** How often the server gets to answer. */
const SLICE_MS = 500;

export interface Stretch {
  /** Played and drawn, but not measured. */
  warmUpMs: number;
  measuredMs: number;
  /** How many damage numbers fly at once. */
  numbers: number;
}

export interface FrameLimits {
  scriptMs: number;
  drawCalls: number;
}

/** Draws every frame, as a player's game does. A stretch left undrawn would hand its uploads to the next one. */
async function play(game: Game, ms: number, numbers: number): Promise<FrameSample[]> {
  const samples: FrameSample[] = [];
  const work = { count: Math.round(SLICE_MS / TICK_MS), numbers };
  for (let played = 0; played < ms; played += SLICE_MS) {
    samples.push(
      ...(await game.evaluate(({ fightBench }, { count, numbers }) => fightBench.frames(count, numbers), work)),
    );
    await game.advanceServer(SLICE_MS);
    // A rare find is presented over the whole screen, until the player taps.
    await game.evaluate(({ findAll }) => {
      for (const show of findAll("GoodsAwardAvatarFrame")) show.dispose();
    });
  }
  return samples;
}

export async function measure(game: Game, { warmUpMs, measuredMs, numbers }: Stretch) {
  await play(game, warmUpMs, numbers);
  const samples = await play(game, measuredMs, numbers);
  const times = samples.map(({ scriptMs }) => scriptMs).sort((a, b) => a - b);
  return {
    scriptMs: times[Math.floor(times.length * 0.95)] ?? Number.NaN,
    medianMs: median(times),
    drawCalls: Math.max(...samples.map(({ drawCalls }) => drawCalls)),
  };
}

type Measured = Awaited<ReturnType<typeof measure>>;

export function figuresOf(name: string, { scriptMs, medianMs, drawCalls }: Measured, limits: FrameLimits): Figure[] {
  return [
    { name, value: scriptMs, unit: "ms of script a frame, 95th percentile", limit: limits.scriptMs },
    { name: `${name}, median`, value: medianMs, unit: "ms" },
    { name: `${name}, draw calls`, value: drawCalls, unit: "at most", limit: limits.drawCalls },
  ];
}
