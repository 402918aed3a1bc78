/*
 * Gathers the map effects in one object and declares it on the page's scope, so that journeys can
 * use mapEffects with its types inside evaluate.
 */
import { CloudEffect } from "@/world/effects/CloudEffect";
import { MapBefallEnterEffect } from "@/world/effects/MapBefallEnterEffect";
import { MapEffectAction } from "@/world/effects/MapEffectAction";
import { MapLayersEffect } from "@/world/effects/MapLayersEffect";
import { MapRoundsEffect } from "@/world/effects/MapRoundsEffect";

export const mapEffects = { CloudEffect, MapBefallEnterEffect, MapEffectAction, MapLayersEffect, MapRoundsEffect };

declare module "../driver/page/scope" {
  interface Scope {
    mapEffects: typeof mapEffects;
  }
}
