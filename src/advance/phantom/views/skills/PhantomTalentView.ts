/*
 * Fits the shared talent tree to the phantom's skills. It adds no methods of its own: it hands the
 * base class callbacks that look up groups, levels, costs and verdicts in App.phd.god, one that
 * sends the raise, and the events and art to use.
 */
import { TalentTreeView } from "@/advance/shared/views/talentTree/TalentTreeView";
import { App } from "@/core/App";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { PhantomGodMsgProxy } from "../../PhantomGodMsgProxy";
import { phantomArt, phantomIcons } from "../../phantomArt";
import { SKILL_EVENTS } from "../../phantomEvents";
import { PhantomOp } from "../../protocol";
import { phantomChecks } from "../../redPoints";

/** The talent skills: groups of seven, opened by the number of active cards. */
export class PhantomTalentView extends TalentTreeView {
  constructor() {
    // Fetched once, before super, which is allowed since this is not touched; the callbacks ask it
    // anew at each call.
    const { god } = App.phd;
    super("PhantomTalentView", {
      groups: () => god.skillCards(),
      canEnter: (group) => god.skillCard(group),
      // A group finds its skills through p1, not through its sonType; a missing p1 asks for index
      // 0.
      skillsOf: ({ p1 }) => god.getTempArrByIndex(Number(p1 ?? 0)),
      levelOf: ({ sonType }) => god.getSkillGradeByType(sonType),
      missing: (skill) => god.missingSkill(skill),
      costOf: (skill) => god.skillCost(skill),
      canRaise: (skill) => god.skill(skill),
      raise: ({ sonType }) => PhantomGodMsgProxy.sendPhantom(PhantomOp.Skill, sonType),
      groupRed: ({ sonType }) => phantomChecks.checkPhdTalentSkillCardRp(sonType),
      events: SKILL_EVENTS,
      help: "PHANTOM_SKILL",
      art: {
        scenery: sceneryName("phantom_skills"),
        links: phantomArt("links"),
        group: (place) => phantomArt(`skill_item_${place}`),
        skill: ({ p4 = 0 }) => phantomIcons.getSkillIcon(p4),
      },
    });
  }
}
