const FAR_FUTURE_SECONDS = 6_000_000_000;

/** The week's cultivation. The setters are the server's keys, so that a payload can be copied straight in. */
export class CultivateVo {
  cultGrade = 0;
  cultExp = 0;
  cultExpWeek = 0;
  endWeekTime = FAR_FUTURE_SECONDS;
  killBossNum = 0;
  weekPoint = 0;

  init(): void {
    Object.assign(this, new CultivateVo());
  }

  set grade(value: number) {
    this.cultGrade = value;
  }

  set totalExp(value: number) {
    this.cultExp = value;
  }

  set weekExp(value: number) {
    this.cultExpWeek = value;
  }

  set endTime(value: number) {
    this.endWeekTime = value;
  }
}
