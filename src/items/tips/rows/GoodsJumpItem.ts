import type { GoodsTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { ComConst } from "@/core/utils/ComConst";
import { type PartsOf, resources } from "@/engine";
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

/** One source of a goods. A number is a go-to link, and has a button. */
export class GoodsJumpItem extends BaseItemRenderer<SourceRow, PartsOf<typeof jumpRowSkin>> {
  constructor() {
    super(jumpRowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.jumpBtn, this.go);
  }

  protected override dataChanged({ source }: SourceRow): void {
    const isLink = Number(source) > 0;
    const linkName = resources.getJson<Record<string, string>>("output_json")?.[source];
    this.parts.jumpBtn.visible = isLink;
    this.parts.descTxt.richText = isLink ? (linkName ?? Language.getString("pet13")) : source;
  }

  private go(): void {
    if (!this.data) return;
    const { tid, source } = this.data;
    const jumpId = Number(source);
    // A closed place refuses by itself, but an open one would let the player look for what it doesn't have yet.
    const awaited = TaskHelp.isOpen(jumpId) ? TaskHelp.whyNoSource(jumpId, tid) : undefined;
    if (awaited) {
      msgTip(awaited);
      return;
    }
    DispatcherManager.dispatch(GEvent.CLOSE_TIPSPP);
    TaskHelp.skip(jumpId);
  }
}
