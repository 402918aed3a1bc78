/*
 * Lets players wear down the time bosses in three ways: a fight on the map, a single hit reckoned
 * from power, and a sweep that repeats the best fight. Each costs a ticket and adds to the same
 * wounds and to the world's damage list. A fallen boss blocks further attempts until its reward is
 * claimed, which brings the next floor. The states are pushed to the client after each of these,
 * and also on a new day, a login or a moved clock; reading them for that push is what turns a
 * season over.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  SECOND,
  when,
} from "@sandbox/server/runtime";
import { NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CampaignPush, type SweepResult } from "@/pve/campaign/protocol";
import { METER_SECONDS } from "@/pve/modes/meter";
import {
  BOSS_RANKS,
  BOSS_SWITCHES,
  HitOp,
  TIME_COMMENTS,
  TIME_WORLDS,
  TimePush,
  TimeRequest,
  TravelOp,
} from "@/pve/timePlay/protocol";
import { bossFloorKey, bossFloors, hitDamage, ticketOf } from "@/pve/timePlay/rules";
import { BarragePush } from "@/social/barrage/protocol";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { bossesBeaten } from "../../battle/bossRoom/fight";
import { ensureNotFighting } from "../../battle/bossRoom/Room";
import { campOfMap, isCampOpen } from "../../battle/floorCamp";
import { charge, give, giveConfigured } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { ensureOpen, isOpen } from "../../core/switches";
import { comment, frameFollowed } from "../../social/barrage/barrage";
import { giveOrMail } from "../../social/mail/mail";
import { residents } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { mapLeft, refuseEntry } from "../../world/maps";
import { bossRanks } from "./bossRanks";
import {
  type BossState,
  bossAt,
  bossOf,
  hasFallen,
  lifeOf,
  mailFloor,
  seasonEnd,
  timeBosses,
  worldOf,
} from "./bossStates";

const GOLD = { first: 2000, floor: 200 };
const GREETING = 6;

/**
 * The push is keyed by map id, while the records are kept by the camp's tid.
 */
function send(player: Player): void {
  const states = timeBosses().map((camp) => {
    const boss = bossOf(player, camp);
    const mhp = lifeOf(camp, boss.floor);
    return [camp.mapid, { l: boss.floor, hp: Math.max(0, mhp - boss.wounds), mhp, best: boss.best }];
  });
  player.push(TimePush.travel, { etime: seasonEnd(player.world), b: Object.fromEntries(states) });
}

/**
 * False as well between a boss's fall and its claim, and for the rest of the season once the last
 * floor is claimed.
 */
const canFight = (player: Player, camp: CampTemp): boolean => {
  const boss = bossOf(player, camp);
  return (
    isOpen(player, BOSS_SWITCHES[worldOf(camp)]) &&
    isCampOpen(player, camp) &&
    boss.floor <= bossFloors(camp) &&
    !hasFallen(camp, boss)
  );
};

const costOf = (camp: CampTemp): GoodsAmount[] => [{ tid: found(ticketOf(camp), "no ticket"), count: 1 }];
const chargeTicket = (player: Player, camp: CampTemp): void => charge(player, costOf(camp), GoodsReason.Use);

/**
 * Floor 1 pays 2000 + 200 = 2200 gold, floor 10 pays 4000. It is paid for the attempt, whether or
 * not the boss falls.
 */
const spoilsOf = (floor: number): GoodsAmount[] => [{ tid: Currency.gold, count: GOLD.first + GOLD.floor * floor }];

const countDamage = (player: Player, camp: CampTemp, damage: number): void =>
  addRankScore(player, BOSS_RANKS[worldOf(camp)], damage);

/**
 * Must run after the wounds are written and before a claim, since a claim moves the state on to a
 * boss that still stands.
 */
function tellFall(player: Player, camp: CampTemp): void {
  if (hasFallen(camp, bossOf(player, camp))) comment(player.world, TIME_COMMENTS, [lineOf(player.name, camp)]);
}

/** What the boss has lost stays and counts, however the fight ends. */
const mode: BossMode = {
  timeLimit: METER_SECONDS * SECOND,
  hasMeter: true,
  countsDamage: true,
  admit(player, mapId) {
    const camp = campOfMap(mapId);
    if (!canFight(player, camp)) refuseEntry("no boss of time stands");
    chargeTicket(player, camp);
  },
  boss: (player, mapId) => bossAt(campOfMap(mapId), bossOf(player, campOfMap(mapId)).floor),
  wounds: (player, mapId) => bossOf(player, campOfMap(mapId)).wounds,
  // Writes the wounds with the blows and not at the end, so that a fight broken off loses none of
  // them.
  hurt(player, damage, { mapId, bosses: [boss] }) {
    const camp = campOfMap(mapId);
    const state = bossOf(player, camp);
    countDamage(player, camp, damage);
    // The damage has counted for the list by now. A boss of another floor than the player's
    // present one, as after a season's end, must not leave its wounds on the new state.
    if (boss?.temp.id !== bossAt(camp, state.floor).id) return;
    // Set and not added: the fight's boss starts with the earlier wounds, so its missing life is
    // already the total. With 1000 life and 300 wounds at the start, a blow of 50 leaves 950 - 300
    // = 650 life and wounds of 350.
    state.wounds = boss.attr.hp - boss.life;
    // The damage of this one fight, without earlier wounds. Sweeps repeat it.
    state.best = Math.max(state.best, boss.damage[player.id] ?? 0);
  },
  rewards: (player, { mapId }) => spoilsOf(bossOf(player, campOfMap(mapId)).floor),
  refund: (player, mapId) => giveOrMail(player, costOf(campOfMap(mapId)), GoodsReason.Quiet),
  settle(player, { mapId, boss, won }) {
    const camp = campOfMap(mapId);
    // Undoes the id that bossAt builds, map id + floor * NEXT_BOSS, and so tells which floor was
    // fought even if the player's state has since moved.
    const floor = (boss.id - mapId) / NEXT_BOSS;
    // Its season has ended over the fight.
    if (won && floor !== bossOf(player, camp).floor) mailFloor(player, camp, floor);
    tellFall(player, camp);
    send(player);
  },
};

