import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { presentRow } from "../model/rules";
import { getLegendSkgmHeadIcon } from "../shikigamiArt";

/** A companion in a small cell. Its card's goods picture it; a legend in a later life no longer looks like those. */
export function companionHead(card: UpgradeTemp): string {
  const { icon = 0 } = presentRow(card, App.shikigami.getLegendSKgmGrade(card.sonType));
  return icon === card.icon ? IconManager.getGoodsIconSrc(costOf(card).tid) : getLegendSkgmHeadIcon(icon);
}
