import {
  arg,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  SECOND,
  sessionMemory,
  type World,
  when,
  worldCollection,
  worldTimer,
} from "@sandbox/server/runtime";
import { type BossTemp, bossAttributes } from "@/battle/room/rules";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { CampType } from "@/pve/campaign/camps";
import {
  BOSS_OVER,
  RELIC_SWITCH,
  RelicDeed,
  RelicOp,
  type SouthRelicBossVo,
  SouthRelicPush,
  SouthRelicRequest,
} from "@/pve/southRelic/protocol";
import {
  bossRewards,
  FIGHT_SECONDS,
  type RelicStar,
  summonCost,
  themeBuff,
  withExtraCoins,
} from "@/pve/southRelic/rules";
import { ChatType } from "@/social/chat/ChatType";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import { starOf } from "../../advance/shared/cards";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { loseFight } from "../../battle/bossRoom/fight";
import { fightOf } from "../../battle/bossRoom/Room";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { ensurePosition, guildOf } from "../../guild/guilds";
import { roomOf, sayIn } from "../../social/chat/rooms";
import { senderOf } from "../../social/chat/sender";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { cardOf, isResident, type Person, personById, residents } from "../../social/people/people";
import { mapLeft, refuseEntry } from "../../world/maps";
import { countDeed, scorePoints } from "./activities";
import { buyChallenge, obstacleOf, relicRecordOf, spendChallenge, todayOf } from "./challenges";
import { ensureSeason, type RunningSeason, seasonNow } from "./season";

interface RelicBoss {
  id: number;
  /** Of its `RunningSeason`. */
  event: number;
  mapId: number;
  season: string;
  owner: number;
  grade: number;
  /** As strong as this chapter's boss. */
  chapter: number;
  endsAt: number;
  /** What adds to its coins. */
  stars: readonly RelicStar[];
  /** By the id of the fighter. */
  damage: Record<number, number>;
  claimed: number[];
}

const STAYS = 60 * MINUTE;
/** A boss of the first grade, and what each further one adds. */
const LIFE = { first: 1.5, grade: 0.25 };
/** Residents lend a hand this often, with such a share of the boss's life. */
const HELP = { pause: 6 * MINUTE, afterCall: 20 * SECOND, least: 0.03, most: 0.08 };
/** So many bosses of residents stand at any time, up to such a grade. */
const OF_RESIDENTS = { bosses: 3, grade: 6 };
const LISTED = 12;
const LISTED_PLACES = 10;
/** What each fighter scores for a fallen boss, for each of its grades. */
const POINTS_PER_GRADE = 10;
const CALL_FOR_HELP = 1;

const bosses = worldCollection<RelicBoss>("southRelicBosses");
/** The boss that the player has chosen, and the damage of the present fight. */
const chosen = sessionMemory(() => ({ boss: 0, damage: 0 }));

// The bosses

function tempOf({ mapId, chapter, grade }: RelicBoss): BossTemp | undefined {
  const row = TemplateManager.getRow("bosstemp", mapId);
  return row && { ...row, chapter, lifeScale: LIFE.first + LIFE.grade * (grade - 1) };
}

const woundsOf = ({ damage }: RelicBoss): number => sumOf(Object.values(damage), (each) => each);

function lifeOf(boss: RelicBoss): { hp: number; mhp: number } {
  const temp = tempOf(boss);
  const mhp = temp ? bossAttributes(temp).hp : 0;
  return { hp: Math.max(0, mhp - woundsOf(boss)), mhp };
}

const isAlive = (boss: RelicBoss): boolean => lifeOf(boss).hp > 0;

const rankingOf = ({ damage }: RelicBoss): number[] =>
  Object.entries(damage)
    .sort(([, a], [, b]) => b - a)
    .map(([id]) => Number(id));

/** Those who have hurt it, and its owner. */
const payeesOf = (boss: RelicBoss): number[] => [...new Set([boss.owner, ...rankingOf(boss)])];

const isPaying = (boss: RelicBoss, { id }: Person): boolean =>
  !isAlive(boss) && payeesOf(boss).includes(id) && !boss.claimed.includes(id);

const standing = (world: World): RelicBoss[] => bosses.all(world).filter(isAlive);

