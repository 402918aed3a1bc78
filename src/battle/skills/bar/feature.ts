/*
 * Hands the one shared skill bar to the UI in the `bars` step.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { SkillToolView } from "./SkillToolView";

export default defineFeature({
  steps: { bars: () => App.ui.addBar(SkillToolView.instance) },
});
