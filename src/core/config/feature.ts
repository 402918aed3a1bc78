/*
 * Offers the configuration as `App.config` and, when features register, copies the host's mobile
 * flag to `ConfigConst`, where configuration code can read it.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { LoadingConst } from "@/core/host/LoadingConst";
import { ConfigConst } from "./ConfigConst";
import { ConfigManager } from "./ConfigManager";

declare module "@/core/App" {
  interface AppMembers {
    config: ConfigManager;
  }
}

export default defineFeature({
  register() {
    ConfigConst.IS_MOBILE = LoadingConst.IS_MOBILE;
  },
  models: () => ({ config: ConfigManager.instance }),
});
