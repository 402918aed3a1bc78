/*
 * Runs the camps that gather goods over time, and the companions whose strength raises what they
 * put out. The camps' progress, sweeps and collecting are left to outputCamps, which gets the
 * switch, the rules and the push from here. The chosen companions are a record of their own; their
 * rate is worked out afresh from present power whenever it is asked for, so nothing has to be kept
 * in step.
 */
import { arg, defineServerFeature, ensure, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { sequence } from "@/core/utils/lists";
import { CampType } from "@/pve/campaign/camps";
import {
  CAMP_SWITCHES,
  FLOOR_CONDITIONS,
  TIME_WORLDS,
  TimePush,
  TimeRequest,
  TimeSwitch,
  UP_SLOTS,
  type UpInfo,
  UpOp,
} from "@/pve/timePlay/protocol";
import { slotToTake, TimeCamps, UP_PLACES, type UpSlot, upRate } from "@/pve/timePlay/rules";
import { hasPrivilege } from "../../core/conditions";
import { powerChanged } from "../../core/player/power";
import { ensureOpen } from "../../core/switches";
import { stateOf } from "../../shikigami/shikigami";
import { outputCamps } from "../outputCamps";

/** By slot. */
const chosen = playerRecord("timeCompanions", (): Record<number, number> => ({}));

/**
 * Card 0 stands for an empty slot and has no power.
 */
function powerOf(player: Player, card: number): number {
  const companions = stateOf(player);
  return card ? companions.getStarCapByType(card) + companions.getGodWareCapBySub(card) : 0;
}

/**
 * Only slots the player has the privilege for count, so a card in any other adds nothing to the
 * rate.
 */
function openSlots(player: Player): UpSlot[] {
  const isOpen = (slot: number) => hasPrivilege(player, UP_SLOTS, slot);
  return sequence(UP_PLACES, 1)
    .filter(isOpen)
    .map((slot) => {
      const card = chosen.of(player)[slot] ?? 0;
      return { slot, card, power: powerOf(player, card) };
    });
}

/**
 * In thousandths: 250 raises the output by a quarter.
 */
const rateOf = (player: Player): number => upRate(openSlots(player).map(({ power }) => power));

const pushUp = (player: Player): void =>
  player.push(TimePush.upInfo, { k: chosen.of(player), pre: rateOf(player) } satisfies UpInfo);

function putUp(player: Player, card: number): void {
  ensureOpen(player, TimeSwitch.Up);
  ensure(stateOf(player).getStarByType(card) > 0, "not owned");
  const slots = openSlots(player);
  ensure(!slots.some((slot) => slot.card === card), "chosen already");
  const weakest = slotToTake(slots);
  // Has to be strictly stronger, so an equal card is refused. An empty slot has power 0 and gives
  // way to any card with power.
  ensure(weakest !== undefined && powerOf(player, card) > weakest.power, "too weak");
  // Overwrites the slot, which turns out the card that was there.
  chosen.of(player)[weakest.slot] = card;
  pushUp(player);
}

const camps = outputCamps({
  name: "timeCamps",
  type: CampType.TimeSpace,
  switchOf: (area) => CAMP_SWITCHES[TIME_WORLDS.find((world) => world === area) ?? 1],
  // Time and rate are handed over as functions, so that the camps see their present values and not
  // those at the time they were made.
  camps: (player, progress) =>
    new TimeCamps(
      progress,
      () => player.second,
      () => rateOf(player),
    ),
  push: (player, progress) => player.push(TimePush.camps, progress),
});

export const timeCampsOf = camps.campsOf;

function tell(player: Player): void {
  camps.send(player);
  pushUp(player);
}

export default defineServerFeature({
  bossModes: { [CampType.TimeSpace]: camps.mode },
  conditions: Object.fromEntries(
    TIME_WORLDS.map((world) => [
      FLOOR_CONDITIONS[world],
      (player: Player) => timeCampsOf(player).getChallengeCampPro(world),
    ]),
  ),
  requests: [
    on(TimeRequest.sweepCamp, [null, arg.count], (player, _op, campId) => camps.sweep(player, campId)),
    on(TimeRequest.collect, [arg.oneOf(TIME_WORLDS)], (player, world) => {
      ensureOpen(player, TimeSwitch.Output);
      camps.collect(player, world);
    }),
    on(TimeRequest.up, [UpOp.Up, arg.count], (player, _op, card) => putUp(player, card)),
    on(TimeRequest.up, [UpOp.Down, arg.count], (player, _op, slot) => {
      // Takes a slot number where putting up takes a card. An empty slot is no error.
      delete chosen.of(player)[slot];
      pushUp(player);
    }),
  ],
  // They raise the more, the stronger they are.
  listeners: [
    when(powerChanged, (player) => {
      // Without companions a change of power cannot move the rate, so nothing is sent.
      if (Object.keys(chosen.of(player)).length > 0) pushUp(player);
    }),
  ],
  onNewDay: tell,
  onLogin: tell,
});
