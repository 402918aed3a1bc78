/*
 * Fits the shared talent tree to the body skills through one configuration object handed to the
 * base class. Groups, their skills and costs come from the rule functions, entry and raising are
 * decided by the road's own checks, and a raise goes out as a message. The class keeps no state,
 * so the grades are read from the road data whenever the tree asks.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { TalentTreeView } from "@/advance/shared/views/talentTree/TalentTreeView";
import { App } from "@/core/App";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { FairyRoadMsgProxy } from "../FairyRoadMsgProxy";
import { ROAD_TYPES } from "../protocol";
import { roadChecks, SKILL_EVENTS } from "../redPoints";
import { roadArt } from "../roadArt";
import { missingSkill, skillGroups, skillsOfGroup } from "../rules/bodySkills";

/** The body skills: groups of seven, opened by rebirth. */
export class FairyRoadBodySkill extends TalentTreeView {
  constructor() {
    const { fairyroad } = App;
    super("FairyRoadBodySkill", {
      groups: skillGroups,
      canEnter: fairyroad.can.enterGroup,
      skillsOf: skillsOfGroup,
      levelOf: ({ sonType }) => fairyroad.getSkillGradeByType(sonType),
      // Reads the skill grades at call time, so a skill stops being held back once its predecessor
      // is high enough.
      missing: (skill) => missingSkill(skill, fairyroad.skillInfo),
      costOf,
      canRaise: fairyroad.can.raiseSkill,
      raise: ({ sonType }) => FairyRoadMsgProxy.raiseSkill(sonType),
      groupRed: ({ sonType }) => roadChecks.checkFRTopBtnRed(sonType),
      events: SKILL_EVENTS,
      help: "FAIRY_ROAD_SKILLS",
      art: {
        scenery: sceneryName(`road_skills_${fairyroad.fairyRoadType || ROAD_TYPES[0]}`),
        links: roadArt.links,
        group: roadArt.group,
        skill: ({ sonType }) => roadArt.skill(sonType),
        // A row without p4 gets no mark picture.
        mark: ({ p4 }) => (p4 ? roadArt.mark(p4) : undefined),
        emblem: ({ p1 = 0 }) => roadArt.groupEmblem(p1),
      },
    });
  }
}
