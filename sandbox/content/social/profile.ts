/*
 * Supplies the labels of the player profile, one with a place for a number.
 */
import { defineContent } from "../build/defineContent";

export default defineContent({
  texts: {
    profile: "玩家资料",
    chat61: "资料",
    chat62: "外观",
    profile_equipment: "装备",
    profile_companions: "式神",
    profile_rings: "魂环",
    profile_skills: "技能",
    profile_cards: "收集{}张",
  },
});
