/*
 * Sets up the main screen around the fight. Registering fills the slot through which other code
 * reports goods gained, the `bars` step adds the resources and then the footer, and the start sets
 * the tips going.
 */
import { SkillToolView } from "@/battle/skills/bar/SkillToolView";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { dropLabelSlot } from "@/core/goods/GoodsManager";
import { BigSkillBar } from "./footer/BigSkillBar";
import { FooterBar } from "./footer/FooterBar";
import { GoodsGains } from "./notices/GoodsGains";
import { TipPopManager } from "./notices/TipPopManager";
import { ResourcesBar } from "./resources/ResourcesBar";

/** What frames the first fight. The buttons have a feature of their own, in `bars`. */
export default defineFeature({
  register() {
    dropLabelSlot.fill((gain) => GoodsGains.instance.show(gain));
  },
  steps: {
    *bars() {
      yield App.ui.addBar(ResourcesBar.instance);
      yield App.ui.addBar(new FooterBar());
      // `SkillToolView` gets the tap skills here, so this step adds no bar for them itself.
      SkillToolView.instance.addTapSkills(BigSkillBar.instance);
    },
  },
  start: () => TipPopManager.instance.start(),
});
