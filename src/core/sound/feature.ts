/*
 * Offers the shared `SoundManager` as the model `sound`, and at start gives `Button` a callback
 * that plays the usual click.
 */
import { Button } from "@/engine";
import { defineFeature } from "../features/defineFeature";
import { SoundIds } from "./SoundIds";
import { SoundManager } from "./SoundManager";

declare module "@/core/App" {
  interface AppMembers {
    sound: SoundManager;
  }
}

export default defineFeature({
  models: () => ({ sound: SoundManager.instance }),
  start() {
    Button.clickSound = () => SoundManager.instance.playEff(SoundIds.click_2);
  },
});
