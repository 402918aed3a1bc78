import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  playerRecord,
  SECOND,
  type World,
  when,
} from "@sandbox/server/runtime";
import { CommonPush, type TriggerEventRecord } from "@/core/common/protocol";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { EVENT_DONE, EVENT_OPEN } from "@/pve/events/protocol";
import { RankType } from "@/social/ranks/RankType";
import { fightPlaces } from "@/warband/divine/fighters";
import { legionAttrs, legionOf, MiniGame, MiniGameAttrTempCate, miniSkill } from "@/warband/divine/miniGame";
import { allPositions, eventsAt, FIRST_POSITION, nextPosition } from "@/warband/divine/positions";
import {
  type BandAttack,
  type BossReward,
  DivineOp,
  DivinePush,
  DivineRequest,
  EXPEDITION_BOSS,
  FIGHTER_KINDS,
  LINE_UP,
  type LineUp,
  LineUpOp,
} from "@/warband/divine/protocol";
import { advantageOver, DAILY_CHALLENGES, DIVINE_REWARDS } from "@/warband/divine/rules";
import { BandNews } from "@/warband/model/news";
import { refuseWithTip } from "../../core/notices";
import { eventFinished, sendAllEvents, triggerEvents } from "../../pve/events";
import { nothing } from "../../social/groups";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { isResident, type Person } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { addRankScore, rankScoreOf } from "../../social/ranks/tally";
import { allBands, type Band, bandChanged, bandOf, bandRecord, ensureBand, membersOf, onlineMembers } from "../bands";
import { bandBoard, earnForBand } from "../points";
import { tellBandNews } from "../records";
import { seasonOf } from "../season";
import { barracksOf, lineUps, troopsOf } from "./barracks";
import { type Boss, fight, perMille } from "./battle";
import { closeFinds, mines, openFinds } from "./cells";

const POINTS_PER_BOSS = 15;
const ATTACKS_REMEMBERED = 20;
/** The guardian of a floor regains this much of what its charge deals. */
const GUARDIAN_DRAIN = 0.15;
/** Of bands of residents. */
const MOST_LINES_A_DAY = 2;
/** The share of a boss's full life that a resident's blow takes. */
const AID = { least: 0.02, most: 0.06 };

interface Prey {
  /** The life that it has left. */
  life: number;
  attacks: BandAttack[];
}

const newClimb = (season: number) => ({ season, layer: FIRST_POSITION, bosses: {} as Record<number, Prey> });

const climbs = bandRecord("divineExpedition", nothing, () => newClimb(0));
const spoils = playerRecord("divineSpoils", () => ({ season: 0, bosses: [] as BossReward[] }));
const today = dailyRecord("divineToday", () => ({ fights: 0 }));

/** The band's way through the areas, which begins anew with each season. */
export function climbOf(world: World, band: Band) {
  const climb = climbs.of(world, band);
  const { period } = seasonOf(world);
  return climb.season === period ? climb : Object.assign(climb, newClimb(period));
}

const eventTemp = (id: number): TriggerEventTemp | undefined => TemplateManager.getTriggEventTempById(id);

const legionOfBoss = ({ miniattrid }: TriggerEventTemp) => {
  const row = MiniGameAttrTempCate.getTempByAttridAndType(miniattrid, MiniGame.Expedition);
  return { ...legionOf(legionAttrs(row)), cap: row?.cap ?? 0 };
};

/** An unhurt one, if nobody has struck it yet. */
const preyOf = ({ bosses }: { bosses: Record<number, Prey> }, temp: TriggerEventTemp): Prey =>
  bosses[temp.id] ?? { life: legionOfBoss(temp).hp, attacks: [] };

function bossRecord(temp: TriggerEventTemp, prey: Prey | undefined): TriggerEventRecord {
  const { hp } = legionOfBoss(temp);
  const life = prey?.life ?? hp;
  return { state: life > 0 ? EVENT_OPEN : EVENT_DONE, nhp: perMille(life, hp), damage: prey?.attacks ?? [] };
}

