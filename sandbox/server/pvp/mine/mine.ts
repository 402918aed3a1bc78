/*
 * Answers the mine's requests and clock events, leaving fights, miners' records and nodes to the
 * neighbouring modules and keeping the search, the stage rewards and the week's end for itself.
 * Where a handler here changes the miner's record, sendMiner follows, so that the client sees the
 * new state. The score gathered on nodes opens stages and feeds both rank boards; residents get a
 * calculated one. At the week's end miners are paid before the nodes are emptied.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  Order,
  on,
  type Player,
  SECOND,
  type World,
  worldTimer,
} from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { CALL_TO_MINE, MineChoice, MineJump, MineOption, MinePush, MineRequest, MineSwitch } from "@/pvp/mine/protocol";
import { claimableStages, endRestPrice, MINE_GUILD_REWARDS, MINE_SELF_REWARDS, stageGoods } from "@/pvp/mine/rules";
import { RevengeKind } from "@/pvp/shared/revenge/rules";
import { RankType } from "@/social/ranks/RankType";
import { charge, give } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { isOpen } from "../../core/switches";
import { guildCall } from "../../guild/guildCall";
import { sendMail } from "../../social/mail/mail";
import { cardOf, isResident, type Person } from "../../social/people/people";
import { guildBoard } from "../../social/ranks/guildBoard";
import { everyWeek, peopleBoard } from "../../social/ranks/RankBoard";
import { shareOfWeek, weeklyZeal } from "../weeks";
import { attack, choose, ensureAtWork, offerAgain, raid, sendNodes, takeRevenge } from "./conquest";
import { leaveNode, minerOf, openBoxes, phaseOf, sendLogs, sendMiner, takeReward } from "./miners";
import { fellowsOn, floorOf, floors, isGuarded, nodeOf, nodesOn, occupantOf, vacateAll } from "./nodes";

/** What the keenest resident reaches in a week: about as much as a player who fights there several times a day. */
const RESIDENTS_SCORE = 1200;
const RARITY = 3;

/** Tells those who are there that the mine has closed for the week. */
const closing = worldTimer("mineCloses", (world) => {
  // phaseOf compares with a strict less-than, so at the very moment of closing the info sent
  // already says closed.
  for (const player of world.onlinePlayers()) sendMiner(player);
});

/**
 * Aims the timer at the end of the open phase, two hours before the week ends. Once the mine is
 * closed nothing is set, until the new week calls this again.
 */
function awaitClosing(world: World): void {
  const { open, time } = phaseOf(world);
  if (open) closing.set(world, time * SECOND);
}

function enter(player: Player): void {
  awaitClosing(player.world);
  sendMiner(player);
}

/** The highest node that the player can win. */
function search(player: Player): void {
  const { world } = player;
  const own = powerOf(player);
  const { familyn } = cardOf(player);
  // A vacant node counts as power 0. Without the test for an undefined familyn, a player outside a
  // guild would match guardians and vacant nodes, which have none either, and would never find
  // them.
  const suits = (nid: number) => {
    const foe = occupantOf(world, nid);
    const isFellow = familyn !== undefined && foe?.familyn === familyn;
    return minerOf(player).nid !== nid && !isGuarded(world, nid) && !isFellow && (foe?.cap ?? 0) < own;
  };
  // floors() builds a new array for each call, so reversing it in place changes nothing elsewhere.
  // With suitable nodes on floors 3 and 5, the pick is among those on 5.
  const floor = floors()
    .reverse()
    .map((aid) => nodesOn(aid).filter(suits))
    .find((nodes) => nodes.length > 0);
  const nid = world.pick(floor ?? []);
  player.push(MinePush.found, nid ? { [nid]: nodeOf(player, nid) } : {});
}

function endRest(player: Player): void {
  const miner = minerOf(player);
  // The rest is stored as the second at which it ends, so the difference is what remains of it.
  const price = endRestPrice(miner.rest - player.second);
  ensure(price > 0, "no rest to end");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  Object.assign(miner, { rest: 0, tired: false });
  sendMiner(player);
}

function claimStage(player: Player, stage: number): void {
  const miner = minerOf(player);
  ensure(claimableStages({ score: miner.score, mcsr: miner.stages }).includes(stage), "nothing to claim");
  // Stage n owns bit n - 1: with stage 1 claimed the mask is 1, and claiming stage 3 adds 4, which
  // makes 5.
  miner.stages |= 1 << (stage - 1);
  give(player, previewGoods(stageGoods(stage)), GoodsReason.Reward);
  sendMiner(player);
}

