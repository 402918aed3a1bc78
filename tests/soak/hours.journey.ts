import { profileOf } from "@sandbox/server/core/player/profile";
import { DAY, HOUR, type Player, SECOND } from "@sandbox/server/runtime";
import { grow } from "@tests/advance/cardSteps";
import { expect, type Game, journey } from "@tests/driver";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { UIConst } from "@/core/ui/UIConst";
import { Idler, type Visit } from "./Idler";
import { Memory } from "./Memory";
import { report, size } from "./soak";

const VISITS: Visit[] = [
  [UIConst.ROLE],
  [UIConst.FORGING, "gemTab", "stoneTab"],
  [UIConst.TASK, "queueBtn", "achieveBtn"],
  [UIConst.PINION],
  [UIConst.PET],
  [UIConst.REFINING],
  ["WorldFrame"],
  [UIConst.RUNE],
  [UIConst.SOUL],
  [UIConst.GOD_SUIT],
  [UIConst.FAIRYWELFARE],
  [UIConst.FIRE],
];

/**
 * How much higher the last reading may be than the first. No two moments of a fight are alike, pools keep the spares of
 * the busiest one, and the caches hold whatever has been shown since the last boss.
 */
const ALLOWED = {
  heapKB: 2000,
  listeners: 30,
  timers: 5,
  tweens: 5,
  frameCallbacks: 2,
  displayObjects: 200,
  textures: 30,
  pictures: 100,
};
type Reading = typeof ALLOWED;
type Kind = keyof Reading;

interface Plan {
  /** Each lap makes all the visits, spread over its rounds, and ends in a reading. */
  laps: number;
  lapMs: number;
  rounds: number;
  visits: Visit[];
  /** Leaving a boss cleans up, which would hide what gathers in a night on one map. And the veteran has few left. */
  lapsWithBosses: number;
  lapsToMidnight: number;
  /** The lap whose reading the last one is held against. */
  firstLap: number;
  /** Counts that are not compared: pools and caches take most of an hour to fill. */
  stillFilling: Kind[];
  keepsRecords: boolean;
}

const PLAN = size<Plan>({
  ci: {
    laps: 3,
    lapMs: 90 * SECOND,
    rounds: 1,
    visits: VISITS.slice(0, 1),
    lapsWithBosses: 3,
    lapsToMidnight: 0.5,
    firstLap: 2,
    stillFilling: ["listeners", "displayObjects", "textures", "pictures"],
    keepsRecords: false,
  },
  soak: {
    laps: 8,
    lapMs: HOUR,
    rounds: 3,
    visits: VISITS,
    lapsWithBosses: 3,
    lapsToMidnight: 4.4,
    firstLap: 1,
    stillFilling: [],
    keepsRecords: true,
  },
});
const READING_MS = 30 * SECOND;
/** From the journeys' ten o'clock. */
const MIDNIGHT = 14 * HOUR;

async function read(game: Game, idler: Idler, memory: Memory): Promise<Reading> {
  await idler.tidyUp();
  await game.peek(({ hours }) => hours.takeFloor());
  await idler.hangUp(READING_MS);
  await game.peek(({ hours }) => hours.forgetTraffic());
  return {
    heapKB: Math.round((await memory.heap()) / 1000),
    ...(await game.peek(({ hours }) => hours.takeFloor())),
    textures: await memory.count("WebGLTexture"),
    pictures: await memory.count("ImageBitmap"),
  };
}

function dress(player: Player): void {
  for (const system of [wingSystem, rideSystem]) grow(player, system);
}

journey(
  "hours of fights, bosses, smelting and screens leave nothing behind",
  async ({ plainGame: game, sandbox }, info) => {
    journey.slow();
    await sandbox.skip(MIDNIGHT - Math.round(PLAN.lapsToMidnight * PLAN.lapMs));
    await game.login("veteran", { hangup: true, popups: true, seed: dress });
    // The first days bring buttons of their own, which else the midnight would add between two readings.
    await game.skip(2 * DAY);
    const chapter = () => game.onServer((player) => profileOf(player).chapter);
    const start = { time: sandbox.time, chapter: await chapter() };
    const idler = new Idler(game);
    const memory = await Memory.of(game.page);

    async function playRound(lap: number, round: number): Promise<void> {
      for (const visit of PLAN.visits.filter((_, index) => index % PLAN.rounds === round)) await idler.visit(visit);
      await idler.smelt();
      if (lap <= PLAN.lapsWithBosses) await idler.fightBoss();
      const end = start.time + (lap - 1 + (round + 1) / PLAN.rounds) * PLAN.lapMs - READING_MS;
      await idler.hangUp(Math.round((end - sandbox.time) / SECOND) * SECOND);
    }

    const compared: Reading[] = [];
    for (let lap = 1; lap <= PLAN.laps; lap++) {
      // As steps, because outside of one the runner searches all earlier calls at each new call.
      for (let round = 0; round < PLAN.rounds; round++) await journey.step("plays", () => playRound(lap, round));
      if (lap < PLAN.firstLap) continue;
      const reading = await journey.step("reads", () => read(game, idler, memory));
      if (PLAN.keepsRecords) console.log(`Hour ${lap}:`, JSON.stringify(reading));
      if (lap !== PLAN.firstLap && lap !== PLAN.laps) continue;
      compared.push(reading);
      if (PLAN.keepsRecords) await memory.saveSnapshot(info.outputPath(`hour-${lap}.heapsnapshot`));
    }

    expect(await chapter(), "a boss was beaten").toBeGreaterThan(start.chapter);
    const [first, last] = compared;
    for (const [kind, limit] of Object.entries(ALLOWED) as [Kind, number][]) {
      if (PLAN.stillFilling.includes(kind)) continue;
      const value = Number(last?.[kind]) - Number(first?.[kind]);
      report({ name: `from hour ${PLAN.firstLap} to hour ${PLAN.laps}, ${kind}`, value, unit: "more", limit });
      expect.soft(value, `growth of ${kind}`).toBeLessThanOrEqual(limit);
    }
  },
);
