export type { DisplayEvents } from "./DisplayEvents";
export { Emitter, type EventMap, type ListenerOptions } from "./Emitter";
export { guarded } from "./guarded";
