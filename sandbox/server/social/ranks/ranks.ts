/*
 * Connects the clients' rank requests to lists, deeds, worship and last periods, and settles
 * periods when the world's day changes. A list is answered from the live standings, or from the
 * last closed period while its board rests. Each player gets his worships and last places at login
 * and on a new day.
 */
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { SwitchId } from "@/core/switches/SwitchId";
import { GloriousOp, RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { ensureOpen } from "../../core/switches";
import { claimDeed, pushDeeds } from "./gloriousDeeds";
import { claimLast, lastListOf, pushLastPlaces, settlePeriods } from "./lastPeriod";
import { rewardsIn } from "./RankBoard";
import { boardOf, listOf, placeOf, scoreOf, standingsOf } from "./standings";
import { pushWorship, worship, worshipsOf } from "./worship";

const typeArg = arg.oneOf(Object.values(RankType));

function pushList(player: Player, type: RankType): void {
  const { world } = player;
  const board = boardOf(world, type);
  if (board.rests?.(world)) {
    player.push(RankPush.list, lastListOf(player, type));
    return;
  }
  const division = board.divisions?.of(player);
  const standings = standingsOf(world, board, division);
  const order = placeOf(standings, board.idOf(player));
  // Without a place the order is 0 and no standing is found, so the score is looked up among all
  // contestants. Somebody with 7 points below the least score still sees his 7.
  const score = standings[order - 1]?.score ?? scoreOf(world, board, board.idOf(player), division);
  const [first, ...others] = listOf(rewardsIn(board, division), standings);
  // Only the first entry carries a worship count; an empty list stays empty.
  const rank = first ? [{ ...first, bworship: worshipsOf(world, type, first.uid ?? 0) }, ...others] : [];
  player.push(RankPush.list, { type, order, score, rank });
}

export default defineServerFeature({
  requests: [
    on(RankRequest.list, [typeArg], pushList),
    on(RankRequest.lastList, [typeArg], (player, type) => player.push(RankPush.lastList, lastListOf(player, type))),
    on(RankRequest.claimLast, [typeArg], claimLast),
    on(RankRequest.glorious, [GloriousOp.Ask, typeArg], (player, _op, type) => pushDeeds(player, type)),
    on(RankRequest.glorious, [GloriousOp.Claim, typeArg, arg.count], (player, _op, type, value) =>
      claimDeed(player, type, value),
    ),
    on(RankRequest.worship, [typeArg], (player, type) => {
      // Worship needs the switch to be open, while asking for a list does not.
      ensureOpen(player, SwitchId.RankLists);
      worship(player, type);
      // Pushed after the worship so that the first entry shows the new count.
      pushList(player, type);
    }),
  ],
  onWorldNewDay: settlePeriods,
  onNewDay(player) {
    pushWorship(player);
    pushLastPlaces(player);
  },
  onLogin(player) {
    pushWorship(player);
    pushLastPlaces(player);
  },
});
