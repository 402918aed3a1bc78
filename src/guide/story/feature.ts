/*
 * Sets up the telling of stories: it registers which view shows which type of node, and makes the
 * manager that looks those views up as it plays.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { resources } from "@/engine";
import { dialogViews } from "./dialogViews";
import { StoryManager } from "./StoryManager";
import { STORY_DATA, type StoryData, StoryNodeType } from "./StoryNode";
import { ForceDialogView } from "./views/ForceDialogView";
import { ForceTextDialogView } from "./views/ForceTextDialogView";
import { FuncDialogView } from "./views/FuncDialogView";

declare module "@/core/App" {
  interface AppMembers {
    story: StoryManager;
  }
}

export default defineFeature({
  register() {
    // The test is for the presence of txts, so even an empty list picks the picture view.
    dialogViews.register(StoryNodeType.Talk, (node) => (node.txts ? new ForceDialogView() : new FuncDialogView()));
    dialogViews.register(StoryNodeType.Narration, () => new ForceTextDialogView());
    dialogViews.expect([StoryNodeType.Couple]);
  },
  models: () => ({ story: new StoryManager(resources.getJson<StoryData>(STORY_DATA) ?? {}) }),
});
