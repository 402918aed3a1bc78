import {
  arg,
  defineServerFeature,
  found,
  on,
  type Player,
  SECOND,
  type World,
  when,
  worldTimer,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { type BossTemp, godForceAt, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { type DamageRow, FallFairyRequest, type RunChange } from "@/pve/fallFairy/protocol";
import { evaluationOf, layerLook, reviveOffer, type SkillOffer, skillOffers, TOP_LAYER } from "@/pve/fallFairy/rules";
import { guardOf } from "@/pve/modes/floors/rules";
import type { UnfinishedFight } from "@/pve/modes/unfinished/protocol";
import { MapOutcome } from "@/world/map/protocol";
import type { MapTemp } from "@/world/map/rules";
import { isWarSkill } from "../../battle/battleground/skills";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { loseFight } from "../../battle/bossRoom/fight";
import { fightOf, type Room } from "../../battle/bossRoom/Room";
import { campOfMap } from "../../battle/floorCamp";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { personById } from "../../social/people/people";
import { mapLeft, refuseEntry, refuseLateEntry } from "../../world/maps";
import { awaitsRevival, revive } from "../../world/sharedMaps";
import {
  beginRun,
  dungeonOf,
  endOf,
  membersOf,
  payAbsent,
  playersOf,
  type Run,
  runOf,
  runs,
  settleRun,
  visits,
} from "./runs";

/** A layer's guard, and those who stand behind him: in front, they would hide the team. */
const FOES = [
  { x: 0, y: 0, life: 0.22, attack: 0.5 },
  { x: 70, y: -130, life: 0.07, attack: 0.15 },
  { x: -90, y: -110, life: 0.07, attack: 0.15 },
];
/** So far apart, the three never look alike. */
const FOLLOWER_LOOKS = 7;
/** The layers become harder by so many chapters each. The first suits whoever has just been let in. */
const CHAPTERS_PER_LAYER = 0.8;

/** Each of a team has as much to bear as somebody who goes alone. */
function foesOn({ mapid, chapter: first = 1, ...camp }: CampTemp, layer: number, run?: Run): BossTemp[] {
  const fighters = run ? run.players.length + run.helpers.length : 1;
  const base = TemplateManager.getRow("maptemp", mapid)?.boss ?? { x: 0, y: 0 };
  const chapter = first + CHAPTERS_PER_LAYER * (layer - 1);
  return FOES.map(({ x, y, life, attack }, index) => ({
    ...found(guardOf(layerLook(camp, layer) + FOLLOWER_LOOKS * index), "no such foe"),
    // Blows that are late for one layer must not fall on the next.
    id: mapid + (index + (layer % 2) * FOES.length) * NEXT_BOSS,
    chapter,
    lifeScale: life,
    atkScale: attack * fighters,
    godForce: godForceAt(chapter),
    place: { x: base.x + x, y: base.y + y },
  }));
}

function tellAll(player: Player, run: Run, change: RunChange): void {
  const dungeon = dungeonOf(player.world, campOfMap(run.mapId));
  for (const each of playersOf(player.world, run)) dungeon.tell(each, change);
}

function enter(player: Player, mapId: number): void {
  const camp = campOfMap(mapId);
  const dungeon = dungeonOf(player.world, camp);
  const current = runOf(player);
  const visit = visits.of(player);
  const isUnderWay = current?.mapId === mapId && endOf(current) > player.now;
  // Else he would go on alone, and spend a challenge on it.
  if (isUnderWay && current.isOver && !visit.takesPart) refuseLateEntry("the team is out again", visits.reset);
  if (!isUnderWay && (!dungeon.isForOne || !dungeon.mayEnter(player, camp))) refuseEntry("no way in");
  const run = isUnderWay ? current : beginRun([player], mapId, []);
  if (!visit.takesPart) visit.stakes = dungeon.stake(player, !isUnderWay);
  visit.takesPart = true;
  if (!isUnderWay && !visit.stakes) refuseEntry("no challenge is left");
  runEnd.set(player.world, endOf(run), run.id);
  const { level } = run;
  const eva = evaluationOf(level, (player.now - run.startedAt) / SECOND);
  dungeon.tell(player, { level, eva, score: 0, utime: 0, etime: Math.floor(endOf(run) / SECOND) });
}

/** Everybody's time runs out together. */
const runEnd = worldTimer("teamRunEnd", (world, key) => {
  const run = runs.get(world, Number(key));
  if (!run) return;
  const players = playersOf(world, run);
  const [room] = players.flatMap((player) => fightOf(player)?.room ?? []);
  if (room) {
    countHelpers(run, room);
    for (const player of players) if (fightOf(player)) loseFight(player, room, "timeout");
  }
  payAbsent(world, run);
  closeIfDeserted(world, run);
});

/** What a player has done is counted with each blow, and what a resident has when the layer falls or the time is up. */
function countHelpers(run: Run, { bosses }: Room): void {
  for (const id of run.helpers) {
    for (const { damage } of bosses) run.damage[id] = (run.damage[id] ?? 0) + (damage[id] ?? 0);
  }
}

function climb(player: Player, mapId: number): readonly BossTemp[] {
  const run = runOf(player);
  const room = fightOf(player)?.room;
  if (!run || !room) return [];
  countHelpers(run, room);
  run.level++;
  const eva = evaluationOf(run.level, (player.now - run.startedAt) / SECOND);
  tellAll(player, run, { level: run.level, eva });
  return run.level < TOP_LAYER ? foesOn(campOfMap(mapId), run.level + 1, run) : [];
}

const mode: BossMode = {
  shared: true,
  crew(player) {
    const { id = `single ${player.id}`, helpers = [] } = runOf(player) ?? {};
    return { id: `run ${id}`, helpers };
  },
  admit: enter,
  boss(player, mapId) {
    const run = runOf(player);
    return foesOn(campOfMap(mapId), (run?.level ?? 0) + 1, run);
  },
  next: climb,
  hurt(player, damage) {
    const run = runOf(player);
    if (run) run.damage[player.id] = (run.damage[player.id] ?? 0) + damage;
  },
  // The cards are what it gives.
  rewards: () => [],
  settle(player) {
    const run = runOf(player);
    if (run) run.isOver = true;
    settleRun(player);
    if (run) payAbsent(player.world, run);
  },
  result(player) {
    const level = runOf(player)?.level ?? 0;
    return { r: level > 0 ? MapOutcome.Win : MapOutcome.Loss, level };
  },
};

function leave(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  const run = runOf(player);
  if (!map || map.id !== run?.mapId) return;
  if (hasLostLink && visits.of(player).takesPart) return;
  settleRun(player, GoodsReason.Reward);
  visits.reset(player);
  closeIfDeserted(player.world, run);
}

/** A run that nobody belongs to any more is forgotten. */
function closeIfDeserted(world: World, run: Run): void {
  if (membersOf(world, run).length > 0) return;
  runs.delete(world, run.id);
  runEnd.cancel(world, run.id);
}

/** Also for a member who has changed devices just as the captain led the team in. */
function unfinishedFight(player: Player): UnfinishedFight | undefined {
  const run = runOf(player);
  const isWaitedFor = run && (visits.of(player).takesPart || !run.isOver);
  return isWaitedFor ? { mapId: run.mapId, ends: Math.floor(endOf(run) / SECOND) } : undefined;
}

function sendRanking(player: Player): void {
  const run = runOf(player);
  if (!run) return;
  const rows = Object.entries(run.damage).map(([id, s]): DamageRow => {
    return { n: personById(player.world, Number(id)).name, s: Math.round(s) };
  });
  const rank = rows.sort((a, b) => b.s - a.s);
  dungeonOf(player.world, campOfMap(run.mapId)).tell(player, { rank });
}

/** The run that the player is fighting on, with its fight. */
function fightNow(player: Player) {
  const run = found(runOf(player), "on no run");
  const room = found(fightOf(player)?.room, "the run is over");
  return { run, room, camp: campOfMap(run.mapId) };
}

const pay = (player: Player, [, tid, count]: SkillOffer): void => charge(player, [{ tid, count }], GoodsReason.Use);

function buySkill(player: Player, skill: number): void {
  const { camp } = fightNow(player);
  if (awaitsRevival(player)) refuseWithTip("fallf26");
  pay(
    player,
    found(
      skillOffers(camp).find(([id]) => id === skill),
      "not for sale here",
    ),
  );
  dungeonOf(player.world, camp).tell(player, { skill });
}

/** All who have fallen stand up again. */
function reviveAll(player: Player): void {
  const { run, room, camp } = fightNow(player);
  const { world } = player;
  const players = playersOf(world, run).filter(awaitsRevival);
  const helpers = Object.values(room.helpers).filter(({ revivesAt }) => revivesAt !== undefined);
  if (players.length + helpers.length === 0) refuseWithTip("fallf_nobody_down");
  pay(player, found(reviveOffer(camp), "nobody is revived here"));
  for (const each of players) revive(each);
  for (const helper of helpers) helper.revivesAt = world.now;
}

/** The battles of the guilds sell theirs by the same request. */
const runSkill = v.pipe(
  arg.count,
  v.check((id) => !isWarSkill(id)),
);

export default defineServerFeature({
  bossModes: { [CampType.FallFairy]: mode, [CampType.WarBandTrial]: mode },
  timers: [runEnd],
  unfinishedFight,
  onLogin(player) {
    // Whoever has lost his link on the way to a run that is over is not on the way any more.
    if (runOf(player)?.isOver && !visits.of(player).takesPart) visits.reset(player);
  },
  listeners: [when(mapLeft, leave)],
  requests: [
    on(FallFairyRequest.damageRank, [null], sendRanking),
    on(FallFairyRequest.buySkill, [null, runSkill], (player, _, skill) => buySkill(player, skill)),
    on(FallFairyRequest.revive, [null], reviveAll),
  ],
});
