import type { LaunchParams, MiniLaunchOptions } from "@/core/host/PlatformSdk";
import { urlParams } from "./launch";

const listeners: ((options: MiniLaunchOptions) => void)[] = [];

export function onShow(listener: (options: MiniLaunchOptions) => void): void {
  listeners.push(listener);
}

/** Tells the game that the player has come back to it through a link with this query. */
export function showGame(query: LaunchParams): void {
  for (const listener of listeners) listener({ query });
}

// Coming back to the tab is the nearest that a browser has to being shown again.
document.addEventListener("visibilitychange", () => document.hidden || showGame(urlParams()));
