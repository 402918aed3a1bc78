import { Slot } from "../features/Slot";
import type { NoviceArrowData } from "./NoviceArrowData";

/** The one guide arrow: a new request replaces the one on show, and `dispose` hides it. */
export const guideArrowSlot = new Slot<{ show(request: NoviceArrowData): void; dispose(): void }>("guide arrow");

/** Whether the player could leave the scene now, asked without a tip. */
export const sceneSwitchSlot = new Slot<() => boolean>("scene may switch");

/** Stops the automatic task loop, which would tap past the guide. */
export const stopAutoTaskSlot = new Slot<() => void>("stopping automatic tasks");

/** The map of the opening scene, while the player has yet to see it. */
export const openingMapSlot = new Slot<() => number | undefined>("opening scene");
