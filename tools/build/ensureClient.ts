import { EventEmitter, once } from "node:events";
import { readdirSync } from "node:fs";
import { basename } from "node:path";
import { paths } from "../paths";
import { withProgress } from "../progress";
import { run } from "../run";
import { PLAY_CLIENT } from "./twoParts";
import { whenStale } from "./whenStale";

/** See `vite.config.ts`. */
export type ClientMode = "production" | "sandbox" | "journeys";

const ROOT_INPUTS = /\.html$|^\.env|^(vite\.config\.ts|tsconfig\.json|package-lock\.json)$/;
const FOLDERS: Record<ClientMode, string[]> = {
  production: ["src"],
  sandbox: ["src", "sandbox/platform"],
  journeys: ["src", "sandbox/platform", "tests", "tools/gallery", "tools/build/fewChunks.ts"],
};

/** Brings the built client up to date and gives its folder. */
export async function ensureClient(mode: ClientMode): Promise<string> {
  const output = mode === "production" ? paths.dist : paths.client(mode);
  await whenClientIsStale(mode, output, () => withProgress(`Building the client (${mode})`, () => build(mode)));
  return output;
}

/** Brings the client for `npm start` up to date. Its first screen can be shown well before the whole is there. */
export function buildInTwoParts(): { firstScreen: Promise<void>; whole: Promise<void> } {
  const firstPart = new EventEmitter();
  const whole = whenClientIsStale("sandbox", PLAY_CLIENT, async () => {
    await build("playFirst");
    firstPart.emit("built");
    await withProgress("Building the game's code", () => build("playRest"));
  });
  return { firstScreen: Promise.race([once(firstPart, "built").then(() => {}), whole]), whole };
}

function whenClientIsStale(mode: ClientMode, output: string, build: () => Promise<void>): Promise<void> {
  const rootInputs = readdirSync(paths.root).filter((name) => ROOT_INPUTS.test(name));
  const inputs = [...FOLDERS[mode], ...rootInputs, "tools/build/trimRenderer.ts", "tools/build/twoParts.ts"];
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("VITE_"));
  return whenStale({ name: basename(output), inputs, settings, output }, build);
}

function build(mode: string): Promise<void> {
  return run("vite", ["build", "--mode", mode, "--logLevel", "warn"], { NODE_ENV: "production" });
}
