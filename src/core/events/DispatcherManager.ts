import { CorvaneTest } from "../log/CorvaneTest";
import type { Callback } from "../utils/CallbackList";
import { GDispatcher } from "./GDispatcher";
import type { GameEvents } from "./GEvent";
import type { FrameworkEvents } from "./QVEvent";

export interface BusEvents extends GameEvents, FrameworkEvents {}
export type EventName = keyof BusEvents;
export type BusListener<Name extends EventName> = (...args: BusEvents[Name]) => void;
/** The events that may be announced without arguments. */
export type SignalName = { [Name in EventName]: [] extends BusEvents[Name] ? Name : never }[EventName];

const bus = new GDispatcher();
CorvaneTest.addTest(bus);

/** The global event bus: models announce their changes here, and views listen. */
export const DispatcherManager = {
  instance: bus,

  dispatch<Name extends EventName>(name: Name, ...args: BusEvents[Name]): void {
    bus.$dispatchEvent(name, args);
  },

  /** Tells one listener after the other, in a game that goes on between them. */
  dispatchInSteps<Name extends EventName>(name: Name, ...args: BusEvents[Name]): Generator<void> {
    return bus.$dispatchInSteps(name, args);
  },

  /** Adding the same function with the same receiver again does nothing. */
  addListener<Name extends EventName>(name: Name, listener: BusListener<Name>, receiver?: unknown): void {
    bus.$addEventListener(name, listener, receiver);
  },

  removeListener(name: EventName, listener: Callback, receiver?: unknown): void {
    bus.$removeEventListener(name, listener, receiver);
  },
};
