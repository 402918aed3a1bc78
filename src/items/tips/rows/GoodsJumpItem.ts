import type { GoodsTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { ComConst } from "@/core/utils/ComConst";
import type { PartsOf } from "@/engine";
import { sourceName } from "@/widgets/buy/OutputItem";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { jumpRowSkin } from "./rows.skin";

/** Where a goods can be had: its go-to links, or else lines of text. */
export function sourcesOf(template: GoodsTemp): string[] {
  const links = TaskHelp.sourcesOf(template).map(String);
  return links.length > 0 ? links : (template.outsrc?.split(ComConst.SPL7).filter(Boolean) ?? []);
}

interface SourceRow {
  tid: number;
  source: string;
}

/** One source of a goods. A number is a go-to link: it has a button, and says what it waits for. */
export class GoodsJumpItem extends BaseItemRenderer<SourceRow, PartsOf<typeof jumpRowSkin>> {
  constructor() {
    super(jumpRowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.jumpBtn, this.go);
  }

  protected override dataChanged({ tid, source }: SourceRow): void {
    const { descTxt, reasonTxt, jumpBtn } = this.parts;
    const jumpId = Number(source);
    const isLink = jumpId > 0;
    const reason = isLink ? TaskHelp.whyNoSource(jumpId, tid) : undefined;
    jumpBtn.visible = isLink;
    descTxt.richText = isLink ? sourceName(jumpId, Language.getString("pet13")) : source;
    reasonTxt.set({ text: reason ?? "", visible: reason !== undefined });
  }

  private go(): void {
    if (!this.data) return;
    const { tid, source } = this.data;
    const jumpId = Number(source);
    if (TaskHelp.tellIfAwaited(jumpId, tid)) return;
    DispatcherManager.dispatch(GEvent.CLOSE_TIPSPP);
    TaskHelp.skip(jumpId);
  }
}
