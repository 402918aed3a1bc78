/*
 * Spins a wheel of prizes for the suit chosen at the moon box, one coin a spin. What was won is
 * kept by suit as places on the wheel, which narrows the next spin. Once the last prize is gone,
 * reset empties the list and the wheel can be played again.
 */
import { defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import {
  MOON_WHEEL,
  MoonGoods,
  MoonPush,
  MoonRequest,
  MoonSwitch,
  type MoonWheelRecord,
  WheelOp,
} from "@/draw/moon/protocol";
import { SUITS, wheelPrizes } from "@/draw/moon/rules";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { award } from "../shared/draws";
import { refusable } from "../shared/refusable";
import { moonChoice } from "./box";

/**
 * A suit without an entry has an untouched wheel; readers take it as an empty list.
 */
export const moonWheels = playerRecord("moonWheel", (): MoonWheelRecord => ({}));

/** Every suit is sent, also one whose wheel starts afresh: the client merges what it gets. */
const pushWheels = (player: Player): void =>
  player.push(MoonPush.wheel, Object.fromEntries(SUITS.map((suit) => [suit, moonWheels.of(player)[suit] ?? []])));

/** Each prize of a suit's wheel comes once. */
function spin(player: Player): void {
  ensureOpen(player, MoonSwitch.Wheel);
  const { suit } = moonChoice.of(player);
  if (!suit) refuseWithTip("mb_10");
  const won = moonWheels.of(player)[suit] ?? [];
  // The place is noted before the won prizes drop out, so it still points into the full wheel:
  // with 0 and 1 won, the list begins with place 2.
  const open = wheelPrizes(suit).flatMap((prize, index) => (won.includes(index) ? [] : { prize, index }));
  // Stands before the charge, so an empty wheel is refused without taking a coin.
  const { prize, index } = found(player.world.pick(open), "nothing left on the wheel");
  charge(player, [{ tid: MoonGoods.wheelCoin, count: 1 }], GoodsReason.Use);
  moonWheels.of(player)[suit] = [...won, index];
  pushWheels(player);
  award(player, MOON_WHEEL, [{ ...prize, luck: 0, isCertain: false }]);
}

function reset(player: Player): void {
  const { suit } = moonChoice.of(player);
  const won = moonWheels.of(player)[suit] ?? [];
  // The first part refuses a wheel with nothing won, even where the suit has no prizes and both
  // lengths would be 0.
  ensure(won.length > 0 && won.length === wheelPrizes(suit).length, "prizes are left");
  moonWheels.of(player)[suit] = [];
  pushWheels(player);
}

export default defineServerFeature({
  requests: [
    on(MoonRequest.wheel, [null, WheelOp.Spin], (player) => refusable(MOON_WHEEL, () => spin(player))),
    on(MoonRequest.wheel, [null, WheelOp.Reset], reset),
  ],
  onLogin: pushWheels,
});
