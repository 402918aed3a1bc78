import type { Player, World } from "@sandbox/server/runtime";
import { CommonPush, type TriggerEventRecord } from "@/core/common/protocol";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { EVENT_DONE, EVENT_OPEN } from "@/pve/events/protocol";
import { RankType } from "@/social/ranks/RankType";
import { legionAttrs, legionOf, MiniGame, MiniGameAttrTempCate } from "@/warband/divine/miniGame";
import { allPositions, eventsAt, FIRST_POSITION, nextPosition } from "@/warband/divine/positions";
import { type BandAttack, DivinePush, EXPEDITION_BOSS } from "@/warband/divine/protocol";
import { BandNews } from "@/warband/model/news";
import { sendAllEvents, triggerEvents } from "../../pve/events";
import { nothing } from "../../social/groups";
import { isResident, type Person } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { addRankScore, rankScoreOf } from "../../social/ranks/tally";
import { allBands, type Band, bandOf, bandRecord, membersOf, onlineMembers } from "../bands";
import { earnForBand } from "../points";
import { tellBandNews } from "../records";
import { everySeason, seasonOf } from "../season";
import { perMille } from "./battle";
import { openFinds } from "./cells";
import { sendOwnState, settleSeason, spoils } from "./spoils";

const POINTS_PER_BOSS = 15;
const ATTACKS_REMEMBERED = 20;
/** The most lines that a band of residents passes in a day. Each season others are swift. */
const PACE = { least: 1, most: 5 };
/** The share of a boss's full life that a resident's blow takes. */
const AID = { least: 0.02, most: 0.06 };

interface Prey {
  /** The life that it has left. */
  life: number;
  attacks: BandAttack[];
}

const newClimb = (season: number) => ({ season, layer: FIRST_POSITION, bosses: {} as Record<number, Prey> });
const climbs = bandRecord("divineExpedition", nothing, () => newClimb(0));

/** The band's way through the areas, which begins anew with each season. */
export function climbOf(world: World, band: Band) {
  const climb = climbs.of(world, band);
  const { period } = seasonOf(world);
  return climb.season === period ? climb : Object.assign(climb, newClimb(period));
}

export const eventTemp = (id: number): TriggerEventTemp | undefined => TemplateManager.getTriggEventTempById(id);

export const legionOfBoss = ({ miniattrid }: TriggerEventTemp) => {
  const row = MiniGameAttrTempCate.getTempByAttridAndType(miniattrid, MiniGame.Expedition);
  return { ...legionOf(legionAttrs(row)), cap: row?.cap ?? 0 };
};

/** An unhurt one, if nobody has struck it yet. */
export const preyOf = ({ bosses }: { bosses: Record<number, Prey> }, temp: TriggerEventTemp): Prey =>
  bosses[temp.id] ?? { life: legionOfBoss(temp).hp, attacks: [] };

function bossRecord(temp: TriggerEventTemp, { life, attacks }: Prey): TriggerEventRecord {
  const nhp = perMille(life, legionOfBoss(temp).hp);
  return { state: life > 0 ? EVENT_OPEN : EVENT_DONE, nhp, damage: attacks };
}

/** All that the player shares with the band: how far it has come, and the bosses up to there. */
export function sendBandState(player: Player): void {
  const band = bandOf(player);
  const climb = band ? climbOf(player.world, band) : { layer: 0, bosses: {} };
  const { layer } = climb;
  const reached = allPositions().filter((position) => position <= layer);
  const events = reached.flatMap(eventsAt).flatMap((id) => eventTemp(id) ?? []);
  const bosses = events.filter(({ type }) => type === EXPEDITION_BOSS);
  openFinds(player, layer);
  player.push(
    CommonPush.triggerEvents,
    Object.fromEntries(bosses.map((temp) => [temp.id, bossRecord(temp, preyOf(climb, temp))])),
  );
  player.push(DivinePush.band, { layer });
}

/** The bosses of another band, or of the last season, are forgotten. */
export function sendOtherBand(player: Player): void {
  sendAllEvents(player);
  sendBandState(player);
}

/** The latest, and everybody's last one, which says what he has taken in all. */
const remembered = (attacks: BandAttack[]) =>
  attacks.filter(
    ({ uid }, at) =>
      at >= attacks.length - ATTACKS_REMEMBERED || attacks.findLastIndex((attack) => attack.uid === uid) === at,
  );

