import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { DAY_SECONDS } from "@/core/time/units";
import { singleton } from "@/core/utils/singleton";
import { isClaimable, type TaskRecord } from "@/guide/task/TaskRecord";
import type { GameOpenWinners } from "./protocol";
import { DAYS_PER_RACE, GAME_OPEN_PACKS, GAME_OPEN_RACES, type GameOpenRace, raceStepOn } from "./rules";

/** The rank races of a new server (`App.gor`). They run while the activity `gameOpenRank` does. */
export class GameOpenManager {
  readonly stepInfo: GameOpenWinners = {};

  static get instance(): GameOpenManager {
    return singleton(GameOpenManager);
  }

  /** The number of the running race; past the last one when all are over. */
  get step(): number {
    const { startTime = 0 } = App.funny.gameOpenRank ?? {};
    return raceStepOn(Math.floor((App.clock.serverSecond - startTime) / DAY_SECONDS) + 1);
  }

  get race(): GameOpenRace | undefined {
    return App.funny.gameOpenRank && GAME_OPEN_RACES[this.step - 1];
  }

  /** The latest first. */
  get finishedRaces(): { step: number; race: GameOpenRace }[] {
    const { step } = this;
    return GAME_OPEN_RACES.flatMap((race, index) => (index + 1 < step ? { step: index + 1, race } : [])).reverse();
  }

  getCurRankType(): number {
    return this.race?.type ?? 0;
  }

  /** The server second at which the running race ends. */
  getGameOpenTypeEndTime(): number {
    return (App.funny.gameOpenRank?.startTime ?? 0) + this.step * DAYS_PER_RACE * DAY_SECONDS;
  }

  getAllIndulTemp(page: number): GiftPackTemp[] {
    const packs = IndulgenceGiftCate.instance.getTempByMasAndsontype(GAME_OPEN_PACKS, this.getCurRankType());
    return packs.filter(({ p3 }) => p3 === page);
  }

  /** The tasks of the running race, and what is still to be claimed of those before. */
  getAllTaskTemp(taskType: number, page: number): TaskRecord[] {
    const tasks = Object.values(App.task.getTasksByType(taskType)).filter(({ tem }) => Number(tem?.p2) === page);
    return tasks.filter((task) => task.tem?.p1 === this.step || isClaimable(task));
  }
}
