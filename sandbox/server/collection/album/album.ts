/*
 * Measures the card power of each album series, marks the stages that it reaches and pays a
 * stage's rewards on claim. reachStages runs at login and after power changes, and writes the
 * marks into the stored record. claim relies on those marks and does not measure the power again.
 * The weekly rank boards score players by the same seriesPower.
 */
import { gainPower } from "@sandbox/server/advance/shared/cardGain";
import { give } from "@sandbox/server/core/goods/inventory";
import { powerChanged } from "@sandbox/server/core/player/power";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { powerShare } from "@sandbox/server/social/ranks/powerShare";
import { everyWeek, peopleBoard } from "@sandbox/server/social/ranks/RankBoard";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { albumCards, albumTypes, CARD_ALBUM, type CollectionTemp } from "@/collection/album/albumRows";
import { albumStages, stageKey } from "@/collection/album/albumStages";
import {
  ALBUM_RANK_REWARDS,
  ALBUM_RANK_SWITCH,
  ALBUM_RANKS,
  CollectionPush,
  CollectionRequest,
  type StageInfo,
} from "@/collection/album/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";

/**
 * Reached stages are kept by series and then by cap, claimed ones in reward under their stageKey.
 * In both a 1 is the mark.
 */
const stages = playerRecord("albumStages", (): StageInfo => ({ [CARD_ALBUM]: {}, reward: {} }));

function cardPower(player: Player, { mastype: masType, sontype: sonType }: CollectionTemp): number {
  const { list } = player.world.features;
  // A feature can supply its own power function for a card type, and it goes before the general
  // calculation. A card without a row counts as 0.
  const own = list.find(({ cardPowers }) => cardPowers?.[masType])?.cardPowers?.[masType];
  if (own) return own(player, sonType);
  const card = rowOf(masType, sonType);
  return card ? gainPower(player, card) : 0;
}

/** The power of a series' cards. */
export const seriesPower = (player: Player, type: number): number =>
  sumOf(albumCards(type), (card) => cardPower(player, card));

/** A stage stays reached, so only the next ones need asking. */
function reachStages(player: Player): void {
  if (!isOpen(player, ALBUM_RANK_SWITCH)) return;
  const record = stages.of(player);
  const reached = albumTypes().flatMap((type) => {
    const open = albumStages(type).filter(({ cap }) => !record[CARD_ALBUM][type]?.[cap]);
    // The power is summed only while a series has unmarked stages, as this runs at every power
    // change. With caps 100, 200 and 300, the first marked and a power of 250, only 200 is newly
    // reached.
    const power = open.length > 0 ? seriesPower(player, type) : 0;
    return open.filter(({ cap }) => power >= cap);
  });
  if (reached.length === 0) return;
  // Each pass spreads the marks written so far, so two caps of one series reached together are
  // both kept.
  for (const { type, cap } of reached) record[CARD_ALBUM][type] = { ...record[CARD_ALBUM][type], [cap]: 1 };
  player.push(CollectionPush.stages, { [CARD_ALBUM]: record[CARD_ALBUM] });
}

function claim(player: Player, type: number, cap: number): void {
  ensureOpen(player, ALBUM_RANK_SWITCH);
  const record = stages.of(player);
  const stage = found(
    albumStages(type).find((each) => each.cap === cap),
    "no such stage",
  );
  ensure(record[CARD_ALBUM][type]?.[cap], "not reached");
  ensure(!record.reward[stageKey(type, cap)], "claimed already");
  record.reward[stageKey(type, cap)] = 1;
  give(player, stage.rewards, GoodsReason.Reward);
  // Only the claimed half is sent here, as reachStages sends only the reached half. Login sends
  // both.
  player.push(CollectionPush.stages, { reward: record.reward });
}

export default defineServerFeature({
  requests: [
    on(CollectionRequest.claimStage, [CARD_ALBUM, arg.natural, arg.natural, 0], (player, _album, type, cap) =>
      claim(player, type, cap),
    ),
  ],
  listeners: [when(powerChanged, reachStages)],
  onLogin(player) {
    reachStages(player);
    player.push(CollectionPush.stages, stages.of(player));
  },
  rankBoards: Object.fromEntries(
    Object.entries(ALBUM_RANKS).map(([type, rank]) => [
      rank,
      peopleBoard({
        score: (player) => seriesPower(player, Number(type)),
        // Residents are not measured by cards: their score comes from powerShare, under a key such
        // as album3 for series 3.
        residentScore: (resident) => powerShare(resident, `album${type}`),
        rewards: ALBUM_RANK_REWARDS,
        period: everyWeek,
      }),
    ]),
  ),
});
