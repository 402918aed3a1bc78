/*
 * Rewards the first kills of certain field bosses and spreads the news of them. When a fight is
 * won, the deed goes into the player's record, and the first win known on a map is told to the
 * whole world. Whether a reward is open, claimable or taken is not stored as such: recordOf works
 * it out from the deeds, the rewards taken and the world's first killer, both for the client and
 * for checking a claim.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  type World,
  when,
  worldCollection,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import {
  FIRST_KILL_REWARDS,
  FIRST_KILL_TURNS,
  FirstKillPush,
  type FirstKillRecord,
  FirstKillRequest,
  FirstKillReward,
  FirstKillState,
  firstKillGoods,
} from "@/pve/firstKill/protocol";
import type { FightEnd } from "../battle/bossRoom/BossMode";
import { firstKillerOf } from "../battle/bossRoom/campStates";
import { bossFightEnded } from "../battle/bossRoom/fight";
import { campOfMap } from "../battle/floorCamp";
import { give } from "../core/goods/inventory";
import { say } from "../social/chat/rooms";
import { senderOf } from "../social/chat/sender";

const NEWS = "[name]首斩[bname]，名震三界！";
/** It gives the boss's name its colour. */
const BOSS_QUALITY = 7;

/** By map id: what the player has done there, and which rewards have been taken. */
const deeds = playerRecord("firstKills", (): Record<string, { won: boolean; best: boolean; taken: number[] }> => ({}));
/**
 * The default is not stored, so changing what this returns may be lost. Writers build a new object
 * and put it back under the map id.
 */
const deedsAt = (player: Player, mapId: number) => deeds.of(player)[mapId] ?? { won: false, best: false, taken: [] };

/** By map id, the first kills that everybody has heard of. */
const known = worldCollection<object>("knownFirstKills");

/**
 * Both ends of the range count, and a camp without a turn is treated as turn 0.
 */
const isRewarded = ({ type, turn = 0 }: CampTemp): boolean =>
  type === CampType.FieldBoss && turn >= FIRST_KILL_TURNS.first && turn <= FIRST_KILL_TURNS.last;

function recordOf(player: Player, mapId: number): FirstKillRecord {
  const { won, best, taken } = deedsAt(player, mapId);
  const killer = firstKillerOf(player.world, mapId);
  const reached = {
    [FirstKillReward.Anybody]: killer !== undefined,
    [FirstKillReward.Own]: won,
    [FirstKillReward.Best]: best,
  };
  // Taken is tested first, because a reward that has been taken still meets its condition and
  // would otherwise look claimable again.
  const states = FIRST_KILL_REWARDS.map((reward) => {
    if (taken.includes(reward)) return [reward, FirstKillState.Taken];
    return [reward, reached[reward] ? FirstKillState.Claimable : FirstKillState.Open];
  });
  return { ...Object.fromEntries(states), ...(killer && { n_1: killer.name }) };
}

const send = (player: Player, mapId: number) =>
  player.push(FirstKillPush.rewards, { [mapId]: recordOf(player, mapId) });

function onFightEnded(player: Player, _sceneType: number, { won, rank, owns, mapId }: FightEnd): void {
  if (!won || !campsOfType(CampType.FieldBoss).some((camp) => camp.mapid === mapId && isRewarded(camp))) return;
  const before = deedsAt(player, mapId);
  // Once best is true it stays so. A win at rank 3 without owning the boss sets won alone; a later
  // win at rank 1 adds best.
  deeds.of(player)[mapId] = { ...before, won: true, best: before.best || owns || rank === 1 };
  // Either way the player hears of his new deed, as the news also sends the rewards to those
  // online. The deed must be stored before this.
  if (known.get(player.world, mapId)) send(player, mapId);
  else tellOfFirstKill(player.world, mapId);
}

/** Everybody may take a reward for it. */
function tellOfFirstKill(world: World, mapId: number): void {
  const killer = firstKillerOf(world, mapId);
  // Marked before anything is sent, so later wins on this map take the other branch. The stored
  // object carries no data; its presence is what counts.
  known.set(world, mapId, {});
  world.broadcast(FirstKillPush.news, { [mapId]: killer?.name ?? "" });
  if (killer) say(world, { ...senderOf(killer), text: NEWS, bname: campOfMap(mapId).name, bqua: BOSS_QUALITY });
  // The reward for anybody has just become claimable for these players. Those who are offline get
  // the same from onLogin.
  for (const player of world.onlinePlayers()) send(player, mapId);
}

function claim(player: Player, mapId: number, reward: FirstKillReward): void {
  // The state is worked out afresh on the server, so a second claim for the same reward finds it
  // taken and fails.
  ensure(recordOf(player, mapId)[reward] === FirstKillState.Claimable, "nothing to claim");
  give(player, previewGoods(firstKillGoods(campOfMap(mapId).turn ?? 0, reward)), GoodsReason.Reward);
  const before = deedsAt(player, mapId);
  // Follows the giving, so if that throws, the reward remains claimable.
  deeds.of(player)[mapId] = { ...before, taken: [...before.taken, reward] };
  send(player, mapId);
}

export default defineServerFeature({
  requests: [
    on(FirstKillRequest.claim, [null, arg.count, arg.oneOf(FIRST_KILL_REWARDS)], (player, _, mapId, reward) =>
      claim(player, mapId, reward),
    ),
  ],
  listeners: [when(bossFightEnded, onFightEnded)],
  onLogin(player) {
    const maps = campsOfType(CampType.FieldBoss).filter(isRewarded);
    const records = maps.map(({ mapid }) => [mapid, recordOf(player, mapid)]);
    player.push(FirstKillPush.rewards, Object.fromEntries(records));
  },
});
