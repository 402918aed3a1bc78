/*
 * Pays out the stages of suits whose pieces the player collects. What is collected is not stored
 * but read from the bag as a bit mask, while the number of claimed stages is kept for each suit.
 * Those stages in turn feed the player's attributes and a task's progress. A claim or a newly
 * gained piece leads to one push of both stages and pieces before the commit.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { sum } from "@/core/utils/lists";
import { type BySuit, GATHER_SWITCH, GATHER_TASK, SuitPush, SuitRequest } from "@/role/gather/protocol";
import {
  claimedBonuses,
  currentSuit,
  gatherSuits,
  isListed,
  PARTS,
  pieceBit,
  pieceCount,
  pieceOf,
  piecesForNext,
  STAGES,
  suitsOfType,
} from "@/role/gather/rules";
import { type SuitTemp, SuitType } from "@/role/gather/SuitTempCate";
import { countOf, give, giveConfigured, goodsGained } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { rebirth } from "../core/rebirth";
import { ensureOpen } from "../core/switches";

/** The number of claimed stages by suit. */
export const suitStages = playerRecord("suitStages", (): Record<number, number> => ({}));

/** Pieces are never spent, so whatever is held is collected. */
function maskOf(player: Player, suit: SuitTemp): number {
  const held = PARTS.filter((part) => countOf(player, pieceOf(suit, part)) > 0);
  // Each held part sets its own bit: parts with the bits 1, 32 and 512 give 0b10_0010_0001.
  // Duplicates of a piece change nothing.
  return held.reduce((mask, part) => mask | pieceBit(part), 0);
}

function masksOf(player: Player, suitType: number): BySuit {
  return Object.fromEntries(suitsOfType(suitType).map((suit) => [suit.tid, maskOf(player, suit)]));
}

function pushSuits(player: Player): void {
  player.push(SuitPush.stages, suitStages.of(player));
  player.push(SuitPush.pieces, masksOf(player, SuitType.Gather));
}

/**
 * The client names the suit and the stage it believes to be next, and both must agree with the
 * server. A request sent twice thus fails the second time, since the next stage then asks for
 * another number of pieces or belongs to another suit.
 */
function claim(player: Player, tid: number, pieces: number): void {
  ensureOpen(player, GATHER_SWITCH);
  const stages = suitStages.of(player);
  const suit = found(currentSuit(stages), "every suit is complete");
  const claimed = stages[tid] ?? 0;
  ensure(suit.tid === tid && pieces === piecesForNext(claimed), "not the next stage");
  // Asked before the pieces, so a suit that is not yet listed pays nothing even to somebody who
  // already holds enough of it.
  ensure(isListed(suit, rebirth.of(player).turnupNum), "too few turn-ups");
  ensure(pieceCount(maskOf(player, suit)) >= pieces, "too few pieces");
  stages[tid] = claimed + 1;
  // The suit's own reward comes with its last stage and not before.
  if (stages[tid] === STAGES) give(player, [{ tid: suit.p1, count: 1 }], GoodsReason.Reward);
  // Must follow the new stage count, from which the attributes are worked out.
  refreshPower(player);
  player.beforeCommit(pushSuits);
}

const isPiece = (tid: number) => gatherSuits().some((suit) => PARTS.some((part) => pieceOf(suit, part) === tid));

export const isCollected = (player: Player, tid: number): boolean => isPiece(tid) && countOf(player, tid) > 0;

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_SUIT_PIECES"),
  onLogin: pushSuits,
  attributes: (player) => claimedBonuses(suitStages.of(player)).map((id) => TemplateManager.getAttriTempsById(id)),
  taskProgress: {
    // The stages of all suits together: 5 of one and 2 of another make 7.
    [GATHER_TASK]: (player) => sum(Object.values(suitStages.of(player))),
  },
  requests: [
    on(SuitRequest.claim, [null, arg.count, arg.count], (player, _a, tid, pieces) => claim(player, tid, pieces)),
    on(SuitRequest.shikigami, [null, 1], (player) =>
      player.push(SuitPush.shikigami, masksOf(player, SuitType.Shikigami)),
    ),
  ],
  listeners: [
    when(goodsGained, (player, goods) => {
      // Other goods leave the masks as they are, so they cause no push.
      if (goods.some(({ tid }) => isPiece(tid))) player.beforeCommit(pushSuits);
    }),
  ],
});
