/*
 * Tells the client the server's time and calendar at login, on request and whenever the clock is
 * set. A game master can move the world's clock ahead, which leads back to the same push.
 */
import {
  defineServerFeature,
  gmCommand,
  HOUR,
  MINUTE,
  Order,
  on,
  type Player,
  UTC_OFFSET,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { CommonPush, CommonRequest } from "@/core/common/protocol";

/**
 * 8784 hours, a leap year, for one command. Together with the minimum of 0 it keeps the command
 * from turning time back.
 */
const MAX_HOURS_AT_ONCE = 366 * 24;

function sendTime(player: Player): void {
  player.push(CommonPush.time, {
    time: player.now,
    openTime: player.world.openedAt,
    createTime: player.account.createdAt,
    utcOffset: UTC_OFFSET / MINUTE,
  });
}

export default defineServerFeature({
  // The client needs the calendar to make sense of everything else.
  order: Order.First,
  requests: [on(CommonRequest.syncTime, [], sendTime)],
  onLogin: sendTime,
  onClockSet: sendTime,
  gm: {
    clock: gmCommand(
      "拨快时钟 <小时>",
      [v.pipe(v.number(), v.minValue(0), v.maxValue(MAX_HOURS_AT_ONCE))],
      (player, hours) => player.world.setClock(player.now + Math.round(hours * HOUR)),
    ),
  },
});
