import { MINUTE, type World, worldTimer } from "@sandbox/server/runtime";
import { DuelStep } from "@/guild/duel/protocol";
import { DUEL_SCENE } from "@/guild/duel/rules";
import { isFightingIn } from "../../battle/bossRoom/Room";
import { isResident, personById } from "../../social/people/people";
import { otherSide, SIDES, type Side } from "../sides";
import { endIfDecided } from "./challenges";
import { type Duel, duels, effortOf, isUp, lifeLeft, noteChallenge, presentDuel, strikeFoe } from "./duels";
import { tellDuel } from "./info";

/** This often a resident of each guild may challenge somebody. So no two duels go the same way. */
const PAUSE = 2 * MINUTE;
const ZEAL = 0.5;
/** What he takes of a foe's life. */
const SHARE = { least: 0.15, most: 0.45 };

export const residentTurn = worldTimer("guildDuelResidents", (world) => {
  if (presentDuel(world).stage !== DuelStep.Fight) return;
  for (const duel of duels.all(world)) {
    for (const side of SIDES) if (world.random() < ZEAL) sendResident(world, duel, side);
  }
  awaitResidents(world);
});

export const awaitResidents = (world: World): void => residentTurn.set(world, world.now + PAUSE);

const isBeingFought = (world: World, id: number): boolean =>
  world.onlinePlayers().some((player) => isFightingIn(player, DUEL_SCENE) && effortOf(player).target === id);

/** He takes on whoever has been hurt already, so that the fallen add up, but takes no foe from a player. */
function sendResident(world: World, duel: Duel, side: Side): void {
  const own = Object.values(duel.sides[side].fighters).map(({ id }) => personById(world, id));
  const striker = world.pick(own.filter(isResident));
  const foes = Object.values(duel.sides[otherSide(side)].fighters);
  const free = foes.filter((foe) => isUp(foe) && !isBeingFought(world, foe.id));
  const [target] = free.sort((a, b) => lifeLeft(a) - lifeLeft(b) || a.id - b.id);
  if (!striker || !target || duel.winner !== undefined) return;
  const share = world.randomBetween(SHARE);
  const damage = Math.round(share * target.life);
  strikeFoe(duel, side, striker, target, damage);
  noteChallenge(world, duel, striker, target, damage);
  endIfDecided(world, duel);
  tellDuel(world, duel);
}
