import { type Player, SECOND, type World } from "@sandbox/server/runtime";
import { distanceTo, isSheltered } from "@/pvp/battleground/rules";
import { BIRTHS, Camp, isMainTower } from "@/pvp/skyPalace/war/battlefield";
import { WarPush } from "@/pvp/skyPalace/war/protocol";
import { type Battleground, type Field, scoreOfSide } from "../../../battle/battleground/Battleground";
import { castWarSkill } from "../../../battle/battleground/skills";
import { isResident, personById, residents } from "../../../social/people/people";
import { warriorOf } from "./warriors";

const RESIDENTS_PER_CAMP = 8;
/** A player scores as much as so many of them, however strong he is. */
const RESIDENTS_PER_PLAYER = 5;
/** So often he takes a life from a tower: a newcomer strikes no faster, and the companions of a veteran do. */
const SIEGE_PACE = 0.5 * SECOND;

const home = (camp: number) => BIRTHS[camp] ?? { x: 0, y: 0 };
const WAY_BETWEEN = distanceTo(home(Camp.Red), home(Camp.Blue));

/** Those who are online, in any order; each camp gets as many. */
function residentsOfWar(world: World) {
  const able = residents(world).filter(({ online }) => online);
  return Array.from({ length: 2 * RESIDENTS_PER_CAMP }, (_, index) => {
    const [resident] = able.splice(world.randomBelow(able.length), 1);
    return resident ? { id: resident.id, side: index % 2 === 0 ? Camp.Red : Camp.Blue } : undefined;
  }).filter((entry) => entry !== undefined);
}

export function tellOfWar(player: Player, field: Field): void {
  const { stage, ckc, cjc } = warriorOf(player);
  player.push(WarPush.score, {
    score_1: scoreOfSide(field, Camp.Red),
    score_2: scoreOfSide(field, Camp.Blue),
    score: field.fighters[player.id]?.score ?? 0,
    stage,
    ckc,
    cjc,
  });
}

/** The battle of two camps for each other's towers. It is decided when a main tower falls. */
export const warRules = (decide: (world: World, field: Field) => void): Battleground => ({
  sideOf: (player) => warriorOf(player).camp,
  birthOf: home,
  isSheltered: (camp, place) => isSheltered(place, home(camp), WAY_BETWEEN),
  residents: residentsOfWar,
  places: { side: RESIDENTS_PER_CAMP, player: RESIDENTS_PER_PLAYER },
  siegePace: SIEGE_PACE,
  points: { blow: 1, kill: 20, hold: 10, post: 100 },
  skillLives: 10,
  cast: (player, skillId, lands) => castWarSkill(player, warriorOf(player), skillId, lands),
  tell: tellOfWar,
  felled(world, victor) {
    const person = personById(world, victor);
    if (!isResident(person)) warriorOf(person).ckc++;
  },
  postFallen(world, field, { nodeType }) {
    if (isMainTower(nodeType)) decide(world, field);
  },
});
