import { MapLayersEffect } from "@/world/effects/MapLayersEffect";

/** The banner of a wave. */
export class AthenaMapLayersEffect extends MapLayersEffect {
  constructor() {
    super("bs_r_bg_1");
  }
}
