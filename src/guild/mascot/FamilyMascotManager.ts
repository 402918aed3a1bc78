import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { growthIn, type MascotGrowth, mascotNeed, mascotStrength, stageOfGrade } from "./rules";

const present = (type: number) => App.funny.getExistFunnyVoByType(type);

/** The guild's mascot (`App.fm`). It lives in the records of its activities, and is gone with them. */
export class FamilyMascotManager {
  static get instance(): FamilyMascotManager {
    return singleton(FamilyMascotManager);
  }

  get getMainVo(): FunnyVo | undefined {
    return present(ActivityType.Mascot);
  }

  get getTaskVo(): FunnyVo | undefined {
    return present(ActivityType.MascotTasks);
  }

  get getUpGradeRewardVo(): FunnyVo | undefined {
    return present(ActivityType.MascotGrades);
  }

  get getPersonRankVo(): FunnyVo | undefined {
    return present(ActivityType.MascotPersonRank);
  }

  get getRankVo(): FunnyVo | undefined {
    return present(ActivityType.MascotRank);
  }

  get getBattleVo(): FunnyVo | undefined {
    return present(ActivityType.MascotBattle);
  }

  get growth(): MascotGrowth {
    return growthIn(this.getMainVo?.actData ?? { p1: 0, p2: 0, p3: 0 });
  }

  get getMascotGrade(): number {
    return this.growth.grade;
  }

  /** How players read a grade: fully grown, a mascot is one beyond the top. */
  shownGrade(grade = this.getMascotGrade): number {
    return Math.min(grade, this.getMainVo?.p1 ?? grade);
  }

  getMainStage({ bagList }: FunnyVo, grade: number): FunnyBagVo | undefined {
    return stageOfGrade(bagList, grade);
  }

  /** The experience that fills the grade, then the mascot's life and attack. */
  getMascotAttrByGrade(grade: number, step: number): [need: number, hp: number, atk: number] {
    const { hp, atk } = mascotStrength({ grade, step });
    return [mascotNeed(grade), hp, atk];
  }
}
