import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { type PartsOf, resources } from "@/engine";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { colors } from "../theme";
import { outputItemSkin } from "./OutputItem.skin";

/** Greater jump ids lead to activities. */
const LAST_FIXED_JUMP = 10_000;

export interface GoodsSource {
  jumpId: number;
  /** The goods that are looked for. */
  tid?: number;
  /** Whether there is something to be had now. */
  redFunc?: () => boolean;
}

/** A place where goods can be had, or what it waits for. A tap announces `OUTPUT_CLOSE`; whoever holds the row follows the link. */
export class OutputItem extends BaseItemRenderer<GoodsSource, PartsOf<typeof outputItemSkin>> {
  private jumpId = 0;

  constructor() {
    super(outputItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      if (TaskHelp.tellIfAwaited(this.jumpId, this.data?.tid ?? 0)) return;
      DispatcherManager.dispatch(GEvent.OUTPUT_CLOSE, this.jumpId);
    });
  }

  protected override dataChanged({ jumpId, tid = 0, redFunc }: GoodsSource): void {
    const fallback = jumpId > LAST_FIXED_JUMP ? Language.getString("upgradecard4") : "";
    const { descTxt, goTxt, chevron, redPoint } = this.parts;
    const reason = TaskHelp.whyNoSource(jumpId, tid);
    this.jumpId = jumpId;
    descTxt.richText = sourceName(jumpId, fallback);
    goTxt.set({
      text: reason ?? Language.getString("claim_go"),
      textColor: reason ? colors.textMuted : colors.textGold,
    });
    chevron.visible = !reason;
    redPoint.visible = Boolean(redFunc?.());
  }
}

/** What the place behind a go-to link is called. */
export function sourceName(jumpId: number, fallback = ""): string {
  return resources.getJson<Record<number, string>>("output_json")?.[jumpId] ?? fallback;
}
