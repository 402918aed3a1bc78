/*
 * Gathers what a player sees of the factory and pushes it to his client. The records here hold his
 * tries, pauses, jeers, search results and log, which the modules for fights, calls and jeers read
 * and change. sendFactory builds the whole state afresh from these records and the bonds, so it
 * has to run after a change, and tell joins it with a log entry.
 */
import { type Player, playerRecord } from "@sandbox/server/runtime";
import { DAY_SECONDS } from "@/core/time/units";
import { nearest } from "@/core/utils/lists";
import {
  type CatchLogEntry,
  FactoryPush,
  type HumanRecord,
  Identity,
  type Jeer,
  LogType,
  Side,
  Tie,
} from "@/warband/factory/protocol";
import { catchRules, productOfWork, rescueRules } from "@/warband/factory/rules";
import { BandSwitch } from "@/warband/model/rules";
import { powerOf } from "../../core/player/power";
import { isOpen } from "../../core/switches";
import { dailyTries } from "../../pvp/tries";
import { allPeople, capOf, isResident, type Person, personById, portraitOf } from "../../social/people/people";
import { bandOf, membersOf } from "../bands";
import { bondOf, books, isBound, isGuarded, minersOf, stocks, workFor } from "./bonds";

/** People to catch on the player's screen. */
const SEEN = 6;
/** Who of the residents is worth a fight: so many whose power is nearest to this share of the player's. */
const WORTHY = { share: 0.7, most: 30 };
const LOG_DAYS = 7;
const LOGS_KEPT = 30;

export const catches = dailyTries("factoryCatches", catchRules);
export const rescues = dailyTries("factoryRescues", rescueRules);
/**
 * Look, defy and help hold the second from which the deed is allowed again, help by channel;
 * jeered holds the time of the deed itself, and its pause is added when it is checked.
 */
export const visits = playerRecord("factory", () => ({
  seen: [] as number[],
  look: 0,
  defy: 0,
  help: {} as Record<number, number>,
  jeers: {} as Record<number, Jeer>,
  /** By uid: when the player has last jeered at somebody. */
  jeered: {} as Record<number, number>,
}));
export const logs = playerRecord("factoryLog", () => ({ entries: [] as CatchLogEntry[] }));

/**
 * Two people without a band are no mates. Somebody in a band counts as his own mate, so callers
 * who care compare the ids first.
 */
export const areMates = (one: Person, other: Person): boolean => {
  const band = bandOf(one);
  return band !== undefined && band.id === bandOf(other)?.id;
};

function tieTo(viewer: Player, person: Person): number {
  if (person.id === viewer.id) return Tie.Player;
  return areMates(viewer, person) ? Tie.Mate : Tie.Others;
}

/** What a player sees of somebody. */
export function humanOf(viewer: Player, person: Person, withMiners = true): HumanRecord {
  const bond = bondOf(person);
  const miners = minersOf(person);
  const master = bond && personById(viewer.world, bond.owner);
  const side = person.id === viewer.id ? Side.Self : areMates(viewer, person) ? Side.Mate : Side.Stranger;
  // The last three parts are spread in only where they apply, so a free person without miners
  // carries none of them. The check on miners also keeps Math.min from an empty list, for which it
  // gives Infinity.
  return {
    ...portraitOf(person),
    cap: capOf(person),
    teamIdentity: side,
    identity: bond ? Identity.Miner : miners.length > 0 ? Identity.Master : Identity.Free,
    miners: withMiners ? miners.map((miner) => humanOf(viewer, miner, false)) : [],
    ...(miners.length > 0 && { masterType: Math.min(...miners.map((miner) => tieTo(viewer, miner))) }),
    ...(master && { slaveType: tieTo(viewer, master), master: { uid: master.id, name: master.name } }),
    ...(bond && { grasp_time: bond.until, ot: bond.ot, perf: bond.perf, saleSelf: bond.saleSelf }),
  };
}

export const fellowsOf = (player: Player): Person[] => {
  const band = bandOf(player);
  return band ? membersOf(player.world, band).filter(({ id }) => id !== player.id) : [];
};