/** Tells the band what somebody's blow has left of a boss. */
export function wound(person: Person, band: Band, temp: TriggerEventTemp, left: number): void {
  const { world, id: uid } = person;
  const climb = climbOf(world, band);
  const { life, attacks } = preyOf(climb, temp);
  const d = Math.max(0, life - left);
  const ed = d + (attacks.findLast((attack) => attack.uid === uid)?.ed ?? 0);
  const attack = { uid, name: person.name, time: world.second, d, ed };
  climb.bosses[temp.id] = { life: left, attacks: remembered([...attacks, attack]) };
  if (left === 0) fall(person, band, temp);
  for (const member of onlineMembers(world, band)) member.beforeCommit(sendBandState);
}

/** The resident strikes the boss that bars his band's way, once a player has begun on it. */
export function aidAgainstBoss(person: Resident, band: Band): void {
  const { world } = person;
  const { layer, bosses } = climbOf(world, band);
  const lifeOf = ({ id }: TriggerEventTemp) => bosses[id]?.life ?? 0;
  const temp = eventsAt(layer)
    .flatMap((id) => eventTemp(id) ?? [])
    .find((each) => lifeOf(each) > 0);
  if (!temp) return;
  const share = world.randomBetween(AID);
  wound(person, band, temp, Math.max(0, lifeOf(temp) - Math.ceil(share * legionOfBoss(temp).hp)));
}

/** Every member has a reward waiting. */
function fall(person: Person, band: Band, { id: eid, index = 0, name: boss }: TriggerEventTemp): void {
  const { world, name } = person;
  for (const member of membersOf(world, band)) {
    if (isResident(member)) continue;
    settleSeason(member);
    spoils.of(member).bosses.push({ eid, name });
    member.beforeCommit(sendOwnState);
  }
  openNext(world, band, index);
  earnForBand(person, POINTS_PER_BOSS);
  tellBandNews(world, band, BandNews.BossFallen, name, boss);
}

/** Whoever gets past the top line, by whichever of its events, opens the next one for all. */
function openNext(world: World, band: Band, index: number): void {
  if (index !== climbOf(world, band).layer) return;
  passLine(world, band, index);
  for (const member of onlineMembers(world, band)) {
    if (nextPosition(index)) passOldFinds(member);
    member.beforeCommit(sendBandState);
  }
}

/** Where a line has only finds, whoever has taken them with another band this season finds nothing that holds him up. */
export function passOldFinds(player: Player): void {
  const band = bandOf(player);
  if (!band) return;
  const { layer } = climbOf(player.world, band);
  const isTaken = (id: number) =>
    eventTemp(id)?.type !== EXPEDITION_BOSS && triggerEvents.of(player)[id]?.state === EVENT_DONE;
  if (eventsAt(layer).every(isTaken)) openNext(player.world, band, layer);
}

/** A find of the expedition, such as a chest or a mine, has been taken. */
export function findTaken(player: Player, { index = 0 }: TriggerEventTemp): void {
  const band = bandOf(player);
  if (band && index > 0) openNext(player.world, band, index);
}

/** The list ranks bands by the last line that they have passed this season. */
function passLine(world: World, band: Band, position: number): void {
  const scorer = { world, id: band.id };
  climbOf(world, band).layer = nextPosition(position) ?? position;
  addRankScore(scorer, RankType.DIVINEXP_RANK, position - rankScoreOf(scorer, RankType.DIVINEXP_RANK));
}

/** Bands of residents alone get on as well. They slip past the bosses, which are left to players who join them. */
export function letResidentsClimb(world: World): void {
  // Nobody has climbed yet in a season that begins now.
  if (everySeason(world)) return;
  const positions = allPositions();
  for (const band of allBands(world)) {
    const members = membersOf(world, band);
    if (!members.every(isResident)) continue;
    const { least, most } = PACE;
    const pace = members[0]?.chance(`divine season ${seasonOf(world).period}`).between(least, most) ?? least;
    const reached = positions.indexOf(rankScoreOf({ world, id: band.id }, RankType.DIVINEXP_RANK));
    const next = positions[reached + world.randomBelow(Math.floor(pace) + 1)];
    if (next !== undefined) passLine(world, band, next);
  }
}
