/** Everything that a server feature is written with. `docs/sandbox.md` shows each by example. */
export { arg } from "./api/arguments";
export { defineServerFeature, Order, type ServerFeature } from "./api/defineServerFeature";
export { serverEvent, when } from "./api/events";
export { gmCommand } from "./api/gmCommand";
export { on } from "./api/on";
export { dailyRecord, playerRecord, sessionMemory, sessionRecord, worldCollection, worldRecord } from "./api/records";
export { ensure, found, isRefused, refuse } from "./api/refuse";
export { playerTimer, worldTimer } from "./api/timers";
export { isVeteran, VETERAN } from "./world/Accounts";
export {
  DAY,
  dayOf,
  HOUR,
  MINUTE,
  SECOND,
  secondOfDay,
  startOfDay,
  UTC_OFFSET,
  weekdayOf,
  weekOf,
} from "./world/calendar";
export type { Features } from "./world/Features";
export type { Player } from "./world/Player";
export type { World } from "./world/World";
