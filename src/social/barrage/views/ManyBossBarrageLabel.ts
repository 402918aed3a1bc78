import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList, previewKeys } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine/text/markup";
import { BarrageLabel } from "./BarrageLabel";

/** By the kind of a deed, which of the camp's previews has what it brought. */
const PREVIEWS: Record<string, number> = { 1: 2, 2: 1, 3: 1 };

/** Shows "name,kind,camp" as what somebody has won there, and any other text as it is. */
export class ManyBossBarrageLabel extends BarrageLabel {
  override set text(line: string) {
    super.text = wordingOf(line);
  }
}

function wordingOf(line: string): string {
  const [name = "", kind = "", campId = ""] = line.split(",");
  const camp = App.campaign.getCampById(Number.parseInt(campId, 10));
  if (!camp) return escapeMarkup(line);
  const preview = PREVIEWS[kind];
  if (preview === undefined) return "";
  const [won] = parseGoodsList(TemplateManager.getPreviewByKey(previewKeys(camp.pre)[preview] ?? ""));
  const goods = won && TemplateManager.getGoodsTempsById(won.tid)?.name;
  return Language.getString("barrage12", escapeMarkup(name), camp.name, goods ?? "", won?.count ?? 0);
}
