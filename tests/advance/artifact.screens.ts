/*
 * Takes the sweep's screens for artifacts from the shared card definition.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({ screens: cardScreens(artifactSystem) });