/** Everybody leaves, is paid, and what nobody has claimed goes out by mail. */
function endWeek(player: Player): void {
  const miner = minerOf(player);
  // Has to precede the loop: full boxes on the node still add to the score and may reach one more
  // stage. The goods dug go into miner.reward, which the reset below leaves alone, so they can
  // still be collected next week.
  leaveNode(player);
  raid.cancel(player);
  for (const stage of claimableStages({ score: miner.score, mcsr: miner.stages })) {
    sendMail(player, { key: "mine_stage", args: [stage], goods: previewGoods(stageGoods(stage)) });
  }
  Object.assign(miner, { score: 0, stages: 0, rest: 0, tired: false, offer: undefined, robbed: {} });
}

function scoreOf(person: Person): number {
  if (!isResident(person)) return minerOf(person).score;
  // With a zeal of 0.8 and a week's share of 0.5 this gives 480.
  return RESIDENTS_SCORE * weeklyZeal(person, "mine", RARITY) * shareOfWeek(person.world);
}

const { option } = MineRequest;

export default defineServerFeature({
  // After the lists, whose week ends at the same midnight.
  order: Order.Late,
  requests: [
    on(option, [MineOption.Open], (player) => {
      sendMiner(player);
      offerAgain(player);
    }),
    on(option, [MineOption.Area, arg.oneOf(floors())], (player, _option, aid) => sendNodes(player, aid)),
    on(option, [MineOption.Search], (player) => {
      ensureAtWork(player);
      search(player);
    }),
    on(option, [MineOption.OpenBoxes, arg.count], (player, _option, nid) => {
      // The nid comes from the client, but openBoxes counts boxes only on the node that the player
      // holds and refuses otherwise.
      openBoxes(player, nid);
      sendMiner(player);
    }),
    on(option, [MineOption.Attack, arg.count], (player, _option, nid) => attack(player, nid)),
    on(option, [MineOption.Leave], (player) => {
      // Read before leaveNode sets it to 0, since the floor to send again is worked out from it:
      // 304 lies on floor 3.
      const { nid } = minerOf(player);
      ensure(nid > 0, "no node to leave");
      leaveNode(player);
      raid.cancel(player);
      sendMiner(player);
      sendNodes(player, floorOf(nid));
    }),
    on(option, [MineOption.EndRest], endRest),
    on(option, [MineOption.Logs], sendLogs),
    on(option, [MineOption.List], (player) =>
      player.push(MinePush.list, Object.fromEntries(floors().map((aid) => [aid, { aid, ...fellowsOn(player, aid) }]))),
    ),
    on(option, [MineOption.Stage, arg.count], (player, _option, stage) => claimStage(player, stage)),
    on(option, [MineOption.Choose, arg.count, arg.oneOf(Object.values(MineChoice))], (player, _option, nid, choice) =>
      choose(player, nid, choice),
    ),
    on(option, [MineOption.Revenge, arg.count], (player, _option, uid) => takeRevenge(player, uid, RevengeKind.Alone)),
    on(option, [MineOption.Revenge, arg.count, RevengeKind.Helped], (player, _option, uid, kind) =>
      takeRevenge(player, uid, kind),
    ),
    on(option, [MineOption.Reward], (player) => {
      takeReward(player);
      sendMiner(player);
    }),
    guildCall(CALL_TO_MINE, MineJump.Mine),
  ],
  rankBoards: {
    [RankType.MINE_SELF]: peopleBoard({
      score: scoreOf,
      residentScore: scoreOf,
      rewards: MINE_SELF_REWARDS,
      period: everyWeek,
    }),
    [RankType.MINE_FAMILY]: guildBoard({
      score: scoreOf,
      rewards: MINE_GUILD_REWARDS,
      period: everyWeek,
      isFor: (player) => isOpen(player, MineSwitch.Mine),
    }),
  },
  timers: [raid, closing],
  onLogin: enter,
  onClockSet: enter,
  onWorldNewDay(world) {
    if (!everyWeek(world)) return;
    // Must run before vacateAll: leaveNode reads from the claim how long a node was held, and
    // without a claim that would be no time at all. Deleting the claims afterwards also spares the
    // nodes the two vacant hours that leaving them starts.
    for (const player of world.allPlayers()) endWeek(player);
    vacateAll(world);
    awaitClosing(world);
  },
  onNewDay(player) {
    if (player.online) sendMiner(player);
  },
});
