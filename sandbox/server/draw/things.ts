/*
 * Opens boxes for which the player names the goods, pays, and wins one of those he named. The
 * request finds the hall of the box first, because the hall supplies both the switch to check and
 * the source that a refusal reports. Openings are counted for each box in a daily record, which is
 * pushed after an opening, at login and on a new day.
 */
import { arg, dailyRecord, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GoodsReason } from "@/core/goods/protocol";
import { LuckType } from "@/draw/shared/protocol";
import { BoxCoin, type BoxHall, BoxHalls, THING_BOX_TYPE, ThingPush, ThingRequest } from "@/draw/things/protocol";
import { boxCost, boxGoods, isFullChoice, openingsLeft } from "@/draw/things/rules";
import { charge, give, giveConfigured } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { award, drawn } from "./shared/draws";
import { refusable } from "./shared/refusable";

const openedToday = dailyRecord("thingBoxes", (): Record<number, number> => ({}));

const pushToday = (player: Player): void => {
  // Boxes not opened today must show as 0, so the zeros come first and the real counts overwrite
  // them: boxes 1 and 2 with a record of {2: 3} give {1: 0, 2: 3}.
  const none = IndulgenceGiftCate.instance.getMasTypeTempByMas(THING_BOX_TYPE).map(({ tid }) => [tid, 0]);
  player.push(ThingPush.today, { ...Object.fromEntries(none), ...openedToday.of(player) });
};

/**
 * An unknown id falls back on the draws hall, so that the refusal which open then makes still has
 * a source.
 */
function hallOf(boxId: number): BoxHall {
  const place = IndulgenceGiftCate.instance.getTempById(boxId)?.sontype;
  return Object.values(BoxHalls).find((hall) => hall.place === place) ?? BoxHalls.draws;
}

function open(player: Player, boxId: number, chosen: readonly number[], { switchId, source }: BoxHall): void {
  ensureOpen(player, switchId);
  const box = found(IndulgenceGiftCate.instance.getTempById(boxId), "no such box");
  const today = openedToday.of(player);
  const opened = today[boxId] ?? 0;
  ensure(box.mastype === THING_BOX_TYPE && isFullChoice(box, chosen), "not the goods of a box");
  ensure(openingsLeft(box, opened) > 0, "opened too often today");
  // Payment follows the checks and precedes the count, so a refused payment uses up no opening.
  charge(player, [boxCost(box)], GoodsReason.Use);
  today[boxId] = opened + 1;
  const won = player.world.pick(chosen);
  // The pick yields only a tid; the entry among the goods of the box supplies the count as well.
  const prize = found(
    boxGoods(box).find(({ tid }) => tid === won),
    "an empty wheel",
  );
  award(player, source, [{ ...prize, luck: 0, isCertain: false }]);
  pushToday(player);
}

export default defineServerFeature({
  requests: [
    on(ThingRequest.open, [arg.count, null, null, arg.list(arg.count)], (player, boxId, _a, _b, chosen) => {
      const hall = hallOf(boxId);
      refusable(hall.source, () => open(player, boxId, chosen, hall));
    }),
  ],
  listeners: [
    when(drawn, (player, type, { length }) => {
      // One seal for each prize of a gold draw: ten prizes bring ten.
      if (type === LuckType.Gold) give(player, [{ tid: BoxCoin.seal, count: length }], GoodsReason.Quiet);
    }),
  ],
  onLogin: pushToday,
  onNewDay: pushToday,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_BOX_COINS"),
});
