/*
 * Offers pages of rewards for reaching targets, where a page has one condition type and each
 * reward its own target. A reward's status is not stored but worked out from the claims and the
 * condition whenever the track is sent or a claim is made. The track goes out at login, after a
 * claim and when chapter or level changes.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  CHENG_FO_SWITCH,
  ChengFoPush,
  ChengFoRequest,
  type ChengFoReward,
  RewardStatus,
} from "@/guide/chengfo/protocol";
import { conditionTest } from "../core/conditions";
import { give } from "../core/goods/inventory";
import { chapterChanged, levelChanged } from "../core/player/profile";
import { ensureOpen, isOpen } from "../core/switches";

export interface ChengFoPageRow {
  page: number;
  /** The condition type that all its targets are of. */
  condition: number;
  /**
   * Claims are stored as positions in this list, so reordering the rewards of a page would attach
   * old claims to different rewards.
   */
  rewards: (GoodsAmount & { target: number })[];
}

declare module "@/core/config/Tables" {
  interface Tables {
    chengfotemp: ChengFoPageRow;
  }
}

/** By page, the indexes that are claimed. */
const claims = playerRecord("chengFo", (): Record<number, number[]> => ({}));

function rewardsOf(player: Player, { page, condition, rewards }: ChengFoPageRow): ChengFoReward[] {
  return rewards.map((reward, index) => {
    // Claims are looked at first, so a claimed reward stays claimed whatever the condition says
    // now.
    if (claims.of(player)[page]?.includes(index)) return { ...reward, status: RewardStatus.Claimed };
    const reached = conditionTest(player)(condition, reward.target);
    return { ...reward, status: reached ? RewardStatus.Claimable : RewardStatus.Unreached };
  });
}

function sendTrack(player: Player): void {
  if (!isOpen(player, CHENG_FO_SWITCH)) return;
  const pages = TemplateManager.getRows("chengfotemp").map((row) => [row.page, rewardsOf(player, row)]);
  player.push(ChengFoPush.track, Object.fromEntries(pages));
}

function claim(player: Player, page: number, index: number): void {
  ensureOpen(player, CHENG_FO_SWITCH);
  const row = found(TemplateManager.getRow("chengfotemp", page), "no such page");
  // The status is worked out afresh on the server, so a claim does not rest on what the client
  // last saw.
  const { tid, count, status } = found(rewardsOf(player, row)[index], "no such reward");
  ensure(status === RewardStatus.Claimable, "not claimable");
  const record = claims.of(player);
  // Claiming index 2 after 0 turns [0] into [0, 2]; a page without claims starts from an empty
  // list.
  record[page] = [...(record[page] ?? []), index];
  give(player, [{ tid, count }], GoodsReason.Reward);
  sendTrack(player);
}

/**
 * Left to beforeCommit, so that the track is built from the state at that point and not in the
 * middle of the change.
 */
const refreshTrack = (player: Player) => player.beforeCommit(sendTrack);

export default defineServerFeature({
  requests: [
    on(ChengFoRequest.reward, [null, arg.count, arg.natural], (player, _empty, page, index) =>
      claim(player, page, index),
    ),
  ],
  listeners: [when(chapterChanged, refreshTrack), when(levelChanged, refreshTrack)],
  onLogin: sendTrack,
});
