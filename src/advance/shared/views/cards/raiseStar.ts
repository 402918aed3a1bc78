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
import { isStarAwaited, requestStar } from "./requestStar";

const SUBSTITUTE_PROMPT = 14;

function colorAndName(tid: number): [color: string, name: string] {
  const { qua = 0, name = "" } = TemplateManager.getGoodsTempsById(tid) ?? {};
  return [cssColor(qualityColor(qua)), name];
}

/** Activates a card or adds a star. */
export function raiseStar(cards: CardManager, card: UpgradeTemp): void {
  actOn(cards.rules.star(card.sonType), () =>
    confirmStar(card, cards.getStarGrade(card.sonType), () => cards.requests.sendStar(card.sonType)),
  );
}

/**
 * Pays for a star that can be had. It asks first when the substitute item would have to make up for missing cards, unless
 * the player has chosen not to be asked again.
 */
export function confirmStar(card: UpgradeTemp, star: number, send: () => void): void {
  if (isStarAwaited(card, star)) return;
  const confirm = () => requestStar(card, star, send);
  const { need, own, substitute } = starStock(card, star, countHeld);
  const missing = need - own.count;
  if (missing <= 0) {
    confirm();
    return;
  }
  const question = Language.getString(
    "shikigami158",
    ...colorAndName(substitute.tid),
    missing,
    ...colorAndName(own.tid),
  );
  const cost = { id: substitute.tid, count: missing };
  const goods = [{ id: own.tid, count: own.count }];
  Alert.showFn(question, { cost, goods, confirm, promptKey: SUBSTITUTE_PROMPT, promptDefault: false });
}
