import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { LayerManager } from "@/core/ui/layers/LayerManager";

/** For `startTestApp`: `App.layer` without the UI manager or a platform. */
export const bareLayers = defineFeature({
  steps: {
    layers(stage) {
      App.layer = new LayerManager();
      App.layer.init(stage);
    },
  },
});
