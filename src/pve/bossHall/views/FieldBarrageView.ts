import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BarrageMsgProxy } from "@/social/barrage/BarrageMsgProxy";
import { AttentionOp } from "@/social/barrage/protocol";
import { BarrageView } from "@/social/barrage/views/BarrageView";
import { ManyBossBarrageLabel } from "@/social/barrage/views/ManyBossBarrageLabel";
import { FIELD_COMMENTS } from "../protocol";

/** What others have won from the field bosses, over their page. The latest lines come round again. */
export class FieldBarrageView extends BarrageView<string> {
  private lines: string[] = [];
  private waiting: string[] = [];

  constructor() {
    super("FieldBarrageView");
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.BARRAGE_COMMENTS, (frame, lines) => {
      if (frame !== FIELD_COMMENTS) return;
      this.lines = [...this.lines, ...lines].slice(-KEPT);
      this.waiting.push(...lines);
    });
  }

  protected override request(): void {
    BarrageMsgProxy.attentionFrame(AttentionOp.Follow, FIELD_COMMENTS);
  }

  protected override delectAction(): void {
    BarrageMsgProxy.attentionFrame(AttentionOp.Leave, FIELD_COMMENTS);
  }

  protected override setWH(): void {
    this.set({ width: App.layer.width, height: HEIGHT });
  }

  protected override setMaxRow(): void {
    this.maxRow = 2;
  }

  protected override source(): string[] {
    if (this.waiting.length === 0 && this.barrageArr.length === 0) this.waiting = [...this.lines];
    return this.waiting;
  }

  protected override createLabel(line: string): ManyBossBarrageLabel {
    return new ManyBossBarrageLabel().set({ text: line });
  }
}

const KEPT = 20;
const HEIGHT = 100;
