/*
 * Handles the request that feeds an artifact's piece: the state judges the step against the goods
 * held, and `feedPart` takes the price and keeps what is left over. The grade in `treasureInfo`
 * rises by one when the food completes it.
 */
import { arg, defineServerFeature, found, on, type Player } from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { ShikigamiRequest, ShikigamiSwitch, SkgmType } from "@/shikigami/model/protocol";
import { countOf } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { feedPart } from "./feedPart";
import { recordsChanged, shikigami, stateOf } from "./shikigami";

function feed(player: Player, piece: number): void {
  ensureOpen(player, ShikigamiSwitch.Artifacts);
  const state = stateOf(player);
  const row = found(rowOf(SkgmType.Artifact, piece), "no such piece");
  const verdict = state.artifactVerdict(row, (tid) => countOf(player, tid));
  // With 1 fed, 2 needed and 1 paid, the total of 2 completes the grade and leaves 0 as fed.
  if (feedPart(player, "artifacts", piece, state.artifactFeeding(piece), verdict)) {
    shikigami.of(player).treasureInfo[piece] = state.getSuitStarByType(piece) + 1;
  }
  recordsChanged(player, "treasureInfo", "fedParts");
}

export default defineServerFeature({
  cardStars: { [SkgmType.Artifact]: (player, piece) => stateOf(player).getSuitStarByType(piece) },
  requests: [on(ShikigamiRequest.artifactStep, [arg.natural], feed)],
});
