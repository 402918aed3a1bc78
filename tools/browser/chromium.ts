import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { chromium, type LaunchOptions } from "@playwright/test";
import { withProgress } from "../progress";
import { CommandError, tryRun } from "../run";

/** Has no window furniture to load for each page, which costs a full browser a third of a journey's work. */
const HEADLESS_SHELL = "chromium-headless-shell";
const NAMES = [HEADLESS_SHELL, "chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome.exe"];

/** A phone's screen, one CSS pixel to the design pixel. */
export const VIEWPORT = { width: 540, height: 960 };

/** The browser named by `CHROMIUM_PATH`, else one on PATH, else Playwright's own. */
function findChromium(): string | undefined {
  const named = process.env.CHROMIUM_PATH;
  if (named && !existsSync(named)) throw new CommandError(`CHROMIUM_PATH names no file: ${named}`);
  return named || [...NAMES.flatMap(onPath), chromium.executablePath()].find((file) => existsSync(file));
}

export async function ensureChromium(): Promise<void> {
  if (findChromium()) return;
  await withProgress("Installing Chromium", async () => {
    if (process.getuid?.() === 0) await installWithApt();
    if (!findChromium()) await tryRun("playwright", ["install", "chromium", "--no-shell"]);
    if (!findChromium()) {
      throw new CommandError("Chromium is needed and could not be installed. Put it on PATH or set CHROMIUM_PATH.");
    }
  });
}

export function launchOptions(...extra: string[]): LaunchOptions {
  // Software WebGL, so that a machine without a graphics card draws the same pictures.
  const args = [...extra, "--use-angle=swiftshader", "--enable-unsafe-swiftshader", "--disable-quic", "--mute-audio"];
  return { executablePath: findChromium(), args };
}

async function installWithApt(): Promise<void> {
  const env = { DEBIAN_FRONTEND: "noninteractive" };
  await tryRun("apt-get", ["update", "-qq"], env);
  await tryRun("apt-get", ["install", "-y", "-qq", "--no-install-recommends", HEADLESS_SHELL], env);
}

function onPath(name: string): string[] {
  return (process.env.PATH ?? "").split(delimiter).map((folder) => join(folder, name));
}
