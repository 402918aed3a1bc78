/*
 * Wires the activation show into the program. The popup's code is loaded on first use, and whoever
 * calls the slot queues the show as an action instead of opening it over what is already on
 * screen.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { activationShowSlot } from "@/items/tips/tipSlots";
import { SealedBookSkillAction } from "./SealedBookSkillAction";
import { addLookPictures } from "./showTypes";
import type { CardAndSkillActivityFarme } from "./views/CardAndSkillActivityFarme";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    CardAndSkillActivityFarme: CardAndSkillActivityFarme;
  }
}

export default defineFeature({
  popups: { CardAndSkillActivityFarme: () => import("./views/CardAndSkillActivityFarme") },
  register() {
    addLookPictures();
    activationShowSlot.fill((row, type) => App.aqueue.addAction(SealedBookSkillAction, row, type));
  },
});
