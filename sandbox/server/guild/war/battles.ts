/*
 * Carries a guild war battle from pairing to payout. A battle is stored with empty armies first,
 * gets its fighters and a fixed end when it begins, and then moves on through one timer that takes
 * whatever steps are due and either sets itself again or closes the battle. Players on the war map
 * are pushed each step as it is taken, while an unwatched battle catches up in batches. The Battle
 * object and each guild's roster are the shared state: the roster names the one battle that counts
 * for its guild, and that link decides who watches, who is recorded and who is paid.
 */
import {
  MINUTE,
  type Player,
  SECOND,
  serverEvent,
  type World,
  worldCollection,
  worldTimer,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PER_MILLE } from "@/core/utils/shares";
import { type BestFighter, GuildWarPush, type KillList, type KillStreak } from "@/guild/war/protocol";
import { GUILD_WAR_MAP, GUILD_WAR_SCENES, WAR_PRIZE } from "@/guild/war/rules";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { cardOf, isResident, personById } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { mapOf } from "../../world/maps";
import { championOf } from "../formation/champions";
import {
  type Army,
  armyOf,
  bestOf,
  type Fall,
  type FormationStep,
  formationFor,
  STEP_TIME,
  standing,
  stateIn,
  strengthLeft,
  takeDueSteps,
} from "../formation/formation";
import type { SkilledFight } from "../formation/skills";
import { completeSquads } from "../formation/squads";
import { findGuild, type Guild, guildOf, nameOfGuild, onlineMembers, positionIn } from "../guilds";
import { otherSide, SIDES, type Side } from "../sides";
import { noteWar, type Roster, rosterOf } from "./rosters";

/** Two guilds of a war. Until it begins, the armies are empty. */
export interface Battle extends SkilledFight {
  id: number;
  event: number;
  /**
   * The position is the side: index 0 here matches index 0 in armies, and sideOf, killsOf and
   * settleFor rely on that.
   */
  guilds: [number, number];
  hasBegun: boolean;
  isOver: boolean;
  /**
   * In world time, and 0 until the battle begins.
   */
  endsAt: number;
}

/** What a battle adds to a fighter's week. */
const POINTS = { part: 5, kill: 10, victory: 30 };
/** No battle is decided beforehand: each army has its good and bad days, and an outnumbered one fights harder. */
const FORM = { least: 0.7, most: 1.3 };
/**
 * An exponent on the ratio of army sizes, so that numbers still count but a small army is not
 * hopeless.
 */
const COURAGE = 1 / 3;
/** While nobody watches, the steps are made up for this often. */
const UNSEEN_PAUSE = MINUTE;

export const battles = worldCollection<Battle>("guildWarBattles");

/**
 * Builds new objects on each call, so the two armies of a battle never share their records.
 */
const emptyArmy = (): Army => ({ squads: {}, soldiers: {} });

/**
 * Only pairs the guilds. Until beginBattle runs, runBattle ignores the entry and endBattle simply
 * deletes it.
 */
export function matchGuilds(world: World, event: number, guilds: readonly [Guild, Guild]): void {
  const id = battles.nextId(world);
  battles.set(world, id, {
    id,
    event,
    guilds: [guilds[0].id, guilds[1].id],
    hasBegun: false,
    isOver: false,
    endsAt: 0,
    ready: {},
    seed: world.randomBelow(2 ** 31),
    step: 0,
    nextAt: 0,
    armies: [emptyArmy(), emptyArmy()],
  });
  // A guild that stands in for a second foe keeps its own battle.
  for (const guild of guilds) rosterOf(world, guild, event).battle ||= id;
}

/** The battle of a guild in this war. */
export function battleOf(world: World, roster: Roster): Battle | undefined {
  // A roster keeps its id even after beginBattle or endBattle has deleted the battle, so callers
  // must be ready for undefined.
  return roster.battle ? battles.get(world, roster.battle) : undefined;
}

/**
 * A guild that is not in the battle at all also comes out as side 1, so membership has to be
 * checked first, as battleAround does through isOwn.
 */
export const sideOf = ({ guilds }: Battle, guild: Guild): Side => (guilds[0] === guild.id ? 0 : 1);

/** The battle whose map the player is on. */
export function battleAround(player: Player): { battle: Battle; guild: Guild; side: Side } | undefined {
  if (mapOf(player)?.id !== GUILD_WAR_MAP) return undefined;
  const guild = guildOf(player);
  const battle = guild && battles.all(player.world).find((each) => isOwn(player.world, each, guild));
  return battle && { battle, guild, side: sideOf(battle, guild) };
}

/**
 * Being listed is not enough. If A meets B in battle 1 and then stands in against C in battle 2,
 * A's roster still names battle 1, so battle 2 is C's own but not A's.
 */
const isOwn = (world: World, battle: Battle, guild: Guild): boolean =>
  battle.guilds.includes(guild.id) && rosterOf(world, guild, battle.event).battle === battle.id;

/**
 * Compares by identity, so pass the object held in the collection and not a copy.
 */
export const watchersOf = (world: World, battle: Battle): Player[] =>
  world.onlinePlayers().filter((player) => battleAround(player)?.battle === battle);

