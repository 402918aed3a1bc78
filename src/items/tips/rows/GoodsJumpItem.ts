import type { GoodsTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { ComConst } from "@/core/utils/ComConst";
import { type PartsOf, resources } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { jumpRowSkin } from "./rows.skin";

/** Where a goods can be had: its go-to links, or else lines of text. */
export function sourcesOf(template: GoodsTemp): string[] {
  const links = TaskHelp.sourcesOf(template).map(String);
  return links.length > 0 ? links : (template.outsrc?.split(ComConst.SPL7).filter(Boolean) ?? []);
}

/** One source of a goods. A number is a go-to link, and has a button. */
export class GoodsJumpItem extends BaseItemRenderer<string, PartsOf<typeof jumpRowSkin>> {
  constructor() {
    super(jumpRowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.jumpBtn, this.go);
  }

  protected override dataChanged(entry: string): void {
    const isLink = Number(entry) > 0;
    const linkName = resources.getJson<Record<string, string>>("output_json")?.[entry];
    this.parts.jumpBtn.visible = isLink;
    this.parts.descTxt.richText = isLink ? (linkName ?? Language.getString("pet13")) : entry;
  }

  private go(): void {
    const jumpId = this.data;
    DispatcherManager.dispatch(GEvent.CLOSE_TIPSPP);
    TaskHelp.skip(jumpId);
  }
}
