import { Registry } from "@/core/features/Registry";
import type { DisplayObject } from "@/engine";

/** The round buttons that other features put beside the figure on the page of rebirth, or nothing while closed. */
export const rebirthTools = new Registry<string, () => DisplayObject | undefined>("rebirth page buttons");
