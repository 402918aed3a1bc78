import { App } from "@/core/App";

/** A picture of the present edition. */
export const editionPicture = (name: string): string => `newyear_json.ny_${App.newyear.currCount}_${name}_png`;