function recordOf(player: Player, boss: RelicBoss): SouthRelicBossVo {
  const { world } = player;
  const ranking = rankingOf(boss);
  const life = lifeOf(boss);
  return {
    ...{ id: boss.id, owner: boss.owner, grade: boss.grade, ...life },
    name: personById(world, boss.owner).name,
    type: life.hp > 0 ? 0 : BOSS_OVER,
    bct: Math.floor(boss.endsAt / SECOND),
    r: ranking.indexOf(player.id) + 1,
    rank: ranking.slice(0, LISTED_PLACES).map((id) => {
      const { name: n, sex, head: h, hfrm: f, svip: v, cap: c } = cardOf(personById(world, id));
      return { u: id, n, s: boss.damage[id] ?? 0, sex, h, f, v, c };
    }),
  };
}

/** The player's own boss comes first, then what pays, those of the guild and those of other players. */
function seenBy(player: Player): RelicBoss[] {
  const guild = guildOf(player);
  const nearness = (boss: RelicBoss): number => {
    if (boss.owner === player.id) return 0;
    if (isPaying(boss, player)) return 1;
    if (guild?.members[boss.owner]) return 2;
    return isResident(personById(player.world, boss.owner)) ? 4 : 3;
  };
  return bosses
    .all(player.world)
    .filter((boss) => isAlive(boss) || isPaying(boss, player))
    .sort((a, b) => nearness(a) - nearness(b) || a.id - b.id)
    .slice(0, LISTED);
}

function send(player: Player): void {
  if (!seasonNow(player.world)) return;
  const { grade, count, countTime, best, helped } = relicRecordOf(player);
  player.push(SouthRelicPush.info, {
    bosses: seenBy(player).map((boss) => recordOf(player, boss)),
    ...{ grade, count, countTime, best, helped },
    ...todayOf(player),
  });
}

function tell(world: World): void {
  for (const player of world.onlinePlayers()) player.beforeCommit(send);
}

const crewOf = (bossId: number): string => `relic${bossId}`;

const fightersBefore = (world: World, { id }: RelicBoss): Player[] =>
  world.onlinePlayers().filter((player) => fightOf(player)?.room.key.startsWith(`crew ${crewOf(id)} `));

/** A boss that has not fallen by then leaves, in the middle of a fight as well. */
const leaving = worldTimer("southRelicLeaves", (world, id) => {
  const boss = bosses.get(world, id);
  if (!boss || !isAlive(boss)) return;
  for (const player of fightersBefore(world, boss)) {
    const room = fightOf(player)?.room;
    if (room) loseFight(player, room, "timeout");
  }
  bosses.delete(world, id);
  tell(world);
});

const isFought = (world: World, boss: RelicBoss): boolean => fightersBefore(world, boss).length > 0;

/** A resident lends a hand, unless players stand before the boss. */
const help = worldTimer("southRelicHelp", (world, id) => {
  const boss = bosses.get(world, id);
  if (!boss || !isAlive(boss)) return;
  const helper = world.pick(residents(world));
  if (helper && !isFought(world, boss)) {
    const share = HELP.least + world.random() * (HELP.most - HELP.least);
    strike(boss, helper, Math.ceil(share * lifeOf(boss).mhp));
    tell(world);
  }
  if (isAlive(boss)) help.set(world, world.now + HELP.pause, id);
});

function call(season: RunningSeason, owner: Person, grade: number, chapter: number): void {
  const { world } = owner;
  const id = bosses.nextId(world);
  const endsAt = Math.min(world.now + STAYS, season.endsAt * SECOND);
  const {
    event,
    mapId,
    key,
    season: { stars },
  } = season;
  bosses.set(world, id, {
    ...{ id, event, mapId, season: key, owner: owner.id, grade, chapter, endsAt, stars },
    damage: {},
    claimed: [],
  });
  leaving.set(world, endsAt, id);
  help.set(world, world.now + HELP.pause, id);
}

/** Residents have called bosses, as strong as that of the player who looks for some. */
function callOthers(player: Player, season: RunningSeason): void {
  const { world } = player;
  const owners = new Set(standing(world).map(({ owner }) => owner));
  const others = residents(world);
  const free = others.filter(({ id }) => !owners.has(id));
  const missing = OF_RESIDENTS.bosses - (others.length - free.length);
  const first = Math.floor(world.random() * free.length);
  for (const owner of [...free.slice(first), ...free].slice(0, Math.max(0, missing))) {
    call(season, owner, 1 + Math.floor(world.random() * OF_RESIDENTS.grade), profileOf(player).chapter);
  }
}

