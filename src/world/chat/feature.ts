import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { defineFeature } from "@/core/features/defineFeature";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The ids of the emoticons that players can send on a map. */
    LXW_CHAT_EMOTICON: number[];
  }
}

export default defineFeature({
  register() {
    ConfigManager.instance.define("LXW_CHAT_EMOTICON", asNumbers);
  },
});
