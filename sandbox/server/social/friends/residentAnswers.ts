import { DAY, defineServerFeature, HOUR, MINUTE, type Player, playerTimer, SECOND } from "@sandbox/server/runtime";
import { isResident, personById } from "../people/people";
import type { Resident } from "../people/Resident";
import { answerTo } from "./answers";
import { conversations, deliver } from "./conversations";

const PAUSE = { least: 4 * SECOND, most: 25 * SECOND };
const SILENCE = 1 / 5;
const STEP = HOUR / 4;

/** The next moment from then on at which the resident is there. */
export function whenNextOnline(resident: Resident, from: number): number {
  for (let time = from; time < from + 2 * DAY; time += STEP) if (resident.isOnlineAt(time)) return time;
  return from + 2 * DAY;
}

const answers = playerTimer("residentAnswers", (player, uid) => {
  const resident = personById(player.world, Number(uid));
  const question = conversations.of(player)[resident.id]?.lines.findLast((line) => line.uid === player.id);
  if (question && isResident(resident)) deliver(player, resident, resident, answerTo(question.text, resident));
});

/** A resident answers most lines: soon, or once back. Several lines in a row get one answer. */
export function answerLater(player: Player, resident: Resident): void {
  const chance = resident.chance(`answer ${Math.floor(player.now / MINUTE)}`);
  if (chance.next() < SILENCE) return;
  answers.set(player, whenNextOnline(resident, player.now) + chance.between(PAUSE.least, PAUSE.most), resident.id);
}

export default defineServerFeature({ timers: [answers] });
