/*
 * Registers the enliveners as a card system and adds a condition that tells their grade.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { GRADE_CONDITION } from "@/advance/enlivener/protocol";
import { CardAccount } from "./shared/CardAccount";
import { cardSystemFeature } from "./shared/cardSystemFeature";

const shared = cardSystemFeature(enlivenerSystem);

export default defineServerFeature({
  ...shared,
  conditions: {
    ...shared.conditions,
    // Stands beside the shared conditions, which are spread first so that they are not lost.
    [GRADE_CONDITION]: (player) => new CardAccount(player, enlivenerSystem).getGrade(),
  },
});
