/*
 * Compares the learned skills before and after each skill update and shows the newcomers.
 */
import { INLAID_SKILL_MAS_TYPE } from "@/battle/records/ActSkillInfo";
import { App } from "@/core/App";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GConfig } from "@/core/GConfig";
import { showNewSkill } from "@/items/activation/showNewSkill";

/** From now on, queues the show of every skill that the player learns. */
export function celebrateNewSkills(): void {
  const learned = () => App.skill.records.learned.map(({ sonType }) => sonType);
  // Skills known at the start are the baseline and are never shown as new.
  let known = learned();
  DispatcherManager.addListener(GEvent.ACT_SKILLINFO_UPDATE, () => {
    const shows = GConfig.AUTO_POPUPS && App.common.showsChanges;
    const news = shows ? learned().filter((sonType) => !known.includes(sonType)) : [];
    // Moves on even while shows are off, so skills learned in that time are not shown later.
    known = learned();
    for (const sonType of news) {
      showNewSkill(UpgradeTempCate.getTempByParams(INLAID_SKILL_MAS_TYPE, sonType, 1));
    }
  });
}
