/*
 * Switches on the sparks under the finger when the app starts.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { TouchDownUtils } from "./TouchDownUtils";

export default defineFeature({ steps: { start: (stage) => TouchDownUtils.setup(stage) } });