/** All that the player shares with the band: how far it has come, and the bosses up to there. */
function sendBandState(player: Player): void {
  const band = bandOf(player);
  const climb = band && climbOf(player.world, band);
  const layer = climb?.layer ?? 0;
  const reached = allPositions().filter((position) => position <= layer);
  const events = reached.flatMap(eventsAt).flatMap((id) => eventTemp(id) ?? []);
  const bosses = events.filter(({ type }) => type === EXPEDITION_BOSS);
  openFinds(player, layer);
  player.push(
    CommonPush.triggerEvents,
    Object.fromEntries(bosses.map((temp) => [temp.id, bossRecord(temp, climb?.bosses[temp.id])])),
  );
  player.push(DivinePush.band, { layer });
}

/** The bosses of another band, or of the last season, are forgotten. */
function sendOtherBand(player: Player): void {
  sendAllEvents(player);
  sendBandState(player);
}

function sendOwnState(player: Player): void {
  const point = DAILY_CHALLENGES - today.of(player).fights;
  player.push(DivinePush.own, { point, reward: spoils.of(player).bosses, meid: mines.of(player).meid });
}

const goodsOf = (rewards: readonly BossReward[]): GoodsAmount[] =>
  rewards.flatMap(({ eid }) => previewGoods(eventTemp(eid)?.preview));

/** What a season has left unclaimed comes by mail. */
function settleSeason(player: Player): void {
  const record = spoils.of(player);
  const { period } = seasonOf(player.world);
  if (record.season === period) return;
  if (record.bosses.length > 0) sendMail(player, { key: "divine_spoils", goods: goodsOf(record.bosses) });
  Object.assign(record, { season: period, bosses: [] });
  closeFinds(player);
}

function claim(player: Player): void {
  const record = spoils.of(player);
  ensure(record.bosses.length > 0, "nothing to claim");
  giveOrMail(player, goodsOf(record.bosses), GoodsReason.Reward);
  record.bosses = [];
  sendOwnState(player);
}

function strike(player: Player, eventId: number): void {
  const { world } = player;
  const band = ensureBand(player);
  const climb = climbOf(world, band);
  const temp = found(eventTemp(eventId), "no such event");
  ensure(temp.type === EXPEDITION_BOSS && (temp.index ?? Infinity) <= climb.layer, "the boss is out of reach");
  const { life } = preyOf(climb, temp);
  if (life <= 0) refuseWithTip("divineExp14");
  if (today.of(player).fights >= DAILY_CHALLENGES) refuseWithTip("divineExp12");
  const troops = troopsOf(player);
  if (troops.hp <= 0) refuseWithTip("divineExp17");

  const own = { ...troops, advantage: advantageOver(temp, lineUps.of(player)) };
  const { log, bossLife } = fight(own, bossOf(temp, life), () => world.random());
  today.of(player).fights++;
  wound(player, band, temp, bossLife);
  player.beforeCommit(sendOwnState);
  player.push(DivinePush.battle, log);
}

/** Tells the band what somebody's blow has left of a boss. */
function wound(person: Person, band: Band, temp: TriggerEventTemp, left: number): void {
  const { world, id: uid } = person;
  const climb = climbOf(world, band);
  const { life, attacks } = preyOf(climb, temp);
  const d = Math.max(0, life - left);
  const ed = d + (attacks.findLast((attack) => attack.uid === uid)?.ed ?? 0);
  const attack = { uid, name: person.name, time: Math.floor(world.now / SECOND), d, ed };
  climb.bosses[temp.id] = { life: left, attacks: [...attacks, attack].slice(-ATTACKS_REMEMBERED) };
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
  const share = AID.least + (AID.most - AID.least) * world.random();
  wound(person, band, temp, Math.max(0, lifeOf(temp) - Math.ceil(share * legionOfBoss(temp).hp)));
}

function bossOf(temp: TriggerEventTemp, life: number): Boss {
  const skill = MiniGameAttrTempCate.getSkillIdByIdAndType(temp.miniskillid, MiniGame.Expedition);
  const drain = temp.p2 ? GUARDIAN_DRAIN : 0;
  return { ...legionOfBoss(temp), name: temp.name, life, skill: miniSkill(skill), drain };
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
  const climb = climbOf(world, band);
  if (index !== climb.layer) return;
  const next = nextPosition(index);
  climb.layer = next ?? index;
  passLine(world, band, index);
  for (const member of onlineMembers(world, band)) {
    if (next) passOldFinds(member);
    member.beforeCommit(sendBandState);
  }
}

