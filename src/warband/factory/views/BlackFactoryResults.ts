/*
 * Two result screens, one for a win and one for a defeat, that each add a single line of text to
 * what their base frame shows. The kind of fight comes in through preData and is kept on the
 * frame. When the rows are built, kind and outcome together pick the text.
 */
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { ResultLoseFrame } from "@/battle/results/views/ResultLoseFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { Language } from "@/core/text/Language";
import { type DisplayObject, escapeMarkup } from "@/engine";
import type { MapResult } from "@/world/map/protocol";

/**
 * The key joins outcome and kind: a lost fight of kind 2 reads btf_lost_2. The name is escaped so
 * that characters in it can't act as markup.
 */
const words = (outcome: "won" | "lost", kind: number, { oppo_name = "" }: MapResult): DisplayObject =>
  resultLine(Language.getString(`btf_${outcome}_${kind}`, escapeMarkup(oppo_name)));

/** A fight of the factory that is won. It opens with a result, and with the kind of fight. */
export class BlackFactoryWinFrame extends BaseResultFrame {
  private kind = 0;

  constructor() {
    super("BlackFactoryWinFrame");
  }

  override preData(result: MapResult, isback?: boolean, kind = 0): void {
    super.preData(result, isback);
    // An opener that passes no kind gets 0, and so the text btf_won_0.
    this.kind = kind;
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    return [words("won", this.kind, result)];
  }
}

/** The same for one that is lost. */
export class BlackFactoryLoseFrame extends ResultLoseFrame {
  private kind = 0;

  constructor() {
    super("BlackFactoryLoseFrame");
  }

  override preData(result: MapResult, isback?: boolean, kind = 0): void {
    super.preData(result, isback);
    this.kind = kind;
  }

  protected override describeDefeat(result: MapResult): DisplayObject[] {
    return [words("lost", this.kind, result)];
  }
}
