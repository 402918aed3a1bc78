/*
 * Measures the frames of a boss fight that 20 players share. The veteran logs in and enters the
 * boss's map, the server then adds the others to his room, and the shared frame measurement turns
 * the stretch into figures with limits.
 */
import { callHelpers, helperRoles } from "@sandbox/server/battle/bossRoom/helpers";
import { fightOf } from "@sandbox/server/battle/bossRoom/Room";
import type { Player } from "@sandbox/server/runtime";
import { MapPush } from "@/world/map/protocol";
import { defineBench } from "../tools/bench/defineBench";
import { figuresOf, measure } from "./fightFrames";
import { withGame } from "./withGame";

const FIELD_BOSS = 31010;
const OTHERS = 19;
const STRETCH = { warmUpMs: 10_000, measuredMs: 15_000, numbers: 0 };
const LIMITS = { scriptMs: 4, drawCalls: 25 };

/** Fills the player's map with others, before a boss that outlasts the measurement. */
function gather(player: Player): void {
  const room = fightOf(player)?.room;
  if (!room) throw new Error("Nobody fights here");
  for (const boss of room.bosses) boss.life *= 100;
  callHelpers(player.world, room, OTHERS);
  player.push(MapPush.rolesEntered, helperRoles(player.world, room));
}

export default defineBench(() =>
  withGame(async (game) => {
    await game.login("veteran");
    await game.evaluate(({ App }, mapId) => App.scene.enter(mapId), FIELD_BOSS);
    // Has to come before gather, which throws as long as the player has no fight with a room.
    await game.until("NpcHpView", 20_000);
    await game.onServer(gather);
    return figuresOf(`${OTHERS + 1} players at a boss`, await measure(game, STRETCH), LIMITS);
  }),
);