export function beginBattle(world: World, battle: Battle, endsAt: number): void {
  const [own, foe] = battle.guilds.map((id) => findGuild(world, id));
  // If either guild is gone, the battle is dropped without a winner, a record or a prize.
  if (!own || !foe) {
    battles.delete(world, battle.id);
    return;
  }
  const muster = (guild: Guild) => {
    const roster = rosterOf(world, guild, battle.event);
    // Must come before armyOf, which builds the army from these same squads; the champion in turn
    // is chosen with the finished army.
    completeSquads(world, guild, roster.squads);
    const army = armyOf(world, roster.squads);
    return { ...army, boss: championOf(guild, army) };
  };
  const armies: [Army, Army] = [muster(own), muster(foe)];
  // An empty army counts as one soldier, which keeps the division below from hitting zero.
  const sizes = armies.map(({ soldiers }) => Math.max(1, Object.keys(soldiers).length));
  for (const side of SIDES) {
    // With 10 soldiers against 80, the small army has odds of 8 and a cube root of 2, so its zeal
    // lies between 1.4 and 2.6. The large one has odds of 1/8 and a root of 0.5, so between 0.35
    // and 0.65.
    const odds = (sizes[otherSide(side)] ?? 1) / (sizes[side] ?? 1);
    armies[side].zeal = world.randomBetween(FORM) * odds ** COURAGE;
  }
  Object.assign(battle, { armies, hasBegun: true, endsAt, nextAt: world.now + STEP_TIME });
  battleStep.set(world, world.now + UNSEEN_PAUSE, battle.id);
}

const battleStep = worldTimer("guildWarStep", (world, id) => {
  const battle = battles.get(world, id);
  if (battle) runBattle(world, battle);
});

export const battleTimers = [battleStep];

/**
 * Takes the steps that are due. A battle that is watched goes on step by step.
 * @param newcomer Is not shown what nobody has watched.
 */
export function runBattle(world: World, battle: Battle, newcomer?: Player): void {
  if (!battle.hasBegun || battle.isOver) return;
  // Taken once, before the steps, so the same players are shown all steps of this run and decide
  // the next pause.
  const watchers = watchersOf(world, battle);
  const informed = watchers.filter((player) => player !== newcomer);
  const isDecided = () => isFought(battle);
  // The cap at endsAt matters because an unwatched battle may wake up to a minute late; steps
  // beyond the end must not count.
  takeDueSteps(battle, Math.min(world.now, battle.endsAt), isDecided, (step) =>
    showStep(world, battle, informed, step),
  );
  // Every run either ends the battle or sets the timer again; without the latter an unwatched
  // battle would stand still.
  if (isDecided() || world.now >= battle.endsAt) endBattle(world, battle);
  else battleStep.set(world, watchers.length > 0 ? battle.nextAt : world.now + UNSEEN_PAUSE, battle.id);
}

/** A champion has fallen, or nobody is left to fight. */
const isFought = ({ armies }: Battle): boolean =>
  armies.some(({ boss }) => !boss || boss.left <= 0) ||
  !armies.some(({ soldiers }) => Object.values(soldiers).some(standing));

export function showStep(world: World, battle: Battle, watchers: readonly Player[], step: FormationStep): void {
  if (watchers.length === 0) return;
  // Worked out once for all watchers, as the news is the same for both sides.
  const streaks = step.falls.filter(({ streak }) => streak > 0).map((fall) => streakNews(world, fall));
  for (const player of watchers) {
    for (const attack of step.attacks) player.push(MapPush.guildWarDamage, attack);
    for (const streak of streaks) player.push(GuildWarPush.streak, streak);
    if (step.falls.length > 0) player.push(GuildWarPush.kills, killsOf(world, battle));
    if (step.falls.length > 0 || step.hasRelieved) sendFormation(player, battle);
    sendStrength(player, battle);
  }
}

function streakNews(world: World, { by, id, streak }: Fall): KillStreak {
  const [attacker, defender] = [cardOf(personById(world, by)), cardOf(personById(world, id))];
  return {
    count: streak,
    aname: attacker.name,
    asex: attacker.sex,
    ahead: attacker.head,
    dname: defender.name,
    dsex: defender.sex,
    dhead: defender.head,
  };
}

function sendStrength(player: Player, { armies }: Battle): void {
  const side = battleAround(player)?.side ?? 0;
  // Rounded up, so an army with anything left never shows as 0. The viewer's own side goes first
  // in the pair pushed below.
  const shares = armies.map((army) => Math.ceil(PER_MILLE * strengthLeft(army)));
  player.push(GuildWarPush.strength, [shares[side] ?? 0, shares[otherSide(side)] ?? 0]);
}

export function sendFormation(player: Player, battle: Battle): void {
  const side = battleAround(player)?.side ?? 0;
  player.push(GuildWarPush.battle, { ...formationFor(player.world, battle, side), e: battle.endsAt / SECOND });
  sendSkills(player, battle);
}

export function sendSkills(player: Player, battle: Battle, jt = 0): void {
  const army = battle.armies[battleAround(player)?.side ?? 0];
  player.push(GuildWarPush.skills, { skill: battle.ready[player.id] ?? {}, iss: stateIn(army, player.id), jt });
}

