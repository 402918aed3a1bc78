/*
 * Counts the shared links a player comes back through each day and pays for them on request. A
 * report raises `count`, a claim raises `award`, and `sharesToReward` works out from the record
 * how many rewards are still due. Rewards left over from a day go out by mail.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  SECOND,
  startOfDay,
} from "@sandbox/server/runtime";
import { multiplyGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { PlatformPush, PlatformRequest, PlatformSwitch, type ShareInfo, ShareOp } from "@/platform/bridge/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { sharesToReward } from "@/platform/share/rules";
import { give } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { mailUnclaimed } from "../social/mail/mail";

const reward = () => previewGoods(PlatformAwardPre.dailyShare);

/** A link is dated by the client's idea of the server's time. */
const CLOCK_SLACK = MINUTE;

/**
 * `time` is the second of the newest link counted, so a link reported again is never counted
 * twice.
 */
const shares = dailyRecord(
  "shares",
  (): ShareInfo => ({ time: 0, count: 0, award: 0 }),
  (player, left) => mailUnclaimed(player, sequence(sharesToReward(left)).flatMap(reward)),
);

const pushShares = (player: Player) => player.push(PlatformPush.shareInfo, shares.of(player));

export default defineServerFeature({
  requests: [
    on(PlatformRequest.share, [ShareOp.Report, arg.count, arg.count], (player, _op, uid, time) => {
      ensureOpen(player, PlatformSwitch.Share);
      ensure(uid === player.id, "somebody else's link");
      // The link's time is in seconds and `player.now` in milliseconds, hence the factor.
      ensure(time * SECOND <= player.now + CLOCK_SLACK, "a link from the future");
      const today = shares.of(player);
      // The client reports a link whenever the player comes back through it; only a new one of today counts.
      if (time <= today.time || time * SECOND < startOfDay(player.now)) return;
      today.time = time;
      today.count++;
      pushShares(player);
    }),
    on(PlatformRequest.share, [ShareOp.Claim, arg.count], (player, _op, upTo) => {
      ensureOpen(player, PlatformSwitch.Share);
      const today = shares.of(player);
      // `upTo` is a running total, not an amount. With `award` at 1, one reward due and `upTo` 3,
      // min(1, 3 - 1) pays 1; repeating a claim with `upTo` 1 gives 0 and is refused.
      const due = Math.min(sharesToReward(today), upTo - today.award);
      ensure(due > 0, "no share to reward");
      today.award += due;
      give(player, multiplyGoods(reward(), due), GoodsReason.Reward);
      pushShares(player);
    }),
  ],
  onLogin: pushShares,
  onNewDay: pushShares,
});
