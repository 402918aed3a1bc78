/*
 * Hands its name and the war's map to the shared foes view, otherwise unchanged.
 */
import { BattleFoesView } from "@/pvp/battleground/views/BattleFoesView";
import type { MapLingXiaoWarObiter } from "../MapLingXiaoWarObiter";

export class MapLXWarLeftView extends BattleFoesView {
  constructor(map: MapLingXiaoWarObiter) {
    super("MapLXWarLeftView", map);
  }
}
