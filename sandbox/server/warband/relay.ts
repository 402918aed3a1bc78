import {
  dailyRecord,
  defineServerFeature,
  on,
  type Player,
  SECOND,
  sessionRecord,
  when,
} from "@sandbox/server/runtime";
import { UnitType } from "@/battle/records/UnitType";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { nearest, sumOf } from "@/core/utils/lists";
import { RankType } from "@/social/ranks/RankType";
import type { RelayFighter, RelayForm } from "@/warband/model/modeRecords";
import { BandDeed } from "@/warband/model/news";
import { BandPush, BandRequest, RelayOp } from "@/warband/model/protocol";
import { RELAY_REWARDS, RELAY_SCENE, RelayPrize, relayTerms } from "@/warband/relay/rules";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { MapOutcome, MapPush, type RoleRecord } from "@/world/map/protocol";
import { lookOfBlow } from "../battle/lookOfBlow";
import { refuseWithTip } from "../core/notices";
import { copiedCompanions, fieldedCompanions } from "../pvp/copiedCompanions";
import { giveOrMail, sendMail } from "../social/mail/mail";
import { capOf, cardOf, isResident, type Person, personById, residents } from "../social/people/people";
import { godForceOf } from "../social/profile/profile";
import { mapEntered, mapLeft, refuseEntry } from "../world/maps";
import { allBands, type Band, bandOf, ensureBand, membersOf } from "./bands";
import { bandBoard, earnForBand } from "./points";
import { countDeed } from "./records";

/** Between equals, so many blows fell one. */
const BLOWS_TO_WIN = 6;
const BLOW_SPREAD = { least: 0.7, most: 1.3 };
/** The most that the others fight with, beside the player's side: no band is out of reach. Screens show all true powers. */
const FAIR_STRENGTH = 1.03;
/** The client lets the fallen lie for a while, and then brings the next to his spot. */
const PAUSE_AFTER_ENTRY = 4 * SECOND;
const FIRST_PAUSE = 3 * SECOND;
/** Among so many bands of the nearest strength, the opponent is drawn. */
const CHOICE = 4;
/** So many of a fighter's blows are struck by one of his companions. */
const COMPANION_SHARE = 0.4;

interface Fighter {
  id: number;
  skgms: readonly CompanionEntry[];
  hp: number;
  life: number;
}

interface Relay {
  own: Fighter[];
  other: Fighter[];
  nextBlowAt: number;
}

const today = dailyRecord("relayToday", () => ({ fought: 0, won: 0 }));
/** Whom the player has been matched with, and the relay that runs. */
const arena = sessionRecord("relay", (): { form?: RelayForm; relay?: Relay } => ({}));

const totalPower = (people: readonly Person[]): number => sumOf(people, capOf);
const meanPower = (people: readonly Person[]): number => totalPower(people) / people.length;

function sendCounts(player: Player): void {
  const { fought, won } = today.of(player);
  player.push(BandPush.relayCounts, { left: Math.max(0, relayTerms().daily - fought), won });
}

/** The members, and for free places residents without a band who are about as strong. */
function lineUp(player: Player, band: Band, taken: readonly number[] = []): Person[] {
  const { world } = player;
  const members = membersOf(world, band);
  const usual = meanPower(members);
  const free = residents(world).filter((person) => !bandOf(person) && !taken.includes(person.id));
  const guests = nearest(free, relayTerms().size - members.length, (person) => Math.abs(capOf(person) - usual));
  return [...members, ...guests];
}

/** A robot always counts as a foe, so residents on the player's own side come as players. */
function fighterOf(person: Person, isFoe: boolean): RelayFighter {
  const { uid, head, sex, hfrm, svip } = cardOf(person);
  return { uid, head, sex, hfrm, svip, type: isFoe && isResident(person) ? UnitType.Robot : UnitType.Role };
}