export function sendBattle(player: Player, battle: Battle): void {
  sendFormation(player, battle);
  sendStrength(player, battle);
}

/** Who has felled how many, by guild. */
export function killsOf(world: World, { guilds, armies }: Battle): KillList {
  // Keyed by guild id, with soldiers who have felled nobody listed at 0.
  return Object.fromEntries(
    armies.map(({ soldiers }, side) => [
      guilds[side],
      Object.values(soldiers).map(({ id: uid, kills: kc }) => ({ uid, name: personById(world, uid).name, kc })),
    ]),
  );
}

function bestFighter(world: World, { armies }: Battle): BestFighter | undefined {
  const best = bestOf(...armies);
  const person = best && personById(world, best.id);
  if (!person) return undefined;
  const { name, head, hfrm, sex, svip: vip } = cardOf(person);
  const guild = guildOf(person);
  return { pd: guild && positionIn(guild, person), name, head, hfrm, sex, vip, kc: best.kills };
}

/** A guild has won whose champion stands alone; when time is up, the one that has more left. */
export function winnerOf({ armies }: Battle): Side {
  const [own, foe] = armies;
  // A missing champion counts as fallen, as in isFought. Side 0 is checked first, so side 1 wins
  // if both have fallen, while equal strength at the end of time goes to side 0.
  if ((own.boss?.left ?? 0) <= 0) return 1;
  if ((foe.boss?.left ?? 0) <= 0) return 0;
  return strengthLeft(own) >= strengthLeft(foe) ? 0 : 1;
}

/** The battle of the player's guild is over. */
export const battleEnded = serverEvent();

export function endBattle(world: World, battle: Battle): void {
  // Makes a second call harmless: nobody is recorded or paid twice.
  if (battle.isOver) return;
  if (!battle.hasBegun) {
    battles.delete(world, battle.id);
    return;
  }
  const watchers = watchersOf(world, battle);
  // Set before anything is paid, so that the guard above already holds. The battle stays in the
  // collection, and battleAround can still find it afterwards.
  battle.isOver = true;
  battleStep.cancel(world, battle.id);
  for (const side of SIDES) settleFor(world, battle, side, watchers);
  // Only after both sides are settled, so listeners find points and prizes already given.
  for (const id of battle.guilds) {
    const guild = findGuild(world, id);
    for (const member of guild ? onlineMembers(world, guild) : []) battleEnded.emit(member);
  }
}

/** Notes the battle in a guild's history, and pays those of its fighters who are still members. */
function settleFor(world: World, battle: Battle, side: Side, watchers: readonly Player[]): void {
  const guild = findGuild(world, battle.guilds[side]);
  // A guild standing in for a second foe gets no record, points or prize from this battle; its
  // opponent is still settled.
  if (!guild || !isOwn(world, battle, guild)) return;
  const foe = nameOfGuild(world, battle.guilds[otherSide(side)]);
  const won = winnerOf(battle) === side;
  const soldiersOf = (each: Side) => Object.values(battle.armies[each].soldiers);
  noteWar(world, guild, {
    rn1: guild.name,
    rm1: soldiersOf(side).length,
    rn2: foe,
    rm2: soldiersOf(otherSide(side)).length,
    rt: world.second,
    rr: won ? 1 : 0,
  });
  for (const { id, kills } of soldiersOf(side).filter((soldier) => soldier.id in guild.members)) {
    const person = personById(world, id);
    // Three kills and a victory make 5 + 30 + 30 = 65 points, and the same kills in a defeat 35.
    // Residents earn points too, but no goods.
    addRankScore(person, RankType.GUILD_WAR, POINTS.part + POINTS.kill * kills + (won ? POINTS.victory : 0));
    if (!isResident(person)) pay(person, won, foe, watchers.includes(person));
  }
  // Members who came only to look are included; showResult gives them an empty list of awards.
  for (const player of watchers.filter(({ id }) => id in guild.members)) showResult(player, battle, won);
}

const prizeOf = (won: boolean) => previewGoods(won ? WAR_PRIZE.victory : WAR_PRIZE.defeat);

/** Whoever doesn't watch has his share by mail. */
function pay(player: Player, won: boolean, foe: string, isThere: boolean): void {
  // Quiet, as the result pushed to watchers afterwards lists the same goods.
  if (isThere) giveOrMail(player, prizeOf(won), GoodsReason.Quiet);
  else sendMail(player, { key: won ? "guild_war_won" : "guild_war_lost", args: [foe], goods: prizeOf(won) });
}

function showResult(player: Player, battle: Battle, won: boolean): void {
  // Only decides what is displayed; the goods themselves were handed out by pay.
  const fought = battle.armies.some(({ soldiers }) => player.id in soldiers);
  player.push(MapPush.result, {
    stype: GUILD_WAR_SCENES[0],
    r: won ? MapOutcome.Win : MapOutcome.Loss,
    awards: fought ? [...prizeOf(won)] : [],
    mvp_player: bestFighter(player.world, battle),
  });
}