/**
 * Asked twice: when people are drawn, and again whenever the list is sent, since somebody may have
 * been caught or joined the band in between.
 */
const canBeCaught = (player: Player, person: Person): boolean =>
  person.id !== player.id &&
  !areMates(player, person) &&
  !isBound(person) &&
  !isGuarded(person) &&
  (isResident(person) || isOpen(person, BandSwitch.BlackFactory));

/** Real players first, so that they meet. */
export function lookForPeople(player: Player): void {
  const people = allPeople(player.world).filter((person) => canBeCaught(player, person));
  // Players take at most three of the six places; residents fill whatever is left.
  const players = people.filter((person) => !isResident(person)).slice(0, SEEN / 2);
  // At least 1, so that the division below never has a zero under it.
  const wanted = Math.max(1, WORTHY.share * powerOf(player));
  // The logarithm measures by ratio, not by difference. For a power of 1000 the aim is 700, and
  // 350 and 1400 are equally far from it, half and double.
  const others = nearest(people.filter(isResident), WORTHY.most, (person) =>
    Math.abs(Math.log(capOf(person) / wanted)),
  );
  const seen = players.map(({ id }) => id);
  while (seen.length < SEEN && others.length > 0) {
    // Each resident drawn is taken out of the list, so nobody appears twice. With too few
    // candidates the list stays shorter than six.
    const [next] = others.splice(player.world.randomBelow(others.length), 1);
    if (next) seen.push(next.id);
  }
  visits.of(player).seen = seen;
}

export function sendFactory(player: Player): void {
  // Nothing is lost by skipping players who are away: the state is sent in full at login.
  if (!player.online) return;
  const { look, defy, help, jeers, seen } = visits.of(player);
  const fellows = fellowsOf(player);
  const [caught, rescued] = [catches.of(player), rescues.of(player)];
  // People seen earlier who can no longer be caught are left out, not replaced, so fewer than six
  // may be shown until the next look.
  player.push(FactoryPush.info, {
    team: [player, ...fellows].map((person) => humanOf(player, person)),
    rl: seen
      .map((id) => personById(player.world, id))
      .filter((person) => canBeCaught(player, person))
      .map((person) => humanOf(player, person)),
    tbwsl: fellows.flatMap(minersOf).map((miner) => humanOf(player, miner, false)),
    g_c: caught.count,
    b_g_c: caught.bought,
    s_c: rescued.count,
    b_s_c: rescued.bought,
    rt: look,
    st: defy,
    help,
    ridicule: jeers,
    ac: productOfWork(workFor(player)),
    bws_last_ctime: stocks.of(player).collected,
    book: books.of(player).entries,
  });
}

export function sendLog(player: Player): void {
  const record = logs.of(player);
  // Old entries are dropped here, on sending, and not by a timer; one goes as soon as its second
  // of expiry is reached.
  record.entries = record.entries.filter(({ expiration }) => expiration > player.second);
  const entriesOf = (kind: number) => record.entries.filter(({ type }) => type === kind);
  player.push(FactoryPush.log, { m_1: entriesOf(LogType.Puppets), m_2: entriesOf(LogType.Factory) });
}

export function writeLog(player: Player, type: number, lt: number, other: Person): void {
  const expiration = player.second + LOG_DAYS * DAY_SECONDS;
  const record = logs.of(player);
  // Portrait and strength are copied in as they are now, so the entry goes on showing the other as
  // he was at the time.
  const entry = { ...portraitOf(other), cap: capOf(other), type, lt, expiration };
  // The newest comes first, and the limit of 30 covers both kinds together, so many catches can
  // push out puppets.
  record.entries = [entry, ...record.entries].slice(0, LOGS_KEPT);
  sendLog(player);
}

/** Writes into somebody's log, and shows him how he stands now. */
export function tell(person: Person, lt: number, other: Person): void {
  // Residents have no log and no client, so callers may pass anybody.
  if (isResident(person)) return;
  writeLog(person, LogType.Factory, lt, other);
  sendFactory(person);
}
