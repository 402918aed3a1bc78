/*
 * Adds a small angle to each ring of the skin whenever the frame manager calls, the middle ring
 * going against the other two.
 */
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, TICKS_PER_SECOND } from "@/engine";
import { AVATAR_ROTATE, avatarRotateSkin } from "./AvatarRotateEffView.skin";

const DEGREES_A_SECOND = [
  ["effImg1", 6],
  ["effImg2", -8],
  ["effImg3", 13],
] as const;

/** Three rings that turn slowly behind a figure. */
export class AvatarRotateEffView extends BaseUI<PartsOf<typeof avatarRotateSkin>> {
  constructor() {
    super("AvatarRotateEffView", avatarRotateSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  override dispose(): void {
    super.dispose();
    App.ui.disposeRes(AVATAR_ROTATE);
  }

  protected override initEvent(): void {
    App.enterFrame.registeEnterFrame(this.turn, this);
  }

  private turn(): void {
    // The step counts calls, not elapsed time: TICKS_PER_SECOND of them add 6 degrees to effImg1,
    // so a full turn takes 60 times as many.
    for (const [ring, speed] of DEGREES_A_SECOND) this.parts[ring].rotation += speed / TICKS_PER_SECOND;
  }
}
