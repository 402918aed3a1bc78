/*
 * Keeps a tower that all players of a world build together, one floor for each prize drawn in the
 * event, with residents adding floors as time passes. No timer is needed: `currentTower` catches
 * up on the residents' floors whenever a player draws or asks to see the tower. The shared record
 * belongs to one round and starts anew when another is found.
 */
import {
  defineServerFeature,
  MINUTE,
  on,
  type Player,
  SECOND,
  type World,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { PICK_STAR, PICK_STAR_ODDS, PickStarPush, TOWER_UI_DATA, type TowerFloor } from "@/activity/pickStar/protocol";
import { CommonRequest } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { luckOf, parsePools } from "@/draw/shared/prizes";
import { giveConfigured } from "../core/goods/inventory";
import { drawn } from "../draw/shared/draws";
import { type Person, portraitOf, residents } from "../social/people/people";
import { ActivityRun } from "./ActivityRun";
import { drawEvent, runningDraw } from "./drawEvent";
import { notice } from "./unclaimed";

/** So many of the topmost floors are kept. A ten draw fits in. */
const KEPT = 12;
/** Residents build too. */
const RESIDENT_BUILDS_EVERY = 20 * MINUTE;

const tower = worldRecord("starTower", () => ({ round: 0, height: 0, builtAt: 0, floors: [] as TowerFloor[] }));

type Tower = ReturnType<typeof tower.of>;

/** Residents are as lucky as players. */
function isResidentLucky(world: World): boolean {
  const pool = world.pickByWeight(parsePools(TemplateManager.getConfigText(PICK_STAR_ODDS)), ({ prob }) => prob);
  return pool !== undefined && luckOf(pool) > 0;
}

function build(built: Tower, person: Person, isBigAward: boolean): void {
  // The height goes up first, so floors are numbered from 1 and keep their numbers when lower ones
  // are dropped.
  built.height++;
  built.floors = [...built.floors, { floor: built.height, ...portraitOf(person), isBigAward }].slice(-KEPT);
}

/** The tower of this round as it stands by now. */
function currentTower({ player: { world }, activity: { round, startTime, showEnd } }: ActivityRun): Tower {
  const built = tower.of(world);
  if (built.round !== round) Object.assign(built, { round, height: 0, builtAt: startTime * SECOND, floors: [] });
  const others = residents(world);
  // Residents stop building at `showEnd`. After 50 minutes 2 floors are due.
  const due = Math.floor((Math.min(world.now, showEnd * SECOND) - built.builtAt) / RESIDENT_BUILDS_EVERY);
  // Moves on by whole steps only: of those 50 minutes 40 are used up, and 10 count towards the
  // next floor.
  built.builtAt += due * RESIDENT_BUILDS_EVERY;
  // Nobody sees who built the lower ones.
  built.height += Math.max(0, due - KEPT);
  // With 30 floors due, 18 have just raised the height and the last 12 get a builder.
  for (let floor = 0; floor < Math.min(due, KEPT); floor++) {
    const builder = world.pick(others);
    if (builder) build(built, builder, isResidentLucky(world));
  }
  return built;
}

/**
 * Without a run the player gets an empty tower, not a refusal.
 */
function sendTower(player: Player): void {
  const [run] = ActivityRun.ofType(player, PICK_STAR.types.draw);
  const floors = run ? currentTower(run).floors : [];
  player.push(PickStarPush.tower, Object.fromEntries(floors.map((entry) => [entry.floor, entry])));
}

const common = drawEvent(PICK_STAR);

/**
 * Kinds and listeners are spread once more inside, since the keys given here replace those of
 * `common`.
 */
export default defineServerFeature({
  ...common,
  activityKinds: { ...common.activityKinds, [PICK_STAR.types.draw]: notice },
  draws: {
    [PICK_STAR.luckType]: { switchId: PICK_STAR.switchId, check: (player) => void runningDraw(player, PICK_STAR) },
  },
  requests: [on(CommonRequest.uiData, [TOWER_UI_DATA], sendTower)],
  listeners: [
    ...common.listeners,
    when(drawn, (player, type, prizes) => {
      // Other draws must leave here, as `runningDraw` is about this event alone.
      if (type !== PICK_STAR.luckType) return;
      // Residents' overdue floors come first, so the player's land on top of them.
      const built = currentTower(runningDraw(player, PICK_STAR));
      for (const { luck } of prizes) build(built, player, luck > 0);
    }),
  ],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_PICK_STAR_GOODS"),
});
