/*
 * Packs a card's star and power with the totals of its `masType` into one flat record for
 * `confirmItemShow`.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { CardManager } from "../../CardManager";
import { confirmItemShow } from "../../confirmItemShow";

/** Offers to post a card to the chat. */
export function showInChat(cards: CardManager, { masType, sonType }: UpgradeTemp): void {
  const { tool } = App;
  const star = cards.getStarGrade(sonType);
  // The one star goes out twice, as `star` and as `gr`.
  const card = { mt: masType, st: sonType, cap: cards.getStarCap(sonType), star, gr: star, jt: 0, sw: 0 };
  const totals = { p1: tool.getTotalCapByMasType(masType), p2: tool.getActiveNumByMasType(masType), p3: 0, p4: 0 };
  confirmItemShow({ ...card, ...totals });
}
