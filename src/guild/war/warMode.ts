/*
 * Adapts the guild war to the shared skill and squad views, which know only the two mode
 * interfaces. Each function reads App.familywar when it is called, so the constants never hold
 * stale state, and actions go out as messages to the server.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { FormationSkills, SquadMode } from "../formation/FormationMode";
import { FighterState } from "../formation/protocol";
import { FamilyMsgProxy } from "../model/FamilyMsgProxy";
import { FamilyWarMsgProxy } from "./FamilyWarMsgProxy";
import { GuildWarOp } from "./protocol";
import { armySkills, GUILD_WAR_SCENES } from "./rules";

export const warSkillMode: FormationSkills = {
  skills: armySkills,
  // A skill without an entry, or no skill data yet, gives 0 instead of undefined.
  readyAt: (skill) => App.familywar.skillInfo.skill?.[skill] ?? 0,
  takesPart: () => App.familywar.isJoinSign(),
  isFallen: () => App.familywar.skillInfo.iss === FighterState.Fallen,
  cast: (skill) => FamilyWarMsgProxy.sendFamilyWarSkill(skill),
  sceneTypes: GUILD_WAR_SCENES,
};

export const warSquadMode: SquadMode = {
  // Reads the player's own side only; the war page overrides this to show the foe.
  membersOf: (squad) => App.familywar.membersOf(App.familywar.warInfo.s1, squad),
  join: (squad) => FamilyMsgProxy.sendFamily(GuildWarOp.Join, squad),
  mayJoin: () => App.familywar.signsUp,
  events: [GEvent.UPDATE_FAMILY_WAR, GEvent.FAMILY_WAR_REWARD],
};