/** Takes life from a boss. Whoever has hurt it scores once it falls, and its owner's next one is greater. */
function strike(boss: RelicBoss, fighter: Person, damage: number): void {
  const { world } = fighter;
  const done = Math.min(damage, lifeOf(boss).hp);
  if (done <= 0) return;
  boss.damage[fighter.id] = (boss.damage[fighter.id] ?? 0) + done;
  if (isAlive(boss)) return;

  for (const id of payeesOf(boss)) {
    const person = personById(world, id);
    if (isResident(person)) continue;
    if (id === boss.owner) relicRecordOf(person).grade = Math.max(relicRecordOf(person).grade, boss.grade + 1);
    if (!boss.damage[id]) continue;
    scorePoints(person, POINTS_PER_GRADE * boss.grade);
    countDeed(person, RelicDeed.Victory);
  }
  forgetPaid(world, boss);
}

/** A fallen boss stays for as long as it owes a player something. */
function forgetPaid(world: World, boss: RelicBoss): void {
  if (!payeesOf(boss).some((id) => !isResident(personById(world, id)) && !boss.claimed.includes(id))) {
    bosses.delete(world, boss.id);
  }
}

// The fight

const bossFor = (player: Player): RelicBoss | undefined => bosses.get(player.world, chosen.of(player).boss);

const mode: BossMode = {
  shared: true,
  crew: (player) => ({ id: crewOf(chosen.of(player).boss), helpers: [] }),
  timeLimit: FIGHT_SECONDS * SECOND,
  showsTime: true,
  admit(player) {
    const season = seasonNow(player.world) ?? refuseEntry("no season runs");
    const boss = bossFor(player);
    if (!boss || !isAlive(boss)) refuseEntry("the boss is gone");
    const obstacle = obstacleOf(player);
    if (obstacle) refuseEntry(obstacle);
    spendChallenge(player);
    countDeed(player, RelicDeed.Fight);
    chosen.of(player).damage = 0;
    const buff = themeBuff(season.season.theme);
    if (buff) player.push(MapPush.buffs, [{ id: player.id, buff, caster: player.id }]);
  },
  boss(player) {
    const boss = bossFor(player);
    return boss && tempOf(boss);
  },
  wounds(player) {
    const boss = bossFor(player);
    return boss ? woundsOf(boss) : 0;
  },
  hurt(player, _mapId, damage) {
    const boss = bossFor(player);
    if (!boss || !isAlive(boss)) return;
    const fight = chosen.of(player);
    const { best } = relicRecordOf(player);
    fight.damage += damage;
    best[boss.owner] = Math.max(best[boss.owner] ?? 0, fight.damage);
    strike(boss, player, damage);
  },
  // Whoever has fought it is paid from the list.
  rewards: () => [],
  settle(player) {
    tell(player.world);
    return undefined;
  },
};

/** Does what the player's best fight against this owner's bosses did, without another fight. */
function sweep(player: Player, id: number): void {
  ensureSeason(player);
  const boss = bosses.get(player.world, id);
  const refusal = !boss || !isAlive(boss) ? "southrelic26" : obstacleOf(player);
  if (!boss || refusal || isFought(player.world, boss)) {
    player.push(SouthRelicPush.sweepError, { tip: refusal ?? "southrelic_fought" });
    return;
  }
  const damage = relicRecordOf(player).best[boss.owner] ?? 0;
  ensure(damage > 0, "never fought");
  spendChallenge(player);
  countDeed(player, RelicDeed.Fight);
  const before = woundsOf(boss);
  strike(boss, player, damage);
  const { hp: nhp, mhp } = lifeOf(boss);
  player.push(SouthRelicPush.sweep, {
    stype: TemplateManager.getRow("maptemp", boss.mapId)?.type ?? CampType.SouthRelic,
    r: nhp > 0 ? MapOutcome.Loss : MapOutcome.Win,
    damage: woundsOf(boss) - before,
    ...{ nhp, mhp, grade: boss.grade },
    ...(nhp <= 0 && { lase_player: cardOf(player) }),
  });
  tell(player.world);
}

