/*
 * Tells a narration by adding one item for each line and leaving it on the screen. The item calls
 * back after its fade and reading time, and that brings the next line or, after the last, disposes
 * of the view and reports the end.
 */
import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { LayerMode } from "@/core/ui/layers/Layer";
import type { PartsOf } from "@/engine";
import type { StoryLine, StoryNode } from "../StoryNode";
import { ForceTextDialogItem } from "./ForceTextDialogItem";
import { forceTextDialogSkin } from "./ForceTextDialogView.skin";
import { StoryDialog } from "./StoryDialog";

const LINE_PITCH = 120;

/** A narration: lines that gather one below the other on a darkened screen, at their own pace. */
export class ForceTextDialogView extends StoryDialog<PartsOf<typeof forceTextDialogSkin>, StoryLine> {
  protected readonly layerMode = LayerMode.Cover;

  constructor() {
    super("ForceTextDialogView", forceTextDialogSkin);
  }

  protected override initEvent(): void {
    // Goes through the manager to end the whole story, where nextLine would only bring the next
    // line.
    this.onTap(this.parts.skipBtn, () => App.story.skipStory());
  }

  protected linesOf(node: StoryNode): readonly StoryLine[] {
    return node.dialogList ?? [];
  }

  protected showLine(line: StoryLine, index: number): void {
    // Spreads the lines around half the stage height: three of them get offsets of -180, -60 and
    // 60.
    const y = StageManager.stageHeightHalf + (index - this.lines.length / 2) * LINE_PITCH;
    this.addChild(new ForceTextDialogItem().set({ y })).show(line, () => this.nextLine());
  }
}
