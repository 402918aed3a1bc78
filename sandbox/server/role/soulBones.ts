/*
 * Runs the soul bones as a card system and adds the skills of bone suits to the attributes it
 * already gives.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { boneSystem } from "@/role/soul/collections";
import { SoulType } from "@/role/soul/protocol";
import { boneSuitSkill } from "@/role/soul/rules/boneSuitSkill";
import { CardAccount } from "../advance/shared/CardAccount";
import { cardSystemFeature } from "../advance/shared/cardSystemFeature";

const bones = cardSystemFeature(boneSystem);

export default defineServerFeature({
  ...bones,
  attributes(player) {
    const account = new CardAccount(player, boneSystem);
    // A suit counts once its fetter grade is above 0.
    const activeSuits = rowsOf(SoulType.boneSuit).filter(({ sonType }) => account.getFetterGrade(sonType) > 0);
    // This method replaces the spread one, so the card system's own attributes must be called for
    // explicitly.
    return [...(bones.attributes?.(player) ?? []), ...activeSuits.map(boneSuitSkill)];
  },
});
