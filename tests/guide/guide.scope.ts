/*
 * Adds two names to the scope that the driver's page functions receive: the arrow's data class,
 * and a helper that turns the boss arena into a story camp.
 */
import { NoviceArrowData } from "@/core/guide/NoviceArrowData";
import { eventStorySlot, MapStoryCampObiter } from "@/guide/story/MapStoryCampObiter";
import { SceneType } from "@/world/map/rules";
import { sceneTypes } from "@/world/scene/sceneTypes";

declare module "../driver/page/scope" {
  interface Scope {
    NoviceArrowData: typeof NoviceArrowData;
    makeArenaAStoryCamp: typeof makeArenaAStoryCamp;
  }
}

/** Gives the plain boss arena these stories, by phase. */
function makeArenaAStoryCamp(stories: Record<number, string>): void {
  // The change is made on the shared scene type, so it holds for every later arena in the same
  // page.
  Object.assign(sceneTypes.get(SceneType.BossArena) ?? {}, { controller: MapStoryCampObiter });
  // Replaces the lookup whatever it is asked for; a phase without a story yields undefined.
  eventStorySlot.get = () => (phase) => stories[phase];
}

export { makeArenaAStoryCamp, NoviceArrowData };
