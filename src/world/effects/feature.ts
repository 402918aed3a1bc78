/*
 * Ties the four map effect types to the classes that show them once `register` runs. A map
 * record's `type` then picks its class, so a record of type 1 is shown by `MapElementEffect`.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { BuildView } from "../avatar/views/BuildView";
import { MapEffectType } from "../map/MapData";
import { CloudVerticalEffect } from "./CloudVerticalEffect";
import { DriftingClouds } from "./DriftingClouds";
import { MapEffectAction } from "./MapEffectAction";
import { MapElementEffect } from "./MapElementEffect";

export default defineFeature({
  register() {
    MapEffectAction.addAction(MapEffectType.Element, MapElementEffect);
    MapEffectAction.addAction(MapEffectType.RisingClouds, CloudVerticalEffect);
    MapEffectAction.addAction(MapEffectType.DriftingClouds, DriftingClouds);
    MapEffectAction.addAction(MapEffectType.Building, BuildView);
  },
});
