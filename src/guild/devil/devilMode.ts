/*
 * Connects the demon hunt to the shared formation code: two objects answer its questions from
 * `App.fkd` and turn its actions into messages to the server. Picks for a swap pass through
 * `choose`, which gathers them in `SwapManager` and handles them as soon as there are two.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { FormationSkills, SquadMode } from "../formation/FormationMode";
import { FighterState } from "../formation/protocol";
import { SQUADS } from "../formation/stands";
import { Position } from "../model/positions";
import { FamilyKillDevilMsgProxy } from "./FamilyKillDevilMsgProxy";
import { CampOp, DevilOp, DevilStep } from "./protocol";
import { campSkills, DEVIL_SCENE } from "./rules";
import { SwapManager } from "./SwapManager";

export const campSkillMode: FormationSkills = {
  skills: campSkills,
  // A skill without an entry gets 0, a time long past.
  readyAt: (skill) => App.fkd.battleInfo.skill?.[skill] ?? 0,
  takesPart: () => App.fkd.getFightInfo() !== undefined,
  isFallen: () => App.fkd.battleInfo.iss === FighterState.Fallen,
  cast: (skill) => FamilyKillDevilMsgProxy.sendFkdCamp(CampOp.Skill, App.family.familyInfo.id ?? 0, skill),
  sceneTypes: [DEVIL_SCENE],
};

export const devilSquadMode: SquadMode = {
  membersOf: (squad) => App.fkd.membersOf(squad),
  join: (squad) => FamilyKillDevilMsgProxy.sendFamilyKD(DevilOp.Join, squad),
  mayJoin: () => App.fkd.currStep !== DevilStep.Over && !App.fkd.warInfo.bs,
  events: [GEvent.FAMILY_KILL_DEVIL],
  swaps: {
    isAllowed: () => App.family.holds(Position.Deputy) && !App.fkd.warInfo.bs,
    isChosen: (member) => SwapManager.instance.menberSwapList.includes(member),
    choose,
  },
};

function choose(member: number): void {
  const swap = SwapManager.instance;
  // Picking the same member again takes the pick back, so the two ids below are different.
  if (swap.menberSwapList.includes(member)) swap.removeMenberSwap(member);
  else swap.addMenberSwap(member);
  const [first, second] = swap.menberSwapList;
  if (first === undefined || second === undefined) return;
  // The message names the squad of the first pick. If he stands in no squad by now, nothing is
  // sent, but the picks are cleared all the same.
  const squad = SQUADS.find((each) => App.fkd.membersOf(each).some(({ uid }) => uid === first));
  if (squad) FamilyKillDevilMsgProxy.sendSwapMenber(squad, first, second);
  swap.clear();
}
