import { App } from "@/core/App";
import { showNotice, showTip } from "@/core/common/notices";
import { BagType } from "@/core/goods/BagType";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { offerRecharge } from "@/widgets/buy/offerRecharge";
import { FoundingKind } from "../model/protocol";
import { COOLDOWN_CURE, foundingTerms, isNameTooLong } from "../model/rules";

/**
 * Offers the cure to those who hold one, and tells the others how long to wait. Answers whether the player may enter a
 * guild now, be it another's or a new one.
 */
export function isFree(kind: number = FoundingKind.Normal): boolean {
  const { family, clock, goods } = App;
  if (family.isLeaveNoCd() || clock.serverSecond > family.cooldownEnd) return true;
  const [cure] = goods.getGoodsListByTIDAndBagType(BagType.Props, COOLDOWN_CURE);
  if (cure) void App.ui.showPopup("FamilyCDItemTipPop", cure, true);
  if (!cure || kind === FoundingKind.Premium) {
    showTip("family178", DateUtil.format1(family.cooldownEnd - clock.serverSecond));
  }
  return false;
}

/** Whether the player may found a guild of that kind now; if not, the player is told why. */
export function mayFound(kind: number, name: string): boolean {
  if (!isFree(kind)) return false;
  const { svip, price } = foundingTerms(kind);
  if (!name) showTip("family01");
  else if (isNameTooLong(name)) showNotice(Language.getString("family97"));
  else if (App.vip.svipGrade < svip) offerRecharge("family_svip_short", "familySele09", StringUtil.getVipStr(svip));
  else if (App.playerVo.point < price) offerRecharge("family_point_short", "moneyType2");
  else return true;
  return false;
}