/** Where a line has only finds, whoever has taken them with another band this season finds nothing that holds him up. */
function passOldFinds(player: Player): void {
  const band = bandOf(player);
  if (!band) return;
  const { layer } = climbOf(player.world, band);
  const isTaken = (id: number) =>
    eventTemp(id)?.type !== EXPEDITION_BOSS && triggerEvents.of(player)[id]?.state === EVENT_DONE;
  if (eventsAt(layer).every(isTaken)) openNext(player.world, band, layer);
}

/** A find of the expedition, such as a chest or a mine, has been taken. */
function findTaken(player: Player, { index = 0 }: TriggerEventTemp): void {
  const band = bandOf(player);
  if (band && index > 0) openNext(player.world, band, index);
}

/** The list ranks bands by the last line that they have passed this season. */
function passLine(world: World, { id }: Band, position: number): void {
  const band = { world, id };
  addRankScore(band, RankType.DIVINEXP_RANK, position - rankScoreOf(band, RankType.DIVINEXP_RANK));
}

/** Bands of residents alone get on as well. */
function letResidentsClimb(world: World): void {
  const positions = allPositions();
  for (const band of allBands(world)) {
    if (!membersOf(world, band).every(isResident)) continue;
    const reached = positions.indexOf(rankScoreOf({ world, id: band.id }, RankType.DIVINEXP_RANK));
    const next = positions[reached + world.randomBelow(MOST_LINES_A_DAY + 1)];
    if (next !== undefined) passLine(world, band, next);
  }
}

function changeLineUp(player: Player, changes: LineUp): void {
  const barracks = barracksOf(player);
  for (const kind of FIGHTER_KINDS) {
    const fighters = changes[kind];
    if (!fighters) continue;
    ensure(new Set(fighters).size === fighters.length, "a fighter has one place");
    ensure(fighters.length <= fightPlaces(kind, barracks).length, "no such place");
    ensure(
      fighters.every((sonType) => barracks.owns(kind, sonType)),
      "not owned",
    );
    lineUps.of(player)[kind] = fighters;
  }
  player.push(DivinePush.lineUp, lineUps.of(player));
}

const fighterList = arg.list(arg.count);
const listsByKind = arg.fields(Object.fromEntries(FIGHTER_KINDS.map((kind) => [kind, arg.optional(fighterList)])));

export default defineServerFeature({
  // After the events' own records.
  order: Order.Late,
  requests: [
    on(DivineRequest.battle, [0, arg.count, LINE_UP], (player, _zero, eventId) => strike(player, eventId)),
    on(DivineRequest.expedition, [DivineOp.ClaimRewards, 0, 0], claim),
    on(DivineRequest.lineUp, [LineUpOp.Replace, LINE_UP, 0, listsByKind], (player, _op, _lineUp, _none, lists) =>
      changeLineUp(player, lists),
    ),
    on(
      DivineRequest.lineUp,
      [LineUpOp.Add, LINE_UP, arg.oneOf(FIGHTER_KINDS), arg.count],
      (player, _op, _lineUp, kind, sonType) =>
        changeLineUp(player, { [kind]: [...(lineUps.of(player)[kind] ?? []), sonType] }),
    ),
  ],
  rankBoards: {
    [RankType.DIVINEXP_RANK]: bandBoard(RankType.DIVINEXP_RANK, { rewards: DIVINE_REWARDS }),
  },
  onWorldNewDay: letResidentsClimb,
  onLogin(player) {
    settleSeason(player);
    player.push(DivinePush.lineUp, lineUps.of(player));
    passOldFinds(player);
    sendBandState(player);
    sendOwnState(player);
  },
  onNewDay(player) {
    settleSeason(player);
    sendOtherBand(player);
    sendOwnState(player);
  },
  listeners: [
    when(bandChanged, (player) => {
      passOldFinds(player);
      player.beforeCommit(sendOtherBand);
    }),
    when(eventFinished, findTaken),
  ],
});
