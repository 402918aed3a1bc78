import { Slot } from "../features/Slot";

/** Smelts the spare equipment with one key. */
export const oneKeySmeltSlot = new Slot<(withAlerts: boolean) => void>("one-key smelting");