/** An attempt without a fight, and how it has gone. */
function strike(player: Player, campId: number, most: (camp: CampTemp, boss: BossState) => number): SweepResult {
  const camp = found(TemplateManager.getRow("camptemp", campId), "no such boss");
  ensure(camp.type === CampType.TimeBoss && canFight(player, camp), "no boss of time stands");
  // A running fight overwrites the wounds from its own boss's life, so a strike made meanwhile
  // would be lost.
  ensureNotFighting(player, CampType.TimeBoss);
  const boss = bossOf(player, camp);
  const life = lifeOf(camp, boss.floor);
  // Cut to the life that is left: with 1000 life, 900 wounds and a possible 300, the damage is
  // 100. The list thus never gets more from strikes than a boss has.
  const damage = Math.min(most(camp, boss), life - boss.wounds);
  // A sweep has a best of 0 until a fight has done damage. This comes before the ticket is
  // charged, so a refusal costs nothing.
  ensure(damage > 0, "never fought");
  chargeTicket(player, camp);
  // The best stays as it is, since it is a mark of fights alone.
  boss.wounds += damage;
  // Reached once for a boss, as canFight has turned away those that had already fallen.
  if (hasFallen(camp, boss)) bossesBeaten.emit(player, 1);
  countDamage(player, camp, damage);
  tellFall(player, camp);
  const awards = spoilsOf(boss.floor);
  giveOrMail(player, awards, GoodsReason.Quiet);
  send(player);
  return { awards, damage, nhp: life - boss.wounds, mhp: life };
}

function hit(player: Player, campId: number): void {
  strike(player, campId, (camp, { floor }) =>
    hitDamage(camp, floor, { power: powerOf(player), life: lifeOf(camp, floor) }),
  );
}

/** Does the player's best damage once more. */
function sweep(player: Player, campId: number): void {
  const result = strike(player, campId, (_camp, { best }) => best);
  player.push(CampaignPush.sweepResult, { stype: CampType.TimeBoss, ...result });
}

function claim(player: Player, campId: number): void {
  const camp = found(
    timeBosses().find(({ tid }) => tid === campId),
    "no such boss",
  );
  ensureOpen(player, BOSS_SWITCHES[worldOf(camp)]);
  const boss = bossOf(player, camp);
  // The floor is checked too, since past the last one there is no reward to claim.
  ensure(boss.floor <= bossFloors(camp) && hasFallen(camp, boss), "the boss still stands");
  // The reward is looked up by the floor just beaten, so it must come before the floor is raised.
  give(player, previewGoods(bossFloorKey(camp, boss.floor)), GoodsReason.Reward);
  boss.floor++;
  // The best is kept, so that the next floor can be swept without a new fight. Only a new season
  // clears it.
  boss.wounds = 0;
  send(player);
}

const lineOf = (name: string, { name: boss }: CampTemp): string => `${name}击破了${boss}`;

/** What residents have done of late. */
function greet(player: Player): void {
  const people = residents(player.world);
  const now = Math.floor(player.now / MINUTE);
  // The lines depend on the minute alone: minute 10 takes residents 60 to 65, wrapped round their
  // number, and the next minute the six after them. Without residents the index is NaN, each entry
  // is an empty list, and flat drops it.
  const lines = Array.from({ length: GREETING }, (_, index) => {
    const person = people[(now * GREETING + index) % people.length];
    const camp = timeBosses()[(now + index) % TIME_WORLDS.length];
    return person && camp ? lineOf(person.name, camp) : [];
  }).flat();
  player.push(BarragePush.comments, { frame: TIME_COMMENTS, lines });
}

export default defineServerFeature({
  bossModes: { [CampType.TimeBoss]: mode },
  requests: [
    on(TimeRequest.hit, [HitOp.Hit, arg.count], (player, _op, campId) => hit(player, campId)),
    on(TimeRequest.travel, [TravelOp.Claim, arg.count], (player, _op, campId) => claim(player, campId)),
    on(TimeRequest.travel, [TravelOp.Sweep, arg.count], (player, _op, campId) => sweep(player, campId)),
    on(TimeRequest.travel, [TravelOp.Ask], send),
  ],
  rankBoards: bossRanks,
  listeners: [
    // Whoever walks away has no result that would tell what the boss has lost.
    when(mapLeft, (player, map) => {
      if (map?.type === CampType.TimeBoss) send(player);
    }),
    when(frameFollowed, (player, frame) => {
      if (frame === TIME_COMMENTS) greet(player);
    }),
  ],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_TIME_GOODS"),
  onNewDay: send,
  onLogin: send,
  onClockSet: send,
});
