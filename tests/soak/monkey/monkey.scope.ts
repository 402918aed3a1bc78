import { resources } from "@/engine";
import { sceneTypes } from "@/world/scene/sceneTypes";
import type { KeeperLine, Memory } from "./Memory";
import { Monkey } from "./Monkey";

declare module "../../driver/page/scope" {
  interface Scope {
    playMonkey: typeof playMonkey;
    mapTypes: () => number[];
  }
}

declare global {
  interface Window extends KeeperLine {}
}

export const mapTypes = () => sceneTypes.keys();

export async function playMonkey(seed: number, actions: number, memory: Memory): Promise<Memory> {
  // Nothing is drawn, and empty frames and fetching each screen's art at every visit would take most of the time.
  window.requestAnimationFrame = () => 0;
  resources.release = () => {};
  await new Monkey(seed, memory, window).play(actions);
  return memory;
}
