/*
 * Sets up what the effects need: it puts the effect cache on `GApp` and adds it to `GcManager`,
 * reads the table of strip frames, and offers the effect factory and three pooled classes. The
 * module declarations give `App` and `GApp` the types of the members that are filled here.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { GcManager } from "@/core/resources/GcManager";
import { resources } from "@/engine";
import { STRIP_FRAMES } from "@/engine/resources/formats";
import { EffectCache } from "./EffectCache";
import { EffectData } from "./EffectData";
import { MovieEffect } from "./MovieEffect";
import { NewGoodsUIEffect } from "./NewGoodsUIEffect";
import { SkillEffect } from "./SkillEffect";
import { UIEffectFactory } from "./UIEffectFactory";

declare module "@/core/App" {
  interface AppMembers {
    uiEffFactory: UIEffectFactory;
  }
}

declare module "@/core/GApp" {
  interface GAppMembers {
    effectCache: EffectCache;
  }
}

export default defineFeature({
  register() {
    GApp.effectCache = EffectCache.instance;
    GcManager.instance.add("effect", GApp.effectCache);
  },
  steps: {
    staticData() {
      // Without the JSON an empty table stands in, so a lookup finds no entry rather than failing
      // on null.
      EffectData.UI_EFFECT = resources.getJson(`${STRIP_FRAMES}_json`) ?? {};
      GConfig.UI_EFFECT_DICT = EffectData.UI_EFFECT;
    },
  },
  models: () => ({ uiEffFactory: UIEffectFactory.instance }),
  pools: [MovieEffect, NewGoodsUIEffect, SkillEffect],
});