// Requests

function summon(player: Player): void {
  ensureOpen(player, RELIC_SWITCH);
  const season = ensureSeason(player);
  const owns = bosses.all(player.world).some((boss) => boss.owner === player.id && !boss.claimed.includes(player.id));
  ensure(!owns, "has a boss already");
  charge(player, summonCost(), GoodsReason.Use);
  call(season, player, relicRecordOf(player).grade, profileOf(player).chapter);
  countDeed(player, RelicDeed.Summon);
  tell(player.world);
}

/** Looks at the bosses, and may choose one to fight. A fight that is on stays with its boss. */
function look(player: Player, boss: number | null): void {
  ensureOpen(player, RELIC_SWITCH);
  callOthers(player, ensureSeason(player));
  if (boss && !fightOf(player)) chosen.of(player).boss = boss;
  send(player);
}

function shareOf(boss: RelicBoss, player: Player): GoodsAmount[] {
  const bonus = sumOf(boss.stars, (star) => (starOf(player, star) > 0 ? star.rate : 0));
  const place = rankingOf(boss).indexOf(player.id) + 1;
  return withExtraCoins(bossRewards(boss.event, place, boss.grade, boss.owner === player.id), bonus);
}

function claim(player: Player, id: number): void {
  const boss = bosses.get(player.world, id);
  if (!boss || !isPaying(boss, player)) refuseWithTip("funny2");
  boss.claimed.push(player.id);
  giveOrMail(player, shareOf(boss, player), GoodsReason.Reward);
  forgetPaid(player.world, boss);
  send(player);
}

function callForHelp(player: Player): void {
  const { world } = player;
  const record = relicRecordOf(player);
  const now = Math.floor(player.now / SECOND);
  const boss = standing(world).find(({ owner }) => owner === player.id) ?? refuseWithTip("southrelic50");
  ensurePosition(player);
  ensure(now >= record.helped + StaticData.SOUTH_RELIC_CD, "too soon after the last call");
  record.helped = now;
  const room = roomOf(player, ChatType.CHANNEL_13);
  if (room) {
    const line = { ...senderOf(player), op: ChatType.CHANNEL_13, ac: CALL_FOR_HELP, bossLv: boss.grade };
    sayIn(world, room, line);
  }
  help.set(world, world.now + HELP.afterCall, boss.id);
  send(player);
}

/** After a season, its fallen bosses mail what they still owe. */
function settle(world: World): void {
  const season = seasonNow(world)?.key;
  for (const boss of bosses.all(world).filter((each) => each.season !== season)) {
    for (const person of payeesOf(boss).map((id) => personById(world, id))) {
      if (isResident(person) || !isPaying(boss, person)) continue;
      const goods = shareOf(boss, person);
      if (goods.length > 0) sendMail(person, { key: "south_relic_share", goods });
    }
    bosses.delete(world, boss.id);
  }
}

const { act, sweep: sweepRequest } = SouthRelicRequest;
const bossAct = (op: number, handle: (player: Player) => void) =>
  on(act, [op, null, null, arg.count, null], (player) => {
    handle(player);
    player.beforeCommit(send);
  });

export default defineServerFeature({
  bossModes: { [CampType.SouthRelic]: mode, [CampType.SouthRelic2]: mode },
  timers: [leaving, help],
  requests: [
    bossAct(RelicOp.Summon, summon),
    bossAct(RelicOp.Buy, (player) => {
      ensureSeason(player);
      buyChallenge(player);
    }),
    bossAct(RelicOp.Help, callForHelp),
    on(act, [RelicOp.Ask, null, null, arg.count, arg.nullable(arg.count)], (player, _op, _2, _3, _tier, boss) =>
      look(player, boss),
    ),
    on(act, [RelicOp.Claim, null, null, arg.count, arg.count], (player, _op, _2, _3, _tier, boss) =>
      claim(player, boss),
    ),
    on(sweepRequest, [arg.count, null, null, null], sweep),
  ],
  listeners: [
    when(mapLeft, (player, map) => {
      if (map?.type === CampType.SouthRelic || map?.type === CampType.SouthRelic2) tell(player.world);
    }),
  ],
  onWorldNewDay: settle,
  onNewDay: send,
  onLogin: send,
  onClockSet: send,
});
