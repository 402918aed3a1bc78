/*
 * Lets players win the floors of the shadow's camps, knock out floors they are strong enough for,
 * and collect the goods that cleared camps gather with time. These paths share the player's shadow
 * record, in which pd holds the floor reached and lgt the start of gathering. A won floor goes
 * through the store hook, which writes the record first and then tells the client, the tasks and
 * the listeners. Both requests check that the camp or the output is open before they pay.
 */
import { type FloorCamp, floorMode, knockOutFloor } from "@sandbox/server/battle/floorCamp";
import { conditionTest } from "@sandbox/server/core/conditions";
import { powerOf } from "@sandbox/server/core/player/power";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { refreshTasks } from "@sandbox/server/guide/tasks/taskBook";
import { arg, defineServerFeature, ensure, found, on, type Player, serverEvent } from "@sandbox/server/runtime";
import { giveOrMail } from "@sandbox/server/social/mail/mail";
import { refuseEntry } from "@sandbox/server/world/maps";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import {
  AREA_SWITCHES,
  CAMPS_BEFORE,
  OUTPUT_SWITCH,
  ShadowCondition,
  ShadowOp,
  ShadowRequest,
} from "@/pve/darkShadow/areas/protocol";
import { floorGoods, floorsOf, shadowCamps } from "@/pve/darkShadow/areas/rules";
import { canKnockOut, knockOutRate, templatePower } from "@/pve/modes/floors/rules";
import { sendShadow, shadowCampsOf, shadows } from "./shadow";

/** The player has won a further floor. */
export const shadowFloorWon = serverEvent<[]>();

function isCampOpen(player: Player, { sp1 }: CampTemp): boolean {
  // The row holds its chapter as text. The switch is looked up at the chapter plus CAMPS_BEFORE,
  // and a place without an entry asks for switch 0.
  const chapter = Number(sp1);
  return shadowCampsOf(player).isReached(chapter) && isOpen(player, AREA_SWITCHES[chapter + CAMPS_BEFORE] ?? 0);
}

const shadowCamp: FloorCamp = {
  cleared: (player, { mapid }) => shadowCampsOf(player).getCampChapter(mapid),
  store(player, { mapid }, floor) {
    // Floors are keyed by map id here, while the gathering starts in lgt are keyed by camp id.
    // Mixing the two would lose progress.
    shadows.of(player).pd[mapid] = floor;
    sendShadow(player);
    refreshTasks(player);
    shadowFloorWon.emit(player);
  },
  top: floorsOf,
  power: templatePower,
  rewards: (_player, camp, floor) => previewGoods(floorGoods(camp, floor)),
  admit(player, camp) {
    if (!isCampOpen(player, camp)) refuseEntry("the camp is closed");
  },
};

function knockOut(player: Player, campId: number): void {
  const camp = found(
    shadowCamps().find(({ tid }) => tid === campId),
    "no such camp",
  );
  ensure(isCampOpen(player, camp), "the camp is closed");
  const rate = knockOutRate(conditionTest(player));
  ensure(canKnockOut(powerOf(player), rate, shadowCampsOf(player).neededPower(camp)), "too strong to be knocked out");
  const awards = [...knockOutFloor(player, shadowCamp, camp)];
  // Read after knockOutFloor has run, so the level sent includes what that call has stored.
  player.push(CampaignPush.sweepResult, { stype: camp.type, awards, level: shadowCamp.cleared(player, camp) });
}

/** @param campId 0 for all camps. */
function collect(player: Player, campId: number): void {
  ensureOpen(player, OUTPUT_SWITCH);
  const camps = shadowCampsOf(player);
  const full = shadowCamps().filter((camp) => (!campId || camp.tid === campId) && camps.getGoodsCount(camp) > 0);
  ensure(full.length > 0, "nothing has gathered");
  // The counts must be taken before the loop below moves the starts, or the goods just earned
  // would no longer be counted.
  const goods = full.map((camp) => ({ tid: Number(camp.sp6), count: camps.getGoodsCount(camp) }));
  // The new start comes from getNextStart and not from the present second, so time towards an
  // unfinished piece is kept for the next visit.
  for (const camp of full) shadows.of(player).lgt[camp.tid] = camps.getNextStart(camp);
  giveOrMail(player, goods, GoodsReason.Reward);
  sendShadow(player);
}

export default defineServerFeature({
  bossModes: { [CampType.DarkShadow]: floorMode(shadowCamp) },
  requests: [
    on(ShadowRequest.act, [ShadowOp.Collect, arg.natural], (player, _op, campId) => collect(player, campId)),
    on(ShadowRequest.act, [ShadowOp.KnockOut, arg.count], (player, _op, campId) => knockOut(player, campId)),
  ],
  conditions: { [ShadowCondition.Camps]: (player) => shadowCampsOf(player).getHmChapterPro() },
});
