import { type DisplayObject, inSlices, ticker } from "@/engine";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";
import { TipsShowView2 } from "@/widgets/tips/TipsShowView";
import { pushPackEntries } from "./pushPackEntries";

const BUBBLE = { x: 106, y: 4, includeInLayout: false } as const;
const BUBBLE_MS = 4000;

/** A button that can say in a bubble what its pack is about. */
export class PushPackBtn3 extends TopToolsBaseBtn {
  private bubble: TipsShowView2 | undefined;

  showPop(words: string | undefined): void {
    if (!words || this.bubble) return;
    const bubble = new TipsShowView2().set(BUBBLE);
    bubble.own(() => {
      this.bubble = undefined;
    });
    bubble.own(ticker.after(BUBBLE_MS, () => bubble.dispose()));
    this.bubble = this.addChild(bubble);
    bubble.show(words);
  }

  /** The bubble lies over other buttons, and keeps no touch from them. */
  protected override findHit(x: number, y: number): DisplayObject | null {
    return x < this.width ? super.findHit(x, y) : null;
  }
}

/** The way to all packs on offer. When it appears, it names the one that ends first. */
export class TopPushPackBtn extends PushPackBtn3 {
  protected override initData(): void {
    super.initData();
    void inSlices(this.greet());
  }

  /** Not before the buttons around it have come. */
  private *greet(): Generator<void> {
    const [first] = pushPackEntries();
    yield;
    if (!this.disposed) this.showPop(first?.name);
  }
}
