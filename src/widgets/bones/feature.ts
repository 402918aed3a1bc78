/*
 * Publishes the shared skeletal model cache on `GApp` and adds that same instance to `GcManager`
 * under the key "bones".
 */
import { defineFeature } from "@/core/features/defineFeature";
import { GApp } from "@/core/GApp";
import { GcManager } from "@/core/resources/GcManager";
import { BonesCache } from "./BonesCache";

declare module "@/core/GApp" {
  interface GAppMembers {
    bonesCache: BonesCache;
  }
}

export default defineFeature({
  register() {
    GApp.bonesCache = BonesCache.instance;
    GcManager.instance.add("bones", GApp.bonesCache);
  },
});
