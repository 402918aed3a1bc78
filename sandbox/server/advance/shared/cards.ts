/*
 * Finds by card type the feature that keeps the stars or the account of a card, so that one set of
 * handlers serves the different card systems. A request to light a key reads the saved grade, gets
 * a verdict from the rules, pays, and only then saves and pushes the next grade. The conditions
 * and tasks answer with numbers, going through the same two lookups.
 */
import { give } from "@sandbox/server/core/goods/inventory";
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import {
  CARD_STAR_CONDITION,
  CardTask,
  FULLY_FED_CONDITION,
  lightKey,
  SPENT_CARD_CONDITION,
  SPENT_SUBSTITUTE_CONDITION,
  TurnSuitPush,
  TurnSuitRequest,
} from "@/advance/shared/protocol";
import { isFullyFed } from "@/advance/shared/rules/fullyFed";
import { type CardId, lightVerdict } from "@/advance/shared/rules/lightRules";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GoodsReason } from "@/core/goods/protocol";
import { CardAccount, pay, turnSuits } from "./CardAccount";

const VETERAN_PILLS = 60;

/** The player's star of a card of any system. */
export function starOf(player: Player, { masType, sonType }: CardId): number {
  // The first feature with an entry for the card's main type answers. A type that no feature keeps
  // stars for counts as 0 stars, not as an error.
  const owner = player.world.features.having("cardStars").find(({ cardStars }) => cardStars[masType]);
  return owner?.cardStars[masType]?.(player, sonType) ?? 0;
}

/**
 * The account is built anew on each call. It is undefined for a type that no system has as its
 * card type, so callers need a fallback.
 */
export function cardAccountOf(player: Player, cardType: number | undefined): CardAccount | undefined {
  const systems = player.world.features.having("cardSystem").map(({ cardSystem }) => cardSystem);
  const system = systems.find(({ types }) => types.card === cardType);
  return system && new CardAccount(player, system);
}

/**
 * Compares the quality of the shown card with that of the card item, both taken as 0 if missing.
 * With a card of quality 4 shown, items of quality 3 and 4 pass, and one of 5 does not.
 */
function wearsAsRare(player: Player, cardGoods: number): boolean {
  const { masttype, qua = 0 } = TemplateManager.getGoodsTempsById(cardGoods) ?? {};
  const account = cardAccountOf(player, masttype);
  return (account?.cardRow(account.shownCard())?.qua ?? 0) >= qua;
}

/** What the card systems have in common: light grades, the condition on a star, tasks and pills. */
export default defineServerFeature({
  requests: [
    on(TurnSuitRequest.lightUp, [null, arg.natural], (player, _empty, key) => {
      const record = turnSuits.of(player);
      const grade = record[lightKey(key)] ?? 0;
      const verdict = lightVerdict(key, grade, (card) => starOf(player, card));
      // The verdict isn't checked here, so this is the step that has to stop a refused one. It
      // must stay ahead of the write.
      pay(player, verdict);
      record[lightKey(key)] = grade + 1;
      player.push(TurnSuitPush.info, { [lightKey(key)]: grade + 1 });
    }),
  ],
  conditions: {
    [CARD_STAR_CONDITION](player, tid) {
      const card = UpgradeTempCate.getGradeTempByTId(Number(tid));
      return card ? starOf(player, card) : 0;
    },
    [SPENT_CARD_CONDITION](player, tid) {
      const card = UpgradeTempCate.getGradeTempByTId(Number(tid));
      return Number((card && cardAccountOf(player, card.masType)?.isSpent(card)) ?? false);
    },
    [SPENT_SUBSTITUTE_CONDITION]: (player, cardType) =>
      Number(cardAccountOf(player, Number(cardType))?.hasAllStars() ?? false),
    [FULLY_FED_CONDITION]: (player, tid) => Number(isFullyFed(Number(tid), (row) => starOf(player, row))),
  },
  taskProgress: {
    [CardTask.Grade]: (player, { tar }) => cardAccountOf(player, tar)?.getGrade() ?? 0,
    [CardTask.Stars]: (player, { tar }) => cardAccountOf(player, tar)?.totalStars() ?? 0,
    [CardTask.Wear]: (player, { tar = 0 }) => Number(wearsAsRare(player, tar)),
  },
  // Sends the whole record once. Later pushes hold just the key that changed.
  onLogin: (player) => player.push(TurnSuitPush.info, turnSuits.of(player)),
  seedVeteran(player) {
    const pills = rowsOf(UpgradeType.Pill).map((pill) => ({ tid: costOf(pill).tid, count: VETERAN_PILLS }));
    give(player, pills, GoodsReason.Quiet);
  },
});
