import { HOUR, type Player, playerRecord, SECOND, type World } from "@sandbox/server/runtime";
import { type GoodsAmount, goodsByCounts, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type MineInfo, type MineLog, MinePush, type MineRewardInfo, type MvpInfo } from "@/pvp/mine/protocol";
import { boxSeconds, dug, filledBoxes, MINE_BOUNTIES, mineBoxGoods, mostBoxes } from "@/pvp/mine/rules";
import { RankType } from "@/social/ranks/RankType";
import { refuseWithTip } from "../../core/notices";
import { guildOf, membersOf } from "../../guild/guilds";
import { giveOrMail } from "../../social/mail/mail";
import { type Person, personById, portraitOf } from "../../social/people/people";
import { boardOf, standingsOf } from "../../social/ranks/standings";
import { revengeBook } from "../revenge";
import { endOfWeek } from "../weeks";
import { areaOf, asOccupant, digFrom, fellowsOn, floorOf, floors, heldSince, isPlayer, nodeOf, settle } from "./nodes";

/** Before the week ends, all rest on what they hold. */
const PEACE = 2 * HOUR;
const LOGS_KEPT = 20;
const SCORE_OF_BOX = 2;

/** A node that is the player's for the asking. */
export interface Offer {
  nid: number;
  /** Whoever was beaten there; 0 for nobody but a guardian. */
  holder: number;
}

const minerRecord = playerRecord("mine", () => ({
  /** The node that the player holds; 0 without one. */
  nid: 0,
  score: 0,
  stages: 0,
  rest: 0,
  tired: false,
  offer: undefined as Offer | undefined,
  /** What nodes have brought that are given up or lost. */
  reward: { time: 0, item: {} as Record<number, number> },
  /** By whoever took it: the node that the player has lost. */
  robbed: {} as Record<number, number>,
  logs: [] as MineLog[],
  logsWritten: 0,
}));
export const minerOf = minerRecord.of;
export const minersRevenge = revengeBook("mine", MINE_BOUNTIES);

export function phaseOf({ now }: Pick<World, "now">): Pick<MineInfo, "open" | "time" | "rtime"> {
  const end = endOfWeek(now);
  const isOpen = now < end - PEACE;
  return { open: Number(isOpen), time: (isOpen ? end - PEACE : end) / SECOND, rtime: end / SECOND };
}

function leaderOf(world: World): MvpInfo | null {
  const [first] = standingsOf(world, boardOf(world, RankType.MINE_SELF));
  return first ? { ...asOccupant(personById(world, first.id)), score: first.score } : null;
}

export function mineInfoOf(player: Player): MineInfo {
  const { score, stages: mcsr, rest, tired } = minerOf(player);
  const { world } = player;
  return { ...phaseOf(world), score, mcsr, rest, tired, mvp: leaderOf(world), revenge: minersRevenge.of(player) };
}

export function rewardInfoOf(player: Player): MineRewardInfo {
  const { time, item } = minerOf(player).reward;
  return { time, item };
}

/** All that concerns the player alone. */
export function sendMiner(player: Player): void {
  const { nid } = minerOf(player);
  const areas = Object.fromEntries(floors().map((aid) => [aid, areaOf(aid)]));
  player.push(MinePush.info, { ...mineInfoOf(player), areas });
  player.push(MinePush.own, { mines: nid ? { [nid]: nodeOf(player, nid) } : {} });
  player.push(MinePush.reward, rewardInfoOf(player));
}

/** What the first seconds on a node, as it has been held so far, have brought. */
function yieldOf(player: Player, nid: number, seconds: number): GoodsAmount[] {
  const aid = floorOf(nid);
  const since = heldSince(player.world, nid) / SECOND;
  return dug(previewGoods(mineBoxGoods(aid)), since, since + seconds, fellowsOn(player, aid).markup);
}

const boxesOn = ({ world, second }: Player, nid: number): number =>
  filledBoxes(Math.floor(heldSince(world, nid) / SECOND), second);

export function openBoxes(player: Player, nid: number): void {
  const miner = minerOf(player);
  const since = heldSince(player.world, nid);
  const boxes = miner.nid === nid ? boxesOn(player, nid) : 0;
  if (boxes === 0) refuseWithTip("mine_no_box");
  const seconds = boxes * boxSeconds();
  const goods = yieldOf(player, nid, seconds);
  // A full node has stopped filling, so that its time begins anew.
  digFrom(player.world, nid, boxes === mostBoxes() ? player.now : since + seconds * SECOND);
  miner.score += SCORE_OF_BOX * boxes;
  giveOrMail(player, goods, GoodsReason.Reward);
}

/** Whoever leaves a node, or has to, is paid up to that second, and his full boxes score as if he had opened them. */
export function leaveNode(player: Player): void {
  const miner = minerOf(player);
  const { nid, reward } = miner;
  if (nid === 0) return;
  const held = (player.now - heldSince(player.world, nid)) / SECOND;
  const goods = yieldOf(player, nid, Math.min(held, boxSeconds() * mostBoxes()));
  for (const { tid, count } of goods) reward.item[tid] = (reward.item[tid] ?? 0) + count;
  if (goods.length > 0) reward.time = player.second;
  miner.score += SCORE_OF_BOX * boxesOn(player, nid);
  miner.nid = 0;
  settle(player.world, nid, 0, 0);
}

export function takeReward(player: Player): void {
  const { reward } = minerOf(player);
  const goods = goodsByCounts(reward.item);
  Object.assign(reward, { time: 0, item: {} });
  if (goods.length > 0) giveOrMail(player, goods, GoodsReason.Quiet);
}

type Fight = Pick<MineLog, "aid" | "won" | "sought">;

export function noteFight(player: Player, other: Person, fight: Fight): void {
  const miner = minerOf(player);
  const log = { ...fight, id: ++miner.logsWritten, t: player.second, foe: portraitOf(other) };
  miner.logs = [...miner.logs, log].slice(-LOGS_KEPT);
  player.push(MinePush.logs, { self: { [log.id]: log } });
}

/** The player's own fights, and those of the others in the guild. */
export function sendLogs(player: Player): void {
  const guild = guildOf(player);
  const fellows = guild ? membersOf(player.world, guild).filter(isPlayer) : [];
  const family = fellows
    .filter(({ id }) => id !== player.id)
    .flatMap((fellow) => minerOf(fellow).logs.map((log) => ({ ...log, member: fellow.name })))
    .sort((a, b) => a.t - b.t)
    .slice(-LOGS_KEPT);
  player.push(MinePush.logs, { self: Object.fromEntries(minerOf(player).logs.map((log) => [log.id, log])), family });
}
