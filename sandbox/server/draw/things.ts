import { arg, dailyRecord, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GoodsReason } from "@/core/goods/protocol";
import { DRAW_SWITCH } from "@/draw/hub/protocol";
import { LuckType } from "@/draw/shared/protocol";
import { BOX_COIN, THING_BOX_TYPE, THING_SOURCE, ThingPush, ThingRequest } from "@/draw/things/protocol";
import { boxCost, boxGoods, isFullChoice, openingsLeft } from "@/draw/things/rules";
import { charge, give } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { award, drawn } from "./shared/draws";
import { refusable } from "./shared/refusable";

const openedToday = dailyRecord("thingBoxes", (): Record<number, number> => ({}));

const pushToday = (player: Player): void => {
  const none = IndulgenceGiftCate.instance.getMasTypeTempByMas(THING_BOX_TYPE).map(({ tid }) => [tid, 0]);
  player.push(ThingPush.today, { ...Object.fromEntries(none), ...openedToday.of(player) });
};

function open(player: Player, boxId: number, chosen: readonly number[]): void {
  ensureOpen(player, DRAW_SWITCH);
  const box = found(IndulgenceGiftCate.instance.getTempById(boxId), "no such box");
  const today = openedToday.of(player);
  const opened = today[boxId] ?? 0;
  ensure(box.mastype === THING_BOX_TYPE && isFullChoice(box, chosen), "not the goods of a box");
  ensure(openingsLeft(box, opened) > 0, "opened too often today");
  charge(player, [boxCost(box)], GoodsReason.Use);
  today[boxId] = opened + 1;
  const won = player.world.pick(chosen);
  const prize = found(
    boxGoods(box).find(({ tid }) => tid === won),
    "an empty wheel",
  );
  award(player, THING_SOURCE, [{ ...prize, luck: 0, isCertain: false }]);
  pushToday(player);
}

export default defineServerFeature({
  requests: [
    on(ThingRequest.open, [arg.count, null, null, arg.list(arg.count)], (player, boxId, _a, _b, chosen) =>
      refusable(THING_SOURCE, () => open(player, boxId, chosen)),
    ),
  ],
  // A box is a row of the gift packs, but nobody sells it.
  packChecks: { [THING_BOX_TYPE]: () => ensure(false, "a box is opened, not bought") },
  listeners: [
    when(drawn, (player, type, { length }) => {
      if (type === LuckType.Gold) give(player, [{ tid: BOX_COIN, count: length }], GoodsReason.Quiet);
    }),
  ],
  onLogin: pushToday,
  onNewDay: pushToday,
  seedVeteran: (player) => give(player, [{ tid: BOX_COIN, count: 36 }], GoodsReason.Quiet),
});
