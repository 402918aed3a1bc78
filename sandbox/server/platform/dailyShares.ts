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
import { previewGoods } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { PlatformPush, PlatformRequest, PlatformSwitch, type ShareInfo, ShareOp } from "@/platform/bridge/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { canClaimShare, sharesToReward } from "@/platform/share/rules";
import { ensureOpen } from "../core/switches";
import { mailUnclaimed } from "../social/mail/mail";
import { givePreview } from "./givePreview";

const reward = () => previewGoods(PlatformAwardPre.dailyShare);

/** A link is dated by the client's idea of the server's time. */
const CLOCK_SLACK = MINUTE;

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
      ensure(time * SECOND <= player.now + CLOCK_SLACK, "a link from the future");
      const today = shares.of(player);
      // The client reports a link whenever the player comes back through it; only a new one of today counts.
      if (time <= today.time || time * SECOND < startOfDay(player.now)) return;
      today.time = time;
      today.count++;
      pushShares(player);
    }),
    on(PlatformRequest.share, [ShareOp.Claim], (player) => {
      ensureOpen(player, PlatformSwitch.Share);
      ensure(canClaimShare(shares.of(player)), "no share to reward");
      shares.of(player).award++;
      givePreview(player, PlatformAwardPre.dailyShare);
      pushShares(player);
    }),
  ],
  onLogin: pushShares,
  onNewDay: pushShares,
});
