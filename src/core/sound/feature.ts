import { defineFeature } from "../features/defineFeature";
import { SoundManager } from "./SoundManager";

declare module "@/core/App" {
  interface AppMembers {
    sound: SoundManager;
  }
}

export default defineFeature({
  models: () => ({ sound: SoundManager.instance }),
});
