import { Slot } from "../features/Slot";

/** Whoever has it need not smelt by hand. */
export const AUTO_SMELTING_PRIVILEGE = 84;

/** Smelts the spare equipment with one key, and answers how many pieces that was. */
export const oneKeySmeltSlot = new Slot<(withAlerts: boolean) => number>("one-key smelting");
