/*
 * Gives the lit buttons a gold border sweep as sheet effects, and supplies the three star labels.
 */
import { LIT_BUTTONS } from "@/widgets/widgetEffects";
import { borderSweep } from "../art/effects/borderSweep";
import { defineContent } from "../build/defineContent";
import { effectSheets } from "./effects/effectSheets";

/** The lights run this far inside their picture. */
const SWEEP_INSET = 6;

/**
 * The inset is added on both sides, so a button 100 wide gets a picture 112 wide whose lights
 * follow the button's own edge.
 */
const lights = Object.values(LIT_BUTTONS).map(({ key, width, height }) => [
  key,
  borderSweep("gold", { width: width + 2 * SWEEP_INSET, height: height + 2 * SWEEP_INSET, radius: 10 }),
]);

export default defineContent({
  texts: { star_activate: "激活", star_up: "升星", star_full: "满星" },
  animations: effectSheets(Object.fromEntries(lights)),
});
