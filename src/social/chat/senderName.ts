import { App } from "@/core/App";
import type { AppellTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { rebirthRow, shownRebirth } from "@/core/player/rebirth";
import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";
import { colors, cssColor } from "@/widgets/theme";
import { rebirthStyle } from "@/world/avatar/plates/rebirthStyle";
import { ChatType } from "./ChatType";
import type { ChatVO } from "./ChatVO";

/** The colour in which the name of a player at this stage of rebirth is written. */
export const getNameColor = (relife = 0): number => rebirthStyle(relife)?.textColor ?? colors.textGold;

/** The colour of its outline. */
export const getNameStroke = (relife: number): number => rebirthStyle(relife)?.strokeColor ?? colors.outline;

/** The name of a stage of rebirth; empty in a game without stages. */
export const stageName = (relife: number): string => rebirthRow(shownRebirth(relife))?.name ?? "";

/** The title that the sender wears, unless it is kept out of the chat. */
export function titleOf({ apid }: ChatVO): AppellTemp | undefined {
  const title = TemplateManager.getAppellTempById(apid);
  return title?.ischathide ? undefined : title;
}

/** The title whose picture stands by the sender: one of charging, or one that has a picture for the chat. */
export function badgeOf(vo: ChatVO): number {
  return titleOf(vo)?.exticon || vo.apid in App.rank.rankAppellDict ? vo.apid : 0;
}

/** The line above a message, as markup. */
export function senderName(vo: ChatVO): string {
  if (vo.op === ChatType.CHANNEL_10) return Language.getString("18");
  const color = cssColor(getNameColor(vo.relife));
  const [stage, name] = [stageName(vo.relife), escapeMarkup(vo.name)];
  const title = titleOf(vo);
  if (!title) return Language.getString("chat148", color, stage, name);
  const titleColor = GoodsQuality.getColorStringByQuality(title.quality ?? 0);
  return Language.getString("chat147", color, stage, name, titleColor, title.name ?? "");
}
