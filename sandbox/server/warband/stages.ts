/*
 * Lets players claim rewards for the stages that their band's score reaches on each list in a
 * season. The score belongs to the band, but the claims are kept per player, so changing bands
 * does not make a stage payable twice. Rewards go out on request through claim or by letter
 * through stagesLeft, and both note the stage in the same record. At the end of a season the
 * unclaimed rewards are mailed, then claims and pioneers are cleared.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  playerRecord,
  type World,
  when,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { BattleStageOp, RankPush, RankRequest } from "@/social/ranks/protocol";
import type { RankType } from "@/social/ranks/RankType";
import { bandStages, deedRewardKey, type GloriousDeed } from "@/social/ranks/rules";
import { BAND_LISTS, BandSwitch } from "@/warband/model/rules";
import { ensureOpen, isOpen } from "../core/switches";
import { mailOwed } from "../social/groups";
import { giveOrMail, type Letter } from "../social/mail/mail";
import { forgetPioneers, pioneersOf } from "../social/ranks/gloriousDeeds";
import { bandChanged, bandOf, bandOwes } from "./bands";
import { everySeason, scoreIn } from "./season";

/** The stages of this season that the player has claimed, by list. They count in whatever band he is. */
const claims = playerRecord("warBandStages", (): Record<string, number[]> => ({}));

/**
 * A list without claims has no entry yet and yields a new empty array that is not part of the
 * record. Callers must therefore store a new array and not push to this one.
 */
const claimedBy = (player: Player, type: string): number[] => claims.of(player)[type] ?? [];

function scoreFor(player: Player, type: string): number {
  const band = bandOf(player);
  return band ? scoreIn(player.world, band, type) : 0;
}

export function sendStages(player: Player): void {
  const infos = BAND_LISTS.map((type) => ({ type, score: scoreFor(player, type), got: claimedBy(player, type) }));
  player.push(RankPush.myBattleStages, Object.fromEntries(infos.map((info) => [info.type, info])));
}

function tellStages(player: Player, type: RankType): void {
  sendStages(player);
  const first = pioneersOf(player.world, type, bandStages(type));
  player.push(RankPush.battleStages, { [type]: { type, first } });
}

/**
 * With a score of 120, stages at 50 and 100, and 50 already claimed, only the stage at 100 is
 * waiting.
 */
const isWaiting = (player: Player, { type, val }: GloriousDeed): boolean =>
  scoreFor(player, type) >= val && !claimedBy(player, type).includes(val);

const rewardOf = (stage: GloriousDeed) => previewGoods(deedRewardKey(stage));

/**
 * The value must equal a stage's val exactly; a score in between is no stage. The claim is noted
 * before the goods are given and the stages sent, so the client sees it as claimed.
 */
function claim(player: Player, type: RankType, value: number): void {
  ensureOpen(player, BandSwitch.Stages);
  const stage = found(
    bandStages(type).find(({ val }) => val === value),
    "no such stage",
  );
  ensure(isWaiting(player, stage), "nothing to claim");
  claims.of(player)[type] = [...claimedBy(player, type), value];
  giveOrMail(player, rewardOf(stage), GoodsReason.Reward);
  sendStages(player);
}

/** The stages that the player's band has reached and he has not claimed. */
function stagesLeft(player: Player): Letter[] {
  // While the switch is closed nothing is marked, so no stage is lost without a letter.
  if (!isOpen(player, BandSwitch.Stages)) return [];
  const stages = BAND_LISTS.flatMap(bandStages).filter((stage) => isWaiting(player, stage));
  // Collecting also marks the stages as claimed, so this is no mere query: a second call finds
  // none of them and returns a letter with empty goods. Whoever calls it must deliver the result.
  for (const { type, val } of stages) claims.of(player)[type] = [...claimedBy(player, type), val];
  return [{ key: "band_stages", goods: stages.flatMap(rewardOf) }];
}

bandOwes(stagesLeft);

/** Mails what nobody has claimed, while the scores still stand. */
function endSeason(world: World): void {
  if (!everySeason(world)) return;
  for (const player of world.allPlayers()) {
    // Letters come before the reset, because the claims tell which stages were already paid.
    mailOwed(player, stagesLeft(player));
    claims.reset(player);
  }
  for (const type of BAND_LISTS) forgetPioneers(world, type);
}

/**
 * Admits only the band lists, so a request cannot add other keys to the claims.
 */
const listArg = arg.oneOf(BAND_LISTS);

export default defineServerFeature({
  // Before the lists are closed.
  order: Order.Early,
  onWorldNewDay: endSeason,
  onLogin: sendStages,
  onNewDay: sendStages,
  requests: [
    on(RankRequest.battleStage, [BattleStageOp.Ask, listArg], (player, _op, type) => tellStages(player, type)),
    on(RankRequest.battleStage, [BattleStageOp.Claim, listArg, arg.count], (player, _op, type, value) =>
      claim(player, type, value),
    ),
  ],
  listeners: [when(bandChanged, (player) => player.beforeCommit(sendStages))],
});