function match(player: Player): void {
  const { world } = player;
  const band = ensureBand(player);
  if (today.of(player).fought >= relayTerms().daily) refuseWithTip("campaign5");
  const own = lineUp(player, band);
  const strength = meanPower(membersOf(world, band));
  const rivals = allBands(world).filter(({ id }) => id !== band.id);
  const misfit = (other: Band) => Math.abs(meanPower(membersOf(world, other)) - strength);
  const opponent = world.pick(nearest(rivals, CHOICE, misfit));
  if (!opponent) refuseWithTip("band_relay_alone");
  const ownIds = own.map(({ id }) => id);
  const other = lineUp(player, opponent, ownIds);
  const form: RelayForm = {
    self: own.map((person) => fighterOf(person, false)),
    other: other.map((person) => fighterOf(person, true)),
    names: [band.name, opponent.name],
    powers: [totalPower(own), totalPower(other)],
    godForces: [sumOf(own, godForceOf), sumOf(other, godForceOf)],
  };
  arena.of(player).form = form;
  player.push(BandPush.relayForm, form);
}

/** Whoever is twice as strong strikes twice as hard for twice as long. */
const strengthOf = (side: readonly Person[]): number => Math.hypot(...side.map(capOf));

function enter(person: Person, share: number, skgms: readonly CompanionEntry[]): Fighter {
  const hp = Math.max(1, Math.round(share * capOf(person)));
  return { id: person.id, hp, life: hp, skgms };
}

function begin(player: Player): void {
  const memory = arena.of(player);
  const { form } = memory;
  if (!form || memory.relay) refuseEntry("no opponent");
  const peopleOf = (fighters: readonly RelayFighter[] = []) => fighters.map(({ uid }) => personById(player.world, uid));
  const [own, other] = [peopleOf(form.self), peopleOf(form.other)];
  const share = Math.min(1, (FAIR_STRENGTH * strengthOf(own)) / strengthOf(other));
  const relay = {
    own: own.map((person) => enter(person, 1, companionsOf(person))),
    // Robots fight alone.
    other: other.map((person) => enter(person, share, isResident(person) ? [] : companionsOf(person))),
    nextBlowAt: player.now + FIRST_PAUSE,
  };
  memory.relay = relay;
  today.of(player).fought++;
  sendCounts(player);
  player.push(BandPush.relayFallen, []);
  const first = [relay.own[0], relay.other[0]];
  player.push(
    MapPush.rolesEntered,
    first.flatMap((fighter) => (fighter ? roleOf(player, fighter) : [])),
  );
}

/** Those of a resident only strike for show. */
const companionsOf = (person: Person): CompanionEntry[] =>
  isResident(person)
    ? copiedCompanions(fieldedCompanions(person), {})
    : person.world.features.having("companions").flatMap((feature) => feature.companions(person));

function roleOf(player: Player, { id, hp, life, skgms }: Fighter): RoleRecord {
  const person = personById(player.world, id);
  const { offlinetime: _absent, on: _online, grade: _level, ...card } = cardOf(person);
  const type = arena.of(player).form?.other?.find(({ uid }) => uid === id)?.type ?? UnitType.Role;
  return { ...card, id, uid: id, type, x: 0, y: 0, skgms, attr: { hp, lefthp: life } };
}

/** Strikes, and answers whether the target has fallen. */
function strike(player: Player, attacker: Fighter, target: Fighter): boolean {
  const { world } = player;
  const spread = world.randomBetween(BLOW_SPREAD);
  const damage = Math.max(1, Math.round((attacker.hp / BLOWS_TO_WIN) * spread));
  target.life = Math.max(0, target.life - damage);
  const k = world.random() < COMPANION_SHARE ? world.pick(attacker.skgms)?.i : undefined;
  const st = lookOfBlow(personById(world, attacker.id));
  player.push(MapPush.hits, [{ u: attacker.id, k, st, l: [{ id: target.id, v: damage, l: target.life }] }]);
  return target.life === 0;
}

