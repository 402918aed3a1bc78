/*
 * Feeds the drifting lanes with the comments pushed for one numbered screen. Opening the view
 * follows that screen and closing it leaves again. Each push goes both into a queue of lines to
 * show and into a short memory, from which the queue is filled again when it runs out.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BarrageMsgProxy } from "../BarrageMsgProxy";
import { AttentionOp } from "../protocol";
import { BarrageView } from "./BarrageView";
import { ManyBossBarrageLabel } from "./ManyBossBarrageLabel";

const KEPT = 20;
const HEIGHT = 100;

/** The comments on a screen, which has a number, across its top. The latest lines come round again. */
export abstract class FrameBarrageView extends BarrageView<string> {
  private lines: string[] = [];
  private waiting: string[] = [];

  constructor(
    id: string,
    private readonly frame: number,
  ) {
    super(id);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.BARRAGE_COMMENTS, (frame, lines) => {
      if (frame !== this.frame) return;
      // With 15 lines kept and 8 arriving, the oldest 3 drop out of the memory, but all 8 are
      // queued.
      this.lines = [...this.lines, ...lines].slice(-KEPT);
      this.waiting.push(...lines);
    });
  }

  protected override request(): void {
    BarrageMsgProxy.attentionFrame(AttentionOp.Follow, this.frame);
  }

  protected override delectAction(): void {
    BarrageMsgProxy.attentionFrame(AttentionOp.Leave, this.frame);
  }

  protected override setWH(): void {
    this.set({ width: App.layer.width, height: HEIGHT });
  }

  protected override setMaxRow(): void {
    this.maxRow = 2;
  }

  protected override source(): string[] {
    // Repeats wait until the last label has gone. The copy matters: the base class splices what it
    // shows out of the returned array and would empty `lines`.
    if (this.waiting.length === 0 && this.barrageArr.length === 0) this.waiting = [...this.lines];
    return this.waiting;
  }

  protected override createLabel(line: string): ManyBossBarrageLabel {
    return new ManyBossBarrageLabel().set({ text: line });
  }
}
