/*
 * Ties two guide ids to the route classes that carry out their steps.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { NoviceNodeHenShin, NoviceNodeTurnupSkill } from "./guideNodes";

export default defineFeature({
  guides: { [GuideId.TurnupSkill]: NoviceNodeTurnupSkill, [GuideId.HenShin]: NoviceNodeHenShin },
});
