import { RevivalView2 } from "@/battle/results/views/RevivalView";

/** After a miss: a tap, and the player jumps on from the last cloud. */
export class JumpGameRevivalView extends RevivalView2 {
  protected override onRevivalTap(): void {
    this.revive?.(this.countDown);
    this.dispose();
  }
}
