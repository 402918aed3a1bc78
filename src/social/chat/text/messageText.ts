/*
 * Chooses the words of a message's bubble by trying special cases in a fixed order: a call for
 * help, a notice of entry, text already formatted on one channel, and a shown legend weapon.
 * Whatever matches none of them goes to getFormatBulletinString.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { UpgradeTemplate } from "@/core/config/UpgradeTemplate";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { escapeMarkup } from "@/engine";
import { CampCall } from "@/pve/campaign/protocol";
import { ChatType } from "../ChatType";
import { ACTIVATION, type ChatItem, type ChatVO } from "../ChatVO";
import { colorsOf } from "./goodsWords";
import { getFormatBulletinString } from "./lineText";

/** What tells that the sender has gone into a shared camp. */
const ENTRY_NOTICES: Readonly<Record<number, string>> = {
  [CampCall.Monster]: "campaign123",
  [CampCall.Palace]: "campaign125",
  [CampCall.God]: "campaign124",
};
const CALL_FOR_HELP = 1;

/** The words in a message's bubble, as markup. */
export function messageText(vo: ChatVO): string {
  if (vo.ac === CALL_FOR_HELP) return Language.getString("southrelic55", vo.bossLv ?? 0);
  const notice = ENTRY_NOTICES[vo.ac ?? 0];
  if (notice) return Language.getString(notice, escapeMarkup(vo.name));
  // Lines of this channel reuse the stored markup and are not formatted again.
  if (vo.op === ChatType.CHANNEL_3 && vo.textFormat) return vo.textFormat;
  // Activations are ruled out first, since their mt may be the same while their words come from
  // getUpgActiveLang.
  const weapon = vo.item && vo.item.op !== ACTIVATION && vo.item.mt === LegendTrack.Weapon && legendWeapon(vo.item);
  return weapon || getFormatBulletinString(vo);
}

/**
 * An undefined result sends the caller on to the general text. A name in lw is preferred to that
 * of the goods, and either is escaped.
 */
function legendWeapon({ st = 0, lw = {} }: ChatItem): string | undefined {
  // The first grade of the weapon lists goods in cost2, and lw.index counts them from 1. Index 3
  // reads element 2; an index of 0 or none reads element 0.
  const row = UpgradeTempCate.getTempByParams(LegendTrack.Weapon, st, 1);
  const goods =
    row && TemplateManager.getGoodsTempsById(StringUtil.getNumArrBySplit(row.cost2)[(lw.index || 1) - 1] ?? 0);
  if (!goods) return undefined;
  const [color, stroke] = colorsOf(UpgradeTemplate.getQualityByTid(row.tid));
  return Language.getString("chat151", color, stroke, escapeMarkup(lw.name || goods.name), lw.step ?? 0);
}
