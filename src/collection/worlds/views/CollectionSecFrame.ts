/*
 * Builds one tab for each world, all from the same recipe, and leaves the switching to `TabFrame`.
 * A tab opens by the rule of `canEnter`, and its red point by `worldGrows`.
 */
import { App } from "@/core/App";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { canEnter } from "../canEnter";
import { worldGrows } from "../redPoints";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { WORLDS } from "../worlds";
import { CollectionSecView } from "./CollectionSecView";

/** The worlds behind the series of the album, by their places in `WORLDS`. */
export class CollectionSecFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      WORLDS.map((world, index) => ({
        key: index,
        label: `cts_world_${world.type}`,
        icon: (selected) => worldArt.tab(world.type, selected),
        background: worldArt.scenery(world.type),
        // Given as a function, so building the list of tabs creates no view yet.
        page: () => new CollectionSecView(world),
        teaser: true,
        opens: (withTip) => canEnter(world, withTip),
        redDot: { check: () => worldGrows(world), events: WORLD_EVENTS },
      })),
    );
  }

  protected override tabChanged({ key }: Tab): void {
    // Keeps the manager informed of the world on view; a key without a world gives 0.
    App.collectionSec.worldSubType = WORLDS[Number(key)]?.type ?? 0;
  }
}
