import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { ConditionType } from "@/core/conditions/ConditionType";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { StaticData } from "@/core/config/StaticData";
import { singleton } from "@/core/utils/singleton";
import { chapterRow } from "@/world/map/rules";
import { bonusRate, hourlyOutput, type Output, type OutputRates, outputRates } from "./output";
import { NODE_PLACES } from "./roadLayout";
import { OUTPUT_PRIVILEGE, OutputBonus, worldChapterOf } from "./rules";

export interface ChapterNode {
  chapter: number;
  name: string;
}

/** A small chapter lies before each node, and the ten nodes of a screen make a big chapter. */
const CHAPTERS_PER_NODE = 2;
const CHAPTERS_PER_SCREEN = CHAPTERS_PER_NODE * NODE_PLACES.length;

/** The player's place in the world, the world rank, the chapter boxes and the hang-up output (`App.world`). */
export class WorldManager {
  receiveList: readonly number[] = [];
  /** The offline reward pop is being left for another screen, so no further login pop-up is to follow it. */
  isOfflineJump = false;

  static get instance(): WorldManager {
    return singleton(WorldManager);
  }

  getCurChapter(): number {
    return App.playerVo.chapter;
  }

  getCurBigChapterIndex(): number {
    return Math.ceil(this.shownChapter / CHAPTERS_PER_SCREEN);
  }

  getCurBigAndSmallChapter(): [node: number, isSmall: boolean] {
    const step = (this.shownChapter - 1) % CHAPTERS_PER_SCREEN;
    return [Math.floor(step / CHAPTERS_PER_NODE), this.shownChapter % CHAPTERS_PER_NODE !== 0];
  }

  getChapterByIndex(index: number): ChapterNode {
    const chapter = (this.getCurBigChapterIndex() - 1) * CHAPTERS_PER_SCREEN + (index + 1) * CHAPTERS_PER_NODE;
    return { chapter, name: chapterRow(chapter).name };
  }

  getWorldChapter(chapter: number): number {
    return worldChapterOf(chapter).chapter;
  }

  /** The target of the first box that has not been claimed. */
  get nextBox(): number | undefined {
    return StaticData.CHAPTER_BOXES.find((target) => !this.receiveList.includes(target));
  }

  get canClaimBox(): boolean {
    return (this.nextBox ?? Number.POSITIVE_INFINITY) <= this.getCurChapter();
  }

  readonly getExpUpRate = () => bonusRate(OutputBonus.Exp, checkReachByCondType);
  readonly getExpDanUpRate = () => bonusRate(OutputBonus.ExpPill, checkReachByCondType);
  readonly getGoldUpRate = () => bonusRate(OutputBonus.Gold, checkReachByCondType);
  readonly getZqRate = () => bonusRate(OutputBonus.Fairyism, checkReachByCondType);
  readonly getAuraRate = () => bonusRate(OutputBonus.Aura, checkReachByCondType);

  /** All rates at once, with the player's own experience bonus. */
  get rates(): OutputRates {
    return outputRates(checkReachByCondType, App.player.playerAttrsInfo.gpimprate);
  }

  /** Whether a higher noble grade would raise the output: the highest grades add nothing to it. */
  get risesWithNobility(): boolean {
    const bonuses = PrivilegeTempCate.instance.getMasTypeTempByMas(OUTPUT_PRIVILEGE) ?? [];
    return bonuses.some((row) => row.condictionType === ConditionType.SuperVip && !PrivilegeHelp.isReachByTemp(row));
  }

  /** What an hour would give this player in a world chapter. */
  outputOf(worldChapter: number): Output {
    return hourlyOutput(worldChapter, this.rates);
  }

  private get shownChapter(): number {
    return Math.min(Math.max(this.getCurChapter(), 1), StaticData.MAX_CHAPTER);
  }
}
