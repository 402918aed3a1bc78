import { App } from "@/core/App";
import { DAY_SECONDS } from "@/core/time/units";
import { keepOnDevice, readFromDevice } from "@/core/utils/deviceStorage";

/** A gift of today may hide behind what the player has left. */
const REMEMBERED_SECONDS = 3 * DAY_SECONDS;

interface Visits {
  uid: number;
  /** The server second of the last visit, by button type. */
  seconds: Partial<Record<string, number>>;
}

let visits: Visits | undefined;

const keyOf = (uid: number) => `visits_${uid}`;

function current(): Visits {
  const { uid } = App.playerVo;
  if (visits?.uid !== uid) visits = { uid, seconds: readFromDevice(keyOf(uid)) ?? {} };
  return visits;
}

/** Whether the player has followed the button's dot since it came on, and left it on. */
export function isLeftOn(type: string): boolean {
  const second = current().seconds[type];
  return second !== undefined && App.clock.serverSecond - second < REMEMBERED_SECONDS;
}

export function noteVisit(type: string): void {
  const { uid, seconds } = current();
  seconds[type] = App.clock.serverSecond;
  keepOnDevice(keyOf(uid), seconds);
}

export function forgetVisit(type: string): void {
  const { uid, seconds } = current();
  if (seconds[type] === undefined) return;
  delete seconds[type];
  keepOnDevice(keyOf(uid), seconds);
}
