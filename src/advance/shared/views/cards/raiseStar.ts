import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { qualityColor } from "@/core/goods/qualities";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { cssColor } from "@/widgets/theme";
import type { CardManager } from "../../CardManager";
import { countHeld } from "../../cardTabs";
import { starStock } from "../../rules/starRules";
import { actOn } from "../actOn";

function colorAndName(tid: number): [color: string, name: string] {
  const { qua = 0, name = "" } = TemplateManager.getGoodsTempsById(tid) ?? {};
  return [cssColor(qualityColor(qua)), name];
}

/** Activates a card or adds a star. It asks first when the substitute item would have to make up for missing cards. */
export function raiseStar(cards: CardManager, card: UpgradeTemp): void {
  const send = () => cards.requests.sendStar(card.sonType);
  actOn(cards.rules.star(card.sonType), () => {
    const { need, own, substitute } = starStock(card, cards.getStarGrade(card.sonType), countHeld);
    const missing = need - own.count;
    if (missing <= 0) {
      send();
      return;
    }
    const question = Language.getString(
      "shikigami158",
      ...colorAndName(substitute.tid),
      missing,
      ...colorAndName(own.tid),
    );
    const cost = { id: substitute.tid, count: missing };
    Alert.showFn(question, { cost, goods: [{ id: own.tid, count: own.count }], confirm: send });
  });
}
