import type { Player, World } from "@sandbox/server/runtime";
import { distanceTo, isSheltered } from "@/pvp/battleground/rules";
import { BIRTHS, Camp, isMainTower } from "@/pvp/skyPalace/war/battlefield";
import { WarPush } from "@/pvp/skyPalace/war/protocol";
import { type Battleground, type Field, scoreOfSide } from "../../../battle/battleground/Battleground";
import { castWarSkill } from "../../../battle/battleground/skills";
import { powerOf } from "../../../core/player/power";
import { capOf, isResident, personById, residents } from "../../../social/people/people";
import { warriorOf } from "./warriors";

const RESIDENTS_PER_CAMP = 8;
/** A player scores as much as so many of them: the weakest, and one who is stronger than all. */
const WORTH = { least: 4, most: 6 };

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

function worthOf(player: Player): number {
  const others = residents(player.world);
  const weaker = others.filter((resident) => capOf(resident) < powerOf(player)).length;
  return Math.round(WORTH.least + (WORTH.most - WORTH.least) * (weaker / others.length));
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
  places: { side: RESIDENTS_PER_CAMP, player: worthOf },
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
