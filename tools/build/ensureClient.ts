/*
 * Builds the client with Vite, leaving it to whenStale to decide whether a build is needed from
 * the inputs and settings listed here. One path makes a whole client for a mode, and the other
 * makes the played client in three builds and reports each as it ends.
 */
import { EventEmitter, once } from "node:events";
import { readdirSync } from "node:fs";
import { basename } from "node:path";
import { paths } from "../paths";
import { withProgress } from "../progress";
import { run } from "../run";
import { PLAY_CLIENT } from "./partsOfPlay";
import { whenStale } from "./whenStale";

/** See `vite.config.ts`. */
export type ClientMode = "production" | "sandbox" | "journeys";

const ROOT_INPUTS = /\.html$|^\.env|^(vite\.config\.ts|tsconfig\.json|package-lock\.json)$/;
/**
 * A folder that a mode's client draws on has to be listed here, or changes in it go unnoticed.
 */
const FOLDERS: Record<ClientMode, string[]> = {
  production: ["src"],
  sandbox: ["src", "sandbox/platform"],
  journeys: ["src", "sandbox/platform", "tests", "tools/gallery"],
};

const PLUGINS = ["fewChunks", "partsOfPlay", "trimRenderer"].map((name) => `tools/build/${name}.ts`);

/** Brings the built client up to date and gives its folder. */
export async function ensureClient(mode: ClientMode): Promise<string> {
  const output = mode === "production" ? paths.dist : paths.client(mode);
  await whenClientIsStale(mode, output, () => withProgress(`Building the client (${mode})`, () => build(mode)));
  return output;
}

/** Brings the client for `npm start` up to date. It can be played well before the whole is there. */
export function buildInParts(): Record<"firstScreen" | "firstFight" | "whole", Promise<void>> {
  const parts = new EventEmitter();
  // The order is fixed, since each later part reads the shared modules and the list that earlier
  // ones left in PLAY_CLIENT.
  const whole = whenClientIsStale("sandbox", PLAY_CLIENT, async () => {
    await build("playFirst");
    parts.emit("firstScreen");
    await build("playFight");
    parts.emit("firstFight");
    await withProgress("Building the game's code", () => build("playRest"));
  });
  // The events come once, so listening has to begin before the first build ends. When nothing is
  // stale no event comes at all, and whole settles the race, as it does when a build fails.
  const built = (part: string) => Promise.race([once(parts, part).then(() => {}), whole]);
  return { firstScreen: built("firstScreen"), firstFight: built("firstFight"), whole };
}

function whenClientIsStale(mode: ClientMode, output: string, build: () => Promise<void>): Promise<void> {
  const rootInputs = readdirSync(paths.root).filter((name) => ROOT_INPUTS.test(name));
  const inputs = [...FOLDERS[mode], ...rootInputs, ...PLUGINS];
  // Vite writes these variables into the client's code, so a changed value calls for a new build.
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("VITE_"));
  return whenStale({ name: basename(output), inputs, settings, output }, build);
}

function build(mode: string): Promise<void> {
  return run("vite", ["build", "--mode", mode, "--logLevel", "warn"], { NODE_ENV: "production" });
}
