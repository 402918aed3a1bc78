import { ensure, found, type Player, playerRecord, type World } from "@sandbox/server/runtime";
import { type CampRewards, canSweepFloor, floorGoods, floorsOf } from "@/activity/editions/rules";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import { knockOutRate, templatePower } from "@/pve/modes/floors/rules";
import { type FloorCamp, knockOutFloor } from "../battle/floorCamp";
import { conditionTest } from "../core/conditions";
import { powerOf } from "../core/player/power";
import { profileOf } from "../core/player/profile";
import { refuseLateEntry } from "../world/maps";
import { roundOfSchedule } from "./schedule";

/** One time that an event comes. */
export interface Edition {
  /** Counts them all. Whatever is kept for an edition goes by this. */
  round: number;
  /** Which of its looks the event has, from 1. */
  look: number;
  startTime: number;
  endTime: number;
  isOn: boolean;
}

const daysOf = (name: string): number[] => asNumbers(TemplateManager.getConfigText(name));

const lookOf = (name: string, round: number): number => 1 + ((round - 1) % (daysOf(name)[3] ?? 1));

/** @param days The configuration value "first day,days,days from start to start,looks" of the event. */
export function editionOf(world: World, days: string): Edition {
  const [firstDay = 1, length = 1, every = 0] = daysOf(days);
  const period = found(roundOfSchedule(world, { firstDay, days: length, every }), "no further edition");
  const { round, startTime, endTime, isExist } = period;
  return { round, look: lookOf(days, round), startTime, endTime, isOn: isExist };
}

/**
 * What a player has done in the present edition. The next one starts from nothing.
 * @param settle Is told what the last one has left, and its look: the place to mail what nobody claimed.
 */
export function editionRecord<T extends object>(
  name: string,
  days: string,
  initial: () => T,
  settle?: (player: Player, left: T & Pick<Edition, "round">, look: number) => void,
): { of(player: Player): T } {
  const kept = playerRecord(name, ({ world }) => ({ ...initial(), round: editionOf(world, days).round }));
  return {
    of(player) {
      const record = kept.of(player);
      if (record.round === editionOf(player.world, days).round) return record;
      kept.reset(player);
      settle?.(player, record, lookOf(days, record.round));
      return kept.of(player);
    },
  };
}

export interface EditionCampRules extends CampRewards {
  cleared(player: Player): number;
  store(player: Player, floor: number): void;
  /** Whether this player may fight in this camp now. */
  isOpen(player: Player, camp: CampTemp): boolean;
}

/** The camp of an event, floor by floor: `bossModes: { [CAMP]: floorMode(editionCamp(rules)) }`. */
export const editionCamp = ({ cleared, store, isOpen, ...rewards }: EditionCampRules): FloorCamp => ({
  cleared,
  store: (player, _camp, floor) => store(player, floor),
  top: floorsOf,
  power: templatePower,
  rewards: (_player, camp, floor) => floorGoods(rewards, camp, floor),
  admit(player, camp) {
    if (!isOpen(player, camp)) refuseLateEntry("the camp is closed");
  },
});

/** Clears the next floor without a fight. */
export function sweepEditionCamp(player: Player, rules: EditionCampRules, camp: CampTemp): void {
  const sweeper = {
    svip: profileOf(player).svip,
    power: powerOf(player),
    rate: knockOutRate(conditionTest(player)),
  };
  ensure(rules.isOpen(player, camp), "the camp is closed");
  ensure(canSweepFloor(camp, rules.cleared(player), sweeper), "too strong to be swept");
  const awards = [...knockOutFloor(player, editionCamp(rules), camp)];
  player.push(CampaignPush.sweepResult, { stype: camp.type, awards, level: rules.cleared(player) });
}