/** Both strike, in turns as chance has it. Answers who has fallen, if anybody. */
function exchangeBlows(player: Player, own: Fighter, other: Fighter): Fighter | undefined {
  const [first, second] = player.world.random() < 0.5 ? [own, other] : [other, own];
  return strike(player, first, second) ? second : strike(player, second, first) ? first : undefined;
}

const standing = ({ own, other }: Relay) => [own.find(isUp), other.find(isUp)] as const;

/** Once a second, while the player can watch. Whoever falls makes room for the next of his side. */
function run(player: Player): void {
  if (!player.listening) return;
  const { relay } = arena.of(player);
  const [own, other] = relay ? standing(relay) : [];
  if (!relay || !own || !other || player.now < relay.nextBlowAt) return;
  const fallen = exchangeBlows(player, own, other);
  if (!fallen) return;
  player.push(
    BandPush.relayFallen,
    [...relay.own, ...relay.other].filter((fighter) => !isUp(fighter)).map(({ id }) => id),
  );
  const next = (fallen === own ? relay.own : relay.other).find(isUp);
  if (!next) {
    finish(player, relay);
    return;
  }
  player.push(MapPush.rolesEntered, [roleOf(player, next)]);
  relay.nextBlowAt = player.now + PAUSE_AFTER_ENTRY;
}

const isUp = ({ life }: Fighter): boolean => life > 0;

function finish(player: Player, relay: Relay): void {
  const won = relay.own.some(isUp);
  arena.reset(player);
  const awards = settle(player, relay, won);
  giveOrMail(player, awards, GoodsReason.Quiet);
  player.push(MapPush.result, { stype: RELAY_SCENE, r: won ? MapOutcome.Win : MapOutcome.Loss, awards });
}

/** Whoever leaves early has lost, and keeps what was reached by then. Without a link, the bands fight on unwatched. */
function leave(player: Player, hasLostLink: boolean): void {
  const { relay, form } = arena.of(player);
  arena.reset(player);
  if (!relay) return;
  if (!hasLostLink) {
    giveOrMail(player, settle(player, relay, false), GoodsReason.Reward);
    return;
  }
  for (let [own, other] = standing(relay); own && other; [own, other] = standing(relay)) {
    exchangeBlows(player, own, other);
  }
  const won = relay.own.some(isUp);
  const key = won ? "band_relay_victory" : "band_relay_defeat";
  sendMail(player, { key, args: [form?.names?.[1] ?? ""], goods: settle(player, relay, won) });
}

/** Counts the relay for the band, and gives what it brings the player. */
function settle(player: Player, { other }: Relay, won: boolean): GoodsAmount[] {
  const terms = relayTerms();
  const felled = other.filter((fighter) => !isUp(fighter)).length;
  earnForBand(player, (won ? terms.victory : terms.defeat) + felled * terms.fallen, RankType.BATTLE_TEAM_PVP);
  if (won) {
    const band = bandOf(player);
    today.of(player).won++;
    if (band) countDeed(player.world, band, BandDeed.Relay);
    sendCounts(player);
  }
  return previewGoods(won ? RelayPrize.Victory : RelayPrize.Defeat);
}

export default defineServerFeature({
  rankBoards: {
    [RankType.BATTLE_TEAM_PVP]: bandBoard(RankType.BATTLE_TEAM_PVP, {
      rewards: RELAY_REWARDS,
      leastScore: () => relayTerms().leastScore,
    }),
  },
  requests: [on(BandRequest.relay, [RelayOp.Refresh], sendCounts), on(BandRequest.relay, [RelayOp.Match], match)],
  listeners: [
    when(mapEntered, (player, { type }) => type === RELAY_SCENE && begin(player)),
    when(mapLeft, (player, map, hasLostLink) => map?.type === RELAY_SCENE && leave(player, hasLostLink)),
  ],
  onSecond: run,
  onLogin: sendCounts,
  onNewDay: sendCounts,
});
