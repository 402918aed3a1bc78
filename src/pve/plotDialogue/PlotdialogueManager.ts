import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { DialogueRecord } from "../godsPlane/protocol";
import { PlotdialogueTempCate } from "./PlotdialogueTempCate";
import { PlotType } from "./protocol";
import { isLineOpen } from "./rules";

/** The conversations with characters (`App.plotdialogue`). */
export class PlotdialogueManager {
  /** By plot type. */
  readonly dialogueInfo: Record<number, DialogueRecord> = {};
  /** What has been said in the open chat. */
  cacheIdList: number[] = [];
  /** The line that is being written; 0 for none. */
  curChatId = 0;
  /** The conversation that presents a function, by its type. */
  readonly openPlotTypeDir: Readonly<Record<number, number>> = { 2: PlotType.WarBand };

  /** The lines that the open chat has drawn. */
  private readonly chatRecordDir = new Set<number>();

  static get instance(): PlotdialogueManager {
    return singleton(PlotdialogueManager);
  }

  getChatListByType(plotType: number): readonly number[] {
    return this.dialogueInfo[plotType]?.dp ?? [];
  }

  /** Whether the reward of a line has been taken. */
  getRewardStatus(id: number, plotType: number): boolean {
    return this.dialogueInfo[plotType]?.rr.includes(id) ?? false;
  }

  checkChatEndToDay(plotType: number): boolean {
    return Boolean(this.dialogueInfo[plotType]?.o1);
  }

  /** Ends today's chat at a line. */
  setChatStatus(plotType: number, id: number): void {
    const record = this.dialogueInfo[plotType];
    if (record) record.o1 = id;
  }

  checkRepeat(id: number): boolean {
    return this.cacheIdList.includes(id);
  }

  /** Whether a line is drawn for the first time; by default it counts as drawn from then on. */
  checkIsNewChatId(id: number, isDrawn = true): boolean {
    const isNew = !this.chatRecordDir.has(id);
    if (isNew && isDrawn) this.chatRecordDir.add(id);
    return isNew;
  }

  resetRecordList(): void {
    this.chatRecordDir.clear();
  }

  initRecordList(): void {
    this.resetRecordList();
    for (const id of this.cacheIdList) this.chatRecordDir.add(id);
  }

  checkcurChatCond(id: number): boolean {
    const line = PlotdialogueTempCate.instance.getTempById(id);
    return line !== undefined && isLineOpen(line, (goddess) => App.godsplane.getAthenaGrade(goddess));
  }
}
